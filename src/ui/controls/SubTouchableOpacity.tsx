import { useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface SubTouchableOpacityProps extends Omit<PressableProps, 'style'> {
  /** Milliseconds after a tap in which further taps are ignored, so that nothing happens twice. */
  interval?: number;
  /**
   * For controls that appear where people have just tapped a button of the screen before: the second tap of a
   * double tap is not meant for them. Phones ignore it by themselves while screens change.
   */
  isSingleTapOnly?: boolean;
  /** Opacity while pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

/** Touchable area for all tap targets of the app. */
export function SubTouchableOpacity({
  interval = 500,
  isSingleTapOnly = false,
  activeOpacity = 0.5,
  style,
  onPress,
  disabled,
  ...rest
}: SubTouchableOpacityProps) {
  const lastTap = useRef(0);

  const press = (event: GestureResponderEvent) => {
    // Browsers count quick taps in one place.
    if (isSingleTapOnly && Number((event.nativeEvent as { detail?: number }).detail) > 1) return;
    const now = Date.now();
    if (interval > 0 && Math.abs(now - lastTap.current) <= interval) return;
    lastTap.current = now;
    onPress?.(event);
  };

  return (
    <Pressable
      role="button"
      aria-disabled={disabled ?? undefined}
      {...rest}
      disabled={disabled}
      onPress={onPress && press}
      style={({ pressed }) => [style, pressed && onPress && { opacity: activeOpacity }]}
    />
  );
}
