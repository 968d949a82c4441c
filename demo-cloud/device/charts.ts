import type { Account } from '../account/accounts';
import { type Check, id, Mismatch, maybe, number, oneOf, record, text } from '../check';
import { refuse, route } from '../route';
import { deviceFor, houseFor } from '../world/access';
import type { CalendarDay } from '../world/days';
import { sumName, sumsOf } from '../world/deviceSums';
import type { Device } from '../world/devices';
import { energies, round, snapshotsOf } from '../world/energy';
import { type Field, viewOf } from '../world/fields';
import type { House } from '../world/houses';
import { type Bar, barsOf, findDay } from '../world/periods';
import { categoriesOf } from '../world/readings';
import { toText } from './details';

interface Date {
  year: number;
  month: number;
  day: number;
}

/** "2024-05-07" or "2024/05/07", depending on the call. */
const date =
  (separator: '-' | '/'): Check<Date> =>
  (value, name) => {
    const [year, month, day] = text(value, name).split(separator).map(Number);
    if (!year || !month || !day) throw new Mismatch(`${name} must be YYYY${separator}MM${separator}DD`);
    return { year, month, day };
  };

/** Returns the fields for charts: all numbers with a unit. */
const drawable = (device: Device) =>
  categoriesOf(device).flatMap(({ tag, fields }) =>
    ['settings', 'plan'].includes(tag) ? [] : fields.filter(({ unit }) => unit !== ''),
  );

const wantedFields = (device: Device, showParams: string | undefined): Field[] => {
  const codes = showParams?.split(',');
  const fields = categoriesOf(device).flatMap((category) => category.fields);
  return codes ? fields.filter(({ code }) => codes.includes(code)) : drawable(device);
};

/** Returns a day of a device in steps of five minutes: the time, and each field as text. */
function dayOf(house: House, device: Device, { year, month, day }: Date, fields: Field[]) {
  const { history } = house;
  const index = history ? findDay(history, year, month, day) : -1;
  if (!history || index < 0) return [];
  return snapshotsOf(history, index)
    .filter(({ time }) => time <= (device.silentSince ?? time))
    .map((snapshot) => {
      const view = viewOf(house, device, snapshot);
      return {
        collectionTime: snapshot.time,
        values: fields.map((field) => toText(field.value(view), field)?.orgValue),
      };
    });
}

const dayQuery = { query: record({ lan: text, day: date('-'), showParams: maybe(text) }) };

const isBetween = (from: Date, to: Date) => {
  const key = ({ year, month, day }: Date) => year * 10_000 + month * 100 + day;
  return (each: CalendarDay) => key(each) >= key(from) && key(each) <= key(to);
};

function records(
  account: Account,
  deviceId: string,
  step: 'day' | 'month' | 'year',
  isWanted?: (date: CalendarDay) => boolean,
) {
  const { house, device } = deviceFor(account, deviceId);
  const bars = barsOf(house, step, isWanted);
  return {
    records: bars.map(({ date, flows }) => ({
      year: date.year,
      month: date.month,
      day: [date.year, date.month, date.day].map((part) => String(part).padStart(2, '0')).join(''),
      ...Object.fromEntries(Object.entries(sumsOf(device, flows)).map(([key, sum]) => [key, round(sum, 3)])),
    })),
  };
}

const income = {
  body: record({
    type: oneOf('PERIOD', 'MONTH', 'YEAR'),
    deviceId: id,
    powerStationId: id,
    startDate: maybe(date('/')),
    endDate: maybe(date('/')),
    queryTime: maybe(text),
  }),
};

function incomeBars(house: House, wanted: ReturnType<typeof income.body>): Bar[] {
  const { type, startDate, endDate, queryTime = '' } = wanted;
  const [year, month] = queryTime.split('/').map(Number);
  if (type === 'YEAR') return barsOf(house, 'month', (each) => each.year === year);
  if (type === 'MONTH') return barsOf(house, 'day', (each) => each.year === year && each.month === month);
  if (!startDate || !endDate) return refuse(400, 'PARAM_IS_NULL');
  return barsOf(house, 'day', isBetween(startDate, endDate));
}

export const deviceCharts = [
  route(
    'GET',
    '/device-s/device/params',
    { query: record({ deviceId: id, productId: maybe(text), queryType: oneOf('1', '2'), lan: text }) },
    ({ account, query, language }) => {
      const { house, device } = deviceFor(account, query.deviceId);
      if (query.queryType === '1')
        return drawable(device).map(({ code, name, unit }) => ({
          storageName: code,
          name: name[language],
          unit,
        }));
      const sums = house.history ? sumsOf(device, house.history.sum([])) : {};
      return Object.keys(sums).map((key) => ({
        storageName: key,
        name: sumName(key)[language],
        unit: 'kWh',
      }));
    },
  ),
  route('GET', '/device-s/device/:deviceId/history-data', dayQuery, ({ account, params, query }) => {
    const { house, device } = deviceFor(account, params.deviceId);
    const fields = wantedFields(device, query.showParams);
    return dayOf(house, device, query.day, fields).map(({ collectionTime, values }) => ({
      collectionTime,
      dataMap: Object.fromEntries(fields.map(({ code }, i) => [code, values[i]])),
    }));
  }),
  route('GET', '/device-s/device/:deviceId/stats/day', dayQuery, ({ account, params, query }) => {
    const { house, device } = deviceFor(account, params.deviceId);
    const fields = wantedFields(device, query.showParams);
    const day = dayOf(house, device, query.day, fields);
    return fields.map(({ code }, i) => ({
      storageName: code,
      detailList: day.flatMap(({ collectionTime, values }) =>
        values[i] === undefined ? [] : [{ collectionTime, value: values[i] }],
      ),
    }));
  }),
  route(
    'GET',
    '/device-s/device/:deviceId/stats/day-statistics',
    { query: record({ startDay: date('/'), endDay: date('/') }) },
    ({ account, params, query }) =>
      records(account, params.deviceId, 'day', isBetween(query.startDay, query.endDay)),
  ),
  route(
    'GET',
    '/device-s/device/:deviceId/stats/month',
    { query: record({ year: number, month: number, lan: text }) },
    ({ account, params, query }) =>
      records(
        account,
        params.deviceId,
        'day',
        (each) => each.year === query.year && each.month === query.month,
      ),
  ),
  route(
    'GET',
    '/device-s/device/:deviceId/stats/year',
    { query: record({ year: number, lan: text }) },
    ({ account, params, query }) =>
      records(account, params.deviceId, 'month', (each) => each.year === query.year),
  ),
  route(
    'GET',
    '/device-s/device/:deviceId/stats/total',
    { query: record({ lan: text }) },
    ({ account, params }) => records(account, params.deviceId, 'year'),
  ),
  route('POST', '/finance-jj-s/api/analysis/device', income, ({ account, body }) => {
    const house = houseFor(account, body.powerStationId, 'seeDevices');
    return {
      data: incomeBars(house, body).map(({ date, flows }) => ({
        year: date.year,
        month: date.month,
        day: date.day,
        unit: house.currency,
        income: energies(house, flows)['incomeValue'] ?? 0,
      })),
    };
  }),
];
