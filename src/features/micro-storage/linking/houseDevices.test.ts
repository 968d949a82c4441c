import { EffectActions } from '@/config/EffectActions';
import { failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { loadUnitsFor } from './houseDevices';

const mockGroup = jest.fn();
jest.mock('@/domain/device/values/api', () => ({
  fetchDeviceLinkedInfo: ({ deviceIdList }: { deviceIdList: number[] }) => mockGroup(deviceIdList[0]),
}));

const partner = { brand: 131, productId: 'p', gatewayId: 25 };
const deviceList = [
  { ...partner, deviceId: 30, deviceSn: 'U2', deviceType: 48 },
  { ...partner, deviceId: 20, deviceSn: 'U1', deviceType: 48 },
  { ...partner, deviceId: 21, deviceSn: 'S', deviceType: 52 },
];
const ask = (async (type: string) =>
  type === EffectActions.REQUEST_DEVICE_LIST ? success({ deviceList }) : failure()) as unknown as Asker;
const group = (id: number) => ({
  data: [{ id, commList: [{ deviceId: 20, deviceName: 'MICRO_STORAGE_IN_ONE' }, { deviceId: id }] }],
});

test.each<[string, string, (id: number) => Result<unknown>, unknown]>([
  ['is served by a unit', 'S', (id) => success(group(id)), [20, 25]],
  ['is not in the list yet', 'NEW', () => failure(), null],
  ['has a unit that cannot be read', 'S', () => failure(), 'failed'],
  ['is answered for without a list', 'S', () => success({}), null],
])('a plug that was just set up and %s', async (_, deviceSn, answer, unit) => {
  mockGroup.mockImplementation(async (id) => answer(id));
  const choice = await loadUnitsFor(ask, 1, { deviceSn, deviceType: 52 });
  const found = choice?.isSuccess ? choice.data : undefined;
  const owner = found?.child.linkedParentDeviceInfo;
  expect(found ? owner && [owner.deviceId, owner.gatewayId] : 'failed').toEqual(unit);
  expect(found?.units.map(({ deviceSn: sn }) => sn)).toEqual(found && ['U1', 'U2']);
});
