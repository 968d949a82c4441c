import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';

export interface PulseProps {
  /** Largest scale. */
  scale: number;
  /** Milliseconds until it grows, for growing, and for the whole cycle. */
  delay: number;
  duration: number;
  cycle: number;
  children: ReactNode;
}

/** Makes its content grow repeatedly. */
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
