import { PeriodType } from '../../config/enums';
import { getDisplayDateFormatter } from '../../core/settings';
import type { AppColor } from '../../core/theme';
import {
  type DateComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  type ZoneName,
} from '../../core/values/dates';
import { isRecord, isSame, toText } from '../../core/values/json';
import type { UnitLadder } from '../../core/values/units';
import type { ChartPoint, DisplayChartData } from '../../ui/charts';
import { getChartAxes } from './axes';
import { cutAtPauses, getExtremes, getSlots, isMissing, readRows, toPoint, toTime } from './series';
import { getTimeAxis } from './timeAxis';

/** The charts of storage units, meters and sockets: points of a day bear the time in seconds since 1970. */

export interface ChartSeries {
  datas: ChartPoint[];
  /** 0 lies between them. */
  max: number;
  min: number;
}
export type EnergyChartAnswer = Record<string, ChartSeries>;

const toSeries = (datas: ChartPoint[]): ChartSeries => {
  const { max, min } = getExtremes(datas);
  return { datas, max: Math.max(0, max), min: Math.min(0, min) };
};

function toDayLine(details: unknown, midnight: number): ChartSeries {
  const points = readRows(details).flatMap(({ collectionTime, value }) => {
    const time = toTime(collectionTime);
    return time >= midnight ? [toPoint(time - midnight, value, time)] : [];
  });
  return toSeries(points.sort((a, b) => a.x - b.x));
}

function toBars(
  records: unknown,
  date: DateComponent,
  period: PeriodType,
  keys: readonly string[],
): EnergyChartAnswer {
  const slots = period.key === PeriodType.Total.key ? [] : getSlots(period, date, readRows(records));
  if (period.key !== PeriodType.Week.key && !slots.some(({ record }) => record)) return {};
  const { DATE, YEAR_MONTH } = getDisplayDateFormatter();
  const pattern = period.key === PeriodType.Year.key ? YEAR_MONTH : DATE;
  const texts = slots.map((slot) => parseDateComponent(slot.date, pattern));
  return Object.fromEntries(
    keys.map((key) => [
      key,
      toSeries(slots.map(({ x, record }, index) => toPoint(x, record?.[key], texts[index]!))),
    ]),
  );
}

export function transformDeviceChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: ZoneName | undefined,
  keys: readonly string[],
): EnergyChartAnswer {
  if (period.key !== PeriodType.Day.key) {
    const records = isRecord(answer) ? answer['records'] : null;
    return Array.isArray(records) ? toBars(records, { year, month, day }, period, keys) : {};
  }
  const midnight = getZeroClockTimestamp(year, month, day, timezone);
  return Object.fromEntries(
    readRows(answer).map(({ storageName, detailList }) => [
      toText(storageName) ?? '',
      toDayLine(detailList, midnight),
    ]),
  );
}

/** What a storage unit earned, with the currency. */
export function transformMicroStorageIncomeChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  incomeKeyList: readonly string[],
): { chartData: EnergyChartAnswer; unit: string } {
  const records = isRecord(answer) ? answer['data'] : null;
  if (!Array.isArray(records) || period.key === PeriodType.Day.key) return { chartData: {}, unit: '' };
  const unit = readRows(records).find((record) => toText(record['unit']))?.['unit'];
  return {
    chartData: toBars(records, { year, month, day }, period, incomeKeyList),
    unit: toText(unit) ?? '',
  };
}

/** Codes under which a storage unit reports its battery. */
export const ChartParameter = { BATTERY_STATE: '6001', BATTERY_SOC: '6002' } as const;
const CHARGE_FLAGS: Record<string, number> = { 1001: 1, 1002: -1 };
const HALF_HOUR = 1800;

/** The battery's level at each half hour of a day, and whether it was charging. */
export function transformMicroStorageDayChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  _period: PeriodType,
  timezone?: ZoneName,
): ChartPoint[] {
  if (!answer) return [];
  const midnight = getZeroClockTimestamp(year, month, day, timezone);
  const find = (code: string) => {
    const entry = readRows(answer).find(({ storageName }) => isSame(storageName, code));
    return readRows(entry?.['detailList']).map(({ collectionTime, value }) => ({
      time: toTime(collectionTime),
      value,
    }));
  };
  const states = new Map(
    find(ChartParameter.BATTERY_STATE).map(({ time, value }) => [time, toText(value) ?? '']),
  );
  const levels = find(ChartParameter.BATTERY_SOC)
    .filter(({ time, value }) => time >= midnight && !isMissing(value))
    .sort((a, b) => a.time - b.time);
  return Array.from({ length: 48 }, (_, x) => {
    const start = midnight + x * HALF_HOUR;
    const level = levels.find(({ time }) => time >= start && time < start + HALF_HOUR);
    const colorFlag = CHARGE_FLAGS[states.get(level?.time ?? 0) ?? ''] ?? 0;
    return { ...toPoint(x, level?.value, level?.time ?? start), colorFlag };
  });
}

/** One entry of a chart's legend. */
export interface ChartParameterItem {
  title: string;
  key: string;
  color: keyof AppColor;
  unit: { type: UnitLadder };
  isHide?: boolean;
}

interface ShowingChart {
  allData?: EnergyChartAnswer | null;
  parameterList?: readonly ChartParameterItem[] | null;
  period: PeriodType;
  /** The first day of a week. */
  weekDate?: DateComponent | null;
  appColor: AppColor;
}

/** What the chart views draw of the shown series; nothing while there are no data. */
export function getShowingChartData({
  allData,
  parameterList,
  period,
  weekDate,
  appColor,
}: ShowingChart): DisplayChartData | null {
  if (!allData || !parameterList) return null;
  const isDay = period.key === PeriodType.Day.key;
  const shown = parameterList.flatMap(({ key, title, color, unit, isHide }, index) => {
    const series = isHide ? undefined : allData[key];
    if (!series) return [];
    const { datas, max, min } = series;
    return [
      {
        place: index + 1,
        key,
        title,
        color,
        unit: unit.type,
        lineList: isDay ? cutAtPauses(datas) : [datas],
        max,
        min,
      },
    ];
  });
  const { datas, ...axes } = getChartAxes(shown, appColor);
  return {
    ...axes,
    dataSets: { name: String(period.value), datas },
    xAxisConfig: getTimeAxis(period, period.key === PeriodType.Week.key ? weekDate : null),
    periodType: period.value,
    key: `${period.value}_${shown.map(({ place }) => place).join('')}`,
  };
}
