import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { post } from '@/net/client';
import { type Paging, toPageQuery } from '@/net/paging';
import { hooksOf, type ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import type { AlarmId } from './model';

/** Searches the alarms of many houses or devices, and explains rules. Answers are passed on unchanged. */

const { MAINTAIN, DEVICE } = ApiConfig.NGINX;

type OfRule = { ruleId: AlarmId; deviceId: DeviceId } & ReadHooks;

/** The times of an alarm on one day. */
const distribute =
  (url: string) =>
  ({ ruleId, deviceId, alertDay, ...hooks }: OfRule & { alertDay: string }) =>
    post({ url, body: { ruleId, deviceId, alertDay }, ...hooks });
export const getDeviceAlertDistribution = distribute(`${DEVICE}/device/alert/timeline`);

// ---- Called by nothing yet ----

interface Filter {
  startTime?: number;
  endTime?: number;
  name?: string;
  levelList?: number[];
  influenceList?: number[];
  deviceIdList?: DeviceId[];
  deviceType?: string | number;
  powerTypeList?: string[];
}
const search =
  <Scope>(url: string) =>
  ({ filter, ...asked }: { filter: Filter & Scope } & Paging & ReadHooks) =>
    post({
      url,
      params: toPageQuery({ property: ApiConfig.SORT_PROPERTY.ALERT_TIME, ...asked }),
      body: { language: getLanguageCode4API(), ...filter },
      ...hooksOf(asked),
    });
export const getPlantAlertList = search<{
  plantId?: DeviceId;
  plantIdList?: DeviceId[];
  groupIdList?: DeviceId[];
}>(`${MAINTAIN}/operating/alert/search`);
export const getDeviceAlertList = search<{ productId?: string }>(`${DEVICE}/device/alert/list`);

const explain =
  (url: string) =>
  ({ ruleId, deviceId, ...hooks }: OfRule) =>
    post({ url, body: { ruleId, deviceId, language: getLanguageCode4API() }, ...hooks });
export const getPlantAlertDetail = explain(`${MAINTAIN}/operating/alert/detail`);
export const getDeviceAlertDetail = explain(`${DEVICE}/device/alert/detail`);

export const getPlantAlertDistribution = distribute(`${MAINTAIN}/operating/alert/timeline`);
