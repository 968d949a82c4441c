import type { HouseDetailInfo } from '../../../domain/house/model/records';
import { getAccumulateShowInfo } from './totals';

const house = (gridKey: string, answers: (string | null)[] = [], more: object = {}) => {
  const [power, solar, battery] = answers.map((key) => (key ? { key } : null));
  return {
    gridType: { key: gridKey },
    powerByGridAnswer: power ?? null,
    solarUsageAnswer: solar ?? null,
    equippedWithBatteryAnswer: battery ?? null,
    totalRunningDayCount: 312,
    priceInfo: { currency: 'EUR' },
    originData: {},
    ...more,
  } as unknown as HouseDetailInfo;
};
const realData = {
  generationUploadTotalOffset: 1500,
  generationTotal: 1400,
  gridUploadTotal: 0,
  buyTotal: 7,
};
const read = (houseInfo: HouseDetailInfo, incomeTotal: unknown = 450, live: object | null = realData) =>
  getAccumulateShowInfo({ houseInfo, realData: live as never, incomeInfoData: { incomeTotal } }).map(
    ({ key, value }) => `${key} ${value.isValid ? `${value.value} ${value.unit}` : '--'}`,
  );

test('a house that sells shows its totals; 0 is a total, and money has its currency', () => {
  expect(read(house('', ['GRID', 'SELF_USE_AND_SALE', '1']))).toEqual([
    'TOTAL_RUNNIND_DAY 312 days',
    'TOTAL_GRID 0 Wh',
    'TOTAL_GENERATION 1.5 MWh',
    'PROJECTED_INCOME 450 EUR',
    'CO2_REDUCING 1.18 t',
    'TREE_PLANTING 81 trees',
  ]);
});

test.each([
  ['GRID', 'NO', '0', ['TOTAL_BUY']],
  ['GRID', 'ONLY_SALE', null, ['TOTAL_GENERATION', 'PROJECTED_INCOME', 'CO2_REDUCING', 'TREE_PLANTING']],
  ['GRID', 'ONLY_SELF_USE', '0', ['TOTAL_BUY', 'TOTAL_GENERATION', 'CO2_REDUCING', 'TREE_PLANTING']],
  ['OFF_GRID', 'NO', null, ['TOTAL_USE']],
  ['OFF_GRID', 'ONLY_SELF_USE', '1', ['TOTAL_GENERATION', 'CO2_REDUCING', 'TREE_PLANTING']],
  // Answers that fit no house leave the choice to the grid type.
  ['OFF_GRID', 'ONLY_SALE', null, ['TOTAL_GRID', 'TOTAL_GENERATION', 'PROJECTED_INCOME']],
  [null, null, null, ['TOTAL_GRID', 'TOTAL_GENERATION', 'PROJECTED_INCOME', 'CO2_REDUCING', 'TREE_PLANTING']],
])('%s, %s, battery %s', (power, solar, battery, expected) => {
  const keys = read(house('EXCESS', [power, solar, battery])).map((text) => text.split(' ')[0]);
  expect(keys).toEqual(['TOTAL_RUNNIND_DAY', ...expected]);
});

test('a small production is told in kilograms and parts of a tree, a missing one not at all', () => {
  const selling = house('', ['GRID', 'ONLY_SALE'], { totalRunningDayCount: 1 });
  expect(read(selling, 12_345, { generationUploadTotalOffset: 10 })).toEqual([
    'TOTAL_RUNNIND_DAY 1 day',
    'TOTAL_GENERATION 10 kWh',
    'PROJECTED_INCOME 12.34 K EUR',
    'CO2_REDUCING 7.93 kg',
    'TREE_PLANTING 0.54 trees',
  ]);
  expect(
    read(selling, null, null)
      .slice(1)
      .every((text) => text.endsWith('--')),
  ).toBe(true);
});

test('a house whose totals are counted by the service reads those', () => {
  const metering = { cumulativeElectricMethod: 'SUM', gridInterconnectionMethod: 'SUM' };
  const counted = house('', ['GRID', 'ONLY_SELF_USE'], { originData: { metering } });
  expect(read(counted)).toEqual(expect.arrayContaining(['TOTAL_BUY 7 kWh', 'TOTAL_GENERATION 1.4 MWh']));
});
