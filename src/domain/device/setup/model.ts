import type { DeviceBrand } from '../model/brands';
import type { DeviceTypeRow } from '../model/deviceTypes';
import type { DeviceId, DeviceTypeValue } from '../model/records';

/** What the service knows of a serial number. */
export interface AutoDiscoveryInfo {
  deviceSn: string | null;
  deviceType: DeviceTypeValue | null;
  /** Of the device behind a gateway. */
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
  /** Addresses of pictures that help to set the device up. */
  extend: { safeCheckImg: string | null; networkingImg2: string | null };
}

export interface DeviceModel {
  productModel?: string | null;
  goodsModel?: string | null;
  url?: string | null;
}

/** How a gateway can be set up. */
export interface GatewayConfigInfo {
  deviceSn: string | null;
  deviceType: DeviceTypeValue | null;
  brand: string | number | null;
  model: string | null;
  /** Such as "1,2", by `GatewayCommMode`. */
  communicationMode: string | null;
  /** By `DeviceConfigType`. */
  networkingConfig: number | null;
  /** How a phone reaches it without the service; none when it cannot. */
  localCommMode: string | null;
  /** 1 for a device with a password of its own. */
  extend1: number | null;
  wifiFrequency: number | null;
  hardwareVersion: string | null;
  initFirmwareVersion: string | null;
  /** For the native set-up, one for each language. */
  instructions: { language?: unknown }[];
  isQmtMini: boolean;
  autoDiscoveryInfo?: AutoDiscoveryInfo;
  childAutoDiscoveryInfo?: AutoDiscoveryInfo;
}

/** When a device last reported, in seconds since 1970. */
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
  /** The device in whose place it comes. */
  replaceId?: DeviceId | null;
}

/** Why a device could not be added; none of them when the request itself failed. */
export interface AddDeviceObjections {
  addedByOther?: true;
  existedInPlant?: true;
  deviceNotExist?: true;
  deviceSnInvalid?: true;
  needCheckPassword?: true;
  notSupportInArea?: true;
  /** The service wants to see a human first. */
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

/** The device that is set up, as one screen hands it to the next. */
export interface SetUpDevice {
  /** Of the gateway, where the device reports through one. */
  deviceSn: string;
  deviceId?: DeviceId | null;
  deviceName?: string | null;
  deviceType?: DeviceTypeValue | null;
  deviceBrand?: DeviceBrand | null;
  deviceModel?: DeviceModel | null;
  productId?: string | null;
  houseId?: DeviceId | null;
  houseName?: string | null;
  /** Empty where none is known. */
  devicePassword?: string;
  /** The user has just added it; so it is unless somebody says otherwise. */
  isFromAdd?: boolean;
  /** Of the device behind the gateway. */
  subDeviceSn?: string | null;
}
