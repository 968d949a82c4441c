import { anything, filled, list, maybe, number, oneOf, record, table, text } from '../check';
import { route } from '../route';

/** Switches, and reports that the service only stores. */
export const support = [
  route('GET', '/backyard-s/config/function/enable', { isOpen: true }, () => ({ phone_registration: 'on' })),
  route('GET', '/backyard-s/config/slide-verify/enable', { isOpen: true }, () => false),
  route('GET', '/announcement-s/config/gee-test/enable', { isOpen: true }, () => false),
  // There are no advertisements.
  route('GET', '/ad/advert/api/search', { isOpen: true, query: table }, () => []),
  route('POST', '/backyard-s/wifi/config/add-log', { body: list(table) }, () => ({})),
  route(
    'POST',
    '/log-s/log/info',
    {
      body: record({
        platform: oneOf('QUORVEL_INTELLGENT'),
        client: text,
        version: text,
        scenario: text,
        occurTime: number,
        data: anything,
      }),
    },
    () => ({}),
  ),
  route(
    'POST',
    '/user-s/acc/feedback',
    {
      body: record({
        appLan: text,
        appVersion: text,
        deviceType: text,
        systemVersion: text,
        origin: oneOf('QUORVEL_INTELLGENT'),
        stationId: maybe(anything),
        des: filled,
        image: maybe(text),
      }),
    },
    () => ({}),
  ),
  route('GET', '/user-s/acc/nps/trigger/status', {}, () => ({ nextTriggerTime: null })),
  route('POST', '/user-s/acc/nps/trigger', {}, () => ({})),
  route('POST', '/user-s/acc/nps/save', { body: record({ appVersion: text, score: number }) }, () => ({})),
];
