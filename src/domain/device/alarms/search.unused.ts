import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { post } from '@/net/client';
import type { Paging } from '@/net/paging';
import { toPageQuery } from '@/net/paging';
import type { ReadHooks } from '@/store/effects';
import { hooksOf } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { distribute, type OfRule } from './search';

const { MAINTAIN, DEVICE } = ApiConfig.NGINX;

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
