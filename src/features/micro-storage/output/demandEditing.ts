import type { TextKey } from '@/core/i18n';
import { toNumber } from '@/core/values/json';
import {
  type ConsumePeriodInfo,
  generateConsumePeriodInfo,
  generateDefaultConsumePeriodInfo,
  generateServerConsumePeriodList,
  type ServerConsumePeriod,
} from '@/domain/micro-storage/plans/demand';
import {
  checkDayPlanListIsComplete,
  checkDayPlanListIsDuplicate,
  checkDayPlanTimeIsValid,
  type DayPlanPeriod,
  mergeDayPlanList4MultipleDays,
  parseDayPlanList4MultipleDays,
} from '@/domain/micro-storage/plans/periods';
import type { Level } from './levels';

const eachList = (
  { highList, middleList, lowList }: ConsumePeriodInfo,
  change: (periods: DayPlanPeriod[]) => DayPlanPeriod[],
): ConsumePeriodInfo => ({
  highList: change(highList),
  middleList: change(middleList),
  lowList: change(lowList),
});

/** W, used until the service has its own values. */
const DEFAULT_POWERS: Record<Level, number> = { HIGH: 800, MIDDLE: 500, LOW: 300 };

export interface Demand {
  periods: ConsumePeriodInfo;
  powers: Record<Level, number>;
}
/** Joins a night to one range for editing. The service stores it as two. */
export function toDemand(levels: ServerConsumePeriod[]): Demand {
  const known = levels.flatMap(({ type, power }) => {
    const watts = toNumber(power);
    return watts === null ? [] : [[type, watts]];
  });
  return {
    periods: levels.length
      ? eachList(generateConsumePeriodInfo(levels), mergeDayPlanList4MultipleDays)
      : generateDefaultConsumePeriodInfo(),
    powers: { ...DEFAULT_POWERS, ...Object.fromEntries(known) },
  };
}
export const cutAtMidnight = (periods: ConsumePeriodInfo): ConsumePeriodInfo =>
  eachList(periods, parseDayPlanList4MultipleDays);

export const toServerLevels = ({ periods, powers }: Demand): ServerConsumePeriod[] =>
  generateServerConsumePeriodList(cutAtMidnight(periods), {
    high: powers.HIGH,
    middle: powers.MIDDLE,
    low: powers.LOW,
  });

/** Returns the complete periods of an unfinished day. */
export const onlyWhole = (periods: ConsumePeriodInfo): ConsumePeriodInfo =>
  eachList(periods, (list) => list.filter((period) => checkDayPlanTimeIsValid(period)));

/** Checks that every hour has exactly one level. Expects periods that are split at midnight. */
export function findDemandFault({ highList, middleList, lowList }: ConsumePeriodInfo): TextKey | null {
  const all = [...highList, ...middleList, ...lowList];
  if (!all.length) return 'device_micro_storage_c_period_4';
  if (!all.every((period) => checkDayPlanTimeIsValid(period))) return 'device_micro_storage_c_period_5';
  if (checkDayPlanListIsDuplicate(all)) return 'device_micro_storage_c_period_6';
  return checkDayPlanListIsComplete(all) ? null : 'device_micro_storage_c_period_7';
}
