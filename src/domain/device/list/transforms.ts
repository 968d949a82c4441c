import { isSame, toId, toList, toRecord } from '@/core/values/json';
import {
  checkDeviceIsGateway,
  checkIsNeedRemoveDeviceByType,
  checkIsPlantSupportedDeviceType,
  DeviceType,
  type DeviceTypeRow,
  getPlantAlarmSupportedDeviceTypeList,
  getPlantAllSupportedDeviceTypeList,
  parseDeviceType,
} from '../model/deviceTypes';
import { checkMayNeedSetUp } from '../model/gateways';
import { readDeviceListItem } from '../model/readRecords';
import type { DeviceListItem, OptimizerItem } from '../model/records';
import { getDeviceStatusListOnlyComm, parseDeviceStatus } from '../model/statuses';
import { type Connecting, checkIsConnecting } from './connecting';

type Groups = Record<string, DeviceListItem[]>;

/** Creates all groups, even empty ones, unless there are no devices at all. */
function group(
  devices: DeviceListItem[] | null | undefined,
  keys: string[],
  keyOf: (device: DeviceListItem) => string,
): Groups {
  if (!devices?.length) return {};
  const groups: Groups = Object.fromEntries(keys.map((key) => [key, []]));
  for (const device of devices) {
    const key = keyOf(device);
    if (Object.hasOwn(groups, key)) groups[key]?.push(device);
  }
  return groups;
}

const keysOf = (rows: DeviceTypeRow[]) => rows.map(({ key }) => key);

const groupOf = ({ deviceType }: DeviceListItem) =>
  (checkIsPlantSupportedDeviceType(deviceType) ? parseDeviceType(deviceType) : DeviceType.OTHER).key;

/** Groups devices by type, as on the Device tab. */
export const transformDeviceListMergeByType = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(devices, keysOf(getPlantAllSupportedDeviceTypeList(true)), groupOf);

/** Groups by type the devices whose alarms can be filtered. */
export const transformDeviceListMergeByType4Alarm = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(devices, keysOf(getPlantAlarmSupportedDeviceTypeList()), groupOf);

/** Groups devices by status. Devices with an alarm count as online. */
export const transformDeviceListMergeByCommStatus = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(
    devices,
    getDeviceStatusListOnlyComm().map(({ value }) => value),
    ({ deviceStatus }) => parseDeviceStatus(deviceStatus ?? 0).value,
  );

/**
 * Reads and sorts the devices of a house, and adds what each gateway supports and whether the device accepts
 * orders.
 */
export function transformDeviceListSortByType(
  answer: unknown,
  supportControlInfo?: Record<string, boolean> | null,
  connecting: Connecting = {},
): DeviceListItem[] {
  const devices = toList(answer)
    .map(readDeviceListItem)
    .filter(({ deviceType }) => !checkIsNeedRemoveDeviceByType(deviceType));
  const gateways = new Map(
    devices
      .filter(({ deviceType }) => checkDeviceIsGateway(deviceType))
      .map((device) => [device.deviceSn || device.gatewaySn, device]),
  );
  const isControllable = ({ deviceId, productId }: DeviceListItem) =>
    Boolean(deviceId && productId) &&
    (supportControlInfo?.[String(deviceId)] ?? supportControlInfo?.[String(productId)]) === true;

  return Object.values(transformDeviceListMergeByType(devices))
    .flat()
    .map((device) => {
      const isGateway = checkDeviceIsGateway(device.deviceType);
      const gateway = isGateway ? device : device.gatewaySn ? gateways.get(device.gatewaySn) : undefined;
      return {
        ...device,
        gatewayCommunicationMode: gateway?.communicationMode ?? null,
        gatewayProductId: gateway?.productId ?? null,
        supportControl: isControllable(device),
        hasNoNetwork: checkMayNeedSetUp(device) && !checkIsConnecting(device, connecting),
      };
    });
}

export const transformNewAddedDeviceList = (devices: DeviceListItem[]): DeviceListItem[] =>
  devices.filter(({ newDevice }) => newDevice === 1);

/** Returns the devices of the given types, ordered by type, optionally of one brand only. */
export const transformDeviceListFilterByTypeAndBrand = (
  devices: DeviceListItem[] | null | undefined,
  types: DeviceTypeRow[] = [],
  brand?: { type: number } | null,
  includeVirtual = false,
): DeviceListItem[] =>
  types.flatMap(({ key }) =>
    (devices ?? []).filter(
      (device) =>
        (includeVirtual || device.deviceId) &&
        parseDeviceType(device.deviceType).key === key &&
        (!brand || isSame(device.brand, brand.type)),
    ),
  );

/** Devices without a serial number get that of their gateway. */
export const transformDeviceSn4DeviceList = (
  devices: DeviceListItem[] | null | undefined,
): DeviceListItem[] =>
  (devices ?? []).map((device) => ({ ...device, deviceSn: device.deviceSn || device.gatewaySn }));

export const transformOptimizerList = (answer: unknown): OptimizerItem[] =>
  toList(answer).map((each) => {
    const { deviceSn, deviceName, productId, parentSn, gatewaySn, gatewayId, deviceStatus, newDevice } =
      readDeviceListItem(each);
    return {
      id: toId(toRecord(each)['id']),
      sn: deviceSn,
      name: deviceName,
      productId,
      parentSn,
      gatewaySn,
      gatewayId,
      state: parseDeviceStatus(deviceStatus),
      isNew: newDevice === 1,
    };
  });
