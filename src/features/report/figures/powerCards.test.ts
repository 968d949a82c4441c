import { HousePowerAnalysisType, transformHousePowerAnalysisData } from '@/domain/charts/powerAnalysis';
import { getPowerCards } from './powerCards';

const { COMMON, SENSERGY } = HousePowerAnalysisType;
const answer = {
  analysisResult: 1,
  genValue: 10,
  useValue: 8,
  gvForUse: 4,
  gvForGrid: 5,
  gvForCharge: 1,
  uvFromGen: 4,
  uvFromBuy: 3,
  uvFromDischarge: 1,
};
const read = (connection: string, more: object = {}, type: HousePowerAnalysisType = COMMON) =>
  getPowerCards(transformHousePowerAnalysisData({ ...answer, ...more }, type, 'DAY'), null, connection).map(
    ({ icon, parts }) => [icon, ...parts.map(({ key }) => key)].join(' '),
  );

const ALL = ['today_gen TO_CONSUMPTION TO_GRID TO_CHARGE', 'today_con FROM_SOLAR FROM_BUY FROM_DISCHARGE'];
test.each([
  ['BATTERY_BACKUP', ALL],
  ['EXCESS', ['today_gen TO_CONSUMPTION TO_GRID', 'today_con FROM_SOLAR FROM_BUY']],
  ['CENTRALIZED_FULLY', ['today_gen']],
  ['GROUND_FULLY', ['today_gen']],
  ['DISTRIBUTED_FULLY', ['today_gen']],
  ['OFF_GRID', ['today_gen', 'today_con']],
  ['PV_BTR_USE', ['today_gen', 'today_con']],
  ['GRID_USE_BTR', ['today_con FROM_BUY FROM_DISCHARGE']],
  ['', ['today_gen']],
  ['GROUND', []],
])('a house connected as %s shows where its power went as far as it can know', (connection, cards) => {
  expect(read(connection)).toEqual(cards);
});

test("the brands' forms have two parts in each direction, whatever the house", () => {
  const cards = ['today_gen HOUSEHOLD_CONSUMED TO_GRID', 'today_con SELF_SUFFICIENT FROM_BUY'];
  expect(read('OFF_GRID', {}, SENSERGY)).toEqual(cards);
});

test('shows a total alone if one of its parts is unknown, and nothing without a value', () => {
  expect(read('BATTERY_BACKUP', { gvForCharge: null })).toEqual(['today_gen', ALL[1]]);
  expect(read('BATTERY_BACKUP', { genValue: null })).toEqual([ALL[1]]);
});

test('uses the sum of the chart if the total is missing', () => {
  const record = transformHousePowerAnalysisData({ ...answer, genValue: null }, COMMON, 'DAY');
  const sum = { title: 'Daily production', value: record.consumption!.value };
  const statistics = {
    isNoSolarValue: false,
    isNoConsumptionValue: true,
    SOLAR_VALUE: sum,
    CONSUMPTION_VALUE: sum,
  };
  expect(getPowerCards(record, statistics, 'EXCESS')[0]).toMatchObject({ ...sum, parts: [] });
});
