import { transformDeviceListSortByType } from '@/domain/device/list/transforms';
import { findRemoval } from './removal';

const house = transformDeviceListSortByType([
  { deviceId: 1, deviceType: 1, gatewayId: 5 },
  { deviceId: 2, deviceType: 3, gatewayId: 5, parentId: 1 },
  { deviceId: 5, deviceType: 18 },
  { deviceId: 6, deviceType: 18 },
  { deviceId: 7, deviceType: 15 },
  // A partner's unit with two sockets, behind a gateway that is in no list.
  { deviceId: 20, deviceType: 48, brand: 131, gatewayId: 25 },
  { deviceId: 21, deviceType: 52, brand: 131, gatewayId: 25, parentId: 20 },
  { deviceId: 22, deviceType: 52, brand: 131, gatewayId: 25, parentId: 20 },
  // A device with its own gateway.
  { deviceId: 31, deviceType: 5, brand: 131, parentId: 30 },
]);

test.each([
  ['a battery, through its gateway', 2, 5, false, [2, 1, 5]],
  ['a gateway', 5, 5, false, [5, 1, 2]],
  ['a gateway without devices', 6, 6, false, [6]],
  ['a device without a gateway', 7, 7, false, [7]],
  ['a unit', 20, 25, true, [20, 21, 22]],
  ['a socket of a unit, alone', 22, 22, true, [22]],
  ['a meter with a gateway of its own', 31, 30, true, [31]],
])('removes %s', (_, deviceId, targetId, isUseHL, leaving) => {
  const device = house.find((each) => each.deviceId === deviceId)!;
  const removal = findRemoval(device, house);
  expect({ ...removal, leaving: removal.leaving.map((each) => each.deviceId) }).toEqual({
    targetId,
    isUseHL,
    leaving,
  });
});
