import { i18nt } from '@/core/i18n';
import { parseDeviceLinkedInfo, transformLinkedDevice } from './linkedDevices';

const unit = { deviceId: 20, deviceName: 48, sn: 'U', parentId: 26 };
const socket = { deviceId: 21, deviceName: 'SOCKET', sn: 'S', productId: 'p', extra: 1 };
const meter = { deviceId: '22', deviceName: 'METER', sn: 'M', gatewayId: 27 };
const relationOf = (device: { deviceId: number | null; deviceType: number }, ...commList: object[]) =>
  parseDeviceLinkedInfo(
    { gatewayId: 25, ...device },
    { data: [{ id: 7 }, { id: '20', commList }, { id: 21, commList }] },
  );

test('lists the devices that are linked to a unit', () => {
  const device = { deviceId: 20, deviceType: 48 };
  expect(relationOf(device, unit, socket, meter)).toMatchObject({
    ...device,
    isParent: true,
    isLinked: true,
    linkedParentDeviceInfo: null,
    linkedChildDeviceList: [
      {
        deviceId: 21,
        deviceSn: 'S',
        deviceName: '',
        deviceType: 52,
        productId: 'p',
        gatewayId: 25,
        extra: 1,
      },
      { deviceId: '22', deviceSn: 'M', deviceType: 5, gatewayId: 27 },
    ],
  });
  expect(relationOf(device, unit)).toMatchObject({ isLinked: false, linkedChildDeviceList: [] });
});

test('finds the unit of a socket', () => {
  const device = { deviceId: 21, deviceType: 52 };
  expect(relationOf(device, unit, socket)).toMatchObject({
    isParent: false,
    isLinked: true,
    linkedParentDeviceInfo: { deviceId: 20, deviceSn: 'U', gatewayId: 26 },
  });
  const none = { isLinked: false, linkedParentDeviceInfo: null, linkedChildDeviceList: [] };
  for (const commList of [[socket, meter], [unit, meter], []])
    expect(relationOf(device, ...commList)).toMatchObject(none);
  expect(relationOf({ deviceId: null, deviceType: 52 }, unit, socket)).toMatchObject(none);
  expect(parseDeviceLinkedInfo(device, null)).toMatchObject(none);
});

test('lists the meters and sockets that are linked to a unit', () => {
  const commList = [
    { deviceId: 7, deviceName: 'MICRO_STORAGE_IN_ONE' },
    { deviceId: 8, deviceName: 'METER', sn: 'M', deviceState: 3 },
    { deviceId: 9, deviceName: 52, sn: 'S' },
    { deviceId: 10, deviceName: 'INVERTER' },
  ];
  const linked = transformLinkedDevice({ data: [{ id: 6 }, { id: '7', commList }] }, 7);
  expect(linked.meterList).toMatchObject([{ deviceSn: 'M', deviceState: { value: 'OFFLINE' } }]);
  expect(linked.socketList).toMatchObject([{ deviceSn: 'S', deviceName: i18nt('device_type_40') }]);
  expect(transformLinkedDevice({ data: [] }, 7)).toEqual({ meterList: [], socketList: [] });
});
