import { ApiConfig } from '@/config/ApiConfig';
import { fromList, isRecord, toId, toList, toNumber, toRecord, toText, toYesOrNo } from '@/core/values/json';
import { type ImageFile, uploadImage } from '@/domain/cloud/uploadApi';
import { transformOptimizerList } from '@/domain/device/list/transforms';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId, OptimizerItem } from '@/domain/device/model/records';
import { get, getRequest, post, postRequest, silent } from '@/net/client';
import { path } from '@/net/path';
import { type FailureHooks, failure, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';

const { MAINTAIN, DEVICE } = ApiConfig.NGINX;

type InHouse = { houseId: DeviceId };

// ---- Drawings with the labels of optimizers ----

/** Serial numbers that the service has read on a drawing. */
export interface DrawingRecognition {
  id: string | number | null;
  /** Address of the uploaded photo. */
  url: string;
  snList: string[];
  snListCount: number;
  /** Serial numbers found more than once. */
  repeatedSnList: string[];
  repeatedSnListCount: number;
  /** Serial numbers that are in no house yet. */
  newSnList: string[];
  newSnListCount: number;
  existInOtherStationSnListCount: number;
  existInCurrStationSnListCount: number;
  existInCurrStationLayoutSnListCount: number;
}

export function readRecognition(answer: unknown): Omit<DrawingRecognition, 'url'> {
  const found = toRecord(answer);
  const texts = (value: unknown) => toList(value).flatMap((sn) => toText(sn) ?? []);
  const count = (value: unknown) => toNumber(value) ?? 0;
  return {
    id: toId(found['id']),
    snList: texts(found['snList']),
    snListCount: count(found['snListCount']),
    repeatedSnList: texts(found['repeatedSnList']),
    repeatedSnListCount: count(found['repeatedSnListCount']),
    newSnList: texts(found['newSnList']),
    newSnListCount: count(found['newSnListCount']),
    existInOtherStationSnListCount: count(found['existInOtherStationSnListCount']),
    existInCurrStationSnListCount: count(found['existInCurrStationSnListCount']),
    existInCurrStationLayoutSnListCount: count(found['existInCurrStationLayoutSnListCount']),
  };
}

export const recogniseSingleLayoutDrawings = ({
  houseId,
  photoUrl,
  photoIdList = [],
  ...hooks
}: InHouse & { photoUrl: string; photoIdList?: (string | number)[] } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/station/layout/photo/recognition/${houseId}`,
    body: { photoUrl, recognitionPhotoIdList: photoIdList, stationId: houseId },
    dataTransformer: readRecognition,
    ...hooks,
  });

/** Reasons for a failed drawing: no network, a refused file, or an unreadable photo. */
export type DrawingFailure = { cause: 'NETWORK' | 'REFUSED' } | { cause: 'NOT_RECOGNISED'; url: string };
export const readDrawingFailure = (answer: Result<unknown>): DrawingFailure =>
  !answer.isSuccess && isRecord(answer.data) && 'cause' in answer.data
    ? (answer.data as unknown as DrawingFailure)
    : { cause: 'NETWORK' };

/** The page reports failures itself, so the client must stay silent. */
export async function uploadAndRecogniseLayoutDrawings({
  houseId,
  drawingsIdList,
  path: file,
  fileName,
  fileType,
}: ImageFile & InHouse & { drawingsIdList?: (string | number)[] }): Promise<Result<DrawingRecognition>> {
  let refusal = 0;
  const hooks = {
    ...silent,
    errorHandler(status: number) {
      refusal = status;
      return true;
    },
  };
  const photo = await uploadImage({ path: file, fileName, fileType, ...hooks });
  // 5xx errors are the service's fault, not the file's.
  const isRefused = refusal >= 400 && refusal < 500;
  if (!photo.isSuccess) return failure({ cause: isRefused ? 'REFUSED' : 'NETWORK' } satisfies DrawingFailure);
  const { url } = photo.data;
  const answer = await recogniseSingleLayoutDrawings({
    houseId,
    photoUrl: url,
    photoIdList: drawingsIdList,
    ...hooks,
  });
  if (answer.isSuccess) return success({ ...answer.data, url });
  return failure(
    (refusal ? { cause: 'NOT_RECOGNISED', url } : { cause: 'NETWORK' }) satisfies DrawingFailure,
  );
}

export const uploadDeviceList2Station = ({
  houseId,
  deviceType = DeviceType.OPTIMIZER.key,
  gatewayId,
  snList = [],
  ...hooks
}: InHouse & { deviceType?: string; gatewayId: DeviceId; snList?: string[] } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/station/layout/photo/save/sn/${houseId}`,
    body: { deviceType, gatewayId, stationId: houseId, unInStationSnList: snList },
    ...hooks,
  });

export const addSnList2House = ({
  deviceId,
  deviceSnList,
  ...asked
}: InHouse & { deviceId: DeviceId; deviceType?: string; deviceSnList?: string[] } & FailureHooks) =>
  uploadDeviceList2Station({ gatewayId: deviceId, snList: deviceSnList, ...asked });

// ---- Replacing an optimizer ----

export const checkOptimizerExistInHouse = ({
  houseId,
  sn,
  isNew,
  ...hooks
}: InHouse & { sn: string; isNew: boolean } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/power/system/${houseId}/optimizer/exist/check`,
    params: isNew ? { newOptimizerDeviceSn: sn } : { oldOptimizerDeviceSn: sn },
    dataTransformer: toYesOrNo,
    ...hooks,
  });

export const fetchOptimizerList = ({ houseId, ...hooks }: InHouse & ReadHooks) =>
  getRequest<OptimizerItem[]>({
    url: MAINTAIN + path`/fast/device/${houseId}/device-list`,
    params: { deviceType: DeviceType.OPTIMIZER.key },
    dataTransformer: fromList(transformOptimizerList),
    ...hooksOf(hooks),
  });

interface Replacement extends FailureHooks {
  gatewayId: DeviceId | null;
  oldSn: string;
  newSn: string;
}
export const fetchAddOptimizer2House = ({
  houseId,
  gatewayId,
  oldSn,
  newSn,
  ...hooks
}: InHouse & Replacement) =>
  postRequest({
    url: MAINTAIN + path`/power/system/${houseId}/optimizer/add`,
    params: { gatewayId, oldOptimizerDeviceSn: oldSn, newOptimizerDeviceSn: newSn },
    body: {},
    ...hooks,
  });

/**
 * Replaces an optimizer. The service may have done it although its answer got lost, and refuses to do it twice, so a
 * failure only counts if the old one is still there.
 */
export async function replaceOptimizer(asked: InHouse & Replacement): Promise<Result<unknown>> {
  const answer = await fetchAddOptimizer2House(asked);
  if (answer.isSuccess) return answer;
  const { houseId, oldSn: sn } = asked;
  const isThere = await checkOptimizerExistInHouse({ houseId, sn, isNew: false, ...silent });
  if (!isThere.isSuccess) return answer;
  return isThere.data ? { ...answer, isLost: false } : success(null);
}

/** Transfers the history of the old optimizer to the new one. */
export const migrateOptimizerData = ({ gatewayId, oldSn, newSn, ...hooks }: Replacement) =>
  postRequest({
    url: `${DEVICE}/device/dataIntegration`,
    params: { gatewayId, aSn: oldSn, bSn: newSn },
    ...hooks,
  });
