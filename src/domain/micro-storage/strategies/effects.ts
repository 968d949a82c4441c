import { EffectActions } from '@/config/EffectActions';
import { isSame, type JsonRecord, toRecord, toText } from '@/core/values/json';
import { StrategyMode, StrategyType } from '@/domain/device/orders/model';
import { withIds } from '@/domain/house/withIds';
import {
  every,
  type FailureHooks,
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  send,
  success,
  watch,
  withLoading,
} from '@/store/effects';
import { findOutputSourceType, MicroStorageWorkMode, type MicroStorageWorkModeRow } from '../model';
import { transformEmergencyPower, transformEstimatedConsumption, transformOutputSouce } from '../transforms';
import { requestMicroStorageDetailInfo } from '../unitData';
import {
  fetchCurrentActiveStrategy,
  fetchIntelligentDayPlanInfo,
  fetchLastStrategy,
  fetchOutputResourceAutomaticStrategyInfo,
  fetchStrategyDetailInfo,
  fetchStrategyPublishlRecordList,
  type OfUnit,
  postSaveOutputResourceStrategylInfo,
  postSaveStrategylInfo,
  publishStrategylInfo,
  type StrategyPublishAnswer,
} from './api';

const CUSTOM = StrategyMode.CUSTOM.key;

const ofUnit = <Asked extends OfUnit, Data>(run: (asked: Asked) => Promise<Result<Data>>) =>
  withIds(['houseId', 'deviceId'], run);

// ---- Reading ----

export interface ActiveStrategy {
  workMode: MicroStorageWorkModeRow | null;
  /** Key of a `StrategyMode`. */
  mode: string | null;
  workModeInfo: { detail: unknown };
}
async function requestDeviceActiveStrategy(asked: OfUnit & ReadHooks): Promise<Result<ActiveStrategy>> {
  const answer = await fetchCurrentActiveStrategy(asked);
  if (!answer.isSuccess) return failure(null);
  const { type, mode, detail } = answer.data;
  const workMode = Object.values(MicroStorageWorkMode).find(({ key }) => key === type) ?? null;
  return success({ workMode, mode: toText(mode), workModeInfo: { detail } });
}

/** Loads one kind of setting. */
const readSetting =
  <Data>(strategyType: string, transform: (answer: unknown) => Data) =>
  async (asked: OfUnit & ReadHooks): Promise<Result<Data>> => {
    const answer = await fetchStrategyDetailInfo({ strategyType, mode: CUSTOM, ...asked });
    return answer.isSuccess ? success(transform(answer.data)) : failure(null);
  };

const requestDeviceStrategyDetailInfo = ({
  strategyType = StrategyType.ELEC_COST.key,
  strategyMode = CUSTOM,
  ...asked
}: OfUnit & { strategyType?: string; strategyMode?: string } & ReadHooks) =>
  fetchStrategyDetailInfo({ strategyType, mode: strategyMode, ...asked });

// ---- Writing: saves a strategy, then publishes it to the unit ----

interface Change {
  type: string;
  mode?: string;
  enable?: number;
  settings?: JsonRecord;
}
type Save = typeof postSaveStrategylInfo;

async function saveStrategy(
  { type, mode = CUSTOM, enable, settings }: Change,
  asked: OfUnit & FailureHooks,
  save: Save = postSaveStrategylInfo,
): Promise<Result<JsonRecord>> {
  const strategy = { type, mode, ...(enable !== undefined && { enable }), strategy: { type, ...settings } };
  const answer = await save({ ...asked, strategy });
  return answer.isSuccess ? answer : failure(null);
}

async function publish(
  { type, mode = CUSTOM }: Change,
  asked: OfUnit & FailureHooks,
): Promise<Result<StrategyPublishAnswer>> {
  const answer = await publishStrategylInfo({ strategyType: type, mode, ...asked });
  return answer.isSuccess ? answer : failure(null);
}

/** Converts the input of a page to a strategy, then saves and publishes it. */
const change = <Asked extends object>(toChange: (asked: Asked) => Change, save?: Save) =>
  ofUnit(
    async ({
      houseId,
      deviceId,
      errorHandler,
      fetchErrorHandler,
      ...asked
    }: Asked & OfUnit & FailureHooks) => {
      const next = toChange(asked as unknown as Asked);
      const to = { houseId, deviceId, errorHandler, fetchErrorHandler };
      const saved = await saveStrategy(next, to, save);
      return saved.isSuccess ? publish(next, to) : saved;
    },
  );

export interface WeekPlan {
  strategyType?: string;
  /** Weekdays (1 is Monday) with their periods. */
  cdPLanList?: object[];
}
const toPlan = ({
  strategyType = StrategyType.ELEC_COST.key,
  strategyMode,
  cdPLanList,
}: WeekPlan & { strategyMode?: string }): Change => ({
  type: strategyType,
  mode: strategyMode,
  settings: { cutTopStrategyList: cdPLanList },
});

async function setDeviceStrategy2ElecCost({
  strategyType,
  strategyMode,
  cdPLanList = [],
  isSaveOnly = false,
  ...asked
}: OfUnit & WeekPlan & { strategyMode?: string; isSaveOnly?: boolean } & FailureHooks): Promise<
  Result<StrategyPublishAnswer>
> {
  if (!cdPLanList.length) return failure(null);
  const plan = toPlan({ strategyType, strategyMode, cdPLanList });
  const saved = await saveStrategy(plan, asked);
  if (!saved.isSuccess) return saved;
  const { houseId, deviceId } = asked;
  const unsent = { houseId, deviceId, code: plan.type, recordId: null, timeoutSeconds: null };
  return isSaveOnly ? success(unsent) : publish(plan, asked);
}

const updateCustomCdPlanInfo = async ({
  strategyType,
  cdPLanList = [],
  ...asked
}: OfUnit & WeekPlan & FailureHooks) =>
  cdPLanList.length ? saveStrategy(toPlan({ strategyType, cdPLanList }), asked) : failure(null);

const toOutputSource = (policyMode: unknown, isAutomatic?: boolean): Change => ({
  type: StrategyType.OUTPUT_SOURCE.key,
  settings: { policyMode, isAutomatic: isAutomatic ? 1 : 2 },
});

/** Adapts the control of the unit's output to the linked devices, unless the user has chosen it manually. */
async function requestSetMSOutputSourceStrategyAfterAssociatedDevice({
  currentOutputSourceMode,
  ...asked
}: OfUnit & { currentOutputSourceMode?: string | number | null } & FailureHooks): Promise<
  Result<StrategyPublishAnswer>
> {
  const current = await readSetting(StrategyType.OUTPUT_SOURCE.key, transformOutputSouce)(asked);
  if (!current.isSuccess || !current.data.isAuto) return failure(null);
  const wanted = await fetchOutputResourceAutomaticStrategyInfo(asked);
  if (!wanted.isSuccess) return failure(null);
  const { mode } = findOutputSourceType(toRecord(wanted.data)['PolicyMode']);
  if (isSame(mode, currentOutputSourceMode)) return failure(null);
  const next = toOutputSource(mode, true);
  const saved = await saveStrategy(next, asked, postSaveOutputResourceStrategylInfo);
  return saved.isSuccess ? publish(next, asked) : saved;
}

const requests = {
  [EffectActions.REQUEST_MICRO_STORAGE_DATA]: latest(requestMicroStorageDetailInfo),
  [EffectActions.REQUEST_DEVICE_STRATEGY_DETAIL]: withLoading(
    latest(ofUnit(requestDeviceStrategyDetailInfo)),
  ),
  [EffectActions.REQUEST_ESTIMATED_CONSUMPTION]: latest(
    ofUnit(readSetting(StrategyType.ELECTRICITY_DEMAND.key, transformEstimatedConsumption)),
  ),
  [EffectActions.REQUEST_UPDATE_ESTIMATED_CONSUMPTION]: withLoading(
    send(
      change(({ periodList = [] }: { periodList?: object[] }) => ({
        type: StrategyType.ELECTRICITY_DEMAND.key,
        settings: { details: periodList },
      })),
    ),
  ),
  [EffectActions.REQUEST_UPDATE_MICRO_STORAGE_EMERGENCY_POWER]: send(
    change(({ powerRatio }: { powerRatio: number }) => ({
      type: StrategyType.EMERGENCY_POWER.key,
      settings: { reservePower: powerRatio },
    })),
  ),
  [EffectActions.REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE]: every(
    change(({ enable = 1 }: { enable?: number }) => ({ type: StrategyType.QUICK_REFRESH.key, enable })),
  ),
  [EffectActions.REQUEST_SET_MICRO_STORAGE_PORTABLE]: withLoading(
    send(change(() => ({ type: StrategyType.PORTABLE_OUTDOOR.key }))),
  ),
  [EffectActions.REQUEST_SET_MICRO_STORAGE_PERSONAL_USE]: withLoading(
    send(change(() => ({ type: StrategyType.PERSONAL_USE.key }))),
  ),
  [EffectActions.REQUEST_SET_MICRO_STORAGE_ELEC_COST]: withLoading(send(ofUnit(setDeviceStrategy2ElecCost))),
  [EffectActions.REQUEST_UPDATE_CUSTOM_CD_PLAN]: withLoading(send(ofUnit(updateCustomCdPlanInfo))),
  [EffectActions.REQUEST_INTELLIGENT_CD_PLAN]: latest(
    withIds(['houseId', 'deviceId', 'date'], fetchIntelligentDayPlanInfo),
  ),
  [EffectActions.REQUEST_DEVICE_STRATEGY_PUBLISH_RECORD]: latest(
    withIds(['houseId', 'deviceId', 'recordId'], fetchStrategyPublishlRecordList),
  ),
  [EffectActions.REQUEST_SET_MICRO_STORAGE_OUTPUT_SOURCE]: withLoading(
    send(
      change(
        ({ policyMode, isAutomatic }: { policyMode: string; isAutomatic?: boolean }) =>
          toOutputSource(policyMode, isAutomatic),
        postSaveOutputResourceStrategylInfo,
      ),
    ),
  ),
  [EffectActions.REQUEST_LAST_STRATEGY_INFO]: latest(
    withIds(['houseId', 'deviceId', 'type'], fetchLastStrategy),
  ),
  [EffectActions.REQUEST_PUBLISH_STRATEGY]: send(
    withIds(
      ['houseId', 'deviceId', 'type', 'mode'],
      ({ type, mode, ...asked }: OfUnit & { type: string; mode: string } & FailureHooks) =>
        publish({ type, mode }, asked),
    ),
  ),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_DEVICE_ACTIVE_STRATEGY]: withLoading(latest(ofUnit(requestDeviceActiveStrategy))),
  [EffectActions.REQUEST_MICRO_STORAGE_EMERGENCY_POWER]: latest(
    ofUnit(readSetting(StrategyType.EMERGENCY_POWER.key, transformEmergencyPower)),
  ),
  [EffectActions.REQUEST_MICRO_STORAGE_OUTPUT_SOURCE]: latest(
    ofUnit(readSetting(StrategyType.OUTPUT_SOURCE.key, transformOutputSouce)),
  ),
  [EffectActions.REQUEST_MICRO_STORAGE_OUTPUT_SOURCE_AUTO_STRATEGY]: latest(
    ofUnit(fetchOutputResourceAutomaticStrategyInfo),
  ),
  [EffectActions.REQUEST_SET_MS_OUTPUT_SOURCE_STRATEGY_AFTER_ASSOCIATED_DEVICE]: send(
    ofUnit(requestSetMSOutputSourceStrategyAfterAssociatedDevice),
  ),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchStrategyEffect = () => watch(requests);
