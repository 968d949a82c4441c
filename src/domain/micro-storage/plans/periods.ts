import { convertDayTime2Number, convertNumber2DayTime, DAY_END } from '../../../core/values/dayTimes';
import type { PlanState } from '../model';

/** A stretch of one day. It crosses midnight only while people edit it. */
export interface DayPlanPeriod {
  startTime: string;
  endTime: string;
  /** What the battery does, where it does not follow from the list. */
  type?: PlanState;
  /** W, as the app shows it and as the service knows it. */
  power?: string | number | null;
  generationPower?: string | number | null;
  /** W in each hour, where the unit itself says it: `power` is then that of the first. */
  powerList?: Record<number, string | null>;
}

const startOf = ({ startTime }: DayPlanPeriod) => convertDayTime2Number(startTime);
const endOf = ({ endTime }: DayPlanPeriod) => convertDayTime2Number(endTime);
const WHOLE_DAY = { startTime: '00:00', endTime: '24:00' };

export const sortDayPlanListByStartTime = <Period extends DayPlanPeriod>(periods: Period[] = []): Period[] =>
  [...periods].sort((a, b) => startOf(a) - startOf(b));
export const sortDayPlanListByEndTime = <Period extends DayPlanPeriod>(periods: Period[] = []): Period[] =>
  [...periods].sort((a, b) => endOf(a) - endOf(b));

/** It ends after it starts; 24:00 is an end and never a start. */
export const checkDayPlanTimeIsValid = (
  period: Partial<DayPlanPeriod> = {},
  whenMissing = false,
): boolean => {
  const { startTime, endTime } = period;
  return startTime && endTime
    ? convertDayTime2Number(endTime) > convertDayTime2Number(startTime)
    : whenMissing;
};

/** Whether any two overlap; periods that only touch do not. */
export const checkDayPlanListIsDuplicate = (periods: DayPlanPeriod[] = []): boolean =>
  sortDayPlanListByStartTime(periods).some((period, index, sorted) => {
    const next = sorted[index + 1];
    if (!next) return false;
    const isWithin = startOf(period) === startOf(next) || endOf(next) <= endOf(period);
    return endOf(period) > startOf(next) || (isWithin && startOf(next) <= endOf(period));
  });

/** What is left of the day. */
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

/** The same times at the same power. */
export function checkDayPlanListIsEqual(a: DayPlanPeriod[] = [], b: DayPlanPeriod[] = []): boolean {
  const shape = (periods: DayPlanPeriod[]) =>
    sortDayPlanListByStartTime(periods).map((period) => [
      startOf(period),
      endOf(period),
      String(period.power ?? ''),
    ]);
  return JSON.stringify(shape(a)) === JSON.stringify(shape(b));
}

/** Joins periods that touch or overlap; each run keeps the power of its first one. */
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

// ---- Over midnight ----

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

/** Joins the end of a day with its beginning, where both belong together. */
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
