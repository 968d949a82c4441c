import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AppearProps } from './Appear';

const WAYS: Record<NonNullable<AppearProps['way']>, PropertyIndexedKeyframes> = {
  fade: { opacity: [0, 1] },
  grow: { opacity: [0, 1], transform: ['scale(0.96)', 'none'] },
  rise: { transform: ['translateY(400px)', 'none'] },
};

/** Browser version: the animation runs even while scripts are busy. */
export function Appear({ way = 'fade', delay = 0, style, children }: AppearProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const animation = element?.animate?.(WAYS[way], { duration: 160, delay, fill: 'backwards' });
    return () => animation?.cancel();
  }, [way, delay]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
