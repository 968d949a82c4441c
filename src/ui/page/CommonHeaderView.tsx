import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import type { IconName } from '../icons/icons';
import { SubText } from '../text/SubText';
import { HorizontalDivideLine } from './dividers';
import { NavigationBack } from './NavigationBack';
import { SafeAreaTopView } from './safeArea';

export interface CommonHeaderViewProps {
  title?: string;
  /** Replaces the default action of going back. */
  onBackPress?(): void;
  /** Replaces the back button by a text. */
  leftText?: string;
  /** Adds an icon button at the right. `rightText` is then its label for screen readers. */
  rightIcon?: IconName;
  /** Adds a text button at the right. */
  rightText?: string;
  onRightPress?(): void;
  /** Enables the button at the right. */
  rightEnable?: boolean;
  /** Default: the page's colour. */
  bgColor?: string;
  hasBottomLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface HeaderFrameProps
  extends Pick<CommonHeaderViewProps, 'title' | 'bgColor' | 'hasBottomLine' | 'style'> {
  left?: ReactNode;
  right?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** Shown below the title. */
  children?: ReactNode;
}

/** The title stays centred whatever is beside it, and wraps if necessary. */
export function HeaderFrame({
  title,
  titleStyle,
  left,
  right,
  bgColor,
  hasBottomLine,
  style,
  children,
}: HeaderFrameProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={{ backgroundColor: bgColor ?? appColor.background_default }}>
      <SafeAreaTopView />
      <View style={[styles.row, style]}>
        <View style={styles.side}>{left}</View>
        <View style={styles.middle}>
          {title ? (
            <SubText preset="headline" role="heading" style={[styles.title, titleStyle]}>
              {title}
            </SubText>
          ) : null}
          {children}
        </View>
        <View style={[styles.side, styles.right, Boolean(right) && styles.asWide]}>{right}</View>
      </View>
      {hasBottomLine && <HorizontalDivideLine />}
    </View>
  );
}

/** Header for screens that draw their own. */
export function CommonHeaderView({
  onBackPress,
  leftText,
  rightIcon,
  rightText,
  onRightPress,
  rightEnable = true,
  ...frame
}: CommonHeaderViewProps) {
  const left = leftText ? (
    <SubText tone="normal" style={styles.leftText}>
      {leftText}
    </SubText>
  ) : (
    <NavigationBack onBack={onBackPress} />
  );
  const icon = rightIcon && (
    <TouchableIconFont
      name={rightIcon}
      label={rightText ?? frame.title ?? ''}
      onPress={onRightPress}
      disabled={!rightEnable}
    />
  );
  const text = Boolean(rightText) && (
    <SubTouchableOpacity
      onPress={onRightPress}
      disabled={!rightEnable}
      style={[styles.rightText, !rightEnable && styles.disabled]}
    >
      <SubText tone="accent" style={styles.rightLabel}>
        {rightText}
      </SubText>
    </SubTouchableOpacity>
  );
  return <HeaderFrame {...frame} left={left} right={icon || text} />;
}

const SIDE_WIDTH = 64;
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    paddingVertical: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
  side: { flexGrow: 1, flexBasis: SIDE_WIDTH, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end', paddingRight: space.s },
  asWide: { flexBasis: 'auto' },
  middle: { flexShrink: 1 },
  title: { textAlign: 'center' },
  leftText: { paddingLeft: space.l },
  rightText: { minHeight: TOUCH_SIZE, paddingHorizontal: space.s, justifyContent: 'center' },
  rightLabel: { textAlign: 'right' },
  disabled: { opacity: 0.4 },
});
