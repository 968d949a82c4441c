import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AppColor } from '../../core/theme';
import type { ZoneName } from '../../core/values/dates';
import type { UnitLadder } from '../../core/values/units';

export interface ChartPoint {
  /** Seconds since midnight in a day's chart; else the place of the week's day, the day, month or year. */
  x: number;
  /** What is drawn: the value in the unit of its axis; 0 for a missing bar. */
  y: number;
  /** As it was measured. A point without a value draws no bar and parts a line. */
  value: number | string | null;
  /** Reported when the point is touched; callers look their values up by it. */
  timeStamp: number | string;
  /** Of this bar alone. */
  color?: string;
  /** Whether the battery was charging (1), discharging (-1) or neither. */
  colorFlag?: number;
  name?: string;
}

/** What was measured of one value in a period, in order of time. All charts keep their data in this form. */
export interface ChartSeries {
  datas: ChartPoint[];
  /** Not finite when nothing was measured. */
  max: number;
  min: number;
}
/** What the service answered for a chart, by the names under which it stores values. */
export type ChartAnswer = Record<string, ChartSeries>;

/** One value that a chart shows. */
export interface ChartParameter {
  /** Finds its series in the answer. */
  key: string;
  /** As it is shown. */
  title: string;
  color: keyof AppColor;
  unit: UnitLadder;
  /** Drawn below 0 and told without a minus, as what a battery gives. */
  isUnsigned?: boolean;
  /** Switched off in the legend. */
  isHidden?: boolean;
}

/** One line, or the bars of one series, as it is drawn. */
export interface ChartDataSet {
  title: string;
  key: string;
  color: string;
  axisDependency: 'left' | 'right';
  unit: UnitLadder;
  isUnsigned?: boolean;
  datas: ChartPoint[];
}

export interface ValueAxis {
  /** Stands above the labels. */
  unit: string;
  /** The labels, from top to bottom. */
  intervalList: number[];
  max: number;
  min: number;
  digits: number;
  /** Off where series of several units share the axis: its numbers would say nothing. */
  drawLabels: boolean;
}

/** While the battery charges, from one bar to another. */
export interface ChargeBand {
  start: number;
  end: number;
  color: string;
}

export interface XAxis {
  /** Without them the axis spans the day, or the points. */
  min?: number;
  max?: number;
  /** At most so many labels; fewer where they would touch. */
  labelCount?: number;
  /** One text for each place from `min` on; one that repeats is written once. */
  intervalList?: string[];
  /** What the mark says at each place, where that is more than the label below it. */
  markList?: string[];
  /** A label stands under its bar; else where the bar's time begins. */
  centerLabelEnabled?: boolean;
  /** When this day began (seconds since 1970) and where: on two days a year clocks jump. */
  zeroClock?: number;
  timezone?: ZoneName;
  socConfig?: ChargeBand[];
  /** The weather along the day: `y` names it in English. */
  datas?: (Omit<ChartPoint, 'y'> & { y: string })[];
}

/** What a chart view draws; the chart engine makes it. */
export interface DisplayChartData {
  dataSets: { name: string; datas: ChartDataSet[] };
  leftAxisConfig?: ValueAxis | null;
  rightAxisConfig?: ValueAxis | null;
  xAxisConfig: XAxis;
  /** The `value` of the `PeriodType` row. */
  periodType: number;
  /** Marks the newest point until the user touches another. */
  defaultHighlightable?: boolean;
  /** The touched time has a thumb on the axis: choosing one is what the chart is for. */
  isTimeSlider?: boolean;
  /** Two fingers zoom the time axis, one then moves it. */
  xScalable?: boolean;
}

export interface HighlightEvent {
  nativeEvent: {
    highlight: { x: number; timeStamp: number | string; periodType: number };
  };
}

export interface ChartHandle {
  clearHighlight(): void;
}

export interface ChartViewProps extends DisplayChartData {
  style?: StyleProp<ViewStyle>;
  onHighlightChanged?(event: HighlightEvent): void;
  /** Stands beside the point that the user touches, and goes with it. */
  tip?: ReactNode;
  ref?: React.Ref<ChartHandle>;
}
