import { type ReactNode, useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';

export interface AnimatedDisplayViewProps<Value> {
  /** Time of the measurement. The content pulses once when it changes. */
  triggerKey?: string | number | null;
  /** Scale at the top of the pulse. */
  maxSize?: number;
  /** Point that stays in place while the content grows. */
  origin?: 'left' | 'center';
  value?: Value;
  /** Content, or a function that draws `value`. */
  childComponent: ReactNode | ((value: Value) => ReactNode);
}

/** Milliseconds for growing and shrinking. */
const PULSE = { up: 300, down: 200 };

/** Pulses when a new value comes, to show that it is live. */
export function AnimatedDisplayView<Value>({
  triggerKey,
  maxSize = 1.4,
  origin = 'center',
  value,
  childComponent,
}: AnimatedDisplayViewProps<Value>) {
  const scale = useRef(new Animated.Value(1)).current;
  const isRunning = useRef(false);
  useEffect(() => {
    if (!triggerKey || isRunning.current) return;
    isRunning.current = true;
    const to = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, useNativeDriver: checkIsUseNativeDriver() });
    Animated.sequence([to(maxSize, PULSE.up), to(1, PULSE.down)]).start(() => {
      isRunning.current = false;
    });
  }, [triggerKey, maxSize, scale]);
  return (
    <Animated.View style={{ transform: [{ scale }], transformOrigin: origin }}>
      {typeof childComponent === 'function' ? childComponent(value as Value) : childComponent}
    </Animated.View>
  );
}
