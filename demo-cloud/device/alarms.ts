import { DateTime } from 'luxon';
import { id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { type Call, refuse, route } from '../route';
import { deviceFor, houseFor } from '../world/access';
import { type Alarm, alarms } from '../world/alarms';
import { DEVICE_TYPES } from '../world/deviceTypes';
import { findDevice, type House, houses } from '../world/houses';

const takesPage = record({
  page: number,
  size: number,
  'order.direction': oneOf('DESC', 'ASC'),
  'order.property': oneOf('alertTime'),
});

const filter = {
  language: text,
  timeZone: text,
  alertQueryName: maybe(text),
  /** -1 all, 0 restored, 1 open. */
  status: oneOf(-1, 0, 1),
  levelList: maybe(list(oneOf(0, 1, 2))),
  startDay: text,
  endDay: text,
};
const takesFilter = record(filter);

interface Listing {
  query: ReturnType<typeof takesPage>;
  body: ReturnType<typeof takesFilter>;
  language: Call['language'];
}

const houseOf = ({ device }: Alarm) => houses.current.find(({ devices }) => devices.includes(device));

/** Names that people gave are left to the list of devices. */
const rowOf = (alarm: Alarm, language: Call['language']) => ({
  id: String(alarm.id),
  ruleId: alarm.kind.ruleId,
  alertName: alarm.kind.name[language],
  alertTime: alarm.start,
  endTime: alarm.end ?? null,
  level: alarm.kind.level,
  status: alarm.end === undefined ? 1 : 0,
  influence: alarm.kind.influence,
  timezone: houseOf(alarm)?.region.timezone,
  deviceId: alarm.device.id,
  deviceSn: alarm.device.sn,
  deviceType: DEVICE_TYPES[alarm.device.type],
  deviceName: null,
});

/** One page of what is wanted, the newest first unless asked otherwise. */
function pageOf(all: Alarm[], { query, body, language }: Listing) {
  const zone = body.timeZone;
  const from = DateTime.fromISO(body.startDay, { zone }).toSeconds();
  const until = DateTime.fromISO(body.endDay, { zone }).endOf('day').toSeconds();
  const wanted = all.filter(
    ({ kind, start, end }) =>
      start >= from &&
      start <= until &&
      (body.status === -1 || body.status === (end === undefined ? 1 : 0)) &&
      (body.levelList?.includes(kind.level) ?? true),
  );
  if (query['order.direction'] === 'DESC') wanted.reverse();
  const { page, size } = query;
  return {
    total: wanted.length,
    data: wanted.slice((page - 1) * size, page * size).map((alarm) => rowOf(alarm, language)),
  };
}

const isOf = (house: House) => {
  const devices = new Set(house.devices);
  return ({ device }: Alarm) => devices.has(device);
};

const takesDay = { body: record({ ruleId: id, deviceId: id, alertDay: text }) };

export const deviceAlarms = [
  route(
    'POST',
    '/maintain-s/operating/station/alert',
    { query: takesPage, body: record({ ...filter, needReason: truth, stationId: id }) },
    ({ account, ...listing }) =>
      pageOf(alarms.current.filter(isOf(houseFor(account, listing.body.stationId, 'seeAlarms'))), listing),
  ),
  route(
    'POST',
    '/device-s/device-alert/list',
    { query: takesPage, body: record({ ...filter, deviceId: id }) },
    ({ account, ...listing }) => {
      const { device } = findDevice(listing.body.deviceId, 'NO_DEVICE_EXISTS');
      deviceFor(account, device.id, 'seeAlarms');
      return pageOf(
        alarms.current.filter((alarm) => alarm.device === device),
        listing,
      );
    },
  ),
  route(
    'GET',
    '/device-s/device-alert/detail/:alarmId',
    { query: record({ language: text, timeZone: maybe(text) }) },
    ({ account, params, language }) => {
      const alarm = alarms.current.find((each) => String(each.id) === params.alarmId);
      if (!alarm) return refuse(412, 'NOT_EXIST');
      deviceFor(account, alarm.device.id, 'seeAlarms');
      const { description, reason, solution } = alarm.kind;
      return {
        alertHistoryDto: {
          customAlertConfigDisplay: { description: description[language] },
          customAlertConfigDisplayReason: reason
            ? [{ reason: reason[language], solution: solution?.[language] }]
            : [],
        },
      };
    },
  ),
  route('POST', '/device-s/device/alert/timeline', takesDay, ({ account, body }) => {
    const { house, device } = deviceFor(account, body.deviceId, 'seeAlarms');
    const isThatDay = (time: number) =>
      DateTime.fromSeconds(time, { zone: house.region.timezone }).toISODate() === body.alertDay;
    return alarms.current
      .filter((alarm) => alarm.device === device && String(alarm.kind.ruleId) === body.ruleId)
      .filter(({ start }) => isThatDay(start))
      .map(({ start, end }) => ({ alertTime: start, endTime: end ?? null }));
  }),
];
