import type { TextKey } from '../../../core/i18n';
import type { ColorName } from '../../../core/theme/palettes';
import { parseAmPmTime } from '../../../core/values/dates';
import type { IconName } from '../../../ui/icons/icons';
import type { PlanState } from '../micro-storage/model';

/** How each state of a battery's plan is shown, on all screens alike: never by its colour alone. */
export const PLAN_LOOKS: Record<PlanState, { title: TextKey; color: ColorName; icon?: IconName }> = {
  CHARGING: { title: 'micro_storage_status_2', color: 'chart_green_5', icon: 'charge' },
  DISCHARGE: { title: 'micro_storage_status_3', color: 'chart_red_4', icon: 'socket-x' },
  STATIC: { title: 'micro_storage_status_1', color: 'chartA2A2A2' },
};

/** A part of a day's plan: "07:00" to "24:00". */
export interface PlanPeriod {
  startTime?: string | null;
  endTime?: string | null;
  /** W */
  power?: string | number | null;
}

export interface HourBarItem {
  /** From when to when, as people read it. */
  value: string;
  startHour: number;
  endHour: number;
  state: PlanState;
  power?: string | number | null;
}

const getHour = (time: string): number => Number.parseInt(time, 10) || 0;

/** "12AM" for the first hour of the day, and for its end. */
export function getAmPmHour(hour: number): string {
  const [, shown, half] =
    /^0?(\d+):00 (.M)$/.exec(parseAmPmTime(`${hour}:00`.padStart(5, '0'), false, 0)) ?? [];
  return `${shown}${half}`;
}

/** How many whole hours the periods take. */
export const calculateListHour = (periods: PlanPeriod[] = []): number =>
  periods.reduce(
    (sum, { startTime, endTime }) =>
      startTime && endTime ? sum + getHour(endTime) - getHour(startTime) : sum,
    0,
  );

export const combineItemForHourBar = (
  periods: PlanPeriod[],
  state: PlanState,
  is24Hour: boolean,
): HourBarItem[] =>
  periods.flatMap(({ startTime, endTime, power }) => {
    if (!startTime || !endTime) return [];
    const [startHour, endHour] = [getHour(startTime), getHour(endTime)];
    const ends = is24Hour ? [startTime, endTime] : [startHour, endHour].map(getAmPmHour);
    return [{ value: ends.join(' - '), startHour, endHour, state, power }];
  });
