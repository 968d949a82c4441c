import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PeriodType } from '../../../config/enums';
import { i18nt } from '../../../core/i18n';
import { getDisplayDateFormatter } from '../../../core/settings';
import { TOUCH_SIZE } from '../../../core/theme/layout';
import { type DateComponent, parseDateComponent } from '../../../core/values/dates';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { moveDate } from '../../../ui/dates/DateBar';
import { type DatePickerHandle, DatePickerModalView } from '../../../ui/dates/DatePickerModalView';
import { DatePickerType } from '../../../ui/dates/datePickerRules';
import { comparePeriods, type PeriodDate } from '../../../ui/dates/periodDates';
import { SubText } from '../../../ui/text/SubText';

const FIRST_YEAR = 2020;
const MODES: Partial<Record<PeriodType['key'], DatePickerType>> = {
  DAY: DatePickerType.YEAR_MONTH_DAY,
  MONTH: DatePickerType.YEAR_MONTH,
  YEAR: DatePickerType.YEAR,
};

interface DateExchangeBarProps {
  period: PeriodType;
  /** All dates are in the time zone of the house. */
  date: DateComponent;
  newestDay: DateComponent;
  onDateChange(date: PeriodDate): void;
}

/** Steps from day to day, month to month, year to year, or to a date from the picker. */
export function DateExchangeBar({ period, date, newestDay, onDateChange }: DateExchangeBarProps) {
  const picker = useRef<DatePickerHandle>(null);
  const { DATE, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  const mode = MODES[period.key];
  const patterns: Partial<Record<PeriodType['key'], string>> = { DAY: DATE, MONTH: YEAR_MONTH };
  const text = mode
    ? parseDateComponent(date, patterns[period.key] ?? YYYY)
    : `${FIRST_YEAR} - ${newestDay.year}`;
  const step = (direction: 1 | -1) => () => {
    const next = moveDate(date, period, direction);
    if (next) onDateChange(next);
  };
  return (
    <View style={styles.bar}>
      <TouchableIconFont
        name="fanhui"
        label={i18nt('back')}
        size={20}
        interval={0}
        disabled={period.key === PeriodType.Total.key}
        onPress={step(-1)}
      />
      <SubTouchableOpacity
        disabled={!mode}
        onPress={() => picker.current?.showPicker({ mode, maxDate: newestDay, date })}
        style={styles.date}
      >
        <SubText preset="figureSmall">{text}</SubText>
      </SubTouchableOpacity>
      <TouchableIconFont
        name="huisejiantou1"
        label={i18nt('next')}
        size={20}
        interval={0}
        disabled={comparePeriods(period, date, newestDay) >= 0}
        onPress={step(1)}
      />
      <DatePickerModalView
        ref={picker}
        onConfirmPress={(picked) => 'year' in picked && onDateChange(picked)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  date: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
