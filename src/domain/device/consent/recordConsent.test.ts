import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { closeSession } from '@/core/session';
import { failure, success } from '@/store/effects';
import { agreeProtocol, untilConsentRecorded } from './recordConsent';

jest.useFakeTimers();
const device = { deviceSn: 'L', deviceType: { key: 'COLLECTOR' } };
let isOnline: boolean;
const mockAsk = jest.fn(async (..._asked: unknown[]) => (isOnline ? success(device) : failure()));
jest.mock('@/store/hooks', () => ({ createAsker: () => mockAsk }));
const toast = jest.spyOn(HudUtil, 'showToastLong').mockImplementation();

beforeEach(() => {
  isOnline = false;
  jest.clearAllMocks();
  void agreeProtocol(jest.fn(), { protocolIdList: [601], gatewaySn: 'L', houseId: 1 });
});
const wait = (minutes: number) => jest.advanceTimersByTimeAsync(minutes * 60_000);

test("records a consent once the phone has left the device's Wi-Fi", async () => {
  const isKnown = jest.fn();
  void untilConsentRecorded('L').then(isKnown);
  await wait(1);
  expect(isKnown).not.toHaveBeenCalled();
  isOnline = true;
  await wait(1);
  expect(isKnown).toHaveBeenCalled();
  expect(mockAsk).toHaveBeenLastCalledWith(
    EffectActions.REQUEST_DEVICE_AGREE_PROTOCOL,
    expect.objectContaining({ deviceSn: 'L', protocolIdList: [601] }),
  );
  expect(toast).not.toHaveBeenCalled();
});

test('says if it was never recorded', async () => {
  await wait(3);
  expect(toast).toHaveBeenCalledTimes(1);
});

test('never records it for whoever signs in next', async () => {
  await wait(1);
  closeSession();
  isOnline = true;
  const asked = mockAsk.mock.calls.length;
  await wait(3);
  expect([mockAsk.mock.calls.length, toast.mock.calls.length]).toEqual([asked, 0]);
});
