import { EffectActions } from '@/config/EffectActions';
import { getTodayComponent, parseDateComponent, type ZoneName } from '@/core/values/dates';
import { isSame, toRecord } from '@/core/values/json';
import { StrategyMode } from '@/domain/device/orders/model';
import { ChargeType } from '@/domain/house/prices/model';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import {
  type CdPlan,
  generateServerToDayPlanList,
  generateShownPlanList,
  readPeriods,
  readWeekPlan,
} from '../plans/week';
import { parseWeekDayList4Plan } from '../plans/weekDays';
import type { OfUnit, StrategyPublishAnswer } from './api';

/** Plan that a unit follows: the user's own, or the one that the service makes each day. */

export interface ScheduleMode {
  strategyMode: (typeof StrategyMode)['CUSTOM' | 'INTELLIGENT'];
  /** Empty if no day has a plan. */
  planList: CdPlan[];
}

const NOT_CONFIGURED = 'notConfigured';
/** Whether the unit has no plan yet, or the house no prices for the service to plan with. */
export const isNotConfigured = (answer: Result<unknown>): boolean =>
  !answer.isSuccess && answer.data === NOT_CONFIGURED;

export interface ScheduledUnit extends OfUnit {
  /** Time zone of the house. */
  timeZone?: ZoneName;
}
/** Null if the page no longer waits for the answer. */
type Step<Data> = Promise<Result<Data> | null>;

const { CUSTOM, INTELLIGENT } = StrategyMode;
const withoutLoading = { isShowLoading: false };

async function getCustomCdPlanList(
  ask: Asker,
  { houseId, deviceId }: OfUnit,
  strategyType: string,
): Step<ScheduleMode> {
  const asked = { houseId, deviceId, strategyType, strategyMode: CUSTOM.key, ...withoutLoading };
  const answer = await ask(EffectActions.REQUEST_DEVICE_STRATEGY_DETAIL, asked);
  if (!answer?.isSuccess) return answer;
  const week = readWeekPlan(toRecord(answer.data['strategy'])['cutTopStrategyList']);
  return success({ strategyMode: CUSTOM, planList: generateShownPlanList(week) });
}

/** Whether the house has a tariff: the service plans by changing prices. */
async function getHouseTariff(ask: Asker, { houseId }: OfUnit): Step<boolean> {
  const asked = { stationId: houseId, ...withoutLoading };
  const answer = await ask(EffectActions.REQUEST_PLANT_BINDED_TARIFF_TEMPLATE_LIST, asked);
  if (!answer?.isSuccess) return answer;
  const changes = ({ chargeType }: { chargeType?: unknown }) =>
    chargeType != null && !isSame(chargeType, ChargeType.FIXED.code);
  return success(answer.data.some(changes));
}

async function getIntelligentCdPlan(ask: Asker, unit: ScheduledUnit): Step<ScheduleMode> {
  const { houseId, deviceId, timeZone } = unit;
  const date = parseDateComponent(getTodayComponent(timeZone), 'YYYY-MM-DD');
  const answer = await ask(EffectActions.REQUEST_INTELLIGENT_CD_PLAN, { houseId, deviceId, date });
  if (!answer?.isSuccess) return answer;
  const details = readPeriods(answer.data['details']);
  if (!details.length) return failure();
  const days = parseWeekDayList4Plan();
  const week = days.map((dayOfWeek) => ({ dayOfWeek, details }));
  const planList = generateShownPlanList(week);
  // Being idle all day is a plan too.
  const idle: CdPlan = { dayList: days, chargeList: [], disChargeList: [], staticList: details };
  return success({ strategyMode: INTELLIGENT, planList: planList.length ? planList : [idle] });
}

/** Returns the plan that the unit followed last, or would follow today. */
export async function getLastElecCostStrategyMode(
  ask: Asker,
  unit: ScheduledUnit,
  strategyType: string,
): Step<ScheduleMode> {
  const { houseId, deviceId } = unit;
  const last = await ask(EffectActions.REQUEST_LAST_STRATEGY_INFO, { houseId, deviceId, type: strategyType });
  if (!last?.isSuccess) return last;
  const { mode } = last.data;
  if (mode == null) return failure(NOT_CONFIGURED);
  if (mode === CUSTOM.key) return getCustomCdPlanList(ask, unit, strategyType);
  const tariff = await getHouseTariff(ask, unit);
  if (!tariff?.isSuccess) return tariff;
  return tariff.data ? getIntelligentCdPlan(ask, unit) : failure(NOT_CONFIGURED);
}

/**
 * Publishes a plan. The service already has the user's own one. A plan made by the service is saved for today
 * first.
 */
export function publishSchedule(
  ask: Asker,
  { houseId, deviceId, timeZone }: ScheduledUnit,
  strategyType: string,
  { strategyMode, planList }: ScheduleMode,
  hooks: FailureHooks = {},
): Step<StrategyPublishAnswer> {
  const asked = { houseId, deviceId, ...withoutLoading, ...hooks };
  return strategyMode.key === CUSTOM.key
    ? ask(EffectActions.REQUEST_PUBLISH_STRATEGY, { ...asked, type: strategyType, mode: CUSTOM.key })
    : ask(EffectActions.REQUEST_SET_MICRO_STORAGE_ELEC_COST, {
        ...asked,
        strategyType,
        strategyMode: strategyMode.key,
        cdPLanList: generateServerToDayPlanList(planList, timeZone),
      });
}
