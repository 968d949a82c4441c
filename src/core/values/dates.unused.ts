import {
  addDays,
  type DateComponent,
  getDateComponent,
  getTodayComponent,
  houseZone,
  readClock,
  type TimeValue,
} from './dates';
import type { ZoneName } from './zones';

export const normalizeDateTime4Second = <T>(time: T): T | number =>
  typeof time === 'number' && time !== 0 && String(time).length >= 13 ? Math.trunc(time / 1000) : time;

export const getYesterdayComponent = (zone?: ZoneName): DateComponent => addDays(getTodayComponent(zone), -1);

export const sixDayComponentBeforeDate = (date?: TimeValue | null, zone?: ZoneName): DateComponent =>
  addDays(getDateComponent(date ?? Date.now(), zone), -6);

export const sixDayComponentAfterDate = (date?: TimeValue | null, zone?: ZoneName): DateComponent =>
  addDays(getDateComponent(date ?? Date.now(), zone), 6);

export function getTimeComponent(time?: TimeValue | null, zone?: ZoneName) {
  if (time == null) return { hour: null, minute: null, second: null };
  const { hour, minute, second } = readClock(time, houseZone(zone));
  return { hour, minute, second };
}

const movePhoneDate = (date: Date | number, days: number): Date => {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
};

export const getYesterday = (): Date => movePhoneDate(Date.now(), -1);
export const sevenDayBeforeDate = (date: Date | number = Date.now()): Date => movePhoneDate(date, -7);
export const sevenDayAfterDate = (date: Date | number = Date.now()): Date => movePhoneDate(date, 7);
export const sixDayBeforeDate = (date: Date | number = Date.now()): Date => movePhoneDate(date, -6);
export const sixDayAfterDate = (date: Date | number = Date.now()): Date => movePhoneDate(date, 6);

export const genDateTimeByYMD = (year = 1970, month = 1, day = 1): Date => new Date(year, month - 1, day);
