import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SpinProps } from './Spin';

/** Browser version: the animation runs even while scripts are busy. */
export function Spin({ turnMs, children }: SpinProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const animation = element?.animate?.(
      { transform: ['rotate(0deg)', 'rotate(360deg)'] },
      { duration: turnMs, iterations: Number.POSITIVE_INFINITY },
    );
    return () => animation?.cancel();
  }, [turnMs]);
  return <View ref={view}>{children}</View>;
}
