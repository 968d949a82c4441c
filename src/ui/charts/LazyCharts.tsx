import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { keepLoading } from '@/net/reachability';
import type { ChartViewProps } from './records';

/** Contains the drawing libraries, so it is loaded with the first chart. */
const ChartView = lazy(() => keepLoading(() => import('./drawing/ChartView')));

/** A line chart, for a day or another span of time. */
export const RNLineChart = (props: ChartViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <ChartView kind="line" {...props} />
  </Suspense>
);

/** A bar chart, for the sums of days, months or years. */
export const RNBarChart = (props: ChartViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <ChartView kind="bar" {...props} />
  </Suspense>
);
