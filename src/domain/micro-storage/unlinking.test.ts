import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import type { DeviceListItem } from '@/domain/device/model/records';
import { failure, success } from '@/store/effects';
import { StepFailure } from '@/store/finish';
import { checkAndUnlinkChildDevice } from './unlinking';

const mockRead = jest.fn();
jest.mock('./linking', () => ({ ...jest.requireActual('./linking'), readRelation: () => mockRead() }));
jest.mock('./linkOrders', () => ({
  ...jest.requireActual('./linkOrders'),
  unlinkDevices: (...asked: unknown[]) => asked,
}));

const socket = { deviceId: 21, deviceSn: 'S21', deviceType: 52 } as DeviceListItem;
const unit = { deviceId: 20 };
const linked = success({ linkedParentDeviceInfo: unit });

test.each([
  ['is linked to no unit', success({ linkedParentDeviceInfo: null }), true, true, 'free', 0],
  ['leaves its unit', linked, true, true, 'free', 1],
  ['stays, since people do not want it', linked, false, true, 'stays', 0],
  ['stays, since the unit refuses', linked, true, false, 'stays', 1],
  ['may be linked', failure(), true, true, 'stays', 0],
  ['may be linked, though the service does not tell', failure({ isRefused: true }), true, true, 'stays', 0],
])('a device %s', async (_, relation, isAgreed, isParted, end, orders) => {
  mockRead.mockResolvedValue(relation);
  hudRef.current = {
    startLoading() {},
    stopLoading() {},
    showAlert: ({ actionList }: AlertContent) => actionList?.at(isAgreed ? -1 : 0)?.onPress?.(),
  } as unknown as Hud;
  const dispatch = jest.fn(async () => {
    if (!isParted) throw new StepFailure('set_failed');
  });
  const unlink = await checkAndUnlinkChildDevice(dispatch as never, socket, async () => false);
  const isFree =
    unlink !== null &&
    (await unlink().then(
      () => true,
      () => false,
    ));
  expect(isFree ? 'free' : 'stays').toBe(end);
  expect(dispatch.mock.calls).toEqual(Array(orders).fill([[[socket], unit]]));
});
