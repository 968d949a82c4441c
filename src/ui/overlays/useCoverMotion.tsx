import { type ComponentType, type Ref, useEffect, useRef } from 'react';
import { Animated, type View, type ViewProps } from 'react-native';
import { checkIsUseNativeDriver } from '../../core/phone/appInfo';

/** What a view needs to take part in the movement: phones set its style, browsers its element. */
interface Part {
  ref?: Ref<View>;
  style?: ViewProps['style'];
}
export interface CoverMotion {
  Moving: ComponentType<ViewProps & Part>;
  dim: Part;
  slide: Part;
}

/** Dims the screen first, then lets the content come up from below; backwards when it closes. */
export function useCoverMotion(
  visible: boolean,
  height: number,
  onMoved: (visible: boolean) => void,
): CoverMotion {
  const progress = useRef(new Animated.Value(0)).current;
  const moved = useRef(onMoved);
  moved.current = onMoved;

  useEffect(() => {
    const useNativeDriver = checkIsUseNativeDriver();
    const animation = Animated.timing(progress, { toValue: visible ? 1 : 0, duration: 200, useNativeDriver });
    animation.start(({ finished }) => finished && moved.current(visible));
    return () => animation.stop();
  }, [progress, visible]);

  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] });
  const translateY = progress.interpolate({ inputRange: [0, 0.3, 1], outputRange: [height, height, 0] });
  return {
    Moving: Animated.View as CoverMotion['Moving'],
    dim: { style: { opacity } as Part['style'] },
    slide: { style: { transform: [{ translateY }] } as Part['style'] },
  };
}
