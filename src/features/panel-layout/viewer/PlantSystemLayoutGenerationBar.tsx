import { memo, useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EventNameType } from '../../../config/EventNameType';
import { PeriodType } from '../../../config/enums';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { scaleSize } from '../../../core/metrics';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import type { DateComponent, ZoneName } from '../../../core/values/dates';
import { listLayoutParameters } from '../../../domain/panel-layout/charts';
import type { ChartAnswer, DisplayChartData, HighlightEvent } from '../../../ui/charts';
import { ChartArea, type ChartState } from '../../../ui/charts/ChartArea';
import { getDisplayChartData } from '../../../ui/charts/data/displayData';
import { TouchedValue } from '../../../ui/charts/Legend';
import { useTouched } from '../../../ui/charts/touched';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import type { PeriodDate } from '../../../ui/dates/periodDates';
import { FloatingCard } from '../../../ui/page/Card';
import { DateExchangeBar } from './DateExchangeBar';

const SMALL = 700;
const HOUR = 3600;
/** From 5:00 to 21:00, or longer if the sun shone: otherwise the night would take half of the chart. */
function getDaylight(series: ChartAnswer | null) {
  const { datas = [] } = Object.values(series ?? {})[0] ?? {};
  return {
    min: Math.min(5 * HOUR, datas[0]?.x ?? Number.POSITIVE_INFINITY),
    max: Math.max(21 * HOUR, datas.at(-1)?.x ?? 0),
  };
}

interface GenerationBarProps {
  shown: { period: PeriodType; date: DateComponent; timezone?: ZoneName; newestDay: DateComponent };
  series: ChartAnswer | null;
  state: ChartState;
  onRetry(): void;
  /** Called when the finger reaches another time. */
  onChartClick(timeStamp: string | number): void;
  onDateChange(date: PeriodDate): void;
}

/** The house's output. Touching the chart chooses the time whose values colour the plan. */
export const PlantSystemLayoutGenerationBar = memo(function PlantSystemLayoutGenerationBar({
  shown: { period, date, timezone, newestDay },
  series,
  state,
  onRetry,
  onChartClick,
  onDateChange,
}: GenerationBarProps) {
  const { appColor } = useUserInterfaceStyle();
  const { width, height } = useWindowDimensions();
  // Small phones need the room for the roof.
  const [isFolded, setFolded] = useState(Math.max(width, height) < SMALL);
  const touched = useTouched(series);
  const parameters = useMemo(() => listLayoutParameters(period), [period]);
  const isDay = period.key === PeriodType.Day.key;
  const data = useMemo((): DisplayChartData => {
    const chart = getDisplayChartData({
      series,
      parameters,
      period,
      date,
      timezone,
      appColor,
      headroom: 1.05,
    });
    const { leftAxisConfig: axis, xAxisConfig } = chart;
    return {
      ...chart,
      // The touched value is shown above the chart, so the axis needs no labels.
      leftAxisConfig: axis && { ...axis, unit: '', drawLabels: false, intervalList: [axis.max, 0] },
      xAxisConfig: isDay ? { ...xAxisConfig, ...getDaylight(series) } : xAxisConfig,
      isTimeSlider: isDay,
      xScalable: false,
    };
  }, [series, parameters, period, date, timezone, appColor, isDay]);

  // A folded chart is not mounted, so it cannot mark its newest point itself.
  useEffect(() => {
    const newest = isFolded && Object.values(series ?? {})[0]?.datas.findLast(({ value }) => value !== null);
    if (!newest) return;
    const { x, timeStamp } = newest;
    touched.onHighlightChanged({ nativeEvent: { highlight: { x, timeStamp, periodType: period.value } } });
  }, [isFolded, series, touched, period]);

  const fold = () => {
    addFirebaseLogEvent(isFolded ? EventNameType.LAYOUT_DISPLAY_TEXT : EventNameType.LAYOUT_HIDE_TEXT);
    setFolded(!isFolded);
  };
  const follow = useCallback(
    (event: HighlightEvent) => {
      touched.onHighlightChanged(event);
      onChartClick(event.nativeEvent.highlight.timeStamp);
    },
    [touched, onChartClick],
  );
  return (
    <FloatingCard style={styles.card}>
      <View style={styles.head}>
        <DateExchangeBar period={period} date={date} newestDay={newestDay} onDateChange={onDateChange} />
        <View style={styles.value}>
          {parameters.map((parameter) => (
            <TouchedValue key={parameter.key} parameter={parameter} touched={touched} />
          ))}
          <TouchableIconFont
            name={isFolded ? 'spinner-shang' : 'xialaijiantou'}
            label={i18nt(isFolded ? 'system_layout_page1' : 'system_layout_page2')}
            size={20}
            onPress={fold}
          />
        </View>
      </View>
      {!isFolded && (
        <View style={styles.chart}>
          <ChartArea
            kind={isDay ? 'line' : 'bar'}
            data={data}
            state={state}
            onRetry={onRetry}
            onHighlightChanged={follow}
          />
        </View>
      )}
    </FloatingCard>
  );
});

const styles = StyleSheet.create({
  card: { paddingVertical: space.xs, paddingHorizontal: space.s },
  // With large text the value wraps to a second line.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  value: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  chart: { height: scaleSize(112) },
});
