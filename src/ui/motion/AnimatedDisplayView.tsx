import { type ReactNode, useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { checkIsUseNativeDriver } from '../../core/phone/appInfo';

export interface AnimatedDisplayViewProps<Value> {
  /** When what is shown was measured: whenever it changes, the content pulses once. */
  triggerKey?: string | number | null;
  /** How large the content gets for a moment. */
  maxSize?: number;
  /** What stays in its place meanwhile. */
  origin?: 'left' | 'center';
  value?: Value;
  /** What to draw, or how to draw `value`. */
  childComponent: ReactNode | ((value: Value) => ReactNode);
}

/** How long (ms) a pulse takes to grow and to shrink. */
const PULSE = { up: 300, down: 200 };

/** Lets a value pulse when a new one comes, so that people see that it is alive. */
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
