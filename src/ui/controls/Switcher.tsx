import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { radius, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from './SubTouchableOpacity';

export interface SwitcherProps {
  on: boolean;
  /** Name of the setting, for screen readers. */
  label: string;
  /** Update `on` in response: the switch does not change by itself. */
  onPress?(): void;
  disabled?: boolean;
  testID?: string;
}

const KNOB = 22;
const WAY = 18;

export function Switcher({ on, label, onPress, disabled, testID }: SwitcherProps) {
  const { appColor } = useUserInterfaceStyle();
  const state = useRef(new Animated.Value(on ? 1 : 0)).current;
  useEffect(() => {
    const useNativeDriver = checkIsUseNativeDriver();
    Animated.timing(state, { toValue: on ? 1 : 0, duration: 200, useNativeDriver }).start();
  }, [state, on]);
  const translateX = state.interpolate({ inputRange: [0, 1], outputRange: [0, WAY] });
  return (
    <SubTouchableOpacity
      role="switch"
      aria-checked={on}
      aria-label={label}
      activeOpacity={1}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[styles.touch, disabled && styles.disabled]}
    >
      <View style={[styles.track, { backgroundColor: appColor.text_supplementary }]}>
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            styles.fill,
            { backgroundColor: toReadable(appColor.mainTheme, appColor.basic_white), opacity: state },
          ]}
        />
        <Animated.View
          style={[styles.knob, { backgroundColor: appColor.basic_white, transform: [{ translateX }] }]}
        />
      </View>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  touch: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, justifyContent: 'center', alignItems: 'flex-end' },
  disabled: { opacity: 0.4 },
  track: { width: KNOB + WAY + 4, padding: 2, borderRadius: radius.round },
  fill: { borderRadius: radius.round },
  knob: { width: KNOB, height: KNOB, borderRadius: radius.round },
});
