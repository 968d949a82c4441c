import type { ZoneName } from '@/core/values/dates';
import { type JsonRecord, toNumber, toRecords, toText } from '@/core/values/json';
import type { PlanState } from '../model';
import {
  checkDayPlanListIsEqual,
  type DayPlanPeriod,
  generateStaticDayPlanList,
  mergeContinuousTimePlanList,
  sortDayPlanListByStartTime,
} from './periods';
import { getCurrentDayOfWeek, parseWeekDayList4Plan } from './weekDays';

/** Plan of a battery for some weekdays. Each day belongs to one group at most. */
export interface CdPlan {
  dayList: number[];
  chargeList: DayPlanPeriod[];
  disChargeList: DayPlanPeriod[];
  /** Remaining periods of the day. */
  staticList: DayPlanPeriod[];
}
/** A day's plan as the service stores it. Days without a plan have no details. */
export interface DayStrategy {
  dayOfWeek: number;
  details: DayPlanPeriod[] | null;
}

/** State of the battery, and the power for periods without their own. */
interface PlanAction {
  type: PlanState;
  power: string;
}
const CHARGE: PlanAction = { type: 'CHARGING', power: '1200' };
const DISCHARGE: PlanAction = { type: 'DISCHARGE', power: '800' };
const STATES: PlanState[] = [CHARGE.type, DISCHARGE.type, 'STATIC'];

const unique = (days: number[]) => [...new Set(days)].sort((a, b) => a - b);

/** Reads the plan of the week. */
export const readWeekPlan = (answer: unknown): DayStrategy[] =>
  toRecords(answer).map(({ dayOfWeek, details }) => ({
    dayOfWeek: toNumber(dayOfWeek) ?? 0,
    details: details == null ? null : readPeriods(details),
  }));
export const readPeriods = (answer: unknown): DayPlanPeriod[] =>
  toRecords(answer).map((row: JsonRecord) => ({
    startTime: toText(row['startTime']) ?? '',
    endTime: toText(row['endTime']) ?? '',
    type: STATES.find((state) => state === row['type']),
    ...(row['power'] != null && { power: toText(row['power']) }),
    ...(row['generationPower'] != null && { generationPower: toText(row['generationPower']) }),
  }));

// ---- Plans for display ----

export const generateShownPlanList = (week: DayStrategy[] = []): CdPlan[] =>
  week.flatMap(({ dayOfWeek, details }) => {
    const pick = ({ type, power }: PlanAction): DayPlanPeriod[] =>
      (details ?? [])
        .filter((period) => period.type === type)
        .map(({ startTime, endTime, generationPower }) => ({
          startTime,
          endTime,
          power: toNumber(generationPower) ? generationPower : power,
        }));
    const [chargeList, disChargeList] = [pick(CHARGE), pick(DISCHARGE)];
    if (dayOfWeek <= 0 || !(chargeList.length + disChargeList.length)) return [];
    const staticList = generateStaticDayPlanList(chargeList, disChargeList);
    return [{ dayList: [dayOfWeek], chargeList, disChargeList, staticList }];
  });

const isSamePlan = (a: CdPlan, b: CdPlan) =>
  checkDayPlanListIsEqual(a.chargeList, b.chargeList) &&
  checkDayPlanListIsEqual(a.disChargeList, b.disChargeList);

/** Merges days with the same plan into one group, at the position of the first. */
export function mergeShownPlanList(groups: CdPlan[] = []): CdPlan[] {
  if (groups.length < 2) return groups;
  const placed = new Set<number>();
  return groups.flatMap((group, index) => {
    if (group.dayList.some((day) => placed.has(day))) return [];
    const equal = groups.slice(index).filter((other) => isSamePlan(group, other));
    const dayList = unique(equal.flatMap((other) => other.dayList)).filter((day) => !placed.has(day));
    for (const day of dayList) placed.add(day);
    return [{ ...group, dayList }];
  });
}

/** Removes the days of one group from another. */
const without = (taken: CdPlan) => (group: CdPlan) => {
  const dayList = [...new Set(group.dayList)].filter((day) => !taken.dayList.includes(day));
  return dayList.length ? [{ ...group, dayList }] : [];
};
export const addAndMergeConflictPlanList = (groups: CdPlan[] = [], added?: CdPlan | null): CdPlan[] =>
  added ? [...groups.flatMap(without(added)), added] : groups;

export function editAndMergeConflictPlanList(
  groups: CdPlan[] = [],
  edited?: CdPlan | null,
  index = -1,
): CdPlan[] {
  if (!edited) return groups;
  const changed = groups.flatMap((group, place) => (place === index ? [edited] : without(edited)(group)));
  return changed.length ? changed : groups;
}

export const parsePlannedDayList = (groups: CdPlan[] = []): number[] =>
  unique(
    groups
      .filter(({ chargeList, disChargeList }) => chargeList.length + disChargeList.length > 0)
      .flatMap(({ dayList }) => dayList),
  );

/** Returns the plan for today in the house's time zone. Without one the battery is idle all day. */
export function getCurrentDayPlanInfo(groups: CdPlan[] = [], zone?: ZoneName): CdPlan {
  const today = getCurrentDayOfWeek(zone);
  const idle = {
    dayList: [today],
    chargeList: [],
    disChargeList: [],
    staticList: generateStaticDayPlanList(),
  };
  return groups.find(({ dayList }) => dayList.includes(today)) ?? idle;
}

// ---- Plans for the service ----

/** Joins adjacent periods with the same power. */
function toDetails(periods: DayPlanPeriod[], { type, power }: PlanAction): DayPlanPeriod[] {
  const joined: DayPlanPeriod[] = [];
  for (const period of sortDayPlanListByStartTime(periods)) {
    const last = joined.at(-1);
    if (last?.endTime === period.startTime && String(last.power ?? '') === String(period.power ?? ''))
      last.endTime = period.endTime;
    else joined.push({ ...period });
  }
  return joined.map((period) => ({
    ...period,
    type,
    generationPower: toNumber(period.power) ? period.power : power,
  }));
}
const toDay = ({ chargeList, disChargeList, staticList }: CdPlan) =>
  sortDayPlanListByStartTime([
    ...toDetails(chargeList, CHARGE),
    ...toDetails(disChargeList, DISCHARGE),
    ...staticList.map((period) => ({ ...period, type: 'STATIC' as const })),
  ]);

const planOn = (groups: CdPlan[], day: number): DayStrategy => {
  const group = groups.find(({ dayList }) => dayList.includes(day));
  return { dayOfWeek: day, details: group ? toDay(group) : null };
};

export const generateServerPlanList = (groups: CdPlan[] = []): DayStrategy[] =>
  groups.length ? parseWeekDayList4Plan().map((day) => planOn(groups, day)) : [];

/** Returns today's plan only, which the intelligent mode sends to the unit. */
export const generateServerToDayPlanList = (groups: CdPlan[] = [], zone?: ZoneName): DayStrategy[] => [
  planOn(groups, getCurrentDayOfWeek(zone)),
];

/** Returns one day as a group, from periods that each have their state. */
export function generateTodayPlanList(
  periods: DayPlanPeriod[] = [],
  isIdleRecomputed = true,
  isJoined = false,
): CdPlan[] {
  if (!periods.length) return [];
  const ofType = (type: PlanState) =>
    periods.filter((period) => period.type === type).map((each) => ({ ...each }));
  const join = (list: DayPlanPeriod[]) => (isJoined ? mergeContinuousTimePlanList(list) : list);
  const [charge, discharge] = [ofType(CHARGE.type), ofType(DISCHARGE.type)];
  const idle = isIdleRecomputed ? generateStaticDayPlanList(charge, discharge) : ofType('STATIC');
  return [{ dayList: [1], chargeList: join(charge), disChargeList: join(discharge), staticList: join(idle) }];
}
