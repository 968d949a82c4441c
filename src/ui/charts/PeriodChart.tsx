import { memo, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PeriodType } from '@/config/enums';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { Card } from '../page/Card';
import { StaleLine } from '../states/StaleLine';
import { useIsStale } from '../states/staleness';
import { SubText } from '../text/SubText';
import { ValueOnItsWay } from '../text/ValueOnItsWay';
import { ValueText, type ValueTextProps } from '../text/ValueText';
import { ChartArea, type ChartState } from './ChartArea';
import { ChartParameterBar, type ChartParameterBarProps } from './ChartParameterBar';
import { getDisplayChartData, type ShownPeriod } from './data/displayData';
import { hasValues } from './data/series';
import { Legend } from './Legend';
import type { ChartAnswer, ChartParameter, ValueAxis, XAxis } from './records';
import { TouchedTip } from './TouchedTip';
import { useTouched } from './touched';

/** Ways to place a chart on its page. */
const LAYOUTS = {
  /** In a card among others. */
  card: { isLine: false, isFilling: false, hasTip: false },
  /** Fills the remaining height of the page. The legend has one line. */
  page: { isLine: true, isFilling: true, hasTip: false },
  /** Fills the whole screen. Values are shown beside the finger. */
  screen: { isLine: true, isFilling: true, hasTip: true },
};

export interface PeriodChartProps extends ShownPeriod {
  /** Title, for pages with several charts. */
  title?: string;
  /** Sums of the period, shown above the chart. */
  sums?: { title: string; value: ValueTextProps['value'] }[];
  /** Values in the order of the legend. Pass the same array as long as nothing changes. */
  parameters: ChartParameter[];
  /** Answer of the service. */
  series?: ChartAnswer | null;
  state?: ChartState;
  onRetry?(): void;
  /** Turns the legend into switches that hide and show series. */
  onParameterPress?(key: string): void;
  layout?: keyof typeof LAYOUTS;
  /** Height of the plot in design units. */
  height?: number;
  /** Uses axis steps of 1, 2, 2.5 or 5. */
  isRound?: boolean;
  /** Default: a line for a day, bars for longer periods. */
  kind?: 'line' | 'bar';
  /** Replaces the default time axis of the period. */
  timeAxis?: XAxis;
  /** Replaces the axis that fits the values, for those with a fixed range. */
  valueAxis?: ValueAxis;
  /** Explains the colours of single bars, below the chart. */
  colorNames?: ChartParameterBarProps['parameterList'];
  style?: StyleProp<ViewStyle>;
}

/** Chart of a day, week, month, year or total, with its legend and its states for loading and failure. */
export const PeriodChart = memo(function PeriodChart({
  title,
  sums = [],
  parameters,
  series,
  state = 'ready',
  onRetry,
  onParameterPress,
  layout = 'card',
  height = 220,
  isRound,
  period,
  date,
  timezone,
  kind = period.key === PeriodType.Day.key ? 'line' : 'bar',
  timeAxis,
  valueAxis,
  colorNames,
  style,
}: PeriodChartProps) {
  const { appColor } = useUserInterfaceStyle();
  const { isLine, isFilling, hasTip } = LAYOUTS[layout];
  const touched = useTouched(series);
  const data = useMemo(
    () =>
      getDisplayChartData({
        series,
        parameters,
        period,
        date,
        timezone,
        appColor,
        isRound,
        timeAxis,
        valueAxis,
      }),
    [series, parameters, period, date, timezone, appColor, isRound, timeAxis, valueAxis],
  );
  const tip = useMemo(
    () => (hasTip ? <TouchedTip parameters={parameters} touched={touched} timezone={timezone} /> : undefined),
    [hasTip, parameters, touched, timezone],
  );
  const isTold = useIsStale();
  const isOld = state === 'stale' && !isTold;
  // The line about outdated values takes its height from the plot, so that nothing below the card moves.
  const room = isOld ? TOUCH_SIZE + space.m : 0;
  const isComing = state === 'loading' || state === 'failed';
  const isNoneChosen =
    parameters.every(({ isHidden }) => isHidden) && Object.values(series ?? {}).some(hasValues);
  return (
    <Card style={[styles.card, isFilling && styles.filling, layout === 'screen' && styles.screen, style]}>
      {title && <SubText preset="headline">{title}</SubText>}
      {sums.length > 0 && (
        <View style={styles.sums}>
          {sums.map((sum) => (
            <View key={sum.title} style={styles.sum}>
              <SubText preset="caption" tone="normal">
                {sum.title}
              </SubText>
              {isComing ? <ValueOnItsWay /> : <ValueText value={sum.value} />}
            </View>
          ))}
        </View>
      )}
      <Legend
        parameters={parameters}
        touched={hasTip ? undefined : touched}
        isComing={isComing}
        isLine={isLine}
        onPress={onParameterPress}
      />
      <View style={isFilling ? styles.filling : { height: scaleSize(height) - room }}>
        <ChartArea
          kind={kind}
          data={data}
          state={state}
          isNoneChosen={isNoneChosen}
          onRetry={onRetry}
          onHighlightChanged={touched.onHighlightChanged}
          tip={tip}
        />
      </View>
      {colorNames && <ChartParameterBar parameterList={colorNames} />}
      {isOld && <StaleLine onRetry={onRetry} />}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: space.m, paddingHorizontal: space.m },
  filling: { flex: 1 },
  // In landscape the plot needs all the height.
  screen: { gap: 0, paddingTop: 0, paddingBottom: space.s },
  sums: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  sum: { flexGrow: 1, flexBasis: '40%' },
});
