import { DateTime } from 'luxon';
import type { Account } from '../account/accounts';
import { id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { pageOf } from '../paging';
import { type Call, refuse, route } from '../route';
import { deviceFor, houseFor, may } from '../world/access';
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

function sortedPage(wanted: Alarm[], query: Listing['query'], language: Call['language']) {
  const sorted = query['order.direction'] === 'DESC' ? wanted.toReversed() : wanted;
  return pageOf(
    sorted.map((alarm) => rowOf(alarm, language)),
    query,
  );
}

/** Returns one page of the matching alarms, by default the newest first. */
function filteredPage(all: Alarm[], { query, body, language }: Listing) {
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
  return sortedPage(wanted, query, language);
}

const isOf = (house: House) => {
  const devices = new Set(house.devices);
  return ({ device }: Alarm) => devices.has(device);
};

const takesDay = { body: record({ ruleId: id, deviceId: id, alertDay: text }) };

const alarmsOf = ({ deviceId, ruleId }: { deviceId: string; ruleId: string }) =>
  alarms.current.filter(
    ({ device, kind }) => String(device.id) === deviceId && String(kind.ruleId) === ruleId,
  );

const explain = ({ kind: { description, reason, solution } }: Alarm, language: Call['language']) => ({
  alertHistoryDto: {
    customAlertConfigDisplay: { description: description[language] },
    customAlertConfigDisplayReason: reason
      ? [{ reason: reason[language], solution: solution?.[language] }]
      : [],
  },
});

const search = {
  language: text,
  startTime: maybe(number),
  endTime: maybe(number),
  name: maybe(text),
  levelList: maybe(list(number)),
  influenceList: maybe(list(number)),
  deviceIdList: maybe(list(id)),
  deviceType: maybe(id),
  powerTypeList: maybe(list(text)),
};
const takesSearch = record(search);

const isFound = ({ device, kind, start }: Alarm, wanted: ReturnType<typeof takesSearch>) =>
  start >= (wanted.startTime ?? start) &&
  start <= (wanted.endTime ?? start) &&
  Object.values(kind.name).some((name) => name.includes(wanted.name ?? '')) &&
  (wanted.levelList?.includes(kind.level) ?? true) &&
  (wanted.influenceList?.includes(kind.influence) ?? true) &&
  (wanted.deviceIdList?.includes(String(device.id)) ?? true) &&
  String(DEVICE_TYPES[device.type]) === (wanted.deviceType ?? String(DEVICE_TYPES[device.type]));

const visibleTo = (account: Account) =>
  houses.current
    .filter((house) => may(account, house.id, 'seeAlarms'))
    .flatMap((house) => alarms.current.filter(isOf(house)))
    .sort((a, b) => a.start - b.start);

export const deviceAlarms = [
  route(
    'POST',
    '/maintain-s/operating/station/alert',
    { query: takesPage, body: record({ ...filter, needReason: truth, stationId: id }) },
    ({ account, ...listing }) =>
      filteredPage(
        alarms.current.filter(isOf(houseFor(account, listing.body.stationId, 'seeAlarms'))),
        listing,
      ),
  ),
  route(
    'POST',
    '/device-s/device-alert/list',
    { query: takesPage, body: record({ ...filter, deviceId: id }) },
    ({ account, ...listing }) => {
      const { device } = findDevice(listing.body.deviceId, 'NO_DEVICE_EXISTS');
      deviceFor(account, device.id, 'seeAlarms');
      return filteredPage(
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
      return explain(alarm, language);
    },
  ),
  ...['/device-s/device/alert', '/maintain-s/operating/alert'].flatMap((path) => [
    route('POST', `${path}/timeline`, takesDay, ({ account, body }) => {
      const { house } = deviceFor(account, body.deviceId, 'seeAlarms');
      const isThatDay = (time: number) =>
        DateTime.fromSeconds(time, { zone: house.region.timezone }).toISODate() === body.alertDay;
      return alarmsOf(body)
        .filter(({ start }) => isThatDay(start))
        .map(({ start, end }) => ({ alertTime: start, endTime: end ?? null }));
    }),
    route(
      'POST',
      `${path}/detail`,
      { body: record({ ruleId: id, deviceId: id, language: text }) },
      ({ account, body, language }) => {
        deviceFor(account, body.deviceId, 'seeAlarms');
        return explain(alarmsOf(body)[0] ?? refuse(412, 'NOT_EXIST'), language);
      },
    ),
  ]),
  route(
    'POST',
    '/maintain-s/operating/alert/search',
    {
      query: takesPage,
      body: record({
        ...search,
        plantId: maybe(id),
        plantIdList: maybe(list(id)),
        groupIdList: maybe(list(id)),
      }),
    },
    ({ account, query, body, language }) =>
      sortedPage(
        visibleTo(account).filter((alarm) => {
          const houseId = houseOf(alarm)?.id ?? '';
          return (
            isFound(alarm, body) &&
            houseId === (body.plantId ?? houseId) &&
            (body.plantIdList?.includes(houseId) ?? true)
          );
        }),
        query,
        language,
      ),
  ),
  route(
    'POST',
    '/device-s/device/alert/list',
    { query: takesPage, body: record({ ...search, productId: maybe(text) }) },
    ({ account, query, body, language }) =>
      sortedPage(
        visibleTo(account).filter(
          (alarm) =>
            isFound(alarm, body) && alarm.device.productId === (body.productId ?? alarm.device.productId),
        ),
        query,
        language,
      ),
  ),
];
