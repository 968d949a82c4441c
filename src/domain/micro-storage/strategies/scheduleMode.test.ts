import { EffectActions as E } from '@/config/EffectActions';
import { failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { getLastElecCostStrategyMode, publishSchedule } from './scheduleMode';

const unit = { houseId: 1, deviceId: 2, timeZone: 'Pacific/Auckland' };
const answers = new Map<string, Result<unknown>>();
const asked: [string, object][] = [];
const ask = (async (type: string, payload: object) => {
  asked.push([type, payload]);
  return answers.get(type) ?? failure();
}) as unknown as Asker;
const read = () => getLastElecCostStrategyMode(ask, unit, 'ELEC_COST');

/** Monday on the phone, Tuesday at the house. */
beforeAll(() => jest.useFakeTimers({ now: Date.parse('2026-06-22T20:00Z') }));
afterAll(() => jest.useRealTimers());
beforeEach(() => {
  asked.length = 0;
  answers.clear();
  answers.set(E.REQUEST_LAST_STRATEGY_INFO, success({ mode: 'INTELLIGENT' }));
  answers.set(E.REQUEST_PLANT_BINDED_TARIFF_TEMPLATE_LIST, success([{ chargeType: 1 }, { chargeType: 3 }]));
});

const idleDay = { type: 'STATIC', startTime: '00:00', endTime: '24:00' };
test("creates and publishes the service's plan for the current day at the house, even an idle one", async () => {
  answers.set(E.REQUEST_INTELLIGENT_CD_PLAN, success({ details: [idleDay] }));
  const plan = await read();
  expect(asked.at(-1)?.[1]).toMatchObject({ date: '2026-06-23' });
  if (!plan?.isSuccess) throw new Error('no plan');
  await publishSchedule(ask, unit, 'ELEC_COST', plan.data);
  const cdPLanList = [{ dayOfWeek: 2, details: [idleDay] }];
  expect(asked.at(-1)).toEqual([
    E.REQUEST_SET_MICRO_STORAGE_ELEC_COST,
    expect.objectContaining({ strategyMode: 'INTELLIGENT', cdPLanList }),
  ]);
});

test.each<[string, string, Result<unknown>, unknown]>([
  ['the unit never had one', E.REQUEST_LAST_STRATEGY_INFO, success({ mode: null }), 'notConfigured'],
  [
    'prices never change',
    E.REQUEST_PLANT_BINDED_TARIFF_TEMPLATE_LIST,
    success([{ chargeType: 1 }]),
    'notConfigured',
  ],
  ['the prices are unknown', E.REQUEST_PLANT_BINDED_TARIFF_TEMPLATE_LIST, failure(), undefined],
  ['the service answers without one', E.REQUEST_INTELLIGENT_CD_PLAN, success({}), undefined],
])('there is no plan when %s', async (_, type, answer, data) => {
  answers.set(type, answer);
  expect(await read()).toEqual({ isSuccess: false, data });
});
