/*
 * Tests the pure helpers behind the plan editor: the check for faults, the initial hour of the
 * wheel and the treatment of midnight. Ranges are written as short texts and turned into periods
 * by a helper.
 */
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { findPlanFault, getFirstHour, toRangeTime } from './editing';

/**
 * A missing side becomes an empty time: '08:00-' has an open end, and '-' is a wholly empty range.
 */
const range = (text: string): DayPlanPeriod => {
  const [startTime = '', endTime = ''] = text.split('-');
  return { startTime, endTime };
};

// Columns are name, days, charge ranges, discharge ranges and expected fault. The overlapping pair
// is split over both lists, which proves that they are checked together.
test.each([
  ['no day', [], ['08:00-10:00'], [], 'device_micro_storage_cd_set_11'],
  ['no range', [1], [], [], 'device_micro_storage_cd_set_12'],
  ['an open end', [1], ['08:00-'], [], 'device_micro_storage_cd_set_13'],
  ['an end at its start', [1], [], ['08:00-08:00'], 'device_micro_storage_cd_set_13'],
  ['a night', [1], ['22:00-06:00'], [], 'own_plan_over_night'],
  ['two at once', [1], ['08:00-10:00'], ['09:00-11:00'], 'device_micro_storage_cd_set_14'],
  ['ranges that touch, up to midnight', [1], ['08:00-10:00'], ['10:00-24:00'], null],
])('a plan with %s', (_name, dayList, charge, discharge, fault) => {
  const plan = { dayList, chargeList: charge.map(range), disChargeList: discharge.map(range) };
  expect(findPlanFault(plan)).toBe(fault);
});

// 07:00 lies inside a gap but does not begin one, so its end falls back to an hour later, 8.
test('a new range starts with the first gap of the day', () => {
  const gaps = ['06:00-08:00', '20:00-24:00'].map(range);
  expect(getFirstHour(range('-'), 'startTime', 12, gaps)).toBe(6);
  expect(
    ['06:00-', '20:00-', '07:00-'].map((each) => getFirstHour(range(each), 'endTime', 12, gaps)),
  ).toEqual([8, 0, 8]);
});

// For an open end at 23:00, an hour later is 24, which the wheel shows as 0.
test('midnight begins a day as a start and ends it as an end', () => {
  expect([toRangeTime('startTime', 0), toRangeTime('endTime', 0)]).toEqual(['00:00', '24:00']);
  expect(
    ['20:00-24:00', '20:00-', '23:00-', '-'].map((each) => getFirstHour(range(each), 'endTime', 7)),
  ).toEqual([0, 21, 0, 7]);
});
