import type { PeriodType } from '@/config/enums';
import type { DateComponent } from '@/core/values/dates';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { comparePeriods, type PeriodDate } from '@/ui/dates/periodDates';

const FIRST_YEAR = 2020;

interface DateExchangeBarProps {
  period: PeriodType;
  /** All dates are in the time zone of the house. */
  date: DateComponent;
  newestDay: DateComponent;
  onDateChange(date: PeriodDate): void;
}

/** Steps from day to day, month to month, year to year, or to a date from the picker. */
export const DateExchangeBar = ({ period, date, newestDay, onDateChange }: DateExchangeBarProps) => (
  <PeriodBar
    selectedPeriod={period}
    date={date}
    totalDateText={`${FIRST_YEAR} - ${newestDay.year}`}
    newestDay={newestDay}
    rightArrowEnable={comparePeriods(period, date, newestDay) < 0}
    onDateChange={onDateChange}
  />
);
