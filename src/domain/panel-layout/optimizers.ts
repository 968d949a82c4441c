import { ApiConfig } from '@/config/ApiConfig';
import { fromList, toYesOrNo } from '@/core/values/json';
import { transformOptimizerList } from '@/domain/device/list/transforms';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId, OptimizerItem } from '@/domain/device/model/records';
import { get, getRequest, postRequest, silent } from '@/net/client';
import { path } from '@/net/path';
import { type FailureHooks, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';
import { checkIsReplaced } from './replacement';

const { MAINTAIN, DEVICE } = ApiConfig.NGINX;

type InHouse = { houseId: DeviceId };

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
 * Replaces an optimizer. The service may have done it although its answer got lost, and refuses to do it twice, so no
 * failure counts if the new one is listed and the old one is not.
 */
export async function replaceOptimizer(asked: InHouse & Replacement): Promise<Result<unknown>> {
  const answer = await fetchAddOptimizer2House(asked);
  if (answer.isSuccess) return answer;
  const list = await fetchOptimizerList({ houseId: asked.houseId, ...silent });
  return checkIsReplaced(list, asked) ? success(null) : answer;
}

/** Transfers the history of the old optimizer to the new one. */
export const migrateOptimizerData = ({ gatewayId, oldSn, newSn, ...hooks }: Replacement) =>
  postRequest({
    url: `${DEVICE}/device/dataIntegration`,
    params: { gatewayId, aSn: oldSn, bSn: newSn },
    ...hooks,
  });
