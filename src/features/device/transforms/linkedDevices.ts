import { isSame, toId, toList, toRecord, toText } from '../../../core/json';
import { DeviceType, getDeviceTypeDesc, parseDeviceType } from '../model/deviceTypes';
import type { DeviceStatusInfo } from '../model/orders';
import type { DeviceId, DeviceNetworkInfo, LinkedDevice, LinkedDeviceInfo } from '../model/records';
import { parseDeviceStatus } from '../model/statuses';
import { findNewestData } from './deviceStatus';
import { findFieldValue } from './fields';

/** The meters and sockets that are linked to a micro-storage unit. */
export function transformLinkedDevice(answer: unknown, deviceId: DeviceId): LinkedDeviceInfo {
  const own = toList(toRecord(answer)['data'])
    .map(toRecord)
    .find(({ id }) => isSame(id, deviceId));
  const devices = toList(own?.['commList'])
    .map(toRecord)
    .filter((each) => !isSame(each['deviceId'], deviceId))
    .map((each): LinkedDevice => {
      // The service writes the type where a name would stand.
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

const MOBILE_DATA = '1005';

export function transformDeviceNetworkInfo(device: Partial<DeviceStatusInfo>): DeviceNetworkInfo {
  const data = findNewestData(device);
  const dataMode = findFieldValue(data, '7101')?.orgValue ?? null;
  return {
    wifi: findFieldValue(data, '1133')?.value ?? null,
    ip: findFieldValue(data, '1131')?.value ?? null,
    dataMode,
    useMobileData: dataMode === MOBILE_DATA,
  };
}
