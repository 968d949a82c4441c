import { UnitType, unitConvert } from '@/core/values/units';
import type { HouseTraits } from '@/domain/house/model/kinds';
import type { ReportHouse } from '../model';
import { getAllChartParameters, toSavedParameters } from './parameterSets';

const of = (traits: HouseTraits): ReportHouse => ({
  houseId: '1',
  timezone: 'PRC',
  currency: 'EUR',
  ...traits,
});
const answers = (power?: string, solar?: string, battery?: string, gridKey?: string) =>
  of({
    powerByGridAnswerKey: power,
    solarUsageAnswerKey: solar,
    equippedWithBatteryAnswerKey: battery,
    gridKey,
  });
/** Returns the keys in order. A star marks those that are selected by default. */
const list = (house: ReportHouse, period: 'DAY' | 'TOTAL') =>
  getAllChartParameters(house)
    [period].map(({ key, isSelected }) => key + (isSelected ? '*' : ''))
    .join(' ');

const ALL_DAY =
  'generationPower* dynamoGenPower usePower* upsPower gridPower buyPower batterySoc chargePower dischargePower';
const ALL_BARS =
  'generationValue* dynamoGen useValue* epsLoad gridValue buyValue chargeValue dischargeValue incomeValue';

test.each([
  [
    'grid and battery without solar',
    answers('GRID', 'NO', '1'),
    'dynamoGenPower usePower* upsPower gridPower buyPower batterySoc* chargePower dischargePower',
    'dynamoGen useValue* epsLoad gridValue buyValue chargeValue dischargeValue',
  ],
  ['grid alone', answers('GRID', 'NO', '0'), 'usePower buyPower*', 'useValue buyValue*'],
  ['all there is', answers('GRID', 'SELF_USE_AND_SALE', '1'), ALL_DAY, ALL_BARS],
  [
    'all there is, by its grid type',
    answers(undefined, undefined, undefined, 'BATTERY_BACKUP'),
    ALL_DAY,
    ALL_BARS,
  ],
  [
    'solar without battery',
    answers('GRID', 'SELF_USE_AND_SALE', '0'),
    'generationPower* usePower* gridPower buyPower',
    'generationValue* useValue* gridValue buyValue incomeValue*',
  ],
  [
    'all fed in, whatever the battery',
    answers('GRID', 'ONLY_SALE'),
    'generationPower*',
    'generationValue* incomeValue*',
  ],
  [
    'used by itself, with battery',
    answers('GRID', 'ONLY_SELF_USE', '1'),
    'generationPower* dynamoGenPower usePower* upsPower buyPower batterySoc chargePower dischargePower',
    'generationValue* dynamoGen useValue* epsLoad buyValue chargeValue dischargeValue incomeValue',
  ],
  [
    'used by itself, without',
    answers('GRID', 'ONLY_SELF_USE', '0'),
    'generationPower* usePower* buyPower',
    'generationValue* useValue* buyValue incomeValue',
  ],
  ['off the grid without solar', answers('OFF_GRID', 'NO', '1'), 'usePower*', 'useValue*'],
  [
    'off the grid with battery',
    answers('OFF_GRID', 'ONLY_SELF_USE', '1'),
    'generationPower* dynamoGenPower usePower* upsPower batterySoc chargePower dischargePower',
    'generationValue* dynamoGen useValue* epsLoad chargeValue dischargeValue incomeValue',
  ],
  [
    'answers that fit no kind, by its being off the grid',
    answers('OFF_GRID', 'ONLY_SELF_USE', '0', 'OFF_GRID'),
    'generationPower* dynamoGenPower usePower* upsPower batterySoc chargePower dischargePower',
    'generationValue* dynamoGen useValue* epsLoad chargeValue dischargeValue incomeValue',
  ],
])('a house with %s', (_, house, day, bars) => {
  expect([list(house, 'DAY'), list(house, 'TOTAL')]).toEqual([day, bars]);
});

test('revenue has the currency of the house, and energy a suitable unit', () => {
  const [solar, income] = getAllChartParameters(answers('GRID', 'ONLY_SALE')).YEAR;
  expect(String(unitConvert({ value: 1234.567, type: income?.unit }))).toBe('1234.56EUR');
  expect(solar?.unit).toBe(UnitType.ENERGY);
});

test('restores a saved choice in the order of the house, and only for this house', () => {
  const house = answers('GRID', 'SELF_USE_AND_SALE', '0');
  const sets = getAllChartParameters(house);
  const chosen = {
    ...sets,
    DAY: sets.DAY.map((entry) => ({ ...entry, isSelected: entry.key === 'buyPower' })),
  };
  const saved = JSON.parse(JSON.stringify(toSavedParameters(house, chosen)));
  const restored = getAllChartParameters(house, saved).DAY;
  expect(restored.filter(({ isSelected }) => isSelected)).toEqual([
    expect.objectContaining({ key: 'buyPower' }),
  ]);
  expect(restored.find(({ key }) => key === 'usePower')).toMatchObject({
    isDefaultSelected: true,
    isSelected: false,
  });
  for (const other of [
    { ...house, houseId: '2' },
    { ...house, gridKey: 'EXCESS' },
  ]) {
    expect(getAllChartParameters(other, saved).DAY).toEqual(getAllChartParameters(other).DAY);
  }
});
