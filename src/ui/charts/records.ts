import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ColorName } from '@/core/theme/palettes';
import type { ZoneName } from '@/core/values/dates';
import type { UnitLadder } from '@/core/values/units';

export interface ChartPoint {
  /** Seconds since midnight for the chart of a day, otherwise the index of the weekday, day, month or year. */
  x: number;
  /** Drawn value in the unit of the axis. 0 for a missing bar. */
  y: number;
  /** Measured value. A point without one has no bar, and interrupts a line. */
  value: number | string | null;
  /** Reported when the point is touched, so that callers can look up its values. */
  timeStamp: number | string;
  /** Colour of this bar only. */
  color?: string;
  /** 1: the battery was charging, -1: discharging, 0: neither. */
  colorFlag?: number;
  name?: string;
}

/** Values of one parameter in a period, sorted by time. All charts keep their data in this form. */
export interface ChartSeries {
  datas: ChartPoint[];
  /** Infinite if nothing was measured. */
  max: number;
  min: number;
}
/** Chart data by the service's field names. */
export type ChartAnswer = Record<string, ChartSeries>;

/** One parameter of a chart. */
export interface ChartParameter {
  /** Field name of the series in the answer. */
  key: string;
  /** Translated title. */
  title: string;
  color: ColorName;
  unit: UnitLadder;
  /** Drawn below 0 but written without a minus, such as a battery's discharging power. */
  isUnsigned?: boolean;
  /** Hidden by the legend. */
  isHidden?: boolean;
}

/** A line, or the bars of one series, ready to draw. */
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
  /** Shown above the labels. */
  unit: string;
  /** Labels from top to bottom. */
  intervalList: number[];
  max: number;
  min: number;
  digits: number;
  /** False if series with several units share the axis: numbers would have no meaning. */
  drawLabels: boolean;
}

/** Time in which the battery was charging, from one bar to another. */
export interface ChargeBand {
  start: number;
  end: number;
  color: string;
}

export interface XAxis {
  /** Default: the whole day, or the range of the points. */
  min?: number;
  max?: number;
  /** Maximum number of labels. There are fewer if they would touch. */
  labelCount?: number;
  /** Labels from `min` on, one per place. Repeated ones are only written once. */
  intervalList?: string[];
  /** Texts of the mark, if they say more than the labels. */
  markList?: string[];
  /** Places labels under the middle of their bar instead of at the start of its time. */
  centerLabelEnabled?: boolean;
  /**
   * Start of the day in seconds since 1970, and its time zone. Both are needed because clocks change twice a
   * year.
   */
  zeroClock?: number;
  timezone?: ZoneName;
  socConfig?: ChargeBand[];
  /** Weather during the day. `y` is its English name. */
  datas?: (Omit<ChartPoint, 'y'> & { y: string })[];
}

/** Input of the chart views, created by `getDisplayChartData`. */
export interface DisplayChartData {
  dataSets: { name: string; datas: ChartDataSet[] };
  leftAxisConfig?: ValueAxis | null;
  rightAxisConfig?: ValueAxis | null;
  xAxisConfig: XAxis;
  /** `value` of a `PeriodType`. */
  periodType: number;
  /** Marks the newest point until the user touches another one. */
  defaultHighlightable?: boolean;
  /** The place on the time axis that is marked first, instead of the newest point. */
  markedFirst?: number;
  /** Adds a thumb to the time axis, for charts whose purpose is choosing a time. */
  isTimeSlider?: boolean;
  /** Two fingers zoom the time axis, one finger moves it. */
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
  /** Shown beside the touched point. */
  tip?: ReactNode;
  ref?: React.Ref<ChartHandle>;
}
