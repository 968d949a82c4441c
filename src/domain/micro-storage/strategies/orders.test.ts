import { startApp } from '../../../../demo-cloud/testApp';
import { EffectActions } from '../../../config/EffectActions';
import { watchDeviceEffect } from '../../device/effects';
import { findOrderNews } from '../../device/orders/orderNews';
import type { SentOrder } from '../../device/orders/sentOrders';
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
/** Another phone that only opens the unit's page has the unit report faster. */
const openElsewhere = () => app.ask(REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE, unit);

test('the quick mode may have no record: the unit itself then says how it went', async () => {
  const sent = await openElsewhere();
  if (!sent.isSuccess) throw new Error('The service has not taken the order');
  const order = { ...sent.data, recordId: null, userId: 1, deviceName: null, sentAt: now, dueAt: null };
  expect(await findOrderNews(app.ask, order)).toBeNull();
  now += 6000;
  expect(await findOrderNews(app.ask, order)).toBe('success');
});

type News = Record<number, string | null>;
test.each<[string, { refusals?: number; silence?: object; isShared?: boolean }, News]>([
  ['does it', {}, { 2: null, 6: 'success' }],
  ['refuses', { refusals: 1 }, { 2: null, 6: 'failed' }],
  ['is silent', { silence: {} }, { 6: null, 80: 'late', 3600: null }],
  ['is slow', { silence: { seconds: 90 } }, { 80: 'late', 100: 'success' }],
  ['does it, and what another phone wants', { isShared: true }, { 2: null, 6: 'success', 12: 'success' }],
  ['refuses, and does what another phone wants', { refusals: 1, isShared: true }, { 12: 'failed' }],
  ['is silent, and does what another phone wants', { silence: {}, isShared: true }, { 12: null, 80: 'late' }],
])('a unit that has changed its reserve before %s', async (_, { refusals = 0, silence, isShared }, news) => {
  await send(20);
  now += 10_000;
  await app.call('POST', '/_demo/refusals', { next: refusals });
  if (silence) await app.call('POST', '/_demo/silences', { next: 1, ...silence });
  let order = await send(50);
  if (isShared) await openElsewhere();

  const heard: News = {};
  for (const seconds of Object.keys(news).map(Number)) {
    now = order.sentAt + seconds * 1000;
    heard[seconds] = await findOrderNews(app.ask, order);
    // People are told once that there is no answer.
    if (heard[seconds] === 'late') order = { ...order, dueAt: null };
  }
  expect(heard).toEqual(news);
});
