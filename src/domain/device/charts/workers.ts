import { PeriodType } from '@/config/enums';
import { addDays, parseDateComponent } from '@/core/values/dates';
import {
  transformDeviceChartData,
  transformDeviceHomeChartData,
  transformMicroStorageIncomeChartData,
} from '@/domain/charts/deviceChartTransforms';
import { failure, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';
import type { ChartAnswer } from '@/ui/charts';
import type { DeviceId } from '../model/records';
import {
  type ChartQuestion,
  fetchDeviceDayChartData,
  fetchDeviceHomeChartData,
  fetchDeviceMonthChartData,
  fetchDeviceTotalChartData,
  fetchDeviceWeekChartData,
  fetchDeviceYearChartData,
  fetchMicroStorageIncomeChart,
  type IncomeQuestion,
} from './api';

interface Span extends ReadHooks {
  deviceId: DeviceId;
  period: PeriodType;
  /** The day, or the first day of a longer period. */
  year: number;
  month: number;
  day: number;
  timezone?: string | null;
}

const fetchers = {
  DAY: fetchDeviceDayChartData,
  WEEK: fetchDeviceWeekChartData,
  MONTH: fetchDeviceMonthChartData,
  YEAR: fetchDeviceYearChartData,
  TOTAL: fetchDeviceTotalChartData,
} satisfies Record<PeriodType['key'], (question: ChartQuestion) => unknown>;

const writeDay = (date: { year: number; month: number; day: number }) =>
  parseDateComponent(date, 'YYYY/MM/DD');
/** Returns the first and last day of a week. */
const weekOf = ({ year, month, day }: Span) => ({
  startDate: writeDay({ year, month, day }),
  endDate: writeDay(addDays({ year, month, day }, 6)),
});

async function fetchChart(span: Span, keys: readonly string[] = []): Promise<Result<unknown>> {
  const { deviceId, year, month, day, period } = span;
  const week = period.key === 'WEEK' ? weekOf(span) : {};
  return fetchers[period.key]({ deviceId, year, month, day, ...week, parameterList: keys, ...hooksOf(span) });
}

/** A value in the chart on a device's home screen. */
export interface HomeChartParam {
  key: string;
  unit?: unknown;
}
export async function requestDeviceHomeChart({
  parameterList,
  parameterKeyList,
  ...span
}: Span & { parameterList: HomeChartParam[]; parameterKeyList: string[] }): Promise<Result<ChartAnswer>> {
  const { deviceId, year, month, day, period, timezone } = span;
  const question = { deviceId, year, month, day, parameterList: parameterKeyList, ...hooksOf(span) };
  const answer = await fetchDeviceHomeChartData(question);
  if (!answer.isSuccess) return failure();
  return success(
    transformDeviceHomeChartData(answer.data, year, month, day, period, timezone, parameterList),
  );
}

export async function requestDeviceChart({
  parameterKeyList,
  ...span
}: Span & { parameterKeyList: string[] }): Promise<Result<ChartAnswer>> {
  const { year, month, day, period, timezone } = span;
  const answer = await fetchChart(span, parameterKeyList);
  if (!answer.isSuccess) return failure();
  return success(transformDeviceChartData(answer.data, year, month, day, period, timezone, parameterKeyList));
}

// ---- Battery units, meters and sockets ----

interface EnergyChart extends Span {
  parameterList?: string[];
  /** Sums of the day, which are added to its curves. */
  daySumList?: string[];
  /** Replaces the default transform of the answer. */
  dataTransfer?: typeof transformDeviceChartData;
}

/** Returns no sums if the request fails: the curves do not need them. */
async function fetchDaySums({ deviceId, year, month, day, ...span }: Span, keys: string[]) {
  if (span.period.key !== 'DAY' || !keys.length) return {};
  const date = writeDay({ year, month, day });
  const question = { deviceId, year, month, day, startDate: date, endDate: date, ...hooksOf(span) };
  const answer = await fetchDeviceWeekChartData(question);
  if (!answer.isSuccess) return {};
  return transformDeviceChartData(answer.data, year, month, day, PeriodType.Week, span.timezone, keys);
}

export async function requestMicroStorageSimpleChart({
  parameterList = [],
  daySumList = [],
  dataTransfer = transformDeviceChartData,
  ...span
}: EnergyChart): Promise<Result<ChartAnswer>> {
  const { year, month, day, period, timezone } = span;
  if (period.key === 'TOTAL') return failure();
  const [answer, sums] = await Promise.all([fetchChart(span, parameterList), fetchDaySums(span, daySumList)]);
  if (!answer.isSuccess) return failure();
  return success({
    ...dataTransfer(answer.data, year, month, day, period, timezone, parameterList),
    ...sums,
  });
}

const incomeSpans = {
  WEEK: (span: Span) => ({ type: 'PERIOD', ...weekOf(span) }) as const,
  MONTH: ({ year, month }: Span) =>
    ({ type: 'MONTH', queryTime: `${year}/${String(month).padStart(2, '0')}` }) as const,
  YEAR: ({ year }: Span) => ({ type: 'YEAR', queryTime: String(year) }) as const,
};

interface MicroStorageChartResult {
  other: ChartAnswer | null;
  /** Undefined for a day. */
  income?: { chartData: ChartAnswer; unit: string } | null;
}

/** Loads the energy and the income of a battery unit. Fails only if both are missing. */
export async function requestMicroStorageChart({
  houseId,
  incomeParameterList,
  ...asked
}: EnergyChart & { houseId: DeviceId; incomeParameterList: string[] }): Promise<
  Result<MicroStorageChartResult>
> {
  const { deviceId, year, month, day, period } = asked;
  if (period.key === 'TOTAL') return failure();
  if (period.key === 'DAY') {
    const chart = await requestMicroStorageSimpleChart(asked);
    return chart.isSuccess ? success({ other: chart.data }) : failure();
  }
  const question: IncomeQuestion = { deviceId, powerStationId: houseId, ...incomeSpans[period.key](asked) };
  const [chart, income] = await Promise.all([
    requestMicroStorageSimpleChart(asked),
    fetchMicroStorageIncomeChart(question, hooksOf(asked)),
  ]);
  if (!chart.isSuccess && !income.isSuccess) return failure();
  return success({
    other: chart.isSuccess ? chart.data : null,
    income: income.isSuccess
      ? transformMicroStorageIncomeChartData(income.data, year, month, day, period, incomeParameterList)
      : null,
  });
}
