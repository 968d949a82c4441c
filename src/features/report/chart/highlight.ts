import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import type { HouseChartAnswer, HouseMoment } from '../../../domain/charts/houseChartTransforms';
import type { HighlightEvent } from '../../../ui/charts';

/** Figures that change faster than this (ms) cannot be read, and would slow the mark down. */
const READABLE = 100;

/** The touched time. A finger changes it with each frame, so only what shows a value listens to it. */
function createHighlight() {
  let timeStamp: number | string = '';
  let moments: HouseChartAnswer['xValueData'];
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
    /** What was measured then; nothing when that was in another chart. */
    getMoment: (): HouseMoment | undefined => moments?.[timeStamp],
    setMoments(next: typeof moments) {
      moments = next;
      notify();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    onHighlightChanged({ nativeEvent }: HighlightEvent) {
      timeStamp = nativeEvent.highlight.timeStamp;
      const wait = told + READABLE - Date.now();
      if (isWaiting) return;
      isWaiting = wait > 0;
      if (isWaiting) setTimeout(tell, wait);
      else tell();
    },
  };
}
export type Highlight = ReturnType<typeof createHighlight>;

export function useHighlight(chart: HouseChartAnswer | null): Highlight {
  const [highlight] = useState(createHighlight);
  // Before the next frame, so that no value stands under another date.
  useLayoutEffect(() => highlight.setMoments(chart?.xValueData), [highlight, chart]);
  return highlight;
}

export const useMoment = ({ subscribe, getMoment }: Highlight): HouseMoment | undefined =>
  useSyncExternalStore(subscribe, getMoment);
