import { useState, useSyncExternalStore } from 'react';
import type { HighlightEvent } from '../../ui/charts';
import type { HouseMoment } from '../charts/houseChartTransforms';
import type { ReportChart } from './slice';

/** Figures that change faster than this (ms) cannot be read, and would slow the mark down. */
const READABLE = 80;

/** The touched time. A finger changes it with each frame, so only what shows a value listens to it. */
function createHighlight() {
  let timeStamp: number | string = '';
  let told = 0;
  let isWaiting = false;
  const listeners = new Set<() => void>();
  const tell = () => {
    isWaiting = false;
    told = Date.now();
    for (const listener of listeners) listener();
  };
  return {
    get: () => timeStamp,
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
export const useHighlight = (): Highlight => useState(createHighlight)[0];

/** What was measured at the touched time; nothing when that was in another chart. */
export const getMoment = (highlight: Highlight, chart: ReportChart | null): HouseMoment | undefined =>
  chart?.xValueData?.[highlight.get()];

export const useMoment = (highlight: Highlight, chart: ReportChart | null): HouseMoment | undefined =>
  useSyncExternalStore(highlight.subscribe, () => getMoment(highlight, chart));
