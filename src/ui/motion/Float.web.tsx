import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';

const FLOAT = { distance: -10, duration: 1600 };

/** Browser version: the animation runs even while scripts are busy. */
export function Float({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const animation = element?.animate?.(
      { transform: ['translateY(0)', `translateY(${FLOAT.distance}px)`] },
      {
        duration: FLOAT.duration,
        easing: 'ease-in-out',
        direction: 'alternate',
        iterations: Number.POSITIVE_INFINITY,
      },
    );
    return () => animation?.cancel();
  }, []);
  return <View ref={view}>{children}</View>;
}
