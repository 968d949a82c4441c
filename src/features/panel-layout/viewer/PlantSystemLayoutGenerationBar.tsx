import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { PeriodType } from '@/config/enums';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { getDisplayDateFormatter } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import {
  type DateComponent,
  parseDateComponent,
  parseDateTimeShownValue,
  type ZoneName,
} from '@/core/values/dates';
import { listLayoutParameters } from '@/domain/panel-layout/charts';
import type { ChartAnswer, DisplayChartData, HighlightEvent } from '@/ui/charts';
import { ChartArea, type ChartState } from '@/ui/charts/ChartArea';
import { getDisplayChartData } from '@/ui/charts/data/displayData';
import { showValue } from '@/ui/charts/data/series';
import { TouchedValue } from '@/ui/charts/Legend';
import { useTouched } from '@/ui/charts/touched';
import { TouchableIconFont } from '@/ui/controls/buttons';
import type { PeriodDate } from '@/ui/dates/periodDates';
import { FloatingCard } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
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

interface Shown {
  period: PeriodType;
  date: DateComponent;
  timezone?: ZoneName;
  newestDay: DateComponent;
}

/** Names a point of the chart: a time of the day, a day of the month, a month or a year. */
function getTimeText(timeStamp: string, { period, timezone }: Shown): string {
  const { HH_mm, MM_DD, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  if (period.key === PeriodType.Day.key) return parseDateTimeShownValue(Number(timeStamp), timezone, HH_mm);
  const [year, month, day] = timeStamp.split('-').map(Number);
  return parseDateComponent({ year, month, day }, day ? MM_DD : month ? YEAR_MONTH : YYYY);
}

interface GenerationBarProps {
  shown: Shown;
  series: ChartAnswer | null;
  /** Where the mark starts instead of at the newest point. */
  markedFirst?: number;
  state: ChartState;
  /** The point of the chart whose values the plan shows. */
  timeStamp: string | null;
  onRetry(): void;
  /** Called when the finger reaches another time. */
  onChartClick(timeStamp: string | number): void;
  onDateChange(date: PeriodDate): void;
}

/** The house's output. Touching the chart chooses the time whose values colour the plan. */
export const PlantSystemLayoutGenerationBar = memo(function PlantSystemLayoutGenerationBar({
  shown,
  series,
  markedFirst,
  state,
  timeStamp,
  onRetry,
  onChartClick,
  onDateChange,
}: GenerationBarProps) {
  const { period, date, timezone, newestDay } = shown;
  const { appColor } = useUserInterfaceStyle();
  const { width, height } = useWindowDimensions();
  // Small phones need the room for the roof.
  const [isFolded, setFolded] = useState(Math.max(width, height) < SMALL);
  // Once opened it stays mounted, and so keeps the time that people have chosen.
  const [hasChart, setHasChart] = useState(!isFolded);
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
      markedFirst,
      isTimeSlider: isDay,
      xScalable: false,
    };
  }, [series, parameters, period, date, timezone, appColor, isDay, markedFirst]);

  const fold = () => {
    addFirebaseLogEvent(isFolded ? EventNameType.LAYOUT_DISPLAY_TEXT : EventNameType.LAYOUT_HIDE_TEXT);
    setFolded(!isFolded);
    setHasChart(true);
  };
  const follow = useCallback(
    (event: HighlightEvent) => {
      touched.onHighlightChanged(event);
      const { timeStamp } = event.nativeEvent.highlight;
      // Without values the chart marks nothing.
      if (timeStamp !== '') onChartClick(timeStamp);
    },
    [touched, onChartClick],
  );
  const findValue = (key: string) =>
    series?.[key]?.datas.find((point) => String(point.timeStamp) === timeStamp)?.value ?? null;
  return (
    <FloatingCard style={styles.card}>
      <View style={styles.head}>
        <DateExchangeBar period={period} date={date} newestDay={newestDay} onDateChange={onDateChange} />
        <View style={styles.value}>
          {parameters.map((parameter) =>
            isFolded ? (
              <View key={parameter.key} style={styles.folded}>
                {timeStamp !== null && (
                  <SubText preset="caption" tone="strong">
                    {getTimeText(timeStamp, shown)}
                  </SubText>
                )}
                <ValueText preset="figureSmall" value={showValue(parameter, findValue(parameter.key))} />
              </View>
            ) : (
              <TouchedValue key={parameter.key} parameter={parameter} touched={touched} />
            ),
          )}
          <TouchableIconFont
            name={isFolded ? 'spinner-shang' : 'xialaijiantou'}
            label={i18nt(isFolded ? 'system_layout_page1' : 'system_layout_page2')}
            size={20}
            onPress={fold}
          />
        </View>
      </View>
      {hasChart && (
        <View aria-hidden={isFolded} style={isFolded && styles.hidden}>
          <View style={styles.chart}>
            <ChartArea
              kind={isDay ? 'line' : 'bar'}
              data={data}
              state={state}
              onRetry={onRetry}
              onHighlightChanged={follow}
            />
          </View>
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
  folded: { alignItems: 'flex-end' },
  chart: { height: scaleSize(112) },
  // Keeps its size, but neither keyboards nor screen readers find it.
  hidden: { height: 0, overflow: 'hidden', visibility: 'hidden' } as object,
});
