import type { PeriodType } from '../../../config/enums';
import type { AppColor } from '../../../core/theme';
import type { DateComponent, ZoneName } from '../../../core/values/dates';
import type { ChartAnswer, ChartParameter, DisplayChartData, XAxis } from '../records';
import { type AxisOptions, getChartAxes } from './axes';
import { getTimeAxis } from './timeAxis';

/** A stretch of time: of a week its first day, of a month, a year or a total any day in it. */
export interface ShownPeriod {
  period: PeriodType;
  date?: DateComponent | null;
  /** Where the house stands; its days begin at its own midnight. */
  timezone?: ZoneName;
}

interface ChartQuestion extends ShownPeriod, AxisOptions {
  series?: ChartAnswer | null;
  parameters: readonly ChartParameter[];
  appColor: AppColor;
  /** In place of that of the period. */
  timeAxis?: XAxis;
}

/** What the chart views draw of the series that are not switched off. */
export function getDisplayChartData({
  series,
  parameters,
  period,
  date,
  timezone,
  appColor,
  timeAxis = getTimeAxis(period, date, timezone),
  ...options
}: ChartQuestion): DisplayChartData {
  const shown = parameters.flatMap((parameter) => {
    const found = parameter.isHidden ? undefined : series?.[parameter.key];
    return found ? [{ ...parameter, ...found }] : [];
  });
  const { datas, ...axes } = getChartAxes(shown, appColor, options);
  return {
    ...axes,
    dataSets: { name: String(period.value), datas },
    xAxisConfig: timeAxis,
    periodType: period.value,
    defaultHighlightable: true,
    xScalable: true,
  };
}
