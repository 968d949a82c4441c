import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { failure, success } from '../../../store/effects';
import { request } from '../../../store/hooks';
import { agreeProtocol } from './recordConsent';

jest.useFakeTimers();
jest.mock('../../../store/hooks', () => ({ request: jest.fn() }));
const toast = jest.spyOn(HudUtil, 'showToastLong').mockImplementation();

const device = { deviceSn: 'L', deviceType: { key: 'COLLECTOR' } };
let isOnline = false;
jest.mocked(request).mockImplementation(async () => (isOnline ? success(device as never) : failure()));
const agree = () => agreeProtocol(jest.fn(), { protocolIdList: [601], gatewaySn: 'L', houseId: 1 });

test("records a consent once the phone has left the device's Wi-Fi", async () => {
  void agree();
  await jest.advanceTimersByTimeAsync(60_000);
  isOnline = true;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(jest.mocked(request).mock.lastCall?.slice(1)).toEqual([
    EffectActions.REQUEST_DEVICE_AGREE_PROTOCOL,
    expect.objectContaining({ deviceSn: 'L', protocolIdList: [601] }),
  ]);
  expect(toast).not.toHaveBeenCalled();
});

test('says if it was never recorded', async () => {
  isOnline = false;
  void agree();
  await jest.advanceTimersByTimeAsync(180_000);
  expect(toast).toHaveBeenCalledTimes(1);
});
