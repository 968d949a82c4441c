import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { getDateFormatType } from '@/core/settings';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { SubText } from '../text/SubText';
import {
  createPicker,
  DatePickerType,
  type MaxDate,
  type PickerColumn,
  type PickerResult,
  type PickerStart,
} from './datePickerRules';
import { Wheel } from './Wheel';

const LABELS: Record<Exclude<PickerColumn['field'], 'half'>, TextKey> = {
  year: 'date_year',
  month: 'date_month',
  day: 'date_day',
  hour: 'own_hour',
  minute: 'own_minute',
};
const getLabel = ({ field, options }: PickerColumn) =>
  field === 'half' ? options.map(({ text }) => text).join(' / ') : i18nt(LABELS[field]);

export interface DatePickerViewProps {
  type?: DatePickerType;
  /** Initial value. Missing parts come from the current time. */
  start?: PickerStart;
  /** Latest day that can be chosen. */
  maxDate?: MaxDate;
  /** Called with a date in date modes, with a time in time modes. */
  onDateChange(result: PickerResult): void;
}

/** Wheels for a date or a time, in the user's order, with a button to confirm. */
export function DatePickerView({
  type = DatePickerType.YEAR_MONTH_DAY,
  start = {},
  maxDate,
  onDateChange,
}: DatePickerViewProps) {
  const picker = createPicker(type, maxDate, getDateFormatType());
  const [value, setValue] = useState(() => picker.start(start));
  return (
    <>
      <View style={styles.wheels}>
        {picker.getColumns(value).map((column) => (
          <View key={column.field} style={styles.column}>
            <SubText aria-hidden preset="caption" style={styles.label}>
              {getLabel(column)}
            </SubText>
            <Wheel
              {...column}
              label={getLabel(column)}
              onChange={(picked) => setValue((present) => picker.turn(present, column.field, picked))}
            />
          </View>
        ))}
      </View>
      <SubmitButton title={i18nt('confirm')} onPress={() => onDateChange(picker.getResult(value))} />
    </>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: space.s },
  column: { flex: 1, gap: space.xs },
  label: { textAlign: 'center' },
});
