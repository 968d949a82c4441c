import type { DeviceBrand } from '../model/brands';
import type { DeviceTypeRow } from '../model/deviceTypes';
import type { DeviceId, DeviceTypeValue } from '../model/records';
import type { DeviceModel } from '../products/model';

/** Time of a device's last report, in seconds since 1970. */
export interface LastFrame {
  deviceSn: string | null;
  timestamp: number | null;
}

/** A device to be added to a house. */
export interface NewDevice {
  houseId: DeviceId;
  deviceSn: string;
  deviceBrand?: DeviceBrand | null;
  childDeviceType?: DeviceTypeRow | null;
  deviceModel?: DeviceModel | null;
  productId?: string | null;
  /** Id of the device that it replaces. */
  replaceId?: DeviceId | null;
}

/** Reasons why a device could not be added. Empty if the request itself failed. */
export interface AddDeviceObjections {
  addedByOther?: true;
  existedInPlant?: true;
  deviceNotExist?: true;
  deviceSnInvalid?: true;
  needCheckPassword?: true;
  notSupportInArea?: true;
  /** The service requires a human check first. */
  needCheckAwsc?: true;
}
export interface AddDeviceResult extends AddDeviceObjections {
  deviceSn: string;
  deviceId: null;
  deviceBrand?: DeviceBrand | null;
  deviceModel?: DeviceModel | null;
  productId?: string | null;
  devicePassword?: string | null;
  childDeviceType?: DeviceTypeRow | null;
}

/** The device being set up, as screens pass it on. */
export interface SetUpDevice {
  /** Serial number of the gateway, if the device reports through one. */
  deviceSn: string;
  deviceId?: DeviceId | null;
  deviceName?: string | null;
  deviceType?: DeviceTypeValue | null;
  deviceBrand?: DeviceBrand | null;
  deviceModel?: DeviceModel | null;
  productId?: string | null;
  houseId?: DeviceId | null;
  houseName?: string | null;
  /** Empty if unknown. */
  devicePassword?: string;
  /** True if the user has just added the device. Default: true. */
  isFromAdd?: boolean;
  /** Serial number of the device behind the gateway. */
  subDeviceSn?: string | null;
}
