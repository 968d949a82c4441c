import { useRef, useState } from 'react';
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, TOUCH_SIZE } from '@/core/theme/layout';
import { adjustable } from './adjustable';
import { usePageHold } from './usePageHold';

export interface SliderProps {
  /** Name of the setting, for screen readers. */
  label: string;
  /** Current value in words, for screen readers. */
  valueText?: string;
  /** Integer from 0 to `max`. */
  value: number;
  max: number;
  /** Update `value` in response: the thumb does not move by itself. */
  onChange(value: number): void;
  /** Marks every value on the line, for small ranges. */
  hasMarks?: boolean;
}

const THUMB = 24;
/** Units. A touch that moves less is a tap. */
const TAP_SLOP = 8;

/** Sets a value by tapping or dragging. */
export function Slider({ label, valueText, value, max, onChange, hasMarks }: SliderProps) {
  const { appColor } = useUserInterfaceStyle();
  const [width, setWidth] = useState(0);
  const accent = toInk(appColor.mainTheme, appColor);
  const place = `${(value / max) * 100}%` as const;

  const moveTo = (next: number) => {
    const whole = Math.min(max, Math.max(0, Math.round(next)));
    if (whole !== value) onChange(whole);
  };
  /** Where the touch began. `left` is the slider's edge: later, Android measures from any view under the finger. */
  const start = useRef({ x: 0, y: 0, left: 0 });
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    moveTo(((nativeEvent.pageX - start.current.left - THUMB / 2) / (width - THUMB)) * max);

  const page = usePageHold();
  const getWay = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    [Math.abs(pageX - start.current.x), Math.abs(pageY - start.current.y)] as const;
  const takeTap = {
    onStartShouldSetResponder: () => true,
    onResponderRelease: (event: GestureResponderEvent) => {
      if (Math.max(...getWay(event)) < TAP_SLOP) follow(event);
    },
  };
  /** Only a sideways movement moves the thumb. A vertical one scrolls the page. */
  const takeDrag = {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY, locationX } }: GestureResponderEvent) {
      start.current = { x: pageX, y: pageY, left: pageX - locationX };
      return false;
    },
    onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
      const [across, along] = getWay(event);
      return across > TAP_SLOP / 2 && across > along;
    },
    onResponderGrant(event: GestureResponderEvent) {
      page.hold(event);
      follow(event);
      // Prevents Android's lists from taking over the touch.
      return true;
    },
    onResponderMove: follow,
    onResponderRelease: page.letGo,
    onResponderTerminate: page.letGo,
    onResponderTerminationRequest: () => false,
  };
  /** Arrow keys, in browsers only. */
  const keys = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
  const keyboard = {
    tabIndex: 0 as const,
    onKeyDown: ({ key }: { key: string }) => key in keys && moveTo(value + keys[key as keyof typeof keys]),
  };

  return (
    <View
      {...adjustable('slider')}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={valueText}
      accessibilityActions={[{ name: 'decrement' }, { name: 'increment' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveTo(value + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      {...takeDrag}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.area}
      {...(Platform.OS === 'web' && keyboard)}
    >
      <View {...takeTap} style={StyleSheet.absoluteFill} />
      <View style={styles.way}>
        <View style={[styles.line, { backgroundColor: appColor.card_line }]} />
        <View style={[styles.line, { width: place, backgroundColor: accent }]} />
        {hasMarks &&
          Array.from({ length: max + 1 }, (_, mark) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: marks are known by their place
              key={mark}
              style={[
                styles.mark,
                {
                  left: `${(mark / max) * 100}%`,
                  backgroundColor: mark <= value ? accent : appColor.status_off,
                },
              ]}
            />
          ))}
        <View
          style={[styles.thumb, { left: place, borderColor: accent, backgroundColor: appColor.basic_white }]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    height: TOUCH_SIZE,
    paddingHorizontal: THUMB / 2,
    justifyContent: 'center',
    ...(Platform.OS === 'web' && ({ touchAction: 'pan-y', cursor: 'pointer' } as object)),
  },
  // Let touches pass to the area below.
  way: { height: THUMB, justifyContent: 'center', pointerEvents: 'none' },
  line: { position: 'absolute', width: '100%', height: 4, borderRadius: radius.round },
  mark: { position: 'absolute', width: 8, height: 8, marginLeft: -4, borderRadius: radius.round },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderWidth: 2,
    borderRadius: radius.round,
    boxShadow: '0 2px 6px #1F252C40',
  },
});
