import { runInThisContext } from 'node:vm';
import { PeriodType } from '@/config/enums';
import { setGlobal24HourMode } from '../settings';
import {
  addDays,
  checkDateMoreEnable,
  compareYearMonth,
  compareYearMonthDay,
  getCurrentDateOffsetDay,
  getDateComponent,
  getDaysInOneMonth,
  getTodayComponent,
  getZeroClockTimestamp,
  parseAmPmTime,
  parseDate,
  parseDateComponent,
  parseDateTimeShownValue,
  parseTimeZoneShownValue,
  parseWeek,
  toSeconds,
} from './dates';
import {
  getTimeComponent,
  getYesterdayComponent,
  sixDayAfterDate,
  sixDayComponentBeforeDate,
} from './dates.unused';

const seconds = (iso: string) => Date.parse(iso) / 1000;
const day = (text: string) => {
  const [year, month, date] = text.split('-').map(Number);
  return { year: year!, month: month!, day: date! };
};
/** Jest gives tests a copy of the environment, which the clock does not read. */
const setPhoneZone = (zone: string) => runInThisContext(`process.env.TZ = '${zone}'`);

const phoneZone = process.env.TZ ?? 'UTC';
beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2023-11-15T12:00:00Z') });
  setPhoneZone('Asia/Shanghai');
});
afterEach(() => {
  setGlobal24HourMode(true);
  jest.useRealTimers();
});
afterAll(() => setPhoneZone(phoneZone));

test.each`
  instant                   | zone              | pattern               | in24                  | in12
  ${'2023-11-14T22:13:20Z'} | ${'Europe/Paris'} | ${undefined}          | ${'2023/11/14 23:13'} | ${'2023/11/14 11:13 PM'}
  ${'2023-11-14T22:13:20Z'} | ${'PRC'}          | ${undefined}          | ${'2023/11/15 06:13'} | ${'2023/11/15 06:13 AM'}
  ${'2023-11-14T16:00:00Z'} | ${'PRC'}          | ${undefined}          | ${'2023/11/15 00:00'} | ${'2023/11/15 12:00 AM'}
  ${'2023-11-14T16:00:00Z'} | ${undefined}      | ${undefined}          | ${'2023/11/15 00:00'} | ${'2023/11/15 12:00 AM'}
  ${'2023-11-15T11:00:00Z'} | ${'Europe/Paris'} | ${'DD.MM.YYYY HH:mm'} | ${'15.11.2023 12:00'} | ${'15.11.2023 12:00 PM'}
  ${'2023-11-14T22:13:20Z'} | ${'Europe/Paris'} | ${'MM/DD/YYYY HH:mm'} | ${'11/14/2023 23:13'} | ${'11/14/2023 11:13 PM'}
  ${'2023-11-15T11:00:00Z'} | ${null}           | ${undefined}          | ${'2023/11/15 19:00'} | ${'2023/11/15 07:00 PM'}
  ${'2023-11-14T22:13:20Z'} | ${'PRC'}          | ${'YYYY/MM/DD'}       | ${'2023/11/15'}       | ${'2023/11/15'}
  ${'2024-03-31T00:59:59Z'} | ${'Europe/Paris'} | ${'HH:mm:ss'}         | ${'01:59:59'}         | ${'01:59:59 AM'}
  ${'2024-03-31T01:00:00Z'} | ${'Europe/Paris'} | ${'HH:mm:ss'}         | ${'03:00:00'}         | ${'03:00:00 AM'}
  ${'2024-10-27T00:59:59Z'} | ${'Europe/Paris'} | ${'HH:mm:ss'}         | ${'02:59:59'}         | ${'02:59:59 AM'}
  ${'2024-10-27T01:00:00Z'} | ${'Europe/Paris'} | ${'HH:mm:ss'}         | ${'02:00:00'}         | ${'02:00:00 AM'}
  ${'2023-12-31T18:15:00Z'} | ${'Asia/Kolkata'} | ${'YYYYMMDD'}         | ${'20231231'}         | ${'20231231'}
`('shows $instant in $zone as $in24 or $in12', ({ instant, zone, pattern, in24, in12 }) => {
  expect(parseDateTimeShownValue(seconds(instant), zone, pattern)).toBe(in24);
  expect(parseDate(Date.parse(instant), zone, pattern)).toBe(in24);
  setGlobal24HourMode(false);
  expect(parseDateTimeShownValue(seconds(instant), zone, pattern)).toBe(in12);
});

test('a missing, zero or unreadable time has no text, and ten characters are seconds', () => {
  expect([0, null, undefined, '', 'soon', Number.NaN].map((time) => parseDateTimeShownValue(time))).toEqual(
    Array(6).fill('--'),
  );
  expect(parseDate(null, 'PRC', undefined, '')).toBe('');
  expect(parseDateTimeShownValue(9_999_999_999, 'PRC', 'YYYY')).toBe('2286');
  expect(parseDateTimeShownValue(10_000_000_000, 'PRC', 'YYYY/MM')).toBe('1970/04');
});

test.each`
  date                                                      | pattern               | in24                  | in12
  ${{ year: 2023, month: 11, day: 5, hour: 15, minute: 7 }} | ${'YYYY/MM/DD HH:mm'} | ${'2023/11/05 15:07'} | ${'2023/11/05 03:07 PM'}
  ${{ year: 2023, month: 1, day: 5, hour: 0, minute: 0 }}   | ${'DD.MM.YYYY HH:mm'} | ${'05.01.2023 00:00'} | ${'05.01.2023 12:00 AM'}
  ${{ year: 2023, month: 1, day: 5, hour: 12, minute: 30 }} | ${'HH:mm'}            | ${'12:30'}            | ${'12:30 PM'}
  ${{ year: 2023, month: 1, day: 5, hour: 9 }}              | ${'YYYY/MM/DD'}       | ${'2023/01/05'}       | ${'2023/01/05'}
  ${{ year: 2023, month: 5, day: 'XX' }}                    | ${'YYYY/MM/DD'}       | ${'2023/05/XX'}       | ${'2023/05/XX'}
  ${{ year: 2023 }}                                         | ${'YYYY/MM'}          | ${'2023/MM'}          | ${'2023/MM'}
  ${null}                                                   | ${'HH:mm'}            | ${'HH:mm'}            | ${'HH:mm'}
`('fills $pattern as $in24 or $in12', ({ date, pattern, in24, in12 }) => {
  expect(parseDateComponent(date, pattern, true)).toBe(in24);
  expect(parseDateComponent(date, pattern, false)).toBe(in12);
});

test('a time that no calendar reaches counts as missing', () => {
  expect([1_782_133_200, '1782133200', 1e21, 'soon', null].map(toSeconds)).toEqual([
    1_782_133_200,
    1_782_133_200,
    null,
    null,
    null,
  ]);
});

test('times of day in the 12-hour form', () => {
  const times = ['00:15', '09:00', '12:00', '13:05', '24:00'];
  expect(times.map((time) => parseAmPmTime(time, false, 0))).toEqual([
    '12:15 AM',
    '09:00 AM',
    '12:00 PM',
    '01:05 PM',
    '12:00 AM',
  ]);
  expect(times.map((time) => parseAmPmTime(time, true, 0))).toEqual(times);
});

test.each`
  now                       | zone                     | today           | yesterday       | sixBefore
  ${'2023-11-14T20:00:00Z'} | ${undefined}             | ${'2023-11-15'} | ${'2023-11-14'} | ${'2023-11-09'}
  ${'2024-03-01T04:30:00Z'} | ${'America/Los_Angeles'} | ${'2024-02-29'} | ${'2024-02-28'} | ${'2024-02-23'}
  ${'2024-03-31T22:30:00Z'} | ${'Europe/Paris'}        | ${'2024-04-01'} | ${'2024-03-31'} | ${'2024-03-26'}
  ${'2024-10-27T22:30:00Z'} | ${'Europe/Paris'}        | ${'2024-10-27'} | ${'2024-10-26'} | ${'2024-10-21'}
  ${'2024-01-01T00:30:00Z'} | ${'Europe/Paris'}        | ${'2024-01-01'} | ${'2023-12-31'} | ${'2023-12-26'}
`('at $now it is $today in $zone', ({ now, zone, today, yesterday, sixBefore }) => {
  jest.setSystemTime(Date.parse(now));
  expect(getTodayComponent(zone)).toEqual(day(today));
  expect(getYesterdayComponent(zone)).toEqual(day(yesterday));
  expect(sixDayComponentBeforeDate(null, zone)).toEqual(day(sixBefore));
});

test.each`
  date            | zone                    | start
  ${'2023-11-15'} | ${undefined}            | ${'2023-11-14T16:00:00Z'}
  ${'2024-03-31'} | ${'Europe/Paris'}       | ${'2024-03-30T23:00:00Z'}
  ${'2024-10-27'} | ${'Europe/Paris'}       | ${'2024-10-26T22:00:00Z'}
  ${'2024-10-28'} | ${'Europe/Paris'}       | ${'2024-10-27T23:00:00Z'}
  ${'2024-04-26'} | ${'Africa/Cairo'}       | ${'2024-04-25T22:00:00Z'}
  ${'2023-11-05'} | ${'America/Havana'}     | ${'2023-11-05T04:00:00Z'}
  ${'2024-01-01'} | ${'Pacific/Kiritimati'} | ${'2023-12-31T10:00:00Z'}
  ${'2024-02-30'} | ${'Europe/Paris'}       | ${'2023-11-15T12:00:00Z'}
  ${'2024-13-01'} | ${'Europe/Paris'}       | ${'2023-11-15T12:00:00Z'}
`('$date begins in $zone at $start', ({ date, zone, start }) => {
  const { year, month, day: dayOfMonth } = day(date);
  expect(getZeroClockTimestamp(year, month, dayOfMonth, zone)).toBe(seconds(start));
});

test.each`
  period              | zone              | shown           | isMore
  ${PeriodType.Day}   | ${'Europe/Paris'} | ${'2023-12-30'} | ${true}
  ${PeriodType.Day}   | ${'Europe/Paris'} | ${'2023-12-31'} | ${false}
  ${PeriodType.Day}   | ${undefined}      | ${'2023-12-31'} | ${true}
  ${PeriodType.Week}  | ${'Europe/Paris'} | ${'2023-12-24'} | ${true}
  ${PeriodType.Week}  | ${'Europe/Paris'} | ${'2023-12-25'} | ${false}
  ${PeriodType.Month} | ${'Europe/Paris'} | ${'2023-12-01'} | ${false}
  ${PeriodType.Month} | ${'PRC'}          | ${'2023-12-01'} | ${true}
  ${PeriodType.Year}  | ${'Europe/Paris'} | ${'2022-12-31'} | ${true}
  ${PeriodType.Year}  | ${'Europe/Paris'} | ${'2023-01-01'} | ${false}
`(
  "on New Year's Eve in $zone, $period.key of $shown may go on: $isMore",
  ({ period, zone, shown, isMore }) => {
    jest.setSystemTime(Date.parse('2023-12-31T17:00:00Z'));
    expect(checkDateMoreEnable(day(shown), period, zone)).toBe(isMore);
    expect(checkDateMoreEnable(undefined, period, zone)).toBe(false);
  },
);

test('steps by calendar days on a phone whose clocks change', () => {
  setPhoneZone('Europe/Paris');
  expect(sixDayAfterDate(new Date(2024, 2, 30))).toEqual(new Date(2024, 3, 5));
  expect(parseDate(new Date(2024, 9, 27, 23, 30))).toBe('2024/10/27 23:30');
  jest.setSystemTime(new Date(2024, 9, 27, 23, 30));
  expect(getCurrentDateOffsetDay(null, 1)).toBe('2024/10/28');
  expect(getCurrentDateOffsetDay('PRC', -1, 'YYYYMMDD')).toBe('20241027');
});

test('a phone that does not know the zone of a house takes its own', () => {
  setPhoneZone('Europe/Kiev');
  jest.setSystemTime(Date.parse('2023-11-15T18:00:00Z'));
  expect(getTodayComponent('Europe/Renamed')).toEqual(day('2023-11-15'));
  expect(parseDate(Date.now(), 'Europe/Renamed') + parseTimeZoneShownValue('Europe/Renamed')).toBe(
    '2023/11/15 20:00 UTC+02:00',
  );
});

test('weeks, months and comparisons', () => {
  expect(parseWeek(day('2023-11-28'))).toBe('2023/11/28 - 2023/12/04');
  expect(parseWeek(null, 'PRC')).toBe('2023/11/15 - 2023/11/21');
  expect(addDays(day('2024-02-28'), 2)).toEqual(day('2024-03-01'));
  expect([getDaysInOneMonth(2024, 2), getDaysInOneMonth(2023, 2), getDaysInOneMonth(2023, 12)]).toEqual([
    29, 28, 31,
  ]);
  expect(compareYearMonthDay(day('2023-12-01'), day('2024-01-01'))).toBe(-1);
  expect(compareYearMonthDay(day('2023-12-02'), day('2023-12-01'))).toBe(1);
  expect(compareYearMonthDay({ year: 2023, month: 12 }, day('2023-12-01'))).toBe(0);
  expect(compareYearMonth(day('2023-12-02'), day('2023-12-01'))).toBe(0);
});

test('reads the time and the current offset of a zone', () => {
  expect(getTimeComponent(Date.parse('2023-11-14T16:00:05Z'))).toEqual({ hour: 0, minute: 0, second: 5 });
  expect(getTimeComponent(null)).toEqual({ hour: null, minute: null, second: null });
  expect(getDateComponent('2023-11-14T16:00:00Z', 'America/St_Johns')).toEqual(day('2023-11-14'));
  expect(
    ['PRC', 'Europe/Paris', 'America/St_Johns', 'UTC', null].map((zone) => parseTimeZoneShownValue(zone)),
  ).toEqual([' UTC+08:00', ' UTC+01:00', ' UTC-03:30', ' UTC+00:00', '--']);
  jest.setSystemTime(Date.parse('2024-07-01T00:00:00Z'));
  expect(parseTimeZoneShownValue('Europe/Paris')).toBe(' UTC+02:00');
});
