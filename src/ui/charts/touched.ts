import { useLayoutEffect, useState } from 'react';
import { getPointAt } from './data/points';
import type { ChartAnswer, ChartPoint, HighlightEvent } from './records';

/** Milliseconds. Values that change faster are unreadable. */
const READABLE = 100;

/**
 * Store for the touched time. It changes in every frame while a finger moves, so only the views that show a
 * value subscribe.
 */
function createTouched() {
  let at: Pick<ChartPoint, 'x' | 'timeStamp'> = { x: Number.NaN, timeStamp: '' };
  let series: ChartAnswer = {};
  let movedAt = 0;
  let rest: ReturnType<typeof setTimeout>;
  /** Time of each listener's last update, oldest first. */
  const told = new Map<() => void, number>();
  const tell = (listener: () => void) => {
    told.delete(listener);
    told.set(listener, Date.now());
    listener();
  };
  const tellAll = () => {
    for (const listener of [...told.keys()]) tell(listener);
  };
  return {
    getTime: () => at.timeStamp,
    /** Returns the value at the touched time, or null if another chart was touched. */
    getValue(key: string): ChartPoint['value'] {
      const point = series[key] && getPointAt(series[key], at.x);
      return point?.timeStamp === at.timeStamp ? point.value : null;
    },
    setSeries(next: ChartAnswer = {}) {
      series = next;
      tellAll();
    },
    subscribe(listener: () => void) {
      told.set(listener, 0);
      return () => void told.delete(listener);
    },
    onHighlightChanged({ nativeEvent: { highlight } }: HighlightEvent) {
      at = highlight;
      const now = Date.now();
      const isMoving = now - movedAt < READABLE;
      movedAt = now;
      clearTimeout(rest);
      if (!isMoving) return tellAll();
      // Update one value per frame while the finger moves, because ten at once would lag. All are updated when
      // it rests.
      rest = setTimeout(tellAll, READABLE);
      const [next] = told;
      if (next && now - next[1] >= READABLE) tell(next[0]);
    },
  };
}
export type Touched = ReturnType<typeof createTouched>;

export function useTouched(series?: ChartAnswer | null): Touched {
  const [touched] = useState(createTouched);
  // Before the next frame, so that values never appear with the wrong date.
  useLayoutEffect(() => touched.setSeries(series ?? undefined), [touched, series]);
  return touched;
}
