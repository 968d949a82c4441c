import { PeriodType } from '@/config/enums';
import { i18nt, type TextKey } from '@/core/i18n';
import { getDisplayDateFormatter } from '@/core/settings';
import { type DateComponent, getDaySpan, parseDateComponent, type ZoneName } from '@/core/values/dates';
import { isRecord, type JsonRecord, toNumber, toRecord } from '@/core/values/json';
import { UnitType, unitConvert, type ValueBean } from '@/core/values/units';
import type { ChartAnswer } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import type { PeriodKey } from './api';
import { getSlots, readRows, toPoint, toTime } from './readRows';

/** Converts the service's house statistics to chart series. */

interface PeriodSum {
  title: string;
  value: ValueBean;
}
export interface HouseStatistics {
  isNoSolarValue: boolean;
  isNoConsumptionValue: boolean;
  SOLAR_VALUE: PeriodSum;
  CONSUMPTION_VALUE: PeriodSum;
}
export interface HouseChartAnswer {
  /** Undefined if no chart has come. */
  chartData?: ChartAnswer;
  statisticsData?: HouseStatistics;
}

export const PERIOD_SUM_TITLES: Record<PeriodKey, [production: TextKey, consumption: TextKey]> = {
  DAY: ['report_analysis_data1', 'report_analysis_data0'],
  MONTH: ['report_analysis_data3', 'report_analysis_data2'],
  YEAR: ['report_analysis_data5', 'report_analysis_data4'],
  TOTAL: ['report_analysis_data7', 'report_analysis_data6'],
};

/** Uses the sums that the service sent with the chart, or adds up the bars. */
function getStatistics(answer: JsonRecord, periodKey: PeriodKey): HouseStatistics {
  const bars = readRows(answer['records']);
  const sum = (field: string): number | null => {
    const values = bars.flatMap((bar) => toNumber(bar[field]) ?? []);
    const added = values.length ? values.reduce((total, value) => total + value, 0) : null;
    return toNumber(answer[field]) ?? added;
  };
  const [production, consumption] = PERIOD_SUM_TITLES[periodKey];
  const toSum = (title: TextKey, value: number | null): PeriodSum => ({
    title: i18nt(title),
    value: unitConvert({ value, type: UnitType.ENERGY }),
  });
  const [produced, used] = [sum('generationValue'), sum('useValue')];
  return {
    isNoSolarValue: produced === null,
    isNoConsumptionValue: used === null,
    SOLAR_VALUE: toSum(production, produced),
    CONSUMPTION_VALUE: toSum(consumption, used),
  };
}

/** A record's position on the time axis, and its label. */
interface Moment {
  x: number;
  timeStamp: number | string;
  record?: JsonRecord;
}

/** Leaves out records of other days: the axes would reach as far as they do. */
function readDay(rows: JsonRecord[], [midnight, end]: [number, number]): Moment[] {
  return rows
    .map((record) => ({ record, timeStamp: toTime(record['dateTime']) }))
    .filter(({ timeStamp }) => timeStamp >= midnight && timeStamp <= end)
    .map((moment) => ({ ...moment, x: moment.timeStamp - midnight }))
    .sort((a, b) => a.x - b.x);
}

function readBars(rows: JsonRecord[], date: DateComponent, periodKey: Exclude<PeriodKey, 'DAY'>): Moment[] {
  const { MM_DD, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  const pattern = { MONTH: MM_DD, YEAR: YEAR_MONTH, TOTAL: YYYY }[periodKey];
  return getSlots({ key: periodKey }, date, rows).map((slot) => ({
    ...slot,
    timeStamp: parseDateComponent(slot.date, pattern),
  }));
}

export function transformReportChartData(
  answer: unknown,
  parameterList: readonly { key: string }[],
  year: number,
  month: number,
  day: number,
  timezone: ZoneName | undefined,
  periodKey: PeriodKey,
): HouseChartAnswer {
  const isDay = periodKey === PeriodType.Day.key;
  // A proxy's message in place of an answer.
  if (answer && !isRecord(answer)) return {};
  const chart = toRecord(answer);
  // A period without data may have no list.
  const rows = readRows(chart[isDay ? 'stationStatisticPowerList' : 'records']);
  const moments = isDay
    ? readDay(rows, getDaySpan({ year, month, day }, timezone))
    : readBars(rows, { year, month, day }, periodKey);
  const toSeries = (key: string) => {
    const points = moments.map(({ x, timeStamp, record }) => toPoint(x, record?.[key], timeStamp));
    return toChartSeries(isDay ? points.filter(({ value }) => value !== null) : points);
  };
  return {
    chartData: Object.fromEntries(parameterList.map(({ key }) => [key, toSeries(key)])),
    statisticsData: getStatistics(chart, periodKey),
  };
}
