import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { cutAtMidnight, findDemandFault, toDemand } from './demandEditing';
import { estimateDemand } from './levels';

const periods = (text: string): DayPlanPeriod[] =>
  text.split(', ').flatMap((each) => {
    const [startTime = '', endTime = ''] = each.split('-');
    return each ? [{ startTime, endTime }] : [];
  });

test.each([
  ['', '', '', 'device_micro_storage_c_period_4'],
  ['00:00-24:00', '-', '', 'device_micro_storage_c_period_5'],
  ['00:00-09:00', '', '08:00-24:00', 'device_micro_storage_c_period_6'],
  ['00:00-08:00', '', '09:00-24:00', 'device_micro_storage_c_period_7'],
  ['22:00-06:00, 08:00-12:00', '12:00-22:00', '06:00-08:00', null],
])('says what is wrong with a day: high %s, medium %s, low %s', (high, middle, low, fault) => {
  const day = { highList: periods(high), middleList: periods(middle), lowList: periods(low) };
  expect(findDemandFault(cutAtMidnight(day))).toBe(fault);
});

test('0 W is a power, and only a missing one has a default', () => {
  const levels = [
    { type: 'HIGH' as const, power: null, periodList: periods('00:00-06:00, 22:00-24:00') },
    { type: 'MIDDLE' as const, power: '400', periodList: periods('06:00-22:00') },
    { type: 'LOW' as const, power: '0', periodList: [] },
  ];
  const demand = toDemand(levels);
  expect(demand.powers).toEqual({ HIGH: 800, MIDDLE: 400, LOW: 0 });
  expect(demand.periods.highList).toEqual(periods('22:00-06:00'));
  const known = levels.map((level) => ({ ...level, power: level.power ?? '800' }));
  expect(estimateDemand([0, 100, 500], known).map(({ type }) => type)).toEqual(['LOW', 'MIDDLE', 'HIGH']);
  expect(estimateDemand([0, 100, 500], levels)).toEqual([]);
});
