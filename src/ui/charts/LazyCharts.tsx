import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { ChartViewProps } from './records';

/** Brings the drawing libraries along, so it loads with the first chart. */
const ChartView = lazy(() => import('./drawing/ChartView'));

/** A day, or another stretch of time, as lines. */
export const RNLineChart = (props: ChartViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <ChartView kind="line" {...props} />
  </Suspense>
);

/** Sums of days, months or years as bars. */
export const RNBarChart = (props: ChartViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <ChartView kind="bar" {...props} />
  </Suspense>
);
