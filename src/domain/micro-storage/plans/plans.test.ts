/*
 * Checks the rules for battery plans: times of a day, periods across midnight, groups of weekdays,
 * the form sent to the service, the current day at the house, and demand by level. Plans are
 * written as short text, which `period` and `periods` parse and `write` turns back, so that whole
 * lists can be compared at a glance. `group` builds a plan for some weekdays from the same text.
 */
import { convertDayTime2Number, convertNumber2DayTime } from '@/core/values/dayTimes';
import { convertDayTime2HourMinute } from '@/core/values/dayTimes.unused';
import { generateConsumePeriodList4Chart, generateConsumePeriodPointData } from './demand';
import {
  checkDayPlanListIsComplete,
  checkDayPlanListIsDuplicate,
  checkDayPlanTimeIsValid,
  type DayPlanPeriod,
  generateOtherDayPlanList,
  mergeContinuousTimePlanList,
  mergeDayPlanList4MultipleDays,
  parseDayPlanList4MultipleDays,
} from './periods';
import {
  addAndMergeConflictPlanList,
  type CdPlan,
  editAndMergeConflictPlanList,
  generateServerPlanList,
  generateServerToDayPlanList,
  generateShownPlanList,
  generateTodayPlanList,
  getCurrentDayPlanInfo,
  mergeShownPlanList,
} from './week';
import { getCurrentDayOfWeek } from './weekDays';

/** "08:00-10:00 500" */
const period = (text: string): DayPlanPeriod => {
  const [times = '', power] = text.split(' ');
  const [startTime = '', endTime = ''] = times.split('-');
  // Spreading a missing power adds nothing, so the period then has no `power` key at all.
  return { startTime, endTime, ...(power && { power }) };
};
/**
 * Splitting an empty text would give one period without times, so the empty list needs its own
 * case.
 */
const periods = (text: string) => (text ? text.split(', ').map(period) : []);
/**
 * The filter removes a missing power, which would otherwise leave a space at the end.
 */
const write = (list: DayPlanPeriod[]) =>
  list
    .map(({ startTime, endTime, power }) => [`${startTime}-${endTime}`, power].filter(Boolean).join(' '))
    .join(', ');
/**
 * The idle list stays empty here, so idle hours expected in a result must come from the tested
 * code.
 */
const group = (dayList: number[], charge: string, discharge = ''): CdPlan => ({
  dayList,
  chargeList: periods(charge),
  disChargeList: periods(discharge),
  staticList: [],
});

// One test sets a fixed clock, which must not reach the tests after it.
afterEach(() => void jest.useRealTimers());

test('times of a day', () => {
  // 24:00 stays 1440 instead of wrapping to 0, so it can be told apart from the start of the day.
  // Seconds are ignored: 08:30:15 is 510.
  expect(['24:00', '8:5', '', '08:30:15'].map(convertDayTime2Number)).toEqual([1440, 485, 0, 510]);
  expect([1440, 0, 1500].map(convertNumber2DayTime)).toEqual(['24:00', '00:00', '25:00']);
  expect(['00:30', '12:00', '24:00', ''].map((time) => convertDayTime2HourMinute(time))).toEqual([
    { hour: 0, minute: 30, hour12: 0, isAm: true },
    { hour: 12, minute: 0, hour12: 12, isAm: false },
    { hour: 24, minute: 0, hour12: 12, isAm: false },
    { hour: 0, minute: 0, hour12: 0, isAm: true },
  ]);
  // The end must be strictly later than the start. 22:00 to 24:00 passes because 1440 is more than
  // 1320, and a period without an end counts as invalid by default.
  expect(
    ['08:00-08:00', '22:00-24:00', '24:00-23:00', '08:00-'].map((each) =>
      checkDayPlanTimeIsValid(period(each)),
    ),
  ).toEqual([false, true, false, false]);
});

// Each row gives a rule, its input and the expected list. Splitting 22:00 to 06:00 puts the
// evening before the morning, and equal times mean the whole day. Joining across midnight needs
// one period that starts at 00:00 and one that ends at 24:00, which a single whole-day period
// satisfies by itself and so stays as it is. Gaps ignore the period from 11:00 to 11:00, as it has
// no length.
test.each([
  [parseDayPlanList4MultipleDays, '22:00-06:00', '22:00-24:00, 00:00-06:00'],
  [parseDayPlanList4MultipleDays, '22:00-00:00', '22:00-24:00'],
  [parseDayPlanList4MultipleDays, '24:00-06:00', '00:00-06:00'],
  [parseDayPlanList4MultipleDays, '07:00-07:00', '00:00-24:00'],
  [parseDayPlanList4MultipleDays, '24:00-00:00', '00:00-24:00'],
  [parseDayPlanList4MultipleDays, '12:00-13:00, 08:00-09:00', '08:00-09:00, 12:00-13:00'],
  [mergeDayPlanList4MultipleDays, '00:00-06:00, 06:00-22:00, 22:00-24:00', '06:00-22:00, 22:00-06:00'],
  [mergeDayPlanList4MultipleDays, '00:00-24:00', '00:00-24:00'],
  [mergeDayPlanList4MultipleDays, '08:00-09:00, 00:00-06:00', '00:00-06:00, 08:00-09:00'],
  [generateOtherDayPlanList, '', '00:00-24:00'],
  [generateOtherDayPlanList, '00:00-24:00', ''],
  [
    generateOtherDayPlanList,
    '12:00-14:00, 08:00-10:00, 11:00-11:00',
    '00:00-08:00, 10:00-12:00, 14:00-24:00',
  ],
  [mergeContinuousTimePlanList, '10:00-12:00 500, 08:00-10:00 800', '08:00-12:00 800'],
])('%p makes of %s: %s', (rule, given, made) => {
  expect(write(rule(periods(given)))).toBe(made);
});

test('periods that overlap, and periods that fill the day', () => {
  // Periods that only touch at 10:00 do not overlap, but in the second case the first ends at 600
  // minutes and the next starts at 540.
  const overlaps = [
    '08:00-10:00, 10:00-12:00',
    '08:00-10:00, 09:00-11:00',
    '08:00-10:00, 08:00-09:00',
    '08:00-10:00',
  ];
  expect(overlaps.map((each) => checkDayPlanListIsDuplicate(periods(each)))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // An empty list is not complete, because the whole day is then one gap.
  expect(['00:00-12:00, 12:00-24:00', ''].map((each) => checkDayPlanListIsComplete(periods(each)))).toEqual([
    true,
    false,
  ]);
});

test('merges days with the same plan, unless their powers differ', () => {
  // Days 3 and 1 share times and power, so they become one group with its days in order. Day 2 has
  // the same times but 900 W and stays apart.
  const merged = mergeShownPlanList([
    group([3], '08:00-10:00 500'),
    group([1], '08:00-10:00 500'),
    group([2], '08:00-10:00 900'),
  ]);
  expect(merged.map(({ dayList }) => dayList)).toEqual([[1, 3], [2]]);
});

test('a day that joins one group leaves the others', () => {
  const groups = [group([1, 2, 3], '08:00-10:00')];
  const days = (list: CdPlan[]) => list.map(({ dayList }) => dayList);
  // Each day may be in one group only, so day 2 leaves the old group when the new one claims it.
  expect(days(addAndMergeConflictPlanList(groups, group([2], '12:00-13:00')))).toEqual([[1, 3], [2]]);
  // The new group takes all three days, and the old one disappears instead of staying with no
  // days.
  expect(days(addAndMergeConflictPlanList(groups, group([1, 2, 3], '12:00-13:00')))).toEqual([[1, 2, 3]]);
  // Editing the group of day 4 to include day 3 takes that day from the first group.
  expect(days(editAndMergeConflictPlanList([...groups, group([4], '')], group([3, 4], ''), 1))).toEqual([
    [1, 2],
    [3, 4],
  ]);
});

test('sends seven days to the service, and joins neighbours with the same power', () => {
  const plan = generateServerPlanList([
    group([1], '08:00-10:00 500, 10:00-12:00 500, 12:00-13:00 600', '18:00-20:00'),
  ]);
  // The result has an entry for each weekday, even though only day 1 has a plan. Missing details
  // are mapped to null to make the lengths comparable.
  expect(plan.map(({ details }) => details?.length ?? null)).toEqual([3, null, null, null, null, null, null]);
  // The two periods at 500 W become one from 08:00 to 12:00, while the one at 600 W stays separate
  // although it touches them. The discharge period was given no power and is expected to have 800.
  expect(
    plan[0]?.details?.map(({ startTime, endTime, type, generationPower }) => [
      startTime,
      endTime,
      type,
      generationPower,
    ]),
  ).toEqual([
    ['08:00', '12:00', 'CHARGING', '500'],
    ['12:00', '13:00', 'CHARGING', '600'],
    ['18:00', '20:00', 'DISCHARGE', '800'],
  ]);
  // Reading the plan back also fills in the idle hours, which are the gaps left by charging and
  // discharging together.
  expect(generateShownPlanList(plan)[0]).toMatchObject({
    dayList: [1],
    chargeList: [{ power: '500' }, { power: '600' }],
    staticList: periods('00:00-08:00, 13:00-18:00, 20:00-24:00'),
  });
  // A day that is idle throughout counts as no plan, so it makes no group. Likewise, an empty list
  // of groups gives an empty result, not seven empty days.
  const idle = [{ dayOfWeek: 1, details: [{ ...period('00:00-24:00'), type: 'STATIC' as const }] }];
  expect([generateServerPlanList([]), generateShownPlanList(idle)]).toEqual([[], []]);
});

test('today is the current day at the house', () => {
  // The moment is late Sunday evening in UTC. With summer time it is already Monday, day 1, in
  // London and Berlin, but still Sunday, day 7, in New York.
  jest.useFakeTimers({ now: Date.parse('2026-06-21T23:30:00Z') });
  expect(['Europe/London', 'Europe/Berlin'].map((zone) => getCurrentDayOfWeek(zone))).toEqual([1, 1]);
  expect(getCurrentDayOfWeek('America/New_York')).toBe(7);
  // Without any plan the current day is still returned, idle from start to end.
  expect(getCurrentDayPlanInfo([], 'America/New_York')).toMatchObject({
    dayList: [7],
    staticList: periods('00:00-24:00'),
  });
  const [today] = generateServerToDayPlanList([group([7], '08:00-10:00 500')], 'America/New_York');
  expect(today).toMatchObject({ dayOfWeek: 7, details: [{ power: '500', generationPower: '500' }] });
});

test('reads one day of the unit, and calculates its idle hours', () => {
  const day = [
    { ...period('08:00-10:00'), type: 'CHARGING' as const },
    { ...period('10:00-11:00'), type: 'CHARGING' as const },
  ];
  // The two charging periods touch at 10:00 and come back as one, and the idle hours are worked
  // out though the input has none.
  const [plan] = generateTodayPlanList(day, true, true);
  expect(plan && [write(plan.chargeList), write(plan.staticList)]).toEqual([
    '08:00-11:00',
    '00:00-08:00, 11:00-24:00',
  ]);
});

test('the hours of an estimate by level', () => {
  // Hour 23 needs 900, hours 0 to 5 need 100 and the rest 300. The first six count as LOW because
  // a value equal to the low limit still belongs to that level.
  const hours = Array.from({ length: 24 }, (_, hour) => (hour === 23 ? 900 : hour < 6 ? 100 : 300));
  const levels = generateConsumePeriodPointData(hours, 800, 500, 100);
  expect(levels.map(({ type, periodList }) => [type, write(periodList)])).toEqual([
    ['HIGH', '23:00-24:00'],
    ['LOW', '00:00-06:00'],
    ['MIDDLE', '06:00-23:00'],
  ]);
  expect(
    generateConsumePeriodList4Chart({ highList: periods('01:30-03:00'), middleList: [], lowList: [] }),
  ).toEqual([{ start: { x: 1.5, y: 3 }, end: { x: 3, y: 3 }, type: 'HIGH' }]);
});
