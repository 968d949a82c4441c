import { EffectActions } from '@/config/EffectActions';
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
import {
  getAlertMessageChannelConfigInfo,
  getAlertMessageChannelCountInfo,
  getAlertMessageSetting,
  getDeviceAlertDetail2,
  getDeviceAlertList2,
  getPlantAlertList2,
  modifyAlertMessageSetting,
} from './api';
import type { AlarmDetail, AlarmNotifyRule } from './model';
import { getDeviceAlertDistribution } from './search';

/** Succeeds with one or both of the answers. */
async function requestDeviceAlertDetailAndTimeline(
  asked: Parameters<typeof getDeviceAlertDetail2>[0] & Parameters<typeof getDeviceAlertDistribution>[0],
): Promise<Result<{ detailInfo?: AlarmDetail; timelineInfo?: unknown }>> {
  const [detail, timeline] = await Promise.all([
    getDeviceAlertDetail2(asked),
    getDeviceAlertDistribution(asked),
  ]);
  if (!detail.isSuccess && !timeline.isSuccess) return failure();
  return success({
    ...(detail.isSuccess && { detailInfo: detail.data }),
    ...(timeline.isSuccess && { timelineInfo: timeline.data }),
  });
}

/** Fails without rules, as there would be nothing to change. */
async function requestAlertMessageSetting(
  hooks: ReadHooks,
): Promise<Result<{ setting: AlarmNotifyRule[]; count: unknown; config: unknown }>> {
  const [setting, count, config] = await Promise.all([
    getAlertMessageSetting(hooks),
    getAlertMessageChannelCountInfo(hooks),
    getAlertMessageChannelConfigInfo(hooks),
  ]);
  if (!setting.isSuccess || !count.isSuccess || !config.isSuccess || !setting.data.length) return failure();
  return success({ setting: setting.data, count: count.data, config: config.data });
}

const updateAlertMessageSetting = async (
  asked: { setting: AlarmNotifyRule[] } & FailureHooks,
): Promise<Result<unknown>> => (asked.setting.length ? modifyAlertMessageSetting(asked) : failure());

const alarmRequests = {
  [EffectActions.REQUEST_HOUSE_ALARM_LIST]: latest(getPlantAlertList2),
  [EffectActions.REQUEST_DEVICE_ALARM_LIST]: latest(getDeviceAlertList2),
  [EffectActions.REQUEST_DEVICE_ALARM_IFNO]: withLoading(latest(getDeviceAlertDetail2)),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_DEVICE_ALARM_TIME_LINE]: withLoading(latest(getDeviceAlertDistribution)),
  [EffectActions.REQUEST_DEVICE_ALARM_TIME_AND_IFNO]: withLoading(
    latest(requestDeviceAlertDetailAndTimeline),
  ),
};
const messageRequests = {
  [EffectActions.REQUEST_ALERT_MESSAGE_SETTING]: withLoading(latest(requestAlertMessageSetting)),
  [EffectActions.REQUEST_UPDATE_ALERT_MESSAGE_SETTING]: withLoading(send(updateAlertMessageSetting)),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof alarmRequests>, RequestsOf<typeof messageRequests> {}
}

export const watchAlarmEffect = () => watch(alarmRequests);
export const watchMessageEffect = () => watch(messageRequests);
