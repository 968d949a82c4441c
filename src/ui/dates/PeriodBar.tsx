import { memo, useRef } from 'react';
import { PeriodType } from '@/config/enums';
import { addDays, type DateComponent, getTodayComponent, type ZoneName } from '@/core/values/dates';
import { DateBar, type DateBarProps } from './DateBar';
import { type DatePickerHandle, DatePickerModalView } from './DatePickerModalView';
import { DatePickerType } from './datePickerRules';

const MODES: Partial<Record<PeriodType['key'], DatePickerType>> = {
  MONTH: DatePickerType.YEAR_MONTH,
  YEAR: DatePickerType.YEAR,
};

export interface PeriodBarProps extends Omit<DateBarProps, 'onDatePress'> {
  timezone?: ZoneName;
  /** Latest day that can be chosen. Default: today. */
  newestDay?: DateComponent;
}

/** A date bar with a date picker. */
export const PeriodBar = memo(function PeriodBar({ timezone, newestDay, ...bar }: PeriodBarProps) {
  const { selectedPeriod, date, onDateChange } = bar;
  const picker = useRef<DatePickerHandle>(null);
  const pick = () => {
    const latest = newestDay ?? getTodayComponent(timezone);
    picker.current?.showPicker({
      mode: MODES[selectedPeriod.key] ?? DatePickerType.YEAR_MONTH_DAY,
      maxDate: selectedPeriod.key === PeriodType.Week.key ? addDays(latest, -6) : latest,
      date,
    });
  };
  return (
    <>
      <DateBar {...bar} onDatePress={date ? pick : undefined} />
      <DatePickerModalView
        ref={picker}
        onConfirmPress={(picked) => 'year' in picked && onDateChange?.(picked, selectedPeriod)}
      />
    </>
  );
});
