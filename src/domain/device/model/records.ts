import type { ValueBean } from '@/core/values/units';
import type { DeviceTypeRow } from './deviceTypes';
import type { DeviceStatusRow } from './statuses';

export type DeviceId = string | number;
/** Type of a device as the service writes it: number, number as text, or key. */
export type DeviceTypeValue = string | number;

// ---- Values and settings ----

/** One value of a device. */
export interface ParamField {
  /** Name in the user's language. */
  key: string;
  /** Code of the quantity, always as text: "6002", "DV1". */
  storageName: string;
  /** Value in `unit`. Numbers are read from here, except by `deviceHome.ts`, which converts `orgValue`. */
  value: string | null;
  /** Raw value. States and switches are codes from "1000" on. */
  orgValue: string | null;
  unit: string;
}

export interface ParamCategory {
  name: string;
  tag: string;
  fieldList: ParamField[];
}

/** Last report of a device. */
export interface DeviceRealStatus {
  /** Seconds since 1970, like all times here. */
  collectionTime: number | null;
  /** Last order that the device carried out: key of a `StrategyType`, code of a `StrategyExecuteStatus`. */
  functionCode: string | null;
  executeStatus: number | null;
  data: ParamCategory[];
  /** JSON text. */
  extend: string | null;
  /** Whether the device is in the quick mode. */
  refreshStatus: boolean;
}

/** A pending order with the requested settings. */
export interface DeviceDesireStatus {
  functionCode: string | null;
  data: ParamCategory[];
}

/** A device as its own pages load it: all those with a `ValuesPage`. */
export interface DeviceDetailInfo {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  name: string | null;
  type: DeviceTypeValue | null;
  /** The device's gateway. */
  parDeviceId: DeviceId | null;
  parDeviceSn: string | null;
  productId: string | null;
  deviceState: string | number | null;
  timeZone: string | null;
  collectionTime: number | null;
  paramCategoryList: ParamCategory[] | null;
  realStatus: DeviceRealStatus | null;
  desireStatus: DeviceDesireStatus | null;
  /** JSON text with the layout of the detail page. */
  configModule: string | null;
}

/** Record that the push channel sends for the topic "D_<device id>". */
export type DevicePushRecord = Pick<
  DeviceDetailInfo,
  'deviceId' | 'collectionTime' | 'realStatus' | 'desireStatus'
>;

// ---- Device list of a house ----

/** What a device's own pages take from the list. All else may have changed since, so they load it. */
export interface OpenedDevice {
  /** Null for devices that the service knows only through their gateway. */
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string | null;
  deviceType: DeviceTypeValue | null;
  deviceStatus: string | number | null;
  productId: string | null;
  brand: number | null;
  gatewaySn: string | null;
  gatewayId: DeviceId | null;
  parentSn: string | null;
  parentId: DeviceId | null;
  communicationMode: string | null;
  /** Present once the current transformers of a meter are configured. */
  config?: unknown;
  /** Whether the device accepts remote orders. */
  supportControl: boolean;
  /** True if the device has never reported and still has to be connected to Wi-Fi. */
  hasNoNetwork: boolean;
  model: string | null;
}

/** A device in the list of a house. Other fields of the service are kept. */
export interface DeviceListItem extends OpenedDevice {
  newDevice: number | null;
  /** JSON text with further live values. */
  featureData: string | null;
  /** Powers in W, energies in kWh. */
  generationPower: number | null;
  generation: number | null;
  generationTotal: number | null;
  collectionTime: number | null;
  gatewayCommunicationMode: string | null;
  gatewayProductId: string | null;
}

/** Devices of a house, with the rights and models that the app loads separately. */
export interface HouseDeviceListResult {
  deviceList: DeviceListItem[];
  deviceNewList: DeviceListItem[];
  /** Device id to whether it accepts orders. Empty if not requested, null if the service did not answer. */
  supportControlInfo: Record<string, boolean> | null;
  /** Serial number to product model. */
  deviceModelInfo: Record<string, string>;
}

/** A gateway and all devices that report through it, as a flat list. */
export interface DeviceCommInfo {
  parentDevice?: DeviceCommItem;
  childDeviceList?: DeviceCommItem[];
}
export interface DeviceCommItem {
  deviceId: DeviceId | null;
  sn: string | null;
  /** Key of the device's type, not a name. */
  deviceName: string | null;
  deviceState: string | number | null;
  productId: string | null;
  childList: never[];
}

/** A meter or socket that is linked to a battery unit. */
export interface LinkedDevice {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string;
  deviceState: DeviceStatusRow;
  deviceType: DeviceTypeRow;
}
export interface LinkedDeviceInfo {
  meterList: LinkedDevice[];
  socketList: LinkedDevice[];
}

/** A battery unit, or a meter or socket that can be linked to one. */
export interface LinkableDevice {
  deviceId: DeviceId | null;
  deviceType: DeviceTypeValue | null;
  gatewaySn?: string | null;
  gatewayId?: DeviceId | null;
}
/** A device from the answer about links. Other fields of the service are kept. */
export interface LinkedDeviceRecord extends LinkableDevice {
  deviceSn: string | null;
  deviceName: string;
  deviceState: string | number | null;
  productId: string | null;
  parentSn: string | null;
  parentId: DeviceId | null;
  collectionTime: number | null;
  timeZone: string | null;
}
export interface DeviceLinkRelation {
  /** True for battery units. */
  isParent: boolean;
  isLinked: boolean;
  linkedChildDeviceList: LinkedDeviceRecord[];
  linkedParentDeviceInfo: LinkedDeviceRecord | null;
}

/** Connection of a gateway. */
export interface DeviceNetworkInfo {
  wifi: string | null;
  ip: string | null;
  /** A code. */
  dataMode: string | null;
  useMobileData: boolean;
}

export interface OptimizerItem {
  id: DeviceId | null;
  sn: string | null;
  name: string | null;
  productId: string | null;
  parentSn: string | null;
  gatewaySn: string | null;
  gatewayId: DeviceId | null;
  state: DeviceStatusRow;
  isNew: boolean;
}

// ---- Home screen ----

/** Everything that the home screen of a device shows. Unknown values are null. */
export interface DeviceHomeInfo
  extends Omit<DeviceDetailInfo, 'paramCategoryList' | 'realStatus' | 'productId' | 'type' | 'name'> {
  serverTime: number | null;
  deviceName: string | null;
  deviceType: DeviceTypeValue | null;
  deviceStatus: string | number | null;
  /** Time of the data in use. */
  realCollectionTime: number | null;
  featureData: string | null;
  paramCategoryList: ParamCategory[];
  generationPower: ValueBean | null;
  generation: ValueBean | null;
  generationTotal: ValueBean | null;
  batteryStatus: DeviceStatusRow | null;
  batterySoc: { value: string | null; unit: string; isValid: boolean } | null;
  chargePower: ValueBean | null;
  dischargePower: ValueBean | null;
  chargeEnergy: ValueBean | null;
  dischargeEnergy: ValueBean | null;
  batteryVoltage: ValueBean | null;
  batteryCurrent: ValueBean | null;
}

export type DeviceQuickRefreshValues = Record<
  | 'solarPower'
  | 'wirePower'
  | 'consumptionPower'
  | 'batteryPower'
  | 'solarValue'
  | 'gridValue'
  | 'importedValue'
  | 'consumptionValue',
  string | null
>;
