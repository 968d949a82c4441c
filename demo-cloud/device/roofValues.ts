import { id, maybe, number, record } from '../check';
import { now } from '../clock';
import { refuse, route } from '../route';
import { houseFor } from '../world/access';
import { SLOT } from '../world/days';
import { partOf } from '../world/devices';
import { reportTime, round } from '../world/energy';
import type { House } from '../world/houses';
import { barsOf, findDay } from '../world/periods';
import { roofDevices } from '../world/roofPlans';
import { skyAround } from '../world/sky';

const date = record({ year: number, month: maybe(number), day: maybe(number) });
type Dates = ReturnType<typeof date>;

/** Returns the power in each past five minutes of a day. `seq` identifies them. */
function momentsOf({ history }: House, { year, month = 0, day = 0 }: Dates) {
  const index = history ? findDay(history, year, month, day) : -1;
  if (!history || index < 0) return [];
  const { flows, day: wanted } = history.curve(index);
  return flows.flatMap((each, slot) => {
    const dateTime = wanted.start + slot * SLOT;
    return dateTime + SLOT <= now() / 1000 ? [{ dateTime, seq: slot + 1, flows: each }] : [];
  });
}

/** Finds the days that belong to the requested bar. */
const isWanted: Record<string, (asked: Dates, day: { year: number; month: number; day: number }) => boolean> =
  {
    day: (asked, day) => day.year === asked.year && day.month === asked.month && day.day === asked.day,
    month: (asked, day) => day.year === asked.year && day.month === asked.month,
    year: (asked, day) => day.year === asked.year,
  };

function energiesOf(house: House, bar: string, asked: Dates) {
  const found = barsOf(house, 'all', (day) => isWanted[bar]!(asked, day))[0];
  return roofDevices(house).map(({ id: deviceId, source }) => ({
    id: deviceId,
    genValue: found ? round(partOf(found.flows, source)) : null,
  }));
}

function valuesNow(house: House, deviceId: string) {
  const device =
    roofDevices(house).find((each) => String(each.id) === deviceId) ?? refuse(412, 'DEVICE_NOT_FOUND');
  const time = reportTime(house);
  if (!house.history || time === undefined) return { productId: device.productId };
  const power = partOf(house.history.moment(time).flows, device.source);
  const voltage = power > 0 ? (device.type === 'INVERTER' ? 610 : 33.4) + (device.id % 17) / 10 : 0;
  const warmth =
    skyAround(house, time).temperatureAt(time) + (device.type === 'INVERTER' ? power / 900 : power / 16);
  return {
    productId: device.productId,
    dv: round(voltage, 1),
    dc: voltage ? round(power / voltage) : 0,
    dp: round(power, 0),
    temperature: round(warmth, 0),
    status: power > 0 ? 1000 : 1001,
  };
}

export const roofValueRoutes = [
  route(
    'GET',
    '/maintain-s/station/layout/history/day/:houseId',
    { query: date },
    ({ account, params, query }) =>
      momentsOf(houseFor(account, params.houseId), query).map(({ dateTime, seq, flows }) => ({
        dateTime,
        seq,
        generationPower: flows.solar,
      })),
  ),
  route(
    'GET',
    '/maintain-s/station/layout/device/daily/:houseId',
    { query: date },
    ({ account, params, query }) => {
      const house = houseFor(account, params.houseId);
      const devices = roofDevices(house);
      return momentsOf(house, query)
        .filter(({ flows }) => flows.solar > 0)
        .map(({ seq, flows }) => ({
          seq,
          powerMap: Object.fromEntries(
            devices.map(({ id: key, source }) => [key, round(partOf(flows, source), 0)]),
          ),
        }));
    },
  ),
  route(
    'GET',
    '/maintain-s/station/layout/device/:bar{day|month|year}/:houseId',
    { query: date },
    ({ account, params, query }) => energiesOf(houseFor(account, params.houseId), params.bar, query),
  ),
  route(
    'POST',
    '/maintain-s/station/layout/device/current-data',
    { body: record({ deviceId: id, stationId: id }) },
    ({ account, body }) => valuesNow(houseFor(account, body.stationId), body.deviceId),
  ),
];
