import { ApiConfig } from '@/config/ApiConfig';
import { type JsonRecord, toNumber, toRecord, toRecords, toText } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import type { TakenOrder } from '@/domain/device/orders/sentOrders';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';

/**
 * Calls for strategies, which control a battery unit. The service stores one of each type and sends them to the
 * unit.
 */

export interface OfUnit {
  houseId: DeviceId;
  deviceId: DeviceId;
}
export interface StrategyKind {
  strategyType: string;
  mode: string;
}
interface Strategy {
  type: string;
  mode: string;
  /** Only for strategies that can be switched on and off. */
  enable?: number;
  strategy: { type: string } & JsonRecord;
}

const unit = ({ houseId, deviceId }: OfUnit) =>
  `${ApiConfig.NGINX.MAINTAIN}${path`/station/${houseId}/ems/${deviceId}`}`;

export const fetchCurrentActiveStrategy = ({ houseId, deviceId, ...hooks }: OfUnit & ReadHooks) =>
  get({ url: `${unit({ houseId, deviceId })}/active-strategy`, dataTransformer: toRecord, ...hooks });

export const fetchStrategyDetailInfo = ({
  houseId,
  deviceId,
  strategyType,
  mode,
  ...hooks
}: OfUnit & StrategyKind & ReadHooks) =>
  get({
    url: `${unit({ houseId, deviceId })}/strategy`,
    params: { strategyType, mode },
    dataTransformer: toRecord,
    ...hooks,
  });

export const fetchLastStrategy = ({
  houseId,
  deviceId,
  type,
  ...hooks
}: OfUnit & { type: string } & ReadHooks) =>
  get({
    url: `${unit({ houseId, deviceId })}/last-strategy`,
    params: { strategyType: type },
    dataTransformer: toRecord,
    ...hooks,
  });

/** Returns the plan that the service suggests for a day ("2026-03-01"), based on prices, weather and habits. */
export const fetchIntelligentDayPlanInfo = ({
  houseId,
  deviceId,
  date,
  ...hooks
}: OfUnit & { date: string } & ReadHooks) =>
  get({
    url: `${unit({ houseId, deviceId })}/intelligent-strategy/preview`,
    params: { date },
    dataTransformer: toRecord,
    ...hooks,
  });

const save =
  (end: string) =>
  ({ houseId, deviceId, strategy, ...hooks }: OfUnit & { strategy: Strategy } & FailureHooks) =>
    post({
      url: `${unit({ houseId, deviceId })}/strategy${end}`,
      body: strategy,
      dataTransformer: toRecord,
      ...hooks,
    });
export const postSaveStrategylInfo = save('');
export const postSaveOutputResourceStrategylInfo = save('/output-source');

/** Returns the default control of the unit's output. */
export const fetchOutputResourceAutomaticStrategyInfo = ({
  houseId,
  deviceId,
  ...hooks
}: OfUnit & FailureHooks) =>
  post({
    url: `${unit({ houseId, deviceId })}/strategy/output-source-automatic`,
    body: {},
    dataTransformer: toRecord,
    ...hooks,
  });

/** Record of a published strategy. Without an id nothing was sent to the unit. */
export type StrategyPublishAnswer = TakenOrder;
export const publishStrategylInfo = ({
  houseId,
  deviceId,
  strategyType,
  mode,
  ...hooks
}: OfUnit & StrategyKind & FailureHooks) =>
  post({
    url: `${unit({ houseId, deviceId })}/strategy/publish`,
    params: { strategyType, mode },
    body: {},
    dataTransformer(answer: unknown): StrategyPublishAnswer {
      const { recordId, timeoutSeconds } = toRecord(answer);
      const record = { recordId: toText(recordId) || null, timeoutSeconds: toNumber(timeoutSeconds) };
      return { houseId, deviceId, code: strategyType, ...record };
    },
    ...hooks,
  });

export const fetchStrategyPublishlRecordList = ({
  houseId,
  deviceId,
  recordId,
  page = 1,
  size = 1,
  ...hooks
}: OfUnit & { recordId: string; page?: number; size?: number } & ReadHooks) =>
  post({
    url: `${ApiConfig.NGINX.MAINTAIN}${path`/station/${houseId}/strategy-record`}`,
    params: { page, size, 'order.direction': ApiConfig.SORT_DIRECTION.DESC, 'order.property': '' },
    body: { emsId: deviceId, id: recordId, isHidden: 0 },
    dataTransformer: (answer: unknown) => ({ data: toRecords(toRecord(answer)['data']) }),
    ...hooks,
  });
