import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';

const between = (progress: Animated.Value, from: number, to: number) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

const WAYS = {
  fade: (progress: Animated.Value) => ({ opacity: progress }),
  /** For dialogs: grows slightly. */
  grow: (progress: Animated.Value) => ({
    opacity: progress,
    transform: [{ scale: between(progress, 0.96, 1) }],
  }),
  /** For sheets: slides up. */
  rise: (progress: Animated.Value) => ({ transform: [{ translateY: between(progress, 400, 0) }] }),
};

export interface AppearProps {
  way?: keyof typeof WAYS;
  /** Milliseconds before it starts, so that short-lived content never flashes. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Animates its content when it first appears. */
export function Appear({ way = 'fade', delay = 0, style, children }: AppearProps) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const useNativeDriver = checkIsUseNativeDriver();
    const animation = Animated.timing(progress, { toValue: 1, duration: 160, delay, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [progress, delay]);
  return <Animated.View style={[style, WAYS[way](progress)]}>{children}</Animated.View>;
}
