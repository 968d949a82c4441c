import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../core/theme';
import { TouchableIconFont } from './buttons';
import { HorizontalDivideLine } from './dividers';
import type { GlyphName } from './glyphs';
import { space, TOUCH_SIZE } from './layout';
import { NavigationBack } from './NavigationBack';
import { SubText } from './SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';
import { SafeAreaTopView } from './safeArea';

export interface CommonHeaderViewProps {
  title?: string;
  /** Called in place of going back. */
  onBackPress?(): void;
  /** A plain text in place of the back button. */
  leftText?: string;
  /** A button at the right; `rightText` then is what screen readers say for it. */
  rightIcon?: GlyphName;
  /** A text button at the right. */
  rightText?: string;
  onRightPress?(): void;
  /** Whether the button at the right acts. */
  rightEnable?: boolean;
  /** The colour of the page unless given. */
  bgColor?: string;
  hasBottomLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The top of a screen that draws its own header; the title stays in the middle whatever stands beside it. */
export function CommonHeaderView({
  title,
  onBackPress,
  leftText,
  rightIcon,
  rightText,
  onRightPress,
  rightEnable = true,
  bgColor,
  hasBottomLine,
  style,
}: CommonHeaderViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={{ backgroundColor: bgColor ?? appColor.background_default }}>
      <SafeAreaTopView />
      <View style={[styles.row, style]}>
        <View style={styles.side}>
          {leftText ? (
            <SubText tone="normal" style={styles.leftText}>
              {leftText}
            </SubText>
          ) : (
            <NavigationBack onBack={onBackPress} />
          )}
        </View>
        <SubText preset="headline" role="heading" style={styles.title}>
          {title}
        </SubText>
        <View style={[styles.side, styles.right]}>
          {rightIcon ? (
            <TouchableIconFont
              name={rightIcon}
              label={rightText ?? title ?? ''}
              onPress={onRightPress}
              disabled={!rightEnable}
            />
          ) : (
            Boolean(rightText) && (
              <SubTouchableOpacity
                onPress={onRightPress}
                disabled={!rightEnable}
                style={[styles.rightText, !rightEnable && styles.disabled]}
              >
                <SubText tone="accent" style={styles.rightLabel}>
                  {rightText}
                </SubText>
              </SubTouchableOpacity>
            )
          )}
        </View>
      </View>
      {hasBottomLine && <HorizontalDivideLine />}
    </View>
  );
}

const SIDE_WIDTH = 64;
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  side: { flexGrow: 1, flexBasis: SIDE_WIDTH, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end', paddingRight: space.s },
  title: { flexShrink: 1, textAlign: 'center' },
  leftText: { paddingLeft: space.l },
  rightText: { minHeight: TOUCH_SIZE, paddingHorizontal: space.s, justifyContent: 'center' },
  rightLabel: { textAlign: 'right' },
  disabled: { opacity: 0.4 },
});
