import type { HouseDetailInfo } from '@/domain/house/model/records';
import type { ReportHouse } from '../model';
import { getAccumulateShowInfo } from './totals';

type Answers = [power: string | null, solar: string | null, battery?: string | null];
const house = ([power, solar, battery]: Answers): ReportHouse => ({
  houseId: '1',
  timezone: 'PRC',
  currency: 'EUR',
  powerByGridAnswerKey: power,
  solarUsageAnswerKey: solar,
  equippedWithBatteryAnswerKey: battery,
  gridKey: 'EXCESS',
});
const realData = {
  generationUploadTotalOffset: 1500,
  generationTotal: 1400,
  gridUploadTotal: 0,
  buyTotal: 7,
};
interface Given {
  detail?: object;
  live?: object;
  income?: unknown;
}
const read = (answers: Answers, { detail = {}, live = realData, income = 450 }: Given = {}) =>
  getAccumulateShowInfo({
    house: house(answers),
    detail: { totalRunningDayCount: 312, originData: {}, ...detail } as unknown as HouseDetailInfo,
    realData: live as never,
    incomeInfoData: { incomeTotal: income },
  }).map(
    ({ key, value }) => `${key} ${value?.isValid ? `${value.value} ${value.unit}` : value ? '--' : '...'}`,
  );

test('a house that sells shows its totals, even 0, and money with its currency', () => {
  expect(read(['GRID', 'SELF_USE_AND_SALE', '1'])).toEqual([
    'TOTAL_RUNNIND_DAY 312 days',
    'TOTAL_GRID 0 Wh',
    'TOTAL_GENERATION 1.5 MWh',
    'PROJECTED_INCOME 450 EUR',
    'CO2_REDUCING 1.18 t',
    'TREE_PLANTING 81 trees',
  ]);
});

const SOLD = ['TOTAL_GENERATION', 'PROJECTED_INCOME', 'CO2_REDUCING', 'TREE_PLANTING'];
test.each([
  ['GRID', 'NO', '0', ['TOTAL_BUY']],
  ['GRID', 'ONLY_SALE', null, SOLD],
  ['GRID', 'ONLY_SELF_USE', '0', ['TOTAL_BUY', 'TOTAL_GENERATION', 'CO2_REDUCING', 'TREE_PLANTING']],
  ['OFF_GRID', 'NO', null, ['TOTAL_USE']],
  ['OFF_GRID', 'ONLY_SELF_USE', '1', ['TOTAL_GENERATION', 'CO2_REDUCING', 'TREE_PLANTING']],
  // If the answers fit no house, the grid type decides.
  ['OFF_GRID', 'ONLY_SALE', null, ['TOTAL_GRID', ...SOLD]],
  [null, null, null, ['TOTAL_GRID', ...SOLD]],
])('each kind of house has its own totals: %s, %s, battery %s', (power, solar, battery, expected) => {
  const keys = read([power, solar, battery]).map((text) => text.split(' ')[0]);
  expect(keys).toEqual(['TOTAL_RUNNIND_DAY', ...expected]);
});

test('shows a small production in kilograms and parts of a tree, and a missing one not at all', () => {
  const detail = { totalRunningDayCount: 1 };
  const live = { generationUploadTotalOffset: 10 };
  expect(read(['GRID', 'ONLY_SALE'], { detail, live, income: 12_345 })).toEqual([
    'TOTAL_RUNNIND_DAY 1 day',
    'TOTAL_GENERATION 10 kWh',
    'PROJECTED_INCOME 12.34 K EUR',
    'CO2_REDUCING 7.93 kg',
    'TREE_PLANTING 0.54 trees',
  ]);
  const unknown = read(['GRID', 'ONLY_SALE'], { live: {}, income: null }).slice(1);
  expect(unknown.every((text) => text.endsWith('--'))).toBe(true);
});

test('uses the totals of the service where it counts them', () => {
  const metering = { cumulativeElectricMethod: 'SUM', gridInterconnectionMethod: 'SUM' };
  const counted = read(['GRID', 'ONLY_SELF_USE', '0'], { detail: { originData: { metering } } });
  expect(counted).toEqual(expect.arrayContaining(['TOTAL_BUY 7 kWh', 'TOTAL_GENERATION 1.4 MWh']));
});
