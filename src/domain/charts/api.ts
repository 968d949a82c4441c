import { ApiConfig } from '@/config/ApiConfig';
import { getTodayComponent, type ZoneName } from '@/core/values/dates';
import { fromList, toId, toRecord, toText } from '@/core/values/json';
import { get, post, silent } from '@/net/client';
import { path } from '@/net/path';
import { hooksOf, type ReadHooks } from '@/store/effects';
import { readRows } from './readRows';

const { MAINTAIN } = ApiConfig.NGINX;

export type HouseId = string | number;
export interface HousePeriod extends ReadHooks {
  houseId: HouseId;
  periodKey: PeriodKey;
  year: number;
  month?: number | null;
  day?: number | null;
}

/** Names of the periods in paths and in queries, and the parts of the date that each one needs. */
const PERIODS = {
  DAY: { type: 'day', timeType: '21', parts: ['year', 'month', 'day'] },
  MONTH: { type: 'month', timeType: '22', parts: ['year', 'month'] },
  YEAR: { type: 'year', timeType: '23', parts: ['year'] },
  TOTAL: { type: 'total', timeType: '24', parts: [] },
} satisfies Record<string, { type: string; timeType: string; parts: ('year' | 'month' | 'day')[] }>;
export type PeriodKey = keyof typeof PERIODS;

const getQuery = (period: HousePeriod): Record<string, string> =>
  Object.fromEntries(
    PERIODS[period.periodKey].parts.map((part) => [part, String(period[part] ?? '').padStart(2, '0')]),
  );

const FIRST_YEAR = 2000;

export function fetchHouseChartData({ timezone, ...period }: HousePeriod & { timezone?: ZoneName }) {
  const { houseId, periodKey, signal } = period;
  const isTotal = periodKey === 'TOTAL';
  return get({
    url: MAINTAIN + path`/history/power/${houseId}/stats/${PERIODS[periodKey].type}`,
    params: isTotal ? { startYear: FIRST_YEAR, endYear: getTodayComponent(timezone).year } : getQuery(period),
    ...silent,
    signal,
  });
}

/** Returns the fields that have data in a period. */
export const fetchHouseChartParameter = (period: HousePeriod) =>
  get({
    url: `${MAINTAIN}/template/field/list/v2`,
    params: { stationId: period.houseId, timeType: PERIODS[period.periodKey].timeType, ...getQuery(period) },
    dataTransformer: fromList((answer) => readRows(answer).flatMap(({ field }) => toText(field) ?? [])),
    ...silent,
    signal: period.signal,
  });

/** Returns the form in which the service analyses this house. */
export const fetchPowerAnalysisVersion = ({ houseId, signal }: { houseId: HouseId } & ReadHooks) =>
  get({ url: MAINTAIN + path`/history/power/analysis/version/${houseId}`, ...silent, signal });

export function fetchPowerAnalysisData({ apiType, ...period }: HousePeriod & { apiType?: string }) {
  const { houseId } = period;
  const { type } = PERIODS[period.periodKey];
  return get({
    url:
      MAINTAIN +
      (apiType
        ? path`/history/power/analysis/${apiType}/${houseId}/${type}`
        : path`/history/power/analysis/${houseId}/${type}`),
    params: getQuery(period),
    ...hooksOf(period),
  });
}

/** Returns the total income of the house. */
export const fetchHouseEnergySaving = ({ houseId, ...hooks }: { houseId: HouseId } & ReadHooks) =>
  post({
    url: `${MAINTAIN}/operating/station/generation/energy-saved`,
    body: { systemId: houseId },
    dataTransformer: (answer: unknown) => ({ incomeTotal: toId(toRecord(answer)['incomeTotal']) }),
    ...hooks,
  });
