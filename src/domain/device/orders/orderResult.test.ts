import { success } from '@/store/effects';
import { noDeviceInfo } from '../values/reports';
import { readOrderResult } from './orderResult';

test.each([
  ['has not begun', 5_000, 'failed'],
  ['may be over', 200_000, 'unknown'],
])('a quick mode without a record that %s', async (_, age, result) => {
  const order = {
    userId: 1,
    houseId: 3,
    deviceId: 7,
    deviceName: null,
    code: 'QUICK_REFRESH',
    recordId: null,
  };
  const ask = async () => success(noDeviceInfo);
  const sent = { ...order, sentAt: Date.now() - age, dueAt: null };
  expect(await readOrderResult(ask as never, sent)).toBe(result);
});
