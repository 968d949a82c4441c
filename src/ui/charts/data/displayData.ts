import type { PeriodType } from '@/config/enums';
import type { AppColor } from '@/core/theme';
import type { DateComponent, ZoneName } from '@/core/values/dates';
import type { ChartAnswer, ChartParameter, DisplayChartData, ValueAxis, XAxis } from '../records';
import { type AxisOptions, getChartAxes } from './axes';
import { getTimeAxis } from './timeAxis';

/** A period and its date: the first day of a week, any day of a month, year or total. */
export interface ShownPeriod {
  period: PeriodType;
  date?: DateComponent | null;
  /** Time zone of the house. Its days begin at its own midnight. */
  timezone?: ZoneName;
}

interface ChartQuestion extends ShownPeriod, AxisOptions {
  series?: ChartAnswer | null;
  parameters: readonly ChartParameter[];
  appColor: AppColor;
  /** Replaces the default time axis of the period. */
  timeAxis?: XAxis;
  /** Replaces the axis that fits the values. */
  valueAxis?: ValueAxis;
}

/** Returns what the chart views draw: all series that are not hidden. */
export function getDisplayChartData({
  series,
  parameters,
  period,
  date,
  timezone,
  appColor,
  timeAxis = getTimeAxis(period, date, timezone),
  valueAxis,
  ...options
}: ChartQuestion): DisplayChartData {
  const shown = parameters.flatMap((parameter) => {
    const found = parameter.isHidden ? undefined : series?.[parameter.key];
    return found ? [{ ...parameter, ...found }] : [];
  });
  const { datas, ...axes } = getChartAxes(shown, appColor, options);
  return {
    ...axes,
    ...(valueAxis && { leftAxisConfig: valueAxis }),
    dataSets: { name: String(period.value), datas },
    xAxisConfig: timeAxis,
    periodType: period.value,
    defaultHighlightable: true,
    xScalable: true,
  };
}
