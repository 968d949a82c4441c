import type { DeviceBrand } from '../model/brands';
import type { DeviceTypeRow } from '../model/deviceTypes';
import type { DeviceId, DeviceTypeValue } from '../model/records';

/** Details of a serial number from the service. */
export interface AutoDiscoveryInfo {
  deviceSn: string | null;
  deviceType: DeviceTypeValue | null;
  /** Type of the device behind the gateway. */
  childDeviceType: DeviceTypeValue | null;
  brandId: number | null;
  brandCode: string | null;
  brandName: string | null;
  brandUrl: string | null;
  model: string | null;
  modelUrl: string | null;
  goodsModel: string | null;
  deviceCode: string | null;
  productId: string | null;
  /** Addresses of pictures for the set-up. */
  extend: { safeCheckImg: string | null; networkingImg2: string | null };
}

export interface DeviceModel {
  productModel?: string | null;
  goodsModel?: string | null;
  url?: string | null;
}

/** Set-up options of a gateway. */
export interface GatewayConfigInfo {
  deviceSn: string | null;
  deviceType: DeviceTypeValue | null;
  brand: string | number | null;
  model: string | null;
  /** Keys of `GatewayCommMode`, such as "1,2". */
  communicationMode: string | null;
  /** Key of a `DeviceConfigType`. */
  networkingConfig: number | null;
  /** How a phone can reach the gateway without the service. Null if it cannot. */
  localCommMode: string | null;
  /** 1 if the device has its own password. */
  extend1: number | null;
  wifiFrequency: number | null;
  hardwareVersion: string | null;
  initFirmwareVersion: string | null;
  /** Guides for the native set-up, one per language. */
  instructions: { language?: unknown }[];
  isQmtMini: boolean;
  autoDiscoveryInfo?: AutoDiscoveryInfo;
  childAutoDiscoveryInfo?: AutoDiscoveryInfo;
}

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

export interface DeviceModelBrandInfo {
  deviceBrand: string | number | null;
  deviceSn: string | null;
  deviceModel: string | null;
  deviceType: DeviceTypeRow;
}

/** A document that users accept before a device is set up. */
export interface DeviceProtocol {
  id: DeviceId | null;
  title: string | null;
  link: string | null;
  content: string | null;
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
