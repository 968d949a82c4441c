import { id, maybe, number, oneOf, record } from '../check';
import { refuse, route } from '../route';
import { houseFor } from '../world/access';
import { SLOT } from '../world/days';
import { energies, level, percent, powers, reportTime, round, split } from '../world/energy';
import type { House } from '../world/houses';
import { type Bar, barsOf, findDay } from '../world/periods';

const dates = {
  year: maybe(number),
  month: maybe(number),
  day: maybe(number),
  startYear: maybe(number),
  endYear: maybe(number),
};

type Dates = { [K in keyof typeof dates]: number | undefined };
type Period = 'day' | 'month' | 'year' | 'total';

/** The bars of a period: days of a month, months of a year, years of all. */
function bars(house: House, period: Period, wanted: Dates): Bar[] {
  const { year, month, day, startYear = 0, endYear = Number.POSITIVE_INFINITY } = wanted;
  if (period === 'total')
    return barsOf(house, 'year', (date) => date.year >= startYear && date.year <= endYear);
  if (year === undefined) return refuse(400, 'PARAM_IS_NULL');
  if (period === 'year') return barsOf(house, 'month', (date) => date.year === year);
  if (month === undefined) return refuse(400, 'PARAM_IS_NULL');
  const isInMonth = (date: Bar['date']) => date.year === year && date.month === month;
  if (period === 'month') return barsOf(house, 'day', isInMonth);
  if (day === undefined) return refuse(400, 'PARAM_IS_NULL');
  return barsOf(house, 'day', (date) => isInMonth(date) && date.day === day);
}

const whole = ({ history }: House, parts: Bar[]) =>
  history && parts.length ? history.sum(parts.map(({ flows }) => flows)) : undefined;

function dayRows(
  house: House,
  { year = 0, month = 0, day = 0 }: Pick<Dates, 'year' | 'month' | 'day'>,
): Record<string, number | undefined>[] {
  const { history } = house;
  const index = history ? findDay(history, year, month, day) : -1;
  if (!history || index < 0) return [];
  const { flows, stores, day: date } = history.curve(index);
  const reported = reportTime(house) ?? 0;
  return flows.flatMap((each, slot) => {
    const dateTime = date.start + slot * SLOT;
    // A value covers the five minutes that follow it, so it is only known after them.
    return dateTime + SLOT <= reported
      ? [{ dateTime, ...powers(history, each), ...level(house, stores[slot]!.energies) }]
      : [];
  });
}

function chart(house: House, period: Period, wanted: Dates) {
  const parts = bars(house, period, wanted);
  const sum = whole(house, parts);
  return {
    ...(sum && energies(house, sum)),
    ...(period === 'day'
      ? { stationStatisticPowerList: dayRows(house, wanted) }
      : {
          records: parts.map(({ date, flows }) => ({
            year: date.year,
            month: period === 'total' ? undefined : date.month,
            day: period === 'month' ? date.day : undefined,
            ...energies(house, flows),
          })),
        }),
  };
}

/** Sources and uses of the energy in a period. Shares are percentages, except for the four fractions. */
function analysis(house: House, period: Period, wanted: Dates) {
  const sum = whole(house, bars(house, period, wanted));
  if (!sum) return { analysisResult: 0, noResultValueList: [] };
  const { direct, stored, sold, discharged, bought, solar, use } = split(sum);
  const { panels, consumers, batteries } = house.history!.plant;
  const production = {
    genValue: round(solar),
    selfGenAndUseValue: round(direct + stored),
    selfGenAndUseValueRatio: solar ? round((direct + stored) / solar, 4) : 0,
    gridValue: round(sold),
    gridValueRatio: solar ? round(sold / solar, 4) : 0,
    gvForUse: round(direct),
    gvForUseRatio: percent(direct, solar),
    gvForGrid: round(sold),
    gvForGridRatio: percent(sold, solar),
    ...(batteries.length > 0 && { gvForCharge: round(stored), gvForChargeRatio: percent(stored, solar) }),
  };
  const consumption = {
    useValue: round(use),
    selfSufficiencyValue: round(direct + discharged),
    selfSufficiencyValueRatio: use ? round((direct + discharged) / use, 4) : 0,
    buyValue: round(bought),
    buyValueRatio: use ? round(bought / use, 4) : 0,
    uvFromGen: round(direct),
    uvFromGenRatio: percent(direct, use),
    uvFromBuy: round(bought),
    uvFromBuyRatio: percent(bought, use),
    ...(batteries.length > 0 && {
      uvFromDischarge: round(discharged),
      uvFromDischargeRatio: percent(discharged, use),
    }),
  };
  return {
    analysisResult: 1,
    noResultValueList: [],
    ...(panels.length && production),
    ...(consumers.length && consumption),
  };
}

const query = { query: record(dates) };
const PERIODS = ':period{day|month|year|total}';

const timeTypes: Record<string, Period> = { 21: 'day', 22: 'month', 23: 'year', 24: 'total' };

export const houseCharts = [
  route('GET', `/maintain-s/history/power/:houseId/stats/${PERIODS}`, query, ({ account, params, query }) =>
    chart(houseFor(account, params.houseId), params.period as Period, query),
  ),
  route(
    'GET',
    '/maintain-s/template/field/list/v2',
    { query: record({ stationId: id, timeType: oneOf('21', '22', '23', '24'), ...dates }) },
    ({ account, query: { stationId, timeType, ...wanted } }) => {
      const house = houseFor(account, stationId);
      const period = timeTypes[timeType]!;
      const sum = whole(house, bars(house, period, wanted));
      const { dateTime, ...values } = dayRows(house, wanted)[0] ?? {};
      return Object.keys((period === 'day' ? values : sum && energies(house, sum)) ?? {}).map((field) => ({
        field,
      }));
    },
  ),
  route('GET', '/maintain-s/history/power/analysis/version/:houseId', {}, ({ account, params }) => {
    houseFor(account, params.houseId);
    return 'v-common';
  }),
  route(
    'GET',
    `/maintain-s/history/power/analysis/:houseId{\\d+}/${PERIODS}`,
    query,
    ({ account, params, query }) =>
      analysis(houseFor(account, params.houseId), params.period as Period, query),
  ),
  route(
    'GET',
    `/maintain-s/history/power/analysis/:brand{v-sofar|v-senergy}/:houseId/${PERIODS}`,
    query,
    ({ account, params, query }) =>
      analysis(houseFor(account, params.houseId), params.period as Period, query),
  ),
  route(
    'POST',
    '/maintain-s/operating/station/generation/energy-saved',
    { body: record({ systemId: id }) },
    ({ account, body }) => {
      const house = houseFor(account, body.systemId);
      const sum = whole(house, bars(house, 'total', {} as Dates));
      return { incomeTotal: sum && (energies(house, sum)['incomeValue'] ?? null) };
    },
  ),
  route(
    'GET',
    '/maintain-s/history/power/:houseId/predictionAndActual/curve',
    { query: record({ year: number, month: number, day: number }) },
    ({ account, params, query }) => {
      const house = houseFor(account, params.houseId);
      const before = new Date(Date.UTC(query.year, query.month - 1, query.day - 1));
      const yesterday = {
        ...query,
        year: before.getUTCFullYear(),
        month: before.getUTCMonth() + 1,
        day: before.getUTCDate(),
      };
      // The forecast repeats the day before.
      return { prediction: dayRows(house, yesterday), actual: dayRows(house, query) };
    },
  ),
];
