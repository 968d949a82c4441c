import { useEffect, useRef, useState } from 'react';

/**
 * Delays a value by some frames, so that several heavy views do not render in the same one. The first value
 * comes with the next frame. Of values that change meanwhile only the newest comes.
 */
export function useLazyState<Value>(value: Value, frames = 3): [Value | undefined] {
  const [shown, setShown] = useState<Value>();
  const isFirst = useRef(true);
  useEffect(() => {
    if (!value) return;
    let left = isFirst.current ? 0 : frames;
    const wait = () => {
      if (left > 0) {
        left -= 1;
        frame = requestAnimationFrame(wait);
        return;
      }
      isFirst.current = false;
      setShown(() => value);
    };
    let frame = requestAnimationFrame(wait);
    return () => cancelAnimationFrame(frame);
  }, [value, frames]);
  return [shown];
}
