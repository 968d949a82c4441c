import { EffectActions } from '@/config/EffectActions';
import { watchDeviceEffect } from '@/domain/device/effects';
import { readOrderResult } from '@/domain/device/orders/orderResult';
import type { SentOrder } from '@/domain/device/orders/sentOrders';
import { startApp } from '../../../../demo-cloud/testApp';
import { watchStrategyEffect } from './effects';

const unit = { houseId: '1003', deviceId: '300101' };
const { REQUEST_UPDATE_MICRO_STORAGE_EMERGENCY_POWER, REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE } =
  EffectActions;

let now = Date.now();
let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  watchDeviceEffect();
  watchStrategyEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

async function send(powerRatio: number): Promise<SentOrder> {
  const sent = await app.ask(REQUEST_UPDATE_MICRO_STORAGE_EMERGENCY_POWER, { ...unit, powerRatio });
  if (!sent.isSuccess) throw new Error('The service has not taken the order');
  return { ...sent.data, userId: 1, deviceName: null, sentAt: now, dueAt: now + 75_000 };
}
/** Another phone that only opens the unit's page makes the unit report faster. */
const openElsewhere = () => app.ask(REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE, unit);

test('the quick mode may have no record: the unit itself then reports the result', async () => {
  const sent = await openElsewhere();
  if (!sent.isSuccess) throw new Error('The service has not taken the order');
  const order = { ...sent.data, recordId: null, userId: 1, deviceName: null, sentAt: now, dueAt: null };
  expect(await readOrderResult(app.ask, order)).toBeNull();
  now += 6000;
  expect(await readOrderResult(app.ask, order)).toBe('success');
});

type News = Record<number, string | null>;
type Case = { refusals?: number; silence?: object; elsewhere?: () => Promise<unknown> };
const reserveElsewhere = () => send(60);
test.each<[string, Case, News]>([
  ['does it', {}, { 2: null, 6: 'success' }],
  ['refuses', { refusals: 1 }, { 2: null, 6: 'failed' }],
  ['is silent', { silence: {} }, { 6: null, 80: 'late', 3600: null }],
  ['is slow', { silence: { seconds: 90 } }, { 80: 'late', 100: 'success' }],
  ['does it, then what another phone wants', { elsewhere: openElsewhere }, { 2: null, 6: 'success' }],
  [
    'refuses, then does what another phone wants',
    { refusals: 1, elsewhere: openElsewhere },
    { 12: 'failed' },
  ],
  [
    'is silent until another phone opens it',
    { silence: {}, elsewhere: openElsewhere },
    { 12: null, 80: 'late' },
  ],
  ['refuses, then does the same for another', { refusals: 1, elsewhere: reserveElsewhere }, { 12: 'failed' }],
  ['is silent, but answers another', { silence: {}, elsewhere: reserveElsewhere }, { 12: null, 80: 'late' }],
])('a unit that has changed its reserve before %s', async (_, { refusals = 0, silence, elsewhere }, news) => {
  await send(20);
  now += 10_000;
  await app.call('POST', '/_demo/refusals', { next: refusals });
  if (silence) await app.call('POST', '/_demo/silences', { next: 1, ...silence });
  let order = await send(50);
  await elsewhere?.();

  const heard: News = {};
  for (const seconds of Object.keys(news).map(Number)) {
    now = order.sentAt + seconds * 1000;
    heard[seconds] = await readOrderResult(app.ask, order);
    // People are told once that there is no answer.
    if (heard[seconds] === 'late') order = { ...order, dueAt: null };
  }
  expect(heard).toEqual(news);
});
