import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { Appear } from '../motion/Appear';
import { CommonLoadingView } from '../states/loading';
import { SubText } from '../text/SubText';
import { RNBarChart, RNLineChart } from './LazyCharts';
import type { ChartViewProps, DisplayChartData } from './records';

/** `stale`: the newest request failed, and earlier values are still shown. */
export type ChartState = 'loading' | 'ready' | 'failed' | 'stale';

interface ChartAreaProps extends Pick<ChartViewProps, 'onHighlightChanged' | 'tip'> {
  kind: 'line' | 'bar';
  data: DisplayChartData;
  state: ChartState;
  /** True if there are values, but the user wants to see none of them. */
  isNoneChosen?: boolean;
  onRetry?(): void;
}

/** The chart. Without values it shows the reason over the empty axes. */
export const ChartArea = memo(function ChartArea({
  kind,
  data,
  state,
  isNoneChosen,
  onRetry,
  ...touch
}: ChartAreaProps) {
  const { appColor } = useUserInterfaceStyle();
  const Chart = kind === 'line' ? RNLineChart : RNBarChart;
  const isLoading = state === 'loading';
  // Keep the scale while the next values load, so that the chart does not jump from day to day.
  const last = useRef(data);
  const isSamePeriod = last.current.periodType === data.periodType;
  const shown = isLoading && isSamePeriod ? { ...last.current, dataSets: data.dataSets } : data;
  if (!isLoading) last.current = data;
  if (state === 'failed') {
    return (
      <View style={[styles.area, styles.middle]}>
        <SubText preset="note" style={styles.text}>
          {i18nt('network_error_tips')}
        </SubText>
        {onRetry && <SubmitButton title={i18nt('retry')} preset="secondary" onPress={onRetry} />}
      </View>
    );
  }
  return (
    <View style={styles.area}>
      <Chart {...shown} {...touch} key={data.periodType} />
      {data.dataSets.datas.length === 0 && (
        <View style={[StyleSheet.absoluteFill, styles.middle]} pointerEvents="none">
          {isLoading ? (
            <Appear delay={250}>
              <CommonLoadingView size={32} />
            </Appear>
          ) : (
            <SubText
              preset="note"
              tone="quiet"
              style={[styles.text, styles.overGrid, { backgroundColor: appColor.card_bg_1 }]}
            >
              {i18nt(isNoneChosen ? 'device_chart_param_5' : 'no_data')}
            </SubText>
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  area: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl },
  text: { textAlign: 'center' },
  overGrid: { paddingHorizontal: space.m, paddingVertical: space.xs },
});
