import { type HousePermissionInfo, transformHousePermissionInfo } from '@/domain/house/model/permissions';
import { getDeviceOperations } from './operations';
import { transformDeviceListSortByType } from './transforms';

const all = transformHousePermissionInfo({ entityRel: null, roleCode: [] });
const none = { ...all, isEditDeviceEnable: false, isDeleteDeviceEnable: false };

const offered = (device: object, permission: HousePermissionInfo | null, isControllable = true) => {
  const [item] = transformDeviceListSortByType([{ deviceId: 9, ...device }], { 9: isControllable });
  return item && getDeviceOperations(item, permission).map(({ key }) => key);
};

test.each<[string, object, HousePermissionInfo | null, string[]]>([
  ['an inverter', { deviceType: 1, productId: 'p' }, all, ['ControlDevice', 'EditDevice', 'DeleteDevice']],
  ['an inverter without a product', { deviceType: 1 }, all, ['EditDevice', 'DeleteDevice']],
  ['a meter of any brand', { deviceType: 5, brand: 7 }, all, ['ConfigMeter', 'EditDevice', 'DeleteDevice']],
  [
    'a logger with Wi-Fi',
    { deviceType: 18, communicationMode: '1,2' },
    all,
    ['ConfigDevice', 'EditDevice', 'DeleteDevice'],
  ],
  ['a logger without', { deviceType: 18, communicationMode: '1,3' }, all, ['EditDevice', 'DeleteDevice']],
  // It has no record yet that could be renamed or removed.
  [
    'a logger that never reported',
    { deviceId: null, deviceType: 18, communicationMode: '2' },
    all,
    ['ConfigDevice'],
  ],
  [
    'a meter to those who may only delete',
    { deviceType: 5 },
    { ...none, isDeleteDeviceEnable: true },
    ['DeleteDevice'],
  ],
  ['a meter to those who may only look', { deviceType: 5 }, none, []],
  ['a meter while the rights are unknown', { deviceType: 5 }, null, []],
])('offers for %s what can be done', (_, device, permission, keys) =>
  expect(offered(device, permission)).toEqual(keys),
);

test('offers no action that the device would refuse', () =>
  expect(offered({ deviceType: 5, productId: 'p' }, all, false)).toEqual([
    'ConfigMeter',
    'EditDevice',
    'DeleteDevice',
  ]));
