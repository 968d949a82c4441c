import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { PulseProps } from './Pulse';

/** Browser version: the animation runs even while scripts are busy. */
export function Pulse({ scale, delay, duration, cycle, children }: PulseProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const frames = [
      { transform: 'scale(1)', offset: 0 },
      { transform: 'scale(1)', offset: delay / cycle },
      { transform: `scale(${scale})`, offset: (delay + duration) / cycle },
      { transform: `scale(${scale})`, offset: 1 },
    ];
    const animation = element?.animate?.(frames, { duration: cycle, iterations: Number.POSITIVE_INFINITY });
    return () => animation?.cancel();
  }, [scale, delay, duration, cycle]);
  return <View ref={view}>{children}</View>;
}
