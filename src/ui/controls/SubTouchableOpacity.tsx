import { useRef } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface SubTouchableOpacityProps extends Omit<PressableProps, 'style'> {
  /** Milliseconds after a tap in which further taps are ignored, so that nothing happens twice. */
  interval?: number;
  /** Opacity while pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

const isSpaceOn = ({ key, target, currentTarget }: KeyboardEvent) =>
  key === ' ' && target === currentTarget && (currentTarget as HTMLElement).getAttribute('role') !== 'button';

/** In browsers the space bar only presses buttons. For boxes, switches and choices it is the usual key. */
const spaceBar = {
  onKeyDown(event: KeyboardEvent) {
    // It would scroll the page.
    if (isSpaceOn(event)) event.preventDefault();
  },
  // Not before: what has the focus afterwards would be pressed, too.
  onKeyUp(event: KeyboardEvent) {
    if (isSpaceOn(event)) (event.currentTarget as HTMLElement).click();
  },
};

/** Touchable area for all tap targets of the app. */
export function SubTouchableOpacity({
  interval = 500,
  activeOpacity = 0.5,
  style,
  onPress,
  disabled,
  ...rest
}: SubTouchableOpacityProps) {
  const lastTap = useRef(0);

  const press = (event: GestureResponderEvent) => {
    const now = Date.now();
    if (interval > 0 && Math.abs(now - lastTap.current) <= interval) return;
    lastTap.current = now;
    onPress?.(event);
  };

  return (
    <Pressable
      role="button"
      aria-disabled={disabled ?? undefined}
      {...(Platform.OS === 'web' && spaceBar)}
      {...rest}
      disabled={disabled}
      onPress={onPress && press}
      style={({ pressed }) => [style, pressed && onPress && { opacity: activeOpacity }]}
    />
  );
}
