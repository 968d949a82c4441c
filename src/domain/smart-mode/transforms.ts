import { i18nt, interpolate } from '@/core/i18n';
import { getDisplayDateFormatter } from '@/core/settings';
import { parseDateComponent, parseDateTime, type ZoneName } from '@/core/values/dates';
import { convertDayTime2Number, parseShownDayTimeValue } from '@/core/values/dayTimes';
import { isYes, type JsonRecord, toId, toNumber, toRecord, toRecords, toText } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import { MicroStorageWorkStatus } from '@/domain/micro-storage/model';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { type CdPlan, generateTodayPlanList, readPeriods } from '@/domain/micro-storage/plans/week';
import { LOG_TEXTS } from './model';

export interface SmartLogItem {
  id: HouseId | null;
  isSuccess: boolean;
  status: string | null;
  time: string;
  content: string;
  deviceId: HouseId | null;
  deviceSn: string;
  smartModeType: string | null;
  hasMoreInfo: boolean;
  /** A sentence, or the plan of the day. */
  moreInfo: string | { cdPlanInfo?: CdPlan } | null;
}

const FAILURES: (string | null)[] = ['FAILED', 'PLAN_FAILED'];

function readPlan(strategy: JsonRecord): SmartLogItem['moreInfo'] {
  if (strategy['selfConsumption'] === true) return i18nt('device_micro_storage_7');
  return { cdPlanInfo: generateTodayPlanList(readPeriods(strategy['details']), true, true)[0] };
}

export const transformSmartLogList = (answer: unknown, timeZone: ZoneName = 'PRC'): SmartLogItem[] =>
  toRecords(toRecord(answer)['data']).map((record) => {
    const status = toText(record['status']);
    const smartModeType = toText(record['type']);
    const deviceSn = toText(record['emsSn']) ?? '';
    const texts = Object.entries(LOG_TEXTS).find(([key]) => key === smartModeType)?.[1];
    const text = texts?.[status ?? ''];
    const { highElecPrice, lowElecPrice, priceUnit } = toRecord(record['stationConfig']);
    const unit = toText(priceUnit) ?? '';
    const values = {
      device: [deviceSn],
      prices: [highElecPrice, lowElecPrice].map((price) => `${toText(price) ?? ''}${unit}`),
    };
    const time = parseDateTime((toNumber(record['createdDate']) ?? 0) * 1000, timeZone);
    return {
      id: toId(record['id']),
      isSuccess: !FAILURES.includes(status),
      status,
      time: time ? parseDateComponent(time, getDisplayDateFormatter().DATE_TIME, true) : '',
      content: text
        ? text.about
          ? interpolate(i18nt(text.title), ...values[text.about])
          : i18nt(text.title)
        : '',
      deviceId: toId(record['emsId']),
      deviceSn,
      smartModeType,
      hasMoreInfo: Boolean(text?.hasPlan),
      moreInfo: text?.hasPlan ? readPlan(toRecord(record['strategyInfo'])) : null,
    };
  });

const COLORS: Partial<Record<string, 'chart_green_5' | 'chart_red_4'>> = {
  CHARGING: 'chart_green_5',
  DISCHARGE: 'chart_red_4',
};
const NOON = 720;

const toScheduleItem = (period: DayPlanPeriod) => {
  const end = convertDayTime2Number(period.endTime);
  const state = Object.values(MicroStorageWorkStatus).find(({ key }) => key === period.type);
  return {
    ...period,
    start: convertDayTime2Number(period.startTime),
    end,
    chargeStateKey: (state ?? MicroStorageWorkStatus.UNKNOWN).key,
    price: period.generationPower,
    timePeriod: end <= NOON ? 'AM' : 'PM',
    endTimeValue: parseShownDayTimeValue(period.endTime),
    color: COLORS[period.type ?? ''] ?? 'transparent',
  };
};

/** Returns the plan of a day in the order charging, discharging, rest. */
export function transformScheduleList(answer: unknown) {
  const { selfConsumption, details } = toRecord(Array.isArray(answer) ? answer[0] : answer);
  const isSelfConsumption = isYes(selfConsumption);
  const [plan] = isSelfConsumption ? [] : generateTodayPlanList(readPeriods(details), false, true);
  const periods = plan ? [...plan.chargeList, ...plan.disChargeList, ...plan.staticList] : [];
  return {
    isSelfConsumption,
    scheduleList: periods.filter(({ startTime, endTime }) => startTime && endTime).map(toScheduleItem),
  };
}
