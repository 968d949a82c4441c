import { convertDayTime2Number, convertNumber2DayTime, DAY_END } from '@/core/values/dayTimes';
import type { PlanState } from '../model';

/** A period of a day. Only while people edit it can it cross midnight. */
export interface DayPlanPeriod {
  startTime: string;
  endTime: string;
  /** State of the battery, for lists that contain several. */
  type?: PlanState;
  /** W: `power` for display, `generationPower` as stored by the service. */
  power?: string | number | null;
  generationPower?: string | number | null;
}

const startOf = ({ startTime }: DayPlanPeriod) => convertDayTime2Number(startTime);
const endOf = ({ endTime }: DayPlanPeriod) => convertDayTime2Number(endTime);
const WHOLE_DAY = { startTime: '00:00', endTime: '24:00' };

export const sortDayPlanListByStartTime = <Period extends DayPlanPeriod>(periods: Period[] = []): Period[] =>
  [...periods].sort((a, b) => startOf(a) - startOf(b));
export const sortDayPlanListByEndTime = <Period extends DayPlanPeriod>(periods: Period[] = []): Period[] =>
  [...periods].sort((a, b) => endOf(a) - endOf(b));

/** Whether the period ends after it starts. 24:00 is only valid as an end. */
export const checkDayPlanTimeIsValid = (
  period: Partial<DayPlanPeriod> = {},
  whenMissing = false,
): boolean => {
  const { startTime, endTime } = period;
  return startTime && endTime
    ? convertDayTime2Number(endTime) > convertDayTime2Number(startTime)
    : whenMissing;
};

/** Whether any two periods overlap. Touching ones do not. */
export const checkDayPlanListIsDuplicate = (periods: DayPlanPeriod[] = []): boolean =>
  sortDayPlanListByStartTime(periods).some((period, index, sorted) => {
    const next = sorted[index + 1];
    if (!next) return false;
    const isWithin = startOf(period) === startOf(next) || endOf(next) <= endOf(period);
    return endOf(period) > startOf(next) || (isWithin && startOf(next) <= endOf(period));
  });

/** Returns the gaps between the periods. */
export function generateOtherDayPlanList(periods: DayPlanPeriod[] = []): DayPlanPeriod[] {
  const gaps: DayPlanPeriod[] = [];
  let from = 0;
  const valid = periods.filter((period) => checkDayPlanTimeIsValid(period));
  for (const period of sortDayPlanListByStartTime(valid)) {
    if (startOf(period) > from)
      gaps.push({ startTime: convertNumber2DayTime(from), endTime: period.startTime });
    from = endOf(period);
  }
  return from < DAY_END ? [...gaps, { startTime: convertNumber2DayTime(from), endTime: '24:00' }] : gaps;
}
export const generateStaticDayPlanList = (charge: DayPlanPeriod[] = [], discharge: DayPlanPeriod[] = []) =>
  generateOtherDayPlanList([...charge, ...discharge]);
export const checkDayPlanListIsComplete = (periods: DayPlanPeriod[] = []): boolean =>
  generateOtherDayPlanList(periods).length === 0;

/** Whether both lists have the same times and powers. */
export function checkDayPlanListIsEqual(a: DayPlanPeriod[] = [], b: DayPlanPeriod[] = []): boolean {
  const shape = (periods: DayPlanPeriod[]) =>
    sortDayPlanListByStartTime(periods).map((period) => [
      startOf(period),
      endOf(period),
      String(period.power ?? ''),
    ]);
  return JSON.stringify(shape(a)) === JSON.stringify(shape(b));
}

/** Joins periods that touch or overlap. Each joined period has the power of its first part. */
export function mergeContinuousTimePlanList<Period extends DayPlanPeriod>(periods: Period[] = []): Period[] {
  if (periods.length < 2) return periods;
  const runs: Period[] = [];
  for (const period of sortDayPlanListByStartTime(periods)) {
    const run = runs.at(-1);
    if (!run || startOf(period) > endOf(run)) runs.push({ ...period });
    else if (endOf(period) >= endOf(run)) run.endTime = period.endTime;
  }
  return runs;
}

// ---- Periods across midnight ----

/** Splits periods that cross midnight. */
export const parseDayPlanList4MultipleDays = (periods: DayPlanPeriod[] = []): DayPlanPeriod[] =>
  sortDayPlanListByStartTime(periods).flatMap((period) => {
    const { startTime, endTime } = period;
    if (!startTime || !endTime) return [period];
    const [start, end] = [startOf(period), endOf(period)];
    if (start === end) return [WHOLE_DAY];
    if (start < end) return [period];
    const evening = start < DAY_END ? [{ startTime, endTime: '24:00' }] : [];
    const morning = end > 0 ? [{ startTime: '00:00', endTime }] : [];
    return evening.length + morning.length ? [...evening, ...morning] : [WHOLE_DAY];
  });

/** Joins the periods before and after midnight if they belong together. */
export function mergeDayPlanList4MultipleDays(periods: DayPlanPeriod[] = []): DayPlanPeriod[] {
  const [first] = sortDayPlanListByStartTime(periods);
  const last = sortDayPlanListByEndTime(periods).at(-1);
  const isAround = first?.startTime && last?.endTime && startOf(first) === 0 && endOf(last) === DAY_END;
  if (!isAround) return sortDayPlanListByStartTime(periods);
  return sortDayPlanListByStartTime(
    periods.flatMap((period) => {
      if (startOf(period) === 0) return [{ startTime: last.startTime, endTime: first.endTime }];
      return endOf(period) === DAY_END ? [] : [period];
    }),
  );
}
