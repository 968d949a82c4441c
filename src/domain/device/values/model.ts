import type { DeviceDesireStatus, DeviceDetailInfo, DeviceRealStatus, ParamCategory } from '../model/records';

/** Newest data of a device, from answers and pushed records. */
export interface DeviceStatusInfo extends Partial<DeviceDetailInfo> {
  paramCategoryList: ParamCategory[] | null;
  desireStatus: DeviceDesireStatus | null;
  realStatus: DeviceRealStatus | null;
  /** Time zone of the house. */
  timezone?: string | null;
}

export interface LastUpdateTimeInfo {
  time: number | null;
  paramTime: number | null;
  realTime: number | null;
  isCurrentDay: boolean;
  /** Null for reports of an earlier day. */
  showTime: string | null;
}
