/*
 * Converts household demand between a power estimate per hour, a list of levels with powers and
 * periods, and one period list per level. An estimate or a service answer becomes the list of
 * levels, which `generateConsumePeriodInfo` regroups, and `generateServerConsumePeriodList` turns
 * the groups back into levels. The chart segments are built from the grouped form. Regrouping
 * drops the powers, so a caller must supply them again on the way back.
 */
import { i18nt } from '@/core/i18n';
import { convertDayTime2Number, convertHourMinute2DayTime } from '@/core/values/dayTimes';
import { toNumber, toRecords, toText } from '@/core/values/json';
import { ConsumeDemandPeriodType, getAllConsumeDemandPeriodTypeList } from '../model';
import { type DayPlanPeriod, sortDayPlanListByStartTime } from './periods';
import { readPeriods } from './week';

/** Hours in which a household needs much, some or little power. */

type Level = keyof typeof ConsumeDemandPeriodType;
type Power = string | number | null | undefined;

export interface ConsumePeriodInfo {
  highList: DayPlanPeriod[];
  middleList: DayPlanPeriod[];
  lowList: DayPlanPeriod[];
}
export interface ServerConsumePeriod {
  type: Level;
  power?: Power;
  periodList: DayPlanPeriod[];
}
export interface DemandChartSegment {
  start: { x: number; y: number };
  end: { x: number; y: number };
  type: Level;
}

const isLevel = (type: unknown): type is Level => typeof type === 'string' && type in ConsumeDemandPeriodType;

/**
 * Entries with an unknown level are dropped without an error, so the result can be shorter than
 * the answer.
 */
export const readConsumePeriods = (answer: unknown): ServerConsumePeriod[] =>
  toRecords(answer).flatMap(({ type, power, periodList }) =>
    isLevel(type) ? [{ type, power: toText(power), periodList: readPeriods(periodList) }] : [],
  );

/** Joins consecutive hours to periods. */
const toPeriods = (hours: number[]): DayPlanPeriod[] =>
  hours
    .filter((hour) => !hours.includes(hour - 1))
    .map((first) => {
      // Only hours without a predecessor get here, so each run is walked once. Hours 6, 7 and 8
      // start at 6 and stop at 9, which gives 06:00 to 09:00.
      let end = first + 1;
      while (hours.includes(end)) end += 1;
      return { startTime: convertHourMinute2DayTime(first), endTime: convertHourMinute2DayTime(end) };
    });

/** Groups the hours of an estimate by level. */
export function generateConsumePeriodPointData(
  values: (number | null)[] = [],
  highPower?: Power,
  middlePower?: Power,
  lowPower?: Power,
): ServerConsumePeriod[] {
  // A missing limit becomes NaN, and comparisons with NaN are false. Without the middle limit no
  // hour is HIGH, and without the low limit none is LOW.
  const middle = toNumber(middlePower) ?? Number.NaN;
  const low = toNumber(lowPower) ?? Number.NaN;
  // Each limit belongs to the level below it: with 500 and 100, 900 is HIGH, 500 is MIDDLE and 100
  // is LOW. The high power is not compared, only passed on.
  const levelOf = (value: number): Level => (value > middle ? 'HIGH' : value <= low ? 'LOW' : 'MIDDLE');
  // A null counts as 0 instead of being removed, because the index of a value is its hour.
  const levels = values.map((value) => levelOf(value ?? 0));
  const powers: [Level, Power][] = [
    ['HIGH', highPower],
    ['LOW', lowPower],
    ['MIDDLE', middlePower],
  ];
  return powers.flatMap(([type, power]) => {
    const hours = levels.flatMap((level, hour) => (level === type ? [hour] : []));
    // A level without hours is left out, whereas `generateServerConsumePeriodList` keeps all three
    // levels even with empty lists.
    return hours.length ? [{ power, type, periodList: toPeriods(hours) }] : [];
  });
}

export function generateConsumePeriodInfo(levels: ServerConsumePeriod[] = []): ConsumePeriodInfo {
  // Copies only the times, so later edits to these periods do not change the given levels.
  const pick = (type: Level) =>
    levels
      .filter((level) => level.type === type)
      .flatMap(({ periodList }) => periodList.map(({ startTime, endTime }) => ({ startTime, endTime })));
  return { highList: pick('HIGH'), middleList: pick('MIDDLE'), lowList: pick('LOW') };
}

export const generateDefaultConsumePeriodInfo = (): ConsumePeriodInfo => ({
  highList: [{ startTime: '00:00', endTime: '24:00' }],
  middleList: [],
  lowList: [],
});

export const generateServerConsumePeriodList = (
  { highList, middleList, lowList }: ConsumePeriodInfo,
  powers: Record<'high' | 'middle' | 'low', Power>,
): ServerConsumePeriod[] => [
  { type: 'HIGH', power: powers.high, periodList: sortDayPlanListByStartTime(highList) },
  { type: 'MIDDLE', power: powers.middle, periodList: sortDayPlanListByStartTime(middleList) },
  { type: 'LOW', power: powers.low, periodList: sortDayPlanListByStartTime(lowList) },
];

const HEIGHTS = { HIGH: 3, MIDDLE: 2, LOW: 1 };

export function generateConsumePeriodList4Chart({
  highList,
  middleList,
  lowList,
}: ConsumePeriodInfo): DemandChartSegment[] {
  const tag = (level: Level) => (period: DayPlanPeriod) => ({ ...period, level });
  const all = [...highList.map(tag('HIGH')), ...middleList.map(tag('MIDDLE')), ...lowList.map(tag('LOW'))];
  return sortDayPlanListByStartTime(all).map(({ startTime, endTime, level }) => {
    // Minutes become hours, so 01:30 is 90 minutes and x is 1.5. Both ends share the height of the
    // level, which makes each segment horizontal.
    const at = (time: string) => ({ x: convertDayTime2Number(time) / 60, y: HEIGHTS[level] });
    return { start: at(startTime), end: at(endTime), type: level };
  });
}

export const parseDayHourLabelList4Chart = (): string[] =>
  Array.from({ length: 9 }, (_, third) => String(third * 3));
export const parsePeriodLabelList4Chart = (): string[] => [
  '',
  ...getAllConsumeDemandPeriodTypeList().map(({ short }) => i18nt(short)),
];
