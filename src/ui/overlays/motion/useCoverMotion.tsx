import { type ComponentType, type Ref, useEffect, useRef } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  useWindowDimensions,
  type View,
  type ViewProps,
} from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';
import { type CoverWay, EASE, WAYS } from './coverWays';
import { passDim } from './passDim';

/** Props of an animated view. Phones set the style, browsers animate the element. */
interface Part {
  ref?: Ref<View>;
  style?: ViewProps['style'];
  onLayout?(event: LayoutChangeEvent): void;
}
export interface CoverMotion {
  Moving: ComponentType<ViewProps & Part>;
  dim: Part;
  content: Part;
}

/** Dims the screen and animates the content in, and reverses both when closing. */
export function useCoverMotion(
  way: CoverWay,
  visible: boolean,
  onMoved: (visible: boolean) => void,
): CoverMotion {
  const window = useWindowDimensions();
  const progress = useRef(new Animated.Value(0)).current;
  const dim = useRef(new Animated.Value(0)).current;
  const height = useRef(new Animated.Value(window.height)).current;
  const moved = useRef(onMoved);
  moved.current = onMoved;

  useEffect(() => {
    const toValue = visible ? 1 : 0;
    const duration = WAYS[way][visible ? 'in' : 'out'];
    const easing = visible ? EASE : (time: number) => 1 - EASE(1 - time);
    const [content, shade] = [progress, dim].map((value) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: checkIsUseNativeDriver() }),
    );
    content!.start(({ finished }) => finished && moved.current(visible));
    shade!.start();
    passDim(visible, () => dim.setValue(toValue), duration);
    return () => {
      content!.stop();
      shade!.stop();
    };
  }, [progress, dim, visible, way]);

  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const styles = {
    grow: { opacity: progress, transform: [{ scale: between(0.92, 1) }] },
    rise: { transform: [{ translateY: Animated.multiply(between(1, 0), height) }] },
    drop: { opacity: progress, transform: [{ translateY: between(-16, 0) }] },
  };
  return {
    Moving: Animated.View as CoverMotion['Moving'],
    dim: { style: { opacity: dim } as unknown as Part['style'] },
    content: {
      style: styles[way] as unknown as Part['style'],
      onLayout: ({ nativeEvent }) => height.setValue(nativeEvent.layout.height),
    },
  };
}
