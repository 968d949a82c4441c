import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import {
  addDays,
  compareYearMonthDay,
  type DateComponent,
  getTodayComponent,
  getZeroClockTimestamp,
  type ZoneName,
} from './values/dates';

/** Returns the current day in a time zone. Re-renders the view when the next day begins. */
export function useToday(timezone?: ZoneName): DateComponent {
  const [today, setToday] = useState(() => getTodayComponent(timezone));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      const now = getTodayComponent(timezone);
      setToday((known) => (compareYearMonthDay(known, now) === 0 ? known : now));
      const { year, month, day } = addDays(now, 1);
      const wait = getZeroClockTimestamp(year, month, day, timezone) * 1000 - Date.now();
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
  }, [timezone]);
  return today;
}
