import { ApiConfig } from '@/config/ApiConfig';
import { AlarmStatusType } from '@/config/enums';
import { getLanguageCode4API } from '@/core/i18n';
import { get, post, put } from '@/net/client';
import { type Paging, toPageQuery } from '@/net/paging';
import { path } from '@/net/path';
import { type FailureHooks, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';
import type { DeviceId } from '../model/records';
import type { AlarmId, AlarmNotifyRule, AlarmPage } from './model';
import { readAlarmDetail, readAlarmPage, readNotifyRules } from './transforms';

const { MAINTAIN, DEVICE, MESSAGE } = ApiConfig.NGINX;

/** The service's own time zone, if no other is known. */
export const SERVICE_ZONE = 'PRC';

// ---- Alarms ----

export interface AlarmQuery {
  timeZone?: string | null;
  /** The key of an `AlarmStatusType`; all unless given. */
  alarmStatus?: number;
  /** Keys of `AlarmLevelType`; null for all. */
  levelList: number[] | null;
  /** Days as "YYYY-MM-DD" in that zone. */
  startDay: string;
  endDay: string;
  page?: number;
}

const byTime = (asked: Paging) => toPageQuery({ property: ApiConfig.SORT_PROPERTY.ALERT_TIME, ...asked });
const toBody = ({ timeZone, alarmStatus, levelList, startDay, endDay }: AlarmQuery) => ({
  language: getLanguageCode4API(),
  timeZone: timeZone || SERVICE_ZONE,
  alertQueryName: '',
  status: alarmStatus ?? AlarmStatusType.ALL.key,
  levelList,
  startDay,
  endDay,
});

export const getPlantAlertList2 = ({ houseId, ...asked }: { houseId: DeviceId } & AlarmQuery & ReadHooks) =>
  post({
    url: `${MAINTAIN}/operating/station/alert`,
    params: byTime(asked),
    body: { ...toBody(asked), needReason: false, stationId: houseId },
    dataTransformer: readAlarmPage,
    ...hooksOf(asked),
  });

/** A device that has been removed has no alarms any more. */
export async function getDeviceAlertList2({
  deviceId,
  ...asked
}: { deviceId: DeviceId } & AlarmQuery & ReadHooks): Promise<Result<AlarmPage>> {
  let isRemoved = false;
  const answer = await post({
    url: `${DEVICE}/device-alert/list`,
    params: byTime(asked),
    body: { ...toBody(asked), deviceId },
    dataTransformer: readAlarmPage,
    ...hooksOf(asked),
    errorHandler(status, code) {
      isRemoved = code === 'NO_DEVICE_EXISTS';
      return isRemoved || asked.errorHandler?.(status, code);
    },
  });
  return isRemoved ? success({ total: 0, data: [] }) : answer;
}

export const getDeviceAlertDetail2 = ({
  alertId,
  timeZone,
  ...hooks
}: { alertId: AlarmId; timeZone?: string | null } & ReadHooks) =>
  get({
    url: DEVICE + path`/device-alert/detail/${alertId}`,
    params: { language: getLanguageCode4API(), timeZone },
    dataTransformer: readAlarmDetail,
    ...hooks,
  });

// ---- Notifications ----

const readAsIs = (url: string) => (hooks: ReadHooks) => get({ url: MESSAGE + url, ...hooks });

export const getAlertMessageSetting = (hooks: ReadHooks) =>
  get({ url: `${MESSAGE}/rule/default-rule`, dataTransformer: readNotifyRules, ...hooks });
/** Returns the remaining notifications of each channel. */
export const getAlertMessageChannelCountInfo = readAsIs('/rule/channel-message-statistics');
/** Returns the channels that the account has. */
export const getAlertMessageChannelConfigInfo = readAsIs('/rule/channel-config');

export const modifyAlertMessageSetting = ({
  setting,
  ...hooks
}: { setting: AlarmNotifyRule[] } & FailureHooks) =>
  put({ url: `${MESSAGE}/rule/default-rule`, body: setting, ...hooks });
