import { useLayoutEffect, useState } from 'react';
import { getPointAt } from './data/points';
import type { ChartAnswer, ChartPoint, HighlightEvent } from './records';

/** Figures that change faster than this (ms) cannot be read. */
const READABLE = 100;

/** The touched time. A finger changes it with each frame, so only what shows a value listens to it. */
function createTouched() {
  let at: Pick<ChartPoint, 'x' | 'timeStamp'> = { x: Number.NaN, timeStamp: '' };
  let series: ChartAnswer = {};
  let movedAt = 0;
  let rest: ReturnType<typeof setTimeout>;
  /** When each listener was told last, the one that has waited longest first. */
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
    /** What was measured then; nothing when that was in another chart. */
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
      // One value a frame keeps up with the finger where ten at once would not; all are right when it rests.
      rest = setTimeout(tellAll, READABLE);
      const [next] = told;
      if (next && now - next[1] >= READABLE) tell(next[0]);
    },
  };
}
export type Touched = ReturnType<typeof createTouched>;

export function useTouched(series?: ChartAnswer | null): Touched {
  const [touched] = useState(createTouched);
  // Before the next frame, so that no value stands under another date.
  useLayoutEffect(() => touched.setSeries(series ?? undefined), [touched, series]);
  return touched;
}
