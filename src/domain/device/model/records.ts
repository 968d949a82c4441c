import type { ValueBean } from '../../../core/values/units';
import type { DeviceTypeRow } from './deviceTypes';
import type { DeviceStatusRow } from './statuses';

export type DeviceId = string | number;
/** A device's type as the service writes it: its number, the same as text, or its key. */
export type DeviceTypeValue = string | number;

// ---- What a device measures and how it is set ----

/** One value of a device. */
export interface ParamField {
  /** Its name in the user's language. */
  key: string;
  /** The code that says which quantity it is, always text: "6002", "DV1". */
  storageName: string;
  /** As it is shown, in `unit`. Numbers are read from here. */
  value: string | null;
  /** As the device gave it. States and switches are codes from "1000" on. */
  orgValue: string | null;
  unit: string;
}

export interface ParamCategory {
  name: string;
  tag: string;
  fieldList: ParamField[];
}

/** What a device last reported. */
export interface DeviceRealStatus {
  /** Seconds since 1970, as all times here. */
  collectionTime: number | null;
  /** The last order that it carried out (a `StrategyType` key) and how (a `StrategyExecuteStatus` code). */
  functionCode: string | null;
  executeStatus: number | null;
  data: ParamCategory[];
  /** JSON text. */
  extend: string | null;
  /** Whether it sends at the quick pace. */
  refreshStatus: boolean;
}

/** An order on its way, with the settings it asks for. */
export interface DeviceDesireStatus {
  functionCode: string | null;
  data: ParamCategory[];
}

export interface DeviceDetailInfo {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  name: string | null;
  type: DeviceTypeValue | null;
  /** Its gateway. */
  parDeviceId: DeviceId | null;
  parDeviceSn: string | null;
  productId: string | null;
  deviceState: string | number | null;
  timeZone: string | null;
  collectionTime: number | null;
  paramCategoryList: ParamCategory[] | null;
  realStatus: DeviceRealStatus | null;
  desireStatus: DeviceDesireStatus | null;
  /** JSON text that says how to show the details. */
  configModule: string | null;
}

/** What the push channel sends under "D_" and the device's id. */
export type DevicePushRecord = Pick<
  DeviceDetailInfo,
  'deviceId' | 'collectionTime' | 'realStatus' | 'desireStatus'
>;

// ---- The devices of a house ----

/** One device of a house's list; whatever else the service sends of it stays in the record. */
export interface DeviceListItem {
  /** None for a device that is known through its gateway alone. */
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
  newDevice: number | null;
  /** JSON text with more live values. */
  featureData: string | null;
  /** There once the current transformers of a meter are configured. */
  config?: unknown;
  /** Powers in W, energies in kWh. */
  generationPower: number | null;
  generation: number | null;
  generationTotal: number | null;
  collectionTime: number | null;
  gatewayCommunicationMode: string | null;
  gatewayProductId: string | null;
  /** It takes orders from afar. */
  supportControl: boolean;
  /** It has never reported, and nobody has given it the Wi-Fi over which it would. */
  hasNoNetwork: boolean;
  model: string | null;
}

/** The service's answer to the request for a house's devices, with what the app finds out beside it. */
export interface HouseDeviceListResult {
  deviceList: DeviceListItem[];
  deviceNewList: DeviceListItem[];
  /** Device id to whether it takes orders; empty when not asked for, null when the service did not say. */
  supportControlInfo: Record<string, boolean> | null;
  /** Serial number to product model. */
  deviceModelInfo: Record<string, string>;
}

/** A gateway and all that reports through it, as a flat list. */
export interface DeviceCommInfo {
  parentDevice?: DeviceCommItem;
  childDeviceList?: DeviceCommItem[];
}
export interface DeviceCommItem {
  deviceId: DeviceId | null;
  sn: string | null;
  /** The key of its type, not a name. */
  deviceName: string | null;
  deviceState: string | number | null;
  productId: string | null;
  childList: never[];
}

/** A meter or socket that is linked to a micro-storage unit. */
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

/** Whichever is asked about: a micro-storage unit, or a meter or socket that one may serve. */
export interface LinkableDevice {
  deviceId: DeviceId | null;
  deviceType: DeviceTypeValue | null;
  gatewaySn?: string | null;
  gatewayId?: DeviceId | null;
}
/** A device of such a group, with whatever else the service sends of it. */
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
  /** It is a unit itself. */
  isParent: boolean;
  isLinked: boolean;
  linkedChildDeviceList: LinkedDeviceRecord[];
  linkedParentDeviceInfo: LinkedDeviceRecord | null;
}

/** How a gateway is connected. */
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
  productId: string | null;
  parentSn: string | null;
  gatewaySn: string | null;
  gatewayId: DeviceId | null;
  state: DeviceStatusRow;
}

// ---- The home screen of a device ----

/** All that a device's home screen shows at once; values that the device does not know are null. */
export interface DeviceHomeInfo
  extends Omit<DeviceDetailInfo, 'paramCategoryList' | 'realStatus' | 'productId' | 'type' | 'name'> {
  serverTime: number | null;
  deviceName: string | null;
  deviceType: DeviceTypeValue | null;
  deviceStatus: string | number | null;
  /** Of the data shown. */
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
