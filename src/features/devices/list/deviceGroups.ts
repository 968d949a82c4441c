import { parseJson, toNumber, toRecord } from '@/core/values/json';
import { UnitType, unitConvert, type ValueBean } from '@/core/values/units';
import { transformDeviceListMergeByType, transformNewAddedDeviceList } from '@/domain/device/list/transforms';
import { TABLE_KEY } from '@/domain/device/meter/model';
import {
  DeviceType,
  type DeviceTypeRow,
  getPlantAllSupportedDeviceTypeList,
  parseDeviceType,
} from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import {
  DeviceHealthStatus,
  DeviceStatus,
  type DeviceStatusRow,
  parseDeviceAndHealthStatus,
} from '@/domain/device/model/statuses';

/** Groups, states and values for the device list of a house. */

/** Returns the most important state: faults take precedence over the connection. */
export function getShownStatus({ deviceStatus, hasNoNetwork }: DeviceListItem): DeviceStatusRow {
  const { commStatus, healthStatus } = parseDeviceAndHealthStatus(deviceStatus, hasNoNetwork);
  return healthStatus === DeviceHealthStatus.Fault ? healthStatus : commStatus;
}

/** States that need attention, most urgent first. */
const { OFFLINE, NO_NETWORK, INACTIVATED } = DeviceStatus;
const NOTABLE = [DeviceHealthStatus.Fault, OFFLINE, NO_NETWORK, INACTIVATED];

export interface DeviceGroup {
  type: DeviceTypeRow;
  devices: DeviceListItem[];
  /** States that need attention, with the number of devices in each. */
  notable: { status: DeviceStatusRow; count: number }[];
  /** True if one of the devices is newly found. */
  hasNew: boolean;
}

export function getDeviceGroups(deviceList: DeviceListItem[]): DeviceGroup[] {
  const byType = transformDeviceListMergeByType(deviceList);
  return getPlantAllSupportedDeviceTypeList(true).flatMap((type) => {
    const devices = byType[type.key] ?? [];
    if (!devices.length) return [];
    const states = devices.map(getShownStatus);
    const notable = NOTABLE.map((status) => ({
      status,
      count: states.filter((each) => each === status).length,
    })).filter(({ count }) => count > 0);
    return { type, devices, notable, hasNew: transformNewAddedDeviceList(devices).length > 0 };
  });
}

/** Type key to whether the group is expanded. */
export type OpenGroups = Readonly<Record<string, boolean>>;

/** Keeps the state of known groups. New ones start expanded if they come first, or if `isAllOpen` is set. */
export function keepOpenGroups(open: OpenGroups, groups: DeviceGroup[], isAllOpen = false): OpenGroups {
  const keys = groups.map(({ type }) => type.key);
  const isSame = keys.length === Object.keys(open).length && keys.every((key) => key in open);
  return isSame ? open : Object.fromEntries(keys.map((key, i) => [key, open[key] ?? (isAllOpen || i === 0)]));
}

const PRODUCERS = [DeviceType.INVERTER, DeviceType.MICRO_INVERTER, DeviceType.PCS, DeviceType.OPTIMIZER];

/**
 * Returns the current power. It has no value if the device reported none, and is null for devices that never
 * show one here.
 */
export function getLivePower(device: DeviceListItem): ValueBean | null {
  const type = parseDeviceType(device.deviceType);
  const isMeter = type === DeviceType.METER;
  if (!isMeter && !PRODUCERS.includes(type)) return null;
  const power = isMeter
    ? toNumber(toRecord(parseJson(device.featureData))[TABLE_KEY.GRID_POWER])
    : device.generationPower;
  const isOffline = getShownStatus(device) === OFFLINE;
  return unitConvert({ value: isOffline ? null : power, type: UnitType.POWER });
}
