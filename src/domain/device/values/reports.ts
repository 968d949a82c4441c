import { getDisplayDateFormatter } from '@/core/settings';
import {
  parseCurrentDateTime,
  parseDateComponent,
  parseDateTimeShownValue,
  parseTimeZoneShownValue,
} from '@/core/values/dates';
import type { ParamCategory } from '../model/records';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from './model';

/** Initial state, before the first answer. */
export const noDeviceInfo: DeviceStatusInfo = {
  paramCategoryList: null,
  desireStatus: null,
  realStatus: null,
};

/** Devices report in two ways. Returns the newer data, or those of `realStatus` if both are equally old. */
export const findNewestData = ({
  collectionTime,
  paramCategoryList,
  realStatus,
}: Partial<DeviceStatusInfo>): ParamCategory[] =>
  ((collectionTime ?? 0) > (realStatus?.collectionTime ?? 0) ? paramCategoryList : realStatus?.data) ?? [];

/** Whether a time stamp falls on today's date in a zone. */
export const isToday = (time: number | null | undefined, zone?: string | null): boolean => {
  const { DATE } = getDisplayDateFormatter();
  return parseDateTimeShownValue(time, zone, DATE) === parseDateComponent(parseCurrentDateTime(zone), DATE);
};

/** Returns the time of the last report. The text is only set on the same day. */
export function transformDeviceLastUpdateTimeInfo({
  collectionTime = null,
  realStatus,
  timezone,
}: Pick<DeviceStatusInfo, 'collectionTime' | 'realStatus' | 'timezone'>): LastUpdateTimeInfo {
  const realTime = realStatus?.collectionTime ?? null;
  const time = Math.max(collectionTime ?? 0, realTime ?? 0) || null;
  const isCurrentDay = isToday(time, timezone);
  const zone = timezone ? parseTimeZoneShownValue(timezone) : '';
  return {
    time: time && time > 0 ? time : null,
    paramTime: collectionTime,
    realTime,
    isCurrentDay,
    showTime: isCurrentDay ? parseDateTimeShownValue(time, timezone) + zone : null,
  };
}
