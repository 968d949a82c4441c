import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { checkIsUseNativeDriver } from '../../core/phone/appInfo';

export interface PulseProps {
  /** How large it becomes. */
  scale: number;
  /** When it grows in each cycle, for how long, and when all begins anew; in ms. */
  delay: number;
  duration: number;
  cycle: number;
  children: ReactNode;
}

/** Lets its content grow again and again, for as long as it is shown. */
export function Pulse({ scale, delay, duration, cycle, children }: PulseProps) {
  const time = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(time, {
        toValue: cycle,
        duration: cycle,
        easing: Easing.linear,
        useNativeDriver: checkIsUseNativeDriver(),
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [time, cycle]);
  const growth = time.interpolate({
    inputRange: [delay, delay + duration],
    outputRange: [1, scale],
    extrapolate: 'clamp',
  });
  return <Animated.View style={{ transform: [{ scale: growth }] }}>{children}</Animated.View>;
}
