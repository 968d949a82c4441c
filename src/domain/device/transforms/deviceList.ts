import { isSame, isYes, toId, toList, toRecord } from '../../../core/values/json';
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
import { checkGatewayIsWifiOnly } from '../model/gateways';
import type { DeviceListItem, OptimizerItem } from '../model/records';
import { DeviceStatus, getDeviceStatusListOnlyComm, parseDeviceStatus } from '../model/statuses';
import { checkIsConnecting } from '../setup/connecting';
import { readDeviceListItem } from './records';

type Groups = Record<string, DeviceListItem[]>;

/** Every group is there, also an empty one, unless there are no devices at all. */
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

/** By type, as the Device tab shows them. */
export const transformDeviceListMergeByType = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(devices, keysOf(getPlantAllSupportedDeviceTypeList(true)), groupOf);

/** By type, of the devices whose alarms can be looked up. */
export const transformDeviceListMergeByType4Alarm = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(devices, keysOf(getPlantAlarmSupportedDeviceTypeList()), groupOf);

/** By the text of their status; an alerting device counts as online. */
export const transformDeviceListMergeByCommStatus = (devices: DeviceListItem[] | null | undefined): Groups =>
  group(
    devices,
    getDeviceStatusListOnlyComm().map(({ value }) => value),
    ({ deviceStatus }) => parseDeviceStatus(deviceStatus ?? 0).value,
  );

const checkHasNoNetwork = (device: DeviceListItem): boolean =>
  parseDeviceStatus(device.deviceStatus, false) === DeviceStatus.INACTIVATED &&
  checkGatewayIsWifiOnly(device.communicationMode) &&
  !checkIsConnecting(device);

/**
 * The service's list of a house's devices in the order in which they show, each with what its gateway can
 * do and whether it takes orders.
 */
export function transformDeviceListSortByType(
  answer: unknown,
  supportControlInfo?: Record<string, boolean> | null,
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
        hasNoNetwork: checkHasNoNetwork(device),
      };
    });
}

export const transformNewAddedDeviceList = (devices: DeviceListItem[]): DeviceListItem[] =>
  devices.filter(({ newDevice }) => newDevice === 1);

/** Device id to whether the user may control it, or null when the service did not say. */
export const transformDeviceListControlInfoByDeviceId = (answer: unknown): Record<string, boolean> | null =>
  answer == null
    ? null
    : Object.fromEntries(Object.entries(toRecord(answer)).map(([id, code]) => [id, code === 1]));

/** Product id to whether such devices take orders, or null when the service did not say. */
export const transformDeviceListControlInfoByProductId = (answer: unknown): Record<string, boolean> | null =>
  answer == null
    ? null
    : Object.fromEntries(Object.entries(toRecord(answer)).map(([id, code]) => [id, code === '1']));

/** Device id to whether the device takes orders. */
export const transformDeviceListControlInfo = (answer: unknown): Record<string, boolean> =>
  Object.fromEntries(
    toList(answer).flatMap((row) => {
      const { deviceId, isSupport } = toRecord(row);
      const id = toId(deviceId);
      return id ? [[id, isYes(isSupport)]] : [];
    }),
  );

/** The devices of the given types, type by type, of one brand when a row is given. */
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

/** A device that is known through its gateway alone goes by the gateway's serial number. */
export const transformDeviceSn4DeviceList = (
  devices: DeviceListItem[] | null | undefined,
): DeviceListItem[] =>
  (devices ?? []).map((device) => ({ ...device, deviceSn: device.deviceSn || device.gatewaySn }));

export const transformOptimizerList = (answer: unknown): OptimizerItem[] =>
  toList(answer).map((each) => {
    const { deviceSn, productId, parentSn, gatewaySn, gatewayId, deviceStatus } = readDeviceListItem(each);
    return {
      id: toId(toRecord(each)['id']),
      sn: deviceSn,
      productId,
      parentSn,
      gatewaySn,
      gatewayId,
      state: parseDeviceStatus(deviceStatus),
    };
  });
