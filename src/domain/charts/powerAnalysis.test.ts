import { HousePowerAnalysisType, transformHousePowerAnalysisData } from './powerAnalysis';

const { COMMON, SOFAR } = HousePowerAnalysisType;
const whole = { analysisResult: '1', genValue: 10, useValue: 5 };
const percents = (answer: object, type: HousePowerAnalysisType) => {
  const { parts } = transformHousePowerAnalysisData({ ...whole, ...answer }, type, 'DAY');
  return Object.fromEntries(Object.values(parts).map(({ key, percent }) => [key, percent]));
};

test.each([
  [
    'the rest goes to the grid',
    { selfGenAndUseValueRatio: 0.456, gridValueRatio: 0.5 },
    { HOUSEHOLD_CONSUMED: 45, TO_GRID: 55 },
  ],
  [
    'no percent is lost to rounding',
    { selfGenAndUseValueRatio: 0.57 },
    { HOUSEHOLD_CONSUMED: 57, TO_GRID: 0 },
  ],
  ['the grid alone is known', { gridValueRatio: 0.3 }, { HOUSEHOLD_CONSUMED: 0, TO_GRID: 30 }],
  [
    'more than all',
    { selfGenAndUseValueRatio: 1.2, gridValueRatio: 0.1 },
    { HOUSEHOLD_CONSUMED: 100, TO_GRID: 0 },
  ],
])('shares made from fractions: %s', (_, ratios, expected) => {
  expect(percents({ selfGenAndUseValue: 1, gridValue: 2, ...ratios }, SOFAR)).toMatchObject(expected);
});

test('a share made from fractions needs no amount', () => {
  const answer = { ...whole, selfGenAndUseValueRatio: 0.4, gridValueRatio: 0.6 };
  const { parts } = transformHousePowerAnalysisData(answer, SOFAR, 'DAY');
  expect(parts.TO_GRID).toMatchObject({ percent: 60, value: { value: '--', isValid: false } });
});

test('shows shares in percent unchanged, and leaves out parts without a value or a result', () => {
  const answer = {
    gvForGrid: 3,
    gvForGridRatio: 37.5,
    gvForUse: 1,
    uvFromGen: 1,
    uvFromBuy: 1,
    noResultValueList: ['buyValue'],
  };
  expect(percents(answer, COMMON)).toEqual({ TO_CONSUMPTION: 0, TO_GRID: 37.5, FROM_SOLAR: 0 });
  expect(percents({ ...answer, analysisResult: 0 }, COMMON)).toEqual({});
  expect(percents({ ...answer, genValue: null }, COMMON)).toEqual({ FROM_SOLAR: 0 });
});

test('shows a production of 0, but not a missing one', () => {
  const { production, consumption } = transformHousePowerAnalysisData({ genValue: 0 }, COMMON, 'MONTH');
  expect(production).toMatchObject({ title: 'Monthly production', value: { value: '0' } });
  expect(consumption).toBeUndefined();
});
