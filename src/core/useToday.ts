import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { clockLead } from './clock';
import {
  addDays,
  compareYearMonthDay,
  type DateComponent,
  getDateComponent,
  getTodayComponent,
  getZeroClockTimestamp,
  type ZoneName,
} from './values/dates';

/** Returns the current day in a time zone. Re-renders the view when the next day begins. */
export function useToday(timezone?: ZoneName): DateComponent {
  const [today, setToday] = useState(() => getTodayComponent(timezone));
  const lead = clockLead.useValue() ?? 0;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      const now = Date.now() - lead;
      const day = getDateComponent(now, timezone);
      setToday((known) => (compareYearMonthDay(known, day) === 0 ? known : day));
      const next = addDays(day, 1);
      const wait = getZeroClockTimestamp(next.year, next.month, next.day, timezone) * 1000 - now;
      timer = setTimeout(look, Math.max(1000, wait));
    };
    look();
    // A sleeping phone runs no timers.
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    return () => {
      clearTimeout(timer);
      foreground.remove();
    };
  }, [timezone, lead]);
  return today;
}
