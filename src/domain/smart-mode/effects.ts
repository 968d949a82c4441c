import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import type { DateComponent } from '@/core/values/dates';
import { isSame, toList, toRecord } from '@/core/values/json';
import { fetchAgreeProtocol, fetchProtocolAgreeResult, fetchProtocolList } from '@/domain/device/consent/api';
import { transformDeviceProtocolList } from '@/domain/device/consent/protocols';
import type { HouseId, OfHouse } from '@/domain/house/model/records';
import { ofHouse, withIds } from '@/domain/house/withIds';
import { silent } from '@/net/client';
import {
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
import { silentByDefault } from '@/store/silentByDefault';
import * as api from './api';
import {
  SetHouseSmartModeOnErrorType,
  SmartModeErrorCode,
  type SmartModeKey,
  SWITCH_REFUSALS,
} from './model';
import { getSavingsDates } from './savings';
import { transformScheduleList, transformSmartLogList } from './transforms';

/** The agreement concerns people, not devices. */
const PERSON = { sceneCode: 'PERSON_AUTH', deviceTypeKey: 'PERSONNEL' };

/** Combines a call with the reader of its answer. */
const reading =
  <Asked, Data>(fetch: (asked: Asked) => Promise<Result<unknown>>, read: (answer: unknown) => Data) =>
  async (asked: Asked): Promise<Result<Data>> => {
    const answer = await fetch(asked);
    return answer.isSuccess ? success(read(answer.data)) : failure();
  };

/** Sends both requests but always returns "off". The energy mode page relies on this. */
async function requestSmartModeEnable({
  houseId,
}: OfHouse & FailureHooks): Promise<
  Result<{ isUserSmartModeOn: boolean; smartList?: { type: unknown; status: unknown }[] }>
> {
  await Promise.all([
    fetchProtocolAgreeResult({ ...PERSON, ...silent }),
    api.fetchSmartModeEnable({ houseId, ...silent }),
  ]);
  return success({ isUserSmartModeOn: false });
}

/** Pages explain the refusals in `SWITCH_REFUSALS`. All others show their own text or the client's. */
async function requestSwitchHouseSmartMode({
  houseId,
  isEnable,
  isIgnoreCheck,
  modeType,
}: OfHouse & api.HouseSwitch): Promise<Result<unknown>> {
  let outcome: number = SetHouseSmartModeOnErrorType.OTHER_ERROR;
  const explain = (_status: number, code?: string) => {
    outcome = SWITCH_REFUSALS.get(code) ?? outcome;
    if (SWITCH_REFUSALS.has(code)) return true;
    const text = SmartModeErrorCode.get(code);
    if (text) HudUtil.showToast(i18nt(text));
    return Boolean(text);
  };
  const answer = await api.fetchSwitchHouseSmartMode({
    houseId,
    isEnable,
    modeType,
    ...(isEnable ? { isIgnoreCheck, errorHandler: explain } : { errorHandler: silent.errorHandler }),
  });
  return answer.isSuccess ? answer : failure(outcome);
}

async function requestSmartSavingsInfo({
  houseId,
  currentData,
  periodType,
  earningsType,
  signal,
}: OfHouse & {
  currentData: DateComponent;
  periodType: PeriodType;
  earningsType?: number | string;
} & ReadHooks): Promise<Result<unknown>> {
  const dates = getSavingsDates(currentData, periodType);
  if (!dates) return failure();
  const answer = await api.fetchEarningsByPeriod({
    ...dates,
    powerStationId: houseId,
    periodType,
    earningsType,
    signal,
  });
  return answer.isSuccess && isSame(toRecord(answer.data)['code'], 200) ? answer : failure();
}

type OfType = OfHouse & { typeKey?: SmartModeKey };

const requests = {
  // The agreement and the switches
  [EffectActions.REQUEST_SMART_ENABLE]: latest(requestSmartModeEnable),
  [EffectActions.REQUEST_DEVICE_SMART_MODE]: latest(
    reading(silentByDefault(api.fetchDeviceSmartMode), (): { strategyType?: string } | null => null),
  ),

  // ---- Called by nothing yet ----

  // The agreement and the switches
  [EffectActions.REQUEST_SMART_PROTOCOL_LIST]: latest(
    silentByDefault((asked: { colorMode: string } & ReadHooks) => fetchProtocolList({ ...PERSON, ...asked })),
  ),
  [EffectActions.REQUEST_SMART_AGREE_PROTOCOL]: send(
    reading(
      ({ userId, ...asked }: { protocolIdList: HouseId[]; userId: HouseId } & FailureHooks) =>
        fetchAgreeProtocol({ ...PERSON, deviceSn: userId, ...asked }),
      (answer) => transformDeviceProtocolList(toList(answer)),
    ),
  ),
  [EffectActions.REQUEST_SWITCH_HOUSE_SMART_MODE]: send(requestSwitchHouseSmartMode),

  // Devices and their plans
  [EffectActions.REQUEST_SMART_DEVICE_LIST]: latest(
    ofHouse(
      silentByDefault(({ typeKey, ...asked }: OfType & { filter?: boolean } & ReadHooks) =>
        api.fetchSmartModeDeviceList({ type: typeKey, ...asked }),
      ),
    ),
  ),
  [EffectActions.REQUEST_UPDATE_SMART_DEVICE_LIST]: send(
    ofHouse(
      ({
        typeKey,
        deviceIdList,
        ...asked
      }: OfType & { deviceIdList?: HouseId[]; publishNow?: boolean } & FailureHooks) =>
        api.fetchUpdateSmartModeDeviceList({ type: typeKey, deviceIds: deviceIdList, ...asked, ...silent }),
    ),
  ),
  [EffectActions.REQUEST_SMART_MODE_DEVICE_SCHEDULE]: latest(
    reading(
      silentByDefault(({ typeKey, ...asked }: OfType & { deviceId: HouseId } & ReadHooks) =>
        api.fetchSmartModeDeviceStrategyInfo({ type: typeKey, ...asked }),
      ),
      transformScheduleList,
    ),
  ),

  // Input for the plan
  [EffectActions.REQUEST_SMART_RELOAD_INFO]: latest(ofHouse(silentByDefault(api.fetchSmartModeReloadInfo))),
  [EffectActions.REQUEST_UPDATE_SMART_RELOAD_INFO]: send(
    ofHouse((asked: OfHouse & api.LoadInfo & FailureHooks) =>
      api.fetchUpdateSmartModeReloadInfo({ ...asked, ...silent }),
    ),
  ),
  [EffectActions.REQUEST_TARIFF_MODE_THRESHOLD]: latest(silentByDefault(api.fetchTariffThreshold)),
  [EffectActions.REQUEST_UPDATE_TARIFF_MODE_THRESHOLD]: send(api.fetchUpdateTariffThreshold),
  [EffectActions.REQUEST_TARIFF_MODE_PREVIEW]: latest(
    reading(silentByDefault(api.fetchTariffPreview), transformScheduleList),
  ),

  // Results
  [EffectActions.REQUEST_SMART_POWER_CHART]: latest(silentByDefault(api.fetchSmartPowerChart)),
  [EffectActions.REQUEST_SMART_LOG_REPORT]: latest(
    async ({ timezone, ...asked }: api.LogQuestion & { timezone?: string } & ReadHooks) =>
      reading(api.fetchSmartLogReport, (answer) => transformSmartLogList(answer, timezone))(asked),
  ),
  [EffectActions.REQUEST_SMART_LOG_REPORT_DETAIL]: withLoading(
    latest(withIds(['houseId', 'recordId'], api.fetchSmartLogReportDetail)),
  ),
  [EffectActions.REQUEST_SMART_TODAY_SAVINGS]: latest(
    silentByDefault(({ houseId, ...hooks }: OfHouse & ReadHooks) =>
      api.fetchSmartTodayProfit({ stationId: houseId, ...hooks }),
    ),
  ),
  [EffectActions.REQUEST_SMART_EXPECT_SAVINGS]: latest(
    silentByDefault(({ houseId, ...asked }: OfHouse & { startDate: string; endDate: string } & ReadHooks) =>
      api.fetchEarningsByPeriod({
        powerStationId: houseId,
        periodType: PeriodType.Week,
        earningsType: 2,
        ...asked,
      }),
    ),
  ),
  [EffectActions.REQUEST_SMART_SAVINGS]: latest(requestSmartSavingsInfo),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchSmartEffect = () => watch(requests);
