import { IANAZone } from 'luxon';

/** Five minutes in seconds: the interval at which a house's data are kept. */
export const SLOT = 300;

export interface CalendarDay {
  year: number;
  month: number;
  day: number;
  /** 0 is Sunday. */
  weekday: number;
  /** Epoch seconds of midnight. A day on which the clocks change is an hour longer or shorter. */
  start: number;
  end: number;
}

export interface Calendar {
  at(index: number): CalendarDay;
  /** Number of the day that holds a time; -1 before the first. */
  indexOf(time: number): number;
}

/** The days of a time zone, counted from a first one ("2024-05-07"). */
export function calendar(zone: string, first: string): Calendar {
  const clock = IANAZone.create(zone);
  const offsetAt = (time: number) => clock.offset(time * 1000) * 60;
  const origin = Date.parse(`${first}T00:00Z`) / 1000;
  let offset = offsetAt(origin);
  const midnights: number[] = [];
  const days: CalendarDay[] = [];

  function midnight(index: number): number {
    for (let next = midnights.length; next <= index; next += 1) {
      const wall = origin + next * 86400;
      const earlier = offset;
      offset = offsetAt(wall - earlier);
      // If the clock skips midnight, the day starts after the gap.
      const isJump = offset !== earlier && offsetAt(wall - offset) !== offset;
      midnights.push(wall - (isJump ? earlier : offset));
    }
    return midnights[index]!;
  }

  function at(index: number): CalendarDay {
    for (let next = days.length; next <= index; next += 1) {
      const date = new Date((origin + next * 86400) * 1000);
      days.push({
        year: date.getUTCFullYear(),
        month: date.getUTCMonth() + 1,
        day: date.getUTCDate(),
        weekday: date.getUTCDay(),
        start: midnight(next),
        end: midnight(next + 1),
      });
    }
    return days[index]!;
  }

  function indexOf(time: number): number {
    if (time < midnight(0)) return -1;
    let index = Math.max(0, Math.floor((time - midnight(0)) / 86400) - 1);
    while (midnight(index + 1) <= time) index += 1;
    return index;
  }

  return { at, indexOf };
}
