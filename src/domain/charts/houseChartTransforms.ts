import { PeriodType } from '../../config/enums';
import { i18nt, type TextKey } from '../../core/i18n';
import { getDisplayDateFormatter } from '../../core/settings';
import type { AppColor } from '../../core/theme';
import {
  getZeroClockTimestamp,
  parseDateComponent,
  parseDateTimeShownValue,
  type ZoneName,
} from '../../core/values/dates';
import { isRecord, type JsonRecord, toNumber } from '../../core/values/json';
import { UnitType, unitConvert, type ValueBean } from '../../core/values/units';
import type { ChartPoint, DisplayChartData, XAxis } from '../../ui/charts';
import { getChartAxes } from './axes';
import type { HouseParameter } from './houseParameters';
import { cutAtPauses, getExtremes, getSlots, readRows, toPoint, toTime } from './series';
import { getTimeAxis } from './timeAxis';

/** The charts of a whole house: their points bear the time as it is shown. */

export interface HouseChartParameter extends HouseParameter {
  isSelected?: boolean;
  /** Selected, but switched off for the moment. */
  isHidden?: boolean;
}

export type HouseSeries = Record<string, { dataList: ChartPoint[]; max: number; min: number }>;
/** All values of one time. */
export type HouseMoment = JsonRecord & { x: number; timeStamp: string };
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
  /** Absent when the service sent no chart. */
  chartData?: HouseSeries;
  xValueData?: Record<string, HouseMoment>;
  statisticsData?: HouseStatistics;
}

/** What a period's production and consumption are called. */
export const PERIOD_SUM_TITLES: Record<string, [production: TextKey, consumption: TextKey]> = {
  DAY: ['report_analysis_data1', 'report_analysis_data0'],
  MONTH: ['report_analysis_data3', 'report_analysis_data2'],
  YEAR: ['report_analysis_data5', 'report_analysis_data4'],
  TOTAL: ['report_analysis_data7', 'report_analysis_data6'],
};

/** The sums that the service sent with the chart, else those of its bars. */
function getStatistics(answer: JsonRecord, periodKey: string): HouseStatistics {
  const bars = readRows(answer['records']);
  const sum = (field: string): number | null => {
    const values = bars.flatMap((bar) => toNumber(bar[field]) ?? []);
    const added = values.length ? values.reduce((total, value) => total + value, 0) : null;
    return toNumber(answer[field]) ?? added;
  };
  const [production, consumption] = PERIOD_SUM_TITLES[periodKey] ?? ['', ''];
  const toSum = (title: TextKey | '', value: number | null): PeriodSum => ({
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

/** When clocks go back an hour comes twice. Its second pass bears an unseen mark, so that both keep their values. */
const SECOND_PASS = '\u200B';

function readMoments(
  rows: JsonRecord[],
  year: number,
  month: number,
  day: number,
  timezone?: ZoneName,
): HouseMoment[] {
  const midnight = getZeroClockTimestamp(year, month, day, timezone);
  const pattern = getDisplayDateFormatter().YYYY_MM_DD_HH_mm;
  const known = new Set<string>();
  return rows
    .map((row) => ({ ...row, x: toTime(row['dateTime']) - midnight }))
    .filter(({ x }) => x >= 0)
    .sort((a, b) => a.x - b.x)
    .map((row) => {
      const text = parseDateTimeShownValue(midnight + row.x, timezone, pattern);
      const timeStamp = known.has(text) ? text + SECOND_PASS : text;
      known.add(timeStamp);
      return { ...row, timeStamp };
    });
}

function readBars(
  rows: JsonRecord[],
  year: number,
  month: number,
  day: number,
  periodKey: string,
): HouseMoment[] {
  const { MM_DD, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  const pattern = { MONTH: MM_DD, YEAR: YEAR_MONTH }[periodKey] ?? YYYY;
  return getSlots({ key: periodKey }, { year, month, day }, rows).map(({ x, date, record }) => ({
    ...record,
    x,
    timeStamp: parseDateComponent(date, pattern),
  }));
}

export function transformReportChartData(
  answer: unknown,
  parameterList: readonly { key: string }[],
  year: number,
  month: number,
  day: number,
  timezone: ZoneName | undefined,
  periodKey: string,
): HouseChartAnswer {
  const isDay = periodKey === PeriodType.Day.key;
  const rows = isRecord(answer) ? answer[isDay ? 'stationStatisticPowerList' : 'records'] : null;
  if (!isRecord(answer) || !Array.isArray(rows)) return {};
  const moments = isDay
    ? readMoments(readRows(rows), year, month, day, timezone)
    : readBars(readRows(rows), year, month, day, periodKey);
  const toSeries = (key: string) => {
    const points = moments.map((moment) => toPoint(moment.x, moment[key], moment.timeStamp));
    const dataList = isDay ? points.filter(({ value }) => value !== null) : points;
    return { dataList, ...getExtremes(points) };
  };
  return {
    chartData: Object.fromEntries(parameterList.map(({ key }) => [key, toSeries(key)])),
    xValueData: Object.fromEntries(moments.map((moment) => [moment.timeStamp, moment])),
    statisticsData: getStatistics(answer, periodKey),
  };
}

/** What the chart views draw of the selected series. */
export function getDisplayChartData(
  chartData: HouseSeries | null | undefined,
  parameterList: readonly HouseChartParameter[],
  period: PeriodType,
  appColor: AppColor,
  xAxisConfig: XAxis = getTimeAxis(period),
): DisplayChartData {
  const series = parameterList.flatMap(({ key, title, color, unit = {}, isSelected, isHidden }) => {
    const found = isSelected && !isHidden ? chartData?.[key] : undefined;
    if (!found) return [];
    const { dataList, max, min } = found;
    const lineList = period.key === PeriodType.Day.key ? cutAtPauses(dataList) : [dataList];
    return [{ key, title: i18nt(title), color, unit, lineList, max, min }];
  });
  const { datas, ...axes } = getChartAxes(series, appColor);
  return {
    ...axes,
    dataSets: { name: String(period.value), datas },
    xAxisConfig,
    periodType: period.value,
    periodKey: period.key,
    defaultHighlightable: true,
    xScalable: true,
  };
}
