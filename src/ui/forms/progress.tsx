import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { setFontSizeWithOutFontScale } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk, toReadable } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import { SubText } from '../text/SubText';

const countTo = (total: number) => Array.from({ length: total }, (_, position) => position + 1);

export interface StepProgressBarProps {
  /** Current step, for screen readers. */
  label: string;
  total?: number;
  /** Number of completed steps. */
  current?: number;
  style?: StyleProp<ViewStyle>;
}

/** Progress of a form with several pages. */
export function StepProgressBar({ label, total = 1, current = 0, style }: StepProgressBarProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemax={total}
      aria-valuenow={Math.min(current, total)}
      aria-valuetext={`${Math.min(current, total)} / ${total}`}
      style={[styles.bar, style]}
    >
      {countTo(total).map((step) => (
        <View
          key={step}
          style={[
            styles.segment,
            { backgroundColor: step <= current ? toInk(appColor.mainTheme, appColor) : appColor.card_line },
          ]}
        />
      ))}
    </View>
  );
}

export interface HorizontalProgressLineProps {
  /** Current step, for screen readers. */
  label: string;
  total?: number;
  /** Current step, counted from 1. */
  progress?: number;
  style?: StyleProp<ViewStyle>;
}

/** Numbered steps. Completed ones have a tick. */
export function HorizontalProgressLine({
  label,
  total = 3,
  progress = 1,
  style,
}: HorizontalProgressLineProps) {
  const { appColor } = useUserInterfaceStyle();
  const reached = toReadable(appColor.status_success, appColor.basic_white);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemax={total}
      aria-valuenow={progress}
      aria-valuetext={`${progress} / ${total}`}
      style={[styles.line, style]}
    >
      {countTo(total).map((step) => {
        const isReached = step <= progress;
        const color = isReached ? reached : appColor.input_stroke;
        return [
          step > 1 && <View key={`to ${step}`} style={[styles.connector, { backgroundColor: color }]} />,
          <View
            key={step}
            style={[styles.circle, { borderColor: color }, isReached && { backgroundColor: color }]}
          >
            {step < progress ? (
              <Icon name="danxuan" size={12} color={appColor.basic_white} />
            ) : (
              <SubText preset="caption" tone={isReached ? 'inverse' : 'quiet'} style={styles.number}>
                {step}
              </SubText>
            )}
          </View>,
        ];
      })}
    </View>
  );
}

const CIRCLE = 20;
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: space.xs },
  segment: { flex: 1, height: 4, borderRadius: radius.round },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  connector: { flex: 1, height: 1 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: radius.round,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Fixed size, because the circles do not grow with the user's text size.
  number: { fontSize: setFontSizeWithOutFontScale(12), lineHeight: undefined },
});
