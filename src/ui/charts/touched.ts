import { useLayoutEffect, useState } from 'react';
import { getPointAt } from './points';
import type { ChartAnswer, ChartPoint, HighlightEvent } from './records';

/** Figures that change faster than this (ms) cannot be read, and would slow the mark down. */
const READABLE = 100;

/** The touched time. A finger changes it with each frame, so only what shows a value listens to it. */
function createTouched() {
  let at: Pick<ChartPoint, 'x' | 'timeStamp'> = { x: Number.NaN, timeStamp: '' };
  let series: ChartAnswer = {};
  let told = 0;
  let isWaiting = false;
  const listeners = new Set<() => void>();
  const notify = () => {
    for (const listener of listeners) listener();
  };
  const tell = () => {
    isWaiting = false;
    told = Date.now();
    notify();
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
      notify();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    onHighlightChanged({ nativeEvent: { highlight } }: HighlightEvent) {
      at = highlight;
      const wait = told + READABLE - Date.now();
      if (isWaiting) return;
      isWaiting = wait > 0;
      if (isWaiting) setTimeout(tell, wait);
      else tell();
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
