import type { PeriodType } from '../../../config/enums';
import { addDays, parseDateComponent } from '../../../core/dates';
import { failure, hooksOf, type ReadHooks, type Result, success } from '../../../store/effects';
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
} from '../api/charts';
import type { DeviceId } from '../model/records';

/** Turns the service's answer into what is drawn. */
export type ChartTransform<Key, Chart> = (
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: string | null | undefined,
  parameters: readonly Key[],
) => Chart;

interface Span extends ReadHooks {
  deviceId: DeviceId;
  period: PeriodType;
  /** The day, or the first of the longer period. */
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
/** A week is its first day and the six after it, on the calendar. */
const weekOf = ({ year, month, day }: Span) => ({
  startDate: writeDay({ year, month, day }),
  endDate: writeDay(addDays({ year, month, day }, 6)),
});

async function fetchChart(span: Span, keys: readonly string[] = []): Promise<Result<unknown>> {
  const { deviceId, year, month, day, period } = span;
  const week = period.key === 'WEEK' ? weekOf(span) : {};
  return fetchers[period.key]({ deviceId, year, month, day, ...week, parameterList: keys, ...hooksOf(span) });
}

interface Chart<Key = string> {
  dataTransfer: ChartTransform<Key, unknown>;
}
const draw = <Key>(
  answer: Result<unknown>,
  { year, month, day, period, timezone, dataTransfer }: Span & Chart<Key>,
  parameters: readonly Key[] = [],
): Result<unknown> =>
  answer.isSuccess
    ? success(dataTransfer(answer.data, year, month, day, period, timezone, parameters))
    : failure();

/** A value that the home screen of a device draws. */
export interface HomeChartParam {
  key: string;
  unit?: unknown;
}
export async function requestDeviceHomeChart({
  parameterList,
  parameterKeyList,
  ...asked
}: Span & Chart<HomeChartParam> & { parameterList: HomeChartParam[]; parameterKeyList: string[] }): Promise<
  Result<unknown>
> {
  const { deviceId, year, month, day } = asked;
  const question = { deviceId, year, month, day, parameterList: parameterKeyList, ...hooksOf(asked) };
  return draw(await fetchDeviceHomeChartData(question), asked, parameterList);
}

export const requestDeviceChart = async ({
  parameterKeyList,
  ...asked
}: Span & Chart & { parameterKeyList: string[] }): Promise<Result<unknown>> =>
  draw(await fetchChart(asked, parameterKeyList), asked, parameterKeyList);

type MicroStorageChart = Span & Chart & { parameterList: string[] };

export const requestMicroStorageSimpleChart = async ({
  parameterList,
  ...asked
}: MicroStorageChart): Promise<Result<unknown>> =>
  asked.period.key === 'TOTAL'
    ? failure()
    : draw(await fetchChart(asked, parameterList), asked, parameterList);

const incomeSpans = {
  WEEK: (span: Span) => ({ type: 'PERIOD', ...weekOf(span) }) as const,
  MONTH: ({ year, month }: Span) =>
    ({ type: 'MONTH', queryTime: `${year}/${String(month).padStart(2, '0')}` }) as const,
  YEAR: ({ year }: Span) => ({ type: 'YEAR', queryTime: String(year) }) as const,
};

interface MicroStorageChartResult {
  other: unknown;
  /** None for a day. */
  income?: unknown;
}

/** What a unit did and what it earned; one part may be missing, not both. */
export async function requestMicroStorageChart({
  houseId,
  incomeParameterList,
  incomeTransfer,
  ...asked
}: MicroStorageChart & {
  houseId: DeviceId;
  incomeParameterList: string[];
  incomeTransfer: ChartTransform<string, unknown>;
}): Promise<Result<MicroStorageChartResult>> {
  const { deviceId, period } = asked;
  if (period.key === 'TOTAL') return failure();
  if (period.key === 'DAY') {
    const chart = await requestMicroStorageSimpleChart(asked);
    return chart.isSuccess ? success({ other: chart.data }) : failure();
  }
  const question: IncomeQuestion = { deviceId, powerStationId: houseId, ...incomeSpans[period.key](asked) };
  const [chart, earned] = await Promise.all([
    requestMicroStorageSimpleChart(asked),
    fetchMicroStorageIncomeChart(question, hooksOf(asked)),
  ]);
  const income = draw(earned, { ...asked, dataTransfer: incomeTransfer }, incomeParameterList);
  if (!chart.isSuccess && !income.isSuccess) return failure();
  return success({
    other: chart.isSuccess ? chart.data : null,
    income: income.isSuccess ? income.data : null,
  });
}
