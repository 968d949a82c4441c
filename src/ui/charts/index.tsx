import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { ChartViewProps } from './records';

export { ChartParameterBar } from './ChartParameterBar';
export { ChartSelectedDataView } from './ChartSelectedDataView';
export type * from './records';

const loadChart = () => import('./ChartView');
const ChartView = lazy(loadChart);

/** Fetches the drawing part ahead of the data that it will draw. */
export const preloadCharts = (): void => void loadChart().catch(() => {});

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
