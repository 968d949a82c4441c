/*
 * Renders one period as two pressable halves, start and end, with a dash between them. It keeps no
 * state of its own: a press only tells the parent which half was touched, and a changed time comes
 * back through the range prop.
 */
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { parseShownDayTimeValue } from '@/core/values/dayTimes';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubText } from '@/ui/text/SubText';
import type { TimeField } from './editing';
import { RANGE_ENDS } from './HourPicker';

interface RangeFieldProps {
  range: DayPlanPeriod;
  onPress(field: TimeField): void;
}

/** Shows a range of hours. Each half opens its own picker. */
export function RangeField({ range, onPress }: RangeFieldProps) {
  const { appColor } = useUserInterfaceStyle();
  // Called once for each half, so both share one layout. The field name selects the label, the
  // displayed time and the value given to onPress.
  const end = (field: TimeField) => {
    // The result is used as text and as a flag: a falsy value turns the tone quiet and leaves the
    // text to its placeholder.
    const time = parseShownDayTimeValue(range[field]);
    return (
      <SubTouchableOpacity
        aria-label={`${i18nt(RANGE_ENDS[field])} ${time}`}
        onPress={() => onPress(field)}
        style={styles.end}
      >
        <SubText preset="figureSmall" tone={time ? 'strong' : 'quiet'} shouldShowPlaceholder>
          {time}
        </SubText>
      </SubTouchableOpacity>
    );
  };
  return (
    <View style={[styles.field, { backgroundColor: appColor.card_bg_2 }]}>
      {end('startTime')}
      <SubText aria-hidden preset="note">
        -
      </SubText>
      {end('endTime')}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
  },
  end: {
    flexGrow: 1,
    minWidth: 60,
    minHeight: TOUCH_SIZE + space.xs,
    paddingHorizontal: space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
