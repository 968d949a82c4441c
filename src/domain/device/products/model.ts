import type { DeviceTypeRow } from '../model/deviceTypes';
import type { DeviceTypeValue } from '../model/records';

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

export interface DeviceModelBrandInfo {
  deviceBrand: string | number | null;
  deviceSn: string | null;
  deviceModel: string | null;
  deviceType: DeviceTypeRow;
}
