import type { TextKey } from '@/core/i18n';
import { convertDayTime2Number, convertHourMinute2DayTime } from '@/core/values/dayTimes';
import {
  checkDayPlanListIsDuplicate,
  checkDayPlanTimeIsValid,
  type DayPlanPeriod,
} from '@/domain/micro-storage/plans/periods';
import type { CdPlan } from '@/domain/micro-storage/plans/week';

export type TimeField = 'startTime' | 'endTime';

/** An empty range to fill in. */
export const newRange = (): DayPlanPeriod => ({ startTime: '', endTime: '' });

export const changeAt = <Item>(list: Item[], index: number, change: Partial<Item>): Item[] =>
  list.map((item, place) => (place === index ? { ...item, ...change } : item));
export const removeAt = <Item>(list: Item[], index: number): Item[] =>
  list.filter((_item, place) => place !== index);

/** Wheels have no 24. Midnight is 0 as a start and 24 as an end. */
export const toRangeTime = (field: TimeField, hour: number): string =>
  convertHourMinute2DayTime(field === 'endTime' && hour === 0 ? 24 : hour);

const hourOf = (time: string) => Math.floor(convertDayTime2Number(time) / 60);

/**
 * Returns the initial hour of the wheel: the range's own time, if it has one. An empty start begins at the
 * first gap of the day, or at the current hour. An empty end is the end of the gap that begins at the start, or
 * an hour after the start.
 */
export function getFirstHour(
  range: DayPlanPeriod,
  field: TimeField,
  now: number,
  gaps: DayPlanPeriod[] = [],
): number {
  const { startTime } = range;
  if (range[field]) return hourOf(range[field]) % 24;
  if (field === 'startTime' || !startTime) return gaps[0] ? hourOf(gaps[0][field]) % 24 : now;
  const gap = gaps.find((each) => each.startTime === startTime);
  return (gap ? hourOf(gap.endTime) : hourOf(startTime) + 1) % 24;
}

const isOverNight = ({ startTime, endTime }: DayPlanPeriod): boolean =>
  endTime !== '' && convertDayTime2Number(endTime) < convertDayTime2Number(startTime);

/** Returns the fault of a plan, or null. */
export function findPlanFault({
  dayList,
  chargeList,
  disChargeList,
}: Omit<CdPlan, 'staticList'>): TextKey | null {
  const ranges = [...chargeList, ...disChargeList];
  if (!dayList.length) return 'device_micro_storage_cd_set_11';
  if (!ranges.length) return 'device_micro_storage_cd_set_12';
  if (ranges.some(isOverNight)) return 'own_plan_over_night';
  if (!ranges.every((range) => checkDayPlanTimeIsValid(range))) return 'device_micro_storage_cd_set_13';
  return checkDayPlanListIsDuplicate(ranges) ? 'device_micro_storage_cd_set_14' : null;
}
