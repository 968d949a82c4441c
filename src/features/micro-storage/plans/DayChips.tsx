import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSizeWithOutFontScale } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import {
  parseWeekDayLabelByDay,
  parseWeekDayList4Plan,
  parseWeekDayShortLabelByDay,
} from '@/domain/micro-storage/plans/weekDays';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubText, TextWeight } from '@/ui/text/SubText';

interface DayChipsProps {
  chosen: number[];
  /** Days that already have a plan are marked with a dot. */
  planned: number[];
  onPress(day: number): void;
}

/** Chooses weekdays. */
export function DayChips({ chosen, planned, onPress }: DayChipsProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View role="group" aria-label={i18nt('device_micro_storage_cd_set_6')} style={styles.week}>
      {parseWeekDayList4Plan().map((day) => {
        const isOn = chosen.includes(day);
        const ground = isOn ? toReadable(appColor.mainTheme, appColor.basic_white) : appColor.card_bg_1;
        return (
          <SubTouchableOpacity
            key={day}
            role="checkbox"
            aria-checked={isOn}
            aria-label={parseWeekDayLabelByDay(day)}
            interval={0}
            onPress={() => onPress(day)}
            style={[styles.day, { backgroundColor: ground }]}
          >
            <SubText
              numberOfLines={1}
              weight={isOn ? TextWeight.MEDIUM : TextWeight.NORMAL}
              color={isOn ? appColor.basic_white : appColor.text_body}
              style={styles.name}
            >
              {parseWeekDayShortLabelByDay(day)}
            </SubText>
            {!isOn && planned.includes(day) && (
              <View style={[styles.dot, { backgroundColor: appColor.mainTheme }]} />
            )}
          </SubTouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  day: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Fixed size, because the circles do not grow with the text.
  name: { fontSize: setFontSizeWithOutFontScale(13), lineHeight: undefined },
  dot: { position: 'absolute', bottom: space.xs + 1, width: 6, height: 6, borderRadius: radius.round },
});
