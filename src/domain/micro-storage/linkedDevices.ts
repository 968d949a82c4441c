import { isSame, type JsonRecord, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import {
  checkDeviceIsMicroStorage,
  DeviceType,
  getDeviceTypeDesc,
  parseDeviceType,
} from '@/domain/device/model/deviceTypes';
import type {
  DeviceId,
  DeviceLinkRelation,
  LinkableDevice,
  LinkedDevice,
  LinkedDeviceInfo,
  LinkedDeviceRecord,
} from '@/domain/device/model/records';
import { parseDeviceStatus } from '@/domain/device/model/statuses';

/** Reads a battery unit and its linked devices from the service's answer, which is the same for each of them. */
const findGroup = (answer: unknown, deviceId: unknown): JsonRecord[] => {
  const own = toList(toRecord(answer)['data'])
    .map(toRecord)
    .find(({ id }) => isSame(id, deviceId));
  return toList(own?.['commList']).map(toRecord);
};

/** The meters and sockets that are linked to a battery unit. */
export function transformLinkedDevice(answer: unknown, deviceId: DeviceId): LinkedDeviceInfo {
  const devices = findGroup(answer, deviceId)
    .filter((each) => !isSame(each['deviceId'], deviceId))
    .map((each): LinkedDevice => {
      // The service sends the type in the field for the name.
      const deviceType = parseDeviceType(each['deviceName']);
      return {
        deviceId: toId(each['deviceId']),
        deviceSn: toText(each['sn']),
        deviceName: getDeviceTypeDesc(deviceType),
        deviceState: parseDeviceStatus(each['deviceState']),
        deviceType,
      };
    });
  const ofType = ({ key }: { key: string }) => devices.filter(({ deviceType }) => deviceType.key === key);
  return { meterList: ofType(DeviceType.METER), socketList: ofType(DeviceType.SOCKET) };
}

/** Reads one device of the group. Its gateway comes from the first of `gateways` that names one. */
function readLinkedRecord(entry: JsonRecord, gateways: JsonRecord[]): LinkedDeviceRecord {
  const findIn = (name: string) => gateways.map((each) => each[name]).find(Boolean);
  return {
    ...entry,
    deviceId: toId(entry['deviceId']),
    deviceSn: toText(entry['sn']),
    deviceName: '',
    deviceType: parseDeviceType(entry['deviceName']).type,
    deviceState: toId(entry['deviceState']),
    productId: toText(entry['productId']),
    gatewaySn: toText(findIn('gatewaySn')),
    gatewayId: toId(findIn('gatewayId')),
    parentSn: toText(entry['parentSn']),
    parentId: toId(entry['parentId']),
    collectionTime: toNumber(entry['collectionTime']),
    timeZone: toText(entry['timeZone']),
  };
}

/** Finds the unit of a meter or socket, or the devices that are linked to a unit. */
export function parseDeviceLinkedInfo<Device extends LinkableDevice>(
  device: Device,
  answer: unknown,
): Device & DeviceLinkRelation {
  const { deviceId, gatewaySn, gatewayId } = device;
  const own = { gatewaySn, gatewayId };
  const isParent = checkDeviceIsMicroStorage(device);
  const group = findGroup(answer, deviceId);
  const units = group.filter((entry) => checkDeviceIsMicroStorage({ deviceType: entry['deviceName'] }));
  const isInGroup = group.some((entry) => isSame(entry['deviceId'], deviceId));
  const unit = !isParent && isInGroup ? units.at(-1) : undefined;
  const linkedChildDeviceList = isParent
    ? group.filter((entry) => !units.includes(entry)).map((entry) => readLinkedRecord(entry, [entry, own]))
    : [];
  const parent = { gatewaySn: unit?.['parentSn'], gatewayId: unit?.['parentId'] };
  return {
    ...device,
    isParent,
    isLinked: isParent ? linkedChildDeviceList.length > 0 : Boolean(unit),
    linkedChildDeviceList,
    linkedParentDeviceInfo: unit ? readLinkedRecord(unit, [unit, parent, own]) : null,
  };
}
