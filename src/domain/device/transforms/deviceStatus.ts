import { getDisplayDateFormatter } from '../../../core/settings';
import {
  parseCurrentDateTime,
  parseDateComponent,
  parseDateTimeShownValue,
  parseTimeZoneShownValue,
} from '../../../core/values/dates';
import {
  type DeviceStatusInfo,
  type LastUpdateTimeInfo,
  type OrderInfo,
  StrategyType,
} from '../model/orders';
import type { DeviceRealStatus, ParamCategory } from '../model/records';
import { findFieldValue, YES } from './fields';

/** Of a device that has not answered yet. */
export const noDeviceInfo: DeviceStatusInfo = {
  paramCategoryList: null,
  desireStatus: null,
  realStatus: null,
};

/** A device reports on two ways: the newer data count, on equal times those of the real status. */
export const findNewestData = ({
  collectionTime,
  paramCategoryList,
  realStatus,
}: Partial<DeviceStatusInfo>): ParamCategory[] =>
  ((collectionTime ?? 0) > (realStatus?.collectionTime ?? 0) ? paramCategoryList : realStatus?.data) ?? [];

/**
 * The order on its way, and where each setting is read: the one that the order changes from what it asks
 * for, so that a choice shows at once, every other from what the device reported.
 */
export function readOrders(info: DeviceStatusInfo) {
  const { desireStatus, realStatus } = info;
  const real = findNewestData(info);
  const dataFor = (...types: { key: string }[]): ParamCategory[] =>
    desireStatus && types.some(({ key }) => key === desireStatus.functionCode) ? desireStatus.data : real;
  const orders: OrderInfo = {
    desireFuncCode: desireStatus?.functionCode ?? null,
    realFuncCode: realStatus?.functionCode ?? null,
    realExecuteStatus: realStatus?.executeStatus ?? null,
    isOpenQuickRefresh: findFieldValue(dataFor(StrategyType.QUICK_REFRESH), '7155')?.orgValue === YES,
  };
  return { real, dataFor, orders };
}

/** Whether a time stamp falls on today's date in a zone. */
export const isToday = (time: number | null | undefined, zone?: string | null): boolean => {
  const { DATE } = getDisplayDateFormatter();
  return parseDateTimeShownValue(time, zone, DATE) === parseDateComponent(parseCurrentDateTime(zone), DATE);
};

/** When a device last reported; the text shows on the same day alone. */
export function transformDeviceLastUpdateTimeInfo({
  collectionTime = null,
  realStatus,
  timezone,
}: Pick<DeviceStatusInfo, 'collectionTime' | 'realStatus' | 'timezone'>): LastUpdateTimeInfo {
  const realTime = realStatus?.collectionTime ?? null;
  const time = Math.max(collectionTime ?? 0, realTime ?? 0) || null;
  const isCurrentDay = isToday(time, timezone);
  const zone = timezone ? ` ${parseTimeZoneShownValue(timezone)}` : '';
  return {
    time: time && time > 0 ? time : null,
    paramTime: collectionTime,
    realTime,
    isCurrentDay,
    showTime: isCurrentDay ? parseDateTimeShownValue(time, timezone) + zone : null,
  };
}

// ---- Called by nothing yet ----

/** The values of a pushed status, with its time. */
export const transformWebSocketInfo = <Values extends object>(
  realStatus: DeviceRealStatus | null | undefined,
  transform: (data: ParamCategory[]) => Values,
): Values & { updateTimestamp: number | null } => ({
  ...transform(realStatus?.data ?? []),
  updateTimestamp: realStatus?.collectionTime ?? null,
});
