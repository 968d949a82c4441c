import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { parseAmPmTime } from '@/core/values/dates';
import { convertDayTime2Number, convertHourMinute2DayTime } from '@/core/values/dayTimes';
import type { IconName } from '@/ui/icons/icons';
import type { PlanState } from '../model';
import { checkDayPlanTimeIsValid, type DayPlanPeriod } from './periods';

/** Look of each state in a battery's plan, for all screens. It never depends on colour alone. */
export const PLAN_LOOKS: Record<PlanState, { title: TextKey; color: ColorName; icon?: IconName }> = {
  CHARGING: { title: 'micro_storage_status_2', color: 'chart_green_5', icon: 'charge' },
  DISCHARGE: { title: 'micro_storage_status_3', color: 'chart_red_4', icon: 'socket-x' },
  STATIC: { title: 'micro_storage_status_1', color: 'chartA2A2A2' },
};

export interface HourBarItem {
  /** Formatted start and end. */
  value: string;
  /** Hours of the day: 13.5 is half past one. */
  startHour: number;
  endHour: number;
  state: PlanState;
  power?: string | number | null;
}

const getHour = (time: string): number => convertDayTime2Number(time) / 60;

/** Formats times as "6AM" or "1:30PM". The start and the end of the day are both "12AM". */
const getAmPmTime = (time: string): string =>
  parseAmPmTime(time, false, 0).replace(/^0/, '').replace(':00', '').replace(' ', '');
export const getAmPmHour = (hour: number): string => getAmPmTime(convertHourMinute2DayTime(hour));

/** Returns the total hours of the periods. */
export const calculateListHour = (periods: DayPlanPeriod[] = []): number =>
  periods
    .filter((period) => checkDayPlanTimeIsValid(period))
    .reduce((sum, { startTime, endTime }) => sum + getHour(endTime) - getHour(startTime), 0);

/** Leaves out periods that are incomplete. */
export const combineItemForHourBar = (
  periods: DayPlanPeriod[],
  state: PlanState,
  is24Hour: boolean,
): HourBarItem[] =>
  periods.flatMap((period) => {
    if (!checkDayPlanTimeIsValid(period)) return [];
    const { startTime, endTime, power } = period;
    const ends = is24Hour ? [startTime, endTime] : [startTime, endTime].map(getAmPmTime);
    const [startHour, endHour] = [getHour(startTime), getHour(endTime)];
    return [{ value: ends.join(' - '), startHour, endHour, state, power }];
  });
