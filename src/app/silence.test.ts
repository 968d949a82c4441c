import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { setGlobalApi } from '@/core/settings';
import { silent } from '@/net/client';
import { effects } from '@/store/effects';
import { watchLazyRequests } from './lazy/lazyRequests';

const id = '1';
const ids = [id];
/** Enough for every worker that reads. */
const asked = {
  ...{ id, houseId: id, plantId: id, systemId: id, deviceId: id, productId: id, areaId: id, cityId: id },
  ...{ deviceSn: id, gatewaySn: id, deviceIds: ids, deviceIdList: ids, deviceSnList: ids, deviceType: 1 },
  ...{ period: PeriodType.Day, periodKey: 'DAY', year: 2026, month: 6, day: 22, timezone: 'Europe/Berlin' },
  ...{ latitude: 1, longitude: 1, parameterList: [], parameterKeyList: [] },
};
/** Only people give these orders, so they always hear the result. */
const TOLD = ['REQUEST_AUTO_GENERATE_LAYOUT', 'REQUEST_REBIND_TARIFF'];

const answerWith = (status: number, data: unknown) =>
  new Response(JSON.stringify(data), { status, headers: { 'content-type': 'application/json' } });
const lose = () => {
  throw new TypeError('Failed to fetch');
};
const refuse = () => answerWith(403, { code: 'refused' });

test.each([
  ['without a network', 0, lose],
  ['refused', 0, refuse],
  ['refused at the second step', 1, refuse],
])('requests that pages repeat by themselves say nothing when they fail: %s', async (_name, good, fail) => {
  const store = configureStore({
    reducer: () => ({ house: {}, user: {} }),
    middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
  });
  watchLazyRequests(store as never);
  setGlobalApi({ hostPort: 'http://service', sim: 'http://service', mapbox: 'http://service' } as never);
  const loud = new Set<string>();
  let sent = 0;
  for (const type of Object.values(EffectActions).filter((name) => name.includes('REQUEST_'))) {
    const say = () => loud.add(type.replace(/.*\//, ''));
    hudRef.current = {
      startLoading() {},
      stopLoading() {},
      showToast: say,
      showNetAlert: say,
    } as never as Hud;
    let calls = 0;
    global.fetch = async () =>
      calls++ < good ? answerWith(200, [{ id, deviceId: id, deviceSn: id }]) : fail();
    await new Promise((callback) => store.dispatch({ type, payload: { ...asked, ...silent, callback } }));
    sent += calls;
  }
  expect(sent).toBeGreaterThan(100);
  expect([...loud].filter((type) => !TOLD.includes(type))).toEqual([]);
});
