export type { ChartState } from './ChartArea';
export { ChartParameterBar } from './ChartParameterBar';
export { RNBarChart, RNLineChart } from './LazyCharts';
export { PeriodChart, type PeriodChartProps } from './PeriodChart';
export type * from './records';
