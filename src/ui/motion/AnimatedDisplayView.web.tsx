import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimatedDisplayViewProps } from './AnimatedDisplayView';

/** 300 ms up, 200 ms down. */
const PULSE = { duration: 500, top: 0.6 };

/** Browser version: the animation runs even while scripts are busy. */
export function AnimatedDisplayView<Value>({
  triggerKey,
  maxSize = 1.4,
  origin = 'center',
  value,
  childComponent,
}: AnimatedDisplayViewProps<Value>) {
  const view = useRef<View>(null);
  const pulse = useRef<Animation>(undefined);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!triggerKey || pulse.current?.playState === 'running') return;
    pulse.current = element?.animate?.(
      [{ transform: 'none' }, { offset: PULSE.top, transform: `scale(${maxSize})` }, { transform: 'none' }],
      { duration: PULSE.duration, easing: 'ease-in-out' },
    );
  }, [triggerKey, maxSize]);
  return (
    <View ref={view} style={{ transformOrigin: origin }}>
      {typeof childComponent === 'function' ? childComponent(value as Value) : childComponent}
    </View>
  );
}
