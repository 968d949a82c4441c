import { ApiConfig, DataCenterType } from '@/config/ApiConfig';
import { OnlineDocUrls } from '@/config/documents';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { fromRecord, isRecord, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { type ImageFile, uploadImage } from '@/domain/cloud/uploadApi';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import { isLeftToPage, post, silent, UNREADABLE } from '@/net/client';
import { findStatusText } from '@/net/errorCodes';
import { path } from '@/net/path';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';

const { MAINTAIN } = ApiConfig.NGINX;

type InHouse = { houseId: DeviceId };

/** Purpose of the drawings: adding optimizers in bulk, or creating a plan. */
export const LayoutDrawingsType = { BATCH_ADD_OP: 1, SYSTEM_LAYOUT: 2 } as const;
export type LayoutDrawingsType = (typeof LayoutDrawingsType)[keyof typeof LayoutDrawingsType];

export interface LayoutDrawingPage {
  /** Id of the recognised drawing. Empty before. */
  id: string;
  url: string;
  /** From 1. */
  key: number;
  index: number;
  page: string;
  snList: string[];
  newSnList: string[];
}
export const initLayoutDrawingsList = (): LayoutDrawingPage[] =>
  Array.from({ length: 9 }, (_, index) => ({
    id: '',
    url: '',
    key: index + 1,
    index,
    page: String(index + 1),
    snList: [],
    newSnList: [],
  }));

export const parseLayoutDrawingsActionLabel = (type: LayoutDrawingsType): string =>
  i18nt(
    type === LayoutDrawingsType.SYSTEM_LAYOUT
      ? 'optimizer_layout_drawing_word_2'
      : 'optimizer_layout_drawing_word_3',
  );

const { OPTIMIZER_LAYOUT_DRAWINGS_URL: TEMPLATE } = OnlineDocUrls;
export const parseGlobalLayoutDrawingsUrlByDataCenter = (): string =>
  checkCurrentLanguageIsChinese() ? TEMPLATE.ZH_GLOBAL : TEMPLATE.EN_GLOBAL;

/** Returns the address of the template on which installers collect the labels. */
export function parseLayoutDrawingsUrlByDataCenter(dataCenter: string): string {
  if (dataCenter !== DataCenterType.CHINA.key) return parseGlobalLayoutDrawingsUrlByDataCenter();
  return checkCurrentLanguageIsChinese() ? TEMPLATE.ZH : TEMPLATE.EN;
}

// ---- Recognition by the service ----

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
    dataTransformer: fromRecord(readRecognition),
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
      return isLeftToPage(status);
    },
  };
  /** Too many requests, a missing right or a busy service say nothing about the photo or the network. */
  const fail = (found: DrawingFailure): Result<never> => {
    const isBusy = found.cause === 'NETWORK' && refusal >= 500 && refusal !== UNREADABLE;
    const reason = isBusy ? i18nt('request_status_500') : findStatusText(refusal);
    return reason ? { isSuccess: false, reason } : failure(found);
  };
  const photo = await uploadImage({ path: file, fileName, fileType, ...hooks });
  // 5xx errors are the service's fault, not the file's.
  const isRefused = refusal >= 400 && refusal < 500;
  if (!photo.isSuccess) return fail({ cause: isRefused ? 'REFUSED' : 'NETWORK' });
  const { url } = photo.data;
  const answer = await recogniseSingleLayoutDrawings({
    houseId,
    photoUrl: url,
    photoIdList: drawingsIdList,
    ...hooks,
  });
  if (answer.isSuccess) return success({ ...answer.data, url });
  // Above 500, the service has not looked at the photo, or has not ended.
  const isUnreadable = refusal > 0 && refusal <= 500;
  return fail(isUnreadable ? { cause: 'NOT_RECOGNISED', url } : { cause: 'NETWORK' });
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
