import { ApiConfig } from '@/config/ApiConfig';
import type { PeriodType } from '@/config/enums';
import { getLanguageCode4API } from '@/core/i18n';
import { parseDateComponent } from '@/core/values/dates';
import { fromList } from '@/core/values/json';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import { hooksOf, type ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { readChartParams } from './params';

/** Calls for device charts. The answers are read by the chart transforms. */

const { DEVICE, FINANCE } = ApiConfig.NGINX;

/** Types of value lists by period. A week offers the values of a day. */
export const ParamsQueryType = {
  DAY: 1,
  WEEK: 1,
  MONTH: 2,
  YEAR: 2,
  TOTAL: 2,
} as const satisfies Record<PeriodType['key'], number>;

export const fetchDeviceParamList = ({
  deviceId,
  productId,
  queryType = ParamsQueryType.DAY,
  ...hooks
}: { deviceId: DeviceId; productId?: string | null; queryType?: number } & ReadHooks) =>
  get({
    url: `${DEVICE}/device/params`,
    params: { deviceId, productId, queryType, lan: getLanguageCode4API() },
    dataTransformer: fromList(readChartParams),
    ...hooks,
  });

export interface ChartQuestion extends ReadHooks {
  deviceId: DeviceId;
  year: number;
  month: number;
  day: number;
  /** First day of a week, as "YYYY/MM/DD". */
  startDate?: string;
  endDate?: string;
  /** Field codes. */
  parameterList?: readonly string[];
}

const dayQuery = (date: ChartQuestion) =>
  `?lan=${getLanguageCode4API()}&day=${parseDateComponent(date, 'YYYY-MM-DD')}`;
/** Loads a day for the device's home screen: all values of each moment. */
export function fetchDeviceHomeChartData(question: ChartQuestion) {
  const keys = (question.parameterList ?? []).map(encodeURIComponent).join(',');
  const url = DEVICE + path`/device/${question.deviceId}/history-data` + dayQuery(question);
  return get({ url: keys ? `${url}&showParams=${keys}` : url, ...hooksOf(question) });
}

/** Loads a day for the charts: all moments of each value. */
export function fetchDeviceDayChartData(question: ChartQuestion) {
  const keys = (question.parameterList ?? []).map((key) => `&showParams=${encodeURIComponent(key)}`).join('');
  const url = DEVICE + path`/device/${question.deviceId}/stats/day` + dayQuery(question);
  return get({ url: url + keys, ...hooksOf(question) });
}

const fetchSums = (question: ChartQuestion, period: string, params: object) =>
  get({
    url: DEVICE + path`/device/${question.deviceId}/stats/${period}`,
    params: { ...params },
    ...hooksOf(question),
  });
export const fetchDeviceWeekChartData = (question: ChartQuestion) =>
  fetchSums(question, 'day-statistics', { startDay: question.startDate, endDay: question.endDate });
export const fetchDeviceMonthChartData = (question: ChartQuestion) =>
  fetchSums(question, 'month', { year: question.year, month: question.month, lan: getLanguageCode4API() });
export const fetchDeviceYearChartData = (question: ChartQuestion) =>
  fetchSums(question, 'year', { year: question.year, lan: getLanguageCode4API() });
export const fetchDeviceTotalChartData = (question: ChartQuestion) =>
  fetchSums(question, 'total', { lan: getLanguageCode4API() });

/** Income of a battery unit between two days, in a month ("YYYY/MM") or in a year. */
export type IncomeQuestion = { deviceId: DeviceId; powerStationId: DeviceId } & (
  | { type: 'PERIOD'; startDate: string; endDate: string }
  | { type: 'MONTH' | 'YEAR'; queryTime: string }
);
export const fetchMicroStorageIncomeChart = (question: IncomeQuestion, hooks: ReadHooks) =>
  post({ url: `${FINANCE}/api/analysis/device`, body: question, ...hooks });
