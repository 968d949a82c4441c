import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';

/** Distance and milliseconds of one movement. */
const FLOAT = { distance: -10, duration: 1600 };

/** Makes a picture float up and down. */
export function Float({ children }: { children: ReactNode }) {
  const height = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const easing = Easing.inOut(Easing.quad);
    const move = (toValue: number) =>
      Animated.timing(height, {
        toValue,
        duration: FLOAT.duration,
        easing,
        useNativeDriver: checkIsUseNativeDriver(),
      });
    const loop = Animated.loop(Animated.sequence([move(FLOAT.distance), move(0)]));
    loop.start();
    return () => loop.stop();
  }, [height]);
  return <Animated.View style={{ transform: [{ translateY: height }] }}>{children}</Animated.View>;
}
