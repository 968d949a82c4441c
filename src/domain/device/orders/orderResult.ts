import { EffectActions } from '@/config/EffectActions';
import { getElapsed } from '@/core/clock';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigationRef } from '@/core/navigation/navigation';
import { isSame, toRecord, toText } from '@/core/values/json';
import { silent } from '@/net/client';
import type { Asker } from '@/store/hooks';
import { noDeviceInfo } from '../values/reports';
import { fetchDeviceTimingTaskResult } from './api';
import { StrategyExecuteStatus, StrategyType } from './model';
import { readOrders } from './readOrders';
import type { OrderResult, SentOrder } from './sentOrders';

const { QUICK_REFRESH, ELEC_COST, PERSONAL_USE, EMERGENCY_POWER, OUTPUT_SOURCE, SWITCH } = StrategyType;
const { IN_PROGRESS, SUCCESS, FAILED } = StrategyExecuteStatus;

// ---- Result of an order ----

/** Key of a `StrategyExecuteStatus`, or `OVER`. Null if the request failed. */
type Status = string | null;
/** The order has ended, but nothing tells how. */
const OVER = 'OVER';

async function readStrategyRecord(ask: Asker, order: SentOrder): Promise<Status> {
  const { houseId, deviceId, recordId } = order;
  const asked = { ...silent, houseId, deviceId, recordId: String(recordId) };
  const answer = await ask(EffectActions.REQUEST_DEVICE_STRATEGY_PUBLISH_RECORD, asked);
  return answer?.isSuccess ? (toText(answer.data.data[0]?.['status']) ?? FAILED.key) : null;
}

async function readTask(_ask: Asker, { recordId }: SentOrder): Promise<Status> {
  const answer = await fetchDeviceTimingTaskResult({ ...silent, taskIdList: [String(recordId)] });
  if (!answer.isSuccess) return null;
  const end = Object.values(StrategyExecuteStatus).find(({ code }) => code === answer.data[0]?.status);
  return end?.key ?? IN_PROGRESS.key;
}

/** The device ends the quick mode by itself. */
const QUICK_MODE_MS = 120_000;
/**
 * Only the quick mode may have no record. It is on once the device reports it without a pending order. Whoever looks
 * later, as after a restart of the app, cannot see any more that it was.
 */
async function readDevice(ask: Asker, { houseId, deviceId, sentAt }: SentOrder): Promise<Status> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2, { ...silent, houseId, deviceId });
  if (!answer?.isSuccess) return null;
  const { desireFuncCode, isOpenQuickRefresh } = readOrders({ ...noDeviceInfo, ...answer.data }).orders;
  if (desireFuncCode) return IN_PROGRESS.key;
  if (isOpenQuickRefresh) return SUCCESS.key;
  return getElapsed(sentAt) > QUICK_MODE_MS ? OVER : FAILED.key;
}

function getReader({ code, recordId }: SentOrder) {
  if (recordId === null) return readDevice;
  return code === SWITCH.key ? readTask : readStrategyRecord;
}

/**
 * Decides how an order has ended. Nothing else may do that. It reads the record of this very order, because a
 * device only reports the kind of its last order, which may be an earlier one or come from another phone.
 */
export async function readOrderResult(ask: Asker, order: SentOrder): Promise<OrderResult | null> {
  const status = await getReader(order)(ask, order);
  if (status === null) return null;
  if (status === OVER) return 'unknown';
  if (status !== IN_PROGRESS.key) return status === SUCCESS.key ? 'success' : 'failed';
  const { sentAt, dueAt } = order;
  return dueAt !== null && getElapsed(sentAt) >= dueAt - sentAt ? 'late' : null;
}

// ---- Telling the user ----

/** Pages of a device that report a successful order. */
const SUCCESS_PAGES: Record<string, { key: string }[]> = {
  DeviceHomeMicroStoragePage: [QUICK_REFRESH, ELEC_COST, PERSONAL_USE, EMERGENCY_POWER],
  MicroStorageSettingPage: [EMERGENCY_POWER, OUTPUT_SOURCE],
  MicroStorageChangeModePage: [OUTPUT_SOURCE],
  MicroStorageACOutputPowerPage: [OUTPUT_SOURCE],
};

/** Name of each order. A socket has only one, which needs no name. */
const NAMES: Record<string, TextKey> = {
  PERSONAL_USE: 'device_micro_storage_7',
  ELEC_COST: 'device_micro_storage_9',
  MIXED_OPTIMIZATION: 'micro_storage_mode_mix',
  PORTABLE_OUTDOOR: 'device_micro_storage_10',
  EMERGENCY_POWER: 'device_micro_storage_24',
  ELECTRICITY_DEMAND: 'device_micro_storage_c_period_title',
  OUTPUT_SOURCE: 'ms_output_power_1',
  QUICK_REFRESH: 'micro_storage_quick_refresh',
};

/**
 * Tells people the result: a success only on the device's own pages, a failure or a delay on any page. Resolves once
 * they have read it.
 */
export async function tellOrderResult(
  { deviceId, deviceName, code }: SentOrder,
  result: OrderResult,
): Promise<void> {
  if (result === 'unknown') return;
  if (result === 'success') {
    const page = navigationRef.getCurrentRoute();
    const isItsPage = isSame(toRecord(page?.params)['deviceId'], deviceId);
    if (isItsPage && SUCCESS_PAGES[page?.name ?? '']?.some(({ key }) => key === code))
      HudUtil.showToast(i18nt('set_success'));
    return;
  }
  const name = NAMES[code];
  const text = i18nt(result === 'late' ? 'own_no_answer_yet' : 'set_failed');
  await HudUtil.tell({
    title: deviceName || i18nt('notice_please'),
    titleIcon: 'tishi',
    message: name ? `${i18nt(name)}\n${text}` : text,
  });
}
