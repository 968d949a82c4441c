import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { getDisplayDateFormatter } from '@/core/settings';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { addDays, type DateComponent, parseDateComponent, parseWeek } from '@/core/values/dates';
import { TouchableIconFont } from '../controls/buttons';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { SubText, TextWeight } from '../text/SubText';
import { DateTabBar } from './DateTabBar';
import type { PeriodDate } from './periodDates';

export interface DateBarProps {
  /** Omit it for a compact bar with the date only. */
  periodList?: readonly PeriodType[];
  selectedPeriod: PeriodType;
  date?: PeriodDate | null;
  /** Shown for a total, such as its years. */
  totalDateText?: string;
  leftArrowEnable?: boolean;
  rightArrowEnable?: boolean;
  onPeriodChange?(period: PeriodType): void;
  /** Called by the arrows with the new date. */
  onDateChange?(date: PeriodDate, period: PeriodType): void;
  /** Opens a date picker. Not used for a total. */
  onDatePress?(): void;
  /** Puts both parts into one line, for landscape screens. */
  isInline?: boolean;
  style?: StyleProp<ViewStyle>;
}

const isWhole = (date: PeriodDate): date is DateComponent => Boolean(date.year && date.month && date.day);

/** Returns the previous or next period. Null if the date is incomplete. */
export function moveDate(date: PeriodDate, period: PeriodType, direction: 1 | -1): PeriodDate | null {
  const { year, month } = date;
  if (!year) return null;
  switch (period.key) {
    case PeriodType.Year.key:
      return { year: year + direction, month: null, day: null };
    case PeriodType.Month.key: {
      if (!month) return null;
      const months = year * 12 + month - 1 + direction;
      return { year: Math.floor(months / 12), month: (months % 12) + 1, day: null };
    }
    default:
      if (!isWhole(date)) return null;
      return addDays(date, direction * (period.key === PeriodType.Week.key ? 7 : 1));
  }
}

function getText(date: PeriodDate | null | undefined, period: PeriodType, totalDateText?: string): string {
  const { DATE, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  if (period.key === PeriodType.Total.key && totalDateText) return totalDateText;
  if (!date) return AppConfig.NO_DATA_SHOW;
  if (period.key === PeriodType.Total.key) return `${date.startYear} - ${date.endYear}`;
  if (period.key === PeriodType.Week.key && isWhole(date)) return parseWeek(date);
  const patterns: Partial<Record<PeriodType['key'], string>> = { MONTH: YEAR_MONTH, YEAR: YYYY };
  return parseDateComponent(date, patterns[period.key] ?? DATE);
}

/** Chooses the period of a chart: its length, and steps back and forward. */
export function DateBar({
  periodList,
  selectedPeriod,
  date,
  totalDateText,
  leftArrowEnable = true,
  rightArrowEnable = true,
  onPeriodChange,
  onDateChange,
  onDatePress,
  isInline,
  style,
}: DateBarProps) {
  const isTotal = selectedPeriod.key === PeriodType.Total.key;
  const step = (direction: 1 | -1) => () => {
    const next = date && moveDate(date, selectedPeriod, direction);
    if (next) onDateChange?.(next, selectedPeriod);
  };
  // The names of the periods get a line of their own where they would have less than this.
  const room = isInline && [styles.room, { flexBasis: 12 * setFontSize(14) }];
  return (
    <View style={[styles.bar, isInline && styles.inline, room, style]}>
      {periodList && (
        <View style={room}>
          <DateTabBar
            tabs={periodList.map(({ title }) => i18nt(title))}
            selectedIndex={periodList.findIndex(({ key }) => key === selectedPeriod.key)}
            onTabPress={(index) => periodList[index] && onPeriodChange?.(periodList[index])}
          />
        </View>
      )}
      <View style={[styles.line, periodList && styles.wideLine]}>
        <TouchableIconFont
          name="fanhui"
          label={i18nt('own_earlier')}
          size={20}
          interval={0}
          disabled={isTotal || !leftArrowEnable}
          onPress={step(-1)}
        />
        <SubTouchableOpacity
          disabled={isTotal || !onDatePress}
          onPress={onDatePress}
          style={[styles.date, periodList && styles.wideDate]}
        >
          <SubText preset="figureSmall" weight={TextWeight.MEDIUM} style={styles.dateText}>
            {getText(date, selectedPeriod, totalDateText)}
          </SubText>
        </SubTouchableOpacity>
        <TouchableIconFont
          name="huisejiantou1"
          label={i18nt('own_later')}
          size={20}
          interval={0}
          disabled={isTotal || !rightArrowEnable}
          onPress={step(1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: space.xs },
  // Tablets show it upright, too, where a narrow window has no room for both.
  inline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.m,
  },
  /** With `flexShrink` instead of a greatest width, lines would only wrap in browsers. */
  room: { flexGrow: 1, maxWidth: '100%' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  wideLine: { gap: space.s },
  /** With large type a week wraps to two lines, so that the arrows stay visible. */
  date: { flexShrink: 1, minHeight: TOUCH_SIZE, justifyContent: 'center' },
  wideDate: { paddingHorizontal: space.s },
  dateText: { textAlign: 'center' },
});
