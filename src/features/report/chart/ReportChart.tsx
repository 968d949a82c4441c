import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import type { HouseChartAnswer } from '../../../domain/charts/houseChartTransforms';
import { type DisplayChartData, type HighlightEvent, RNBarChart, RNLineChart } from '../../../ui/charts';
import { SubmitButton } from '../../../ui/controls/buttons';
import { Appear } from '../../../ui/motion/Appear';
import { CommonLoadingView } from '../../../ui/states/loading';
import { SubText } from '../../../ui/text/SubText';

interface ReportChartProps {
  data: DisplayChartData;
  /** What the service has answered; none while it is on its way. */
  chart: HouseChartAnswer | null;
  isFailed: boolean;
  onRetry(): void;
  onHighlightChanged(event: HighlightEvent): void;
}

/** The chart, and over its empty axes why there is none. */
export const ReportChart = memo(function ReportChart({
  data,
  chart,
  isFailed,
  onRetry,
  onHighlightChanged,
}: ReportChartProps) {
  const { appColor } = useUserInterfaceStyle();
  const Chart = data.periodType === 0 ? RNLineChart : RNBarChart;
  const isLoading = !chart;
  // The scale stays until the next values come, so that nothing jumps on the way from day to day.
  const last = useRef(data);
  const isSamePeriod = last.current.periodKey === data.periodKey;
  const shown = isLoading && isSamePeriod ? { ...last.current, dataSets: data.dataSets } : data;
  if (!isLoading) last.current = data;
  const hasValues = data.dataSets.datas.some(({ datas }) => datas.some(({ value }) => value !== null));
  // Values that nobody wants to see are not missing.
  const isMeasured = Object.values(chart?.chartData ?? {}).some(({ max }) => Number.isFinite(max));
  if (isFailed) {
    return (
      <View style={[styles.area, styles.middle]}>
        <SubText preset="note" style={styles.text}>
          {i18nt('network_error_tips')}
        </SubText>
        <SubmitButton title={i18nt('retry')} preset="secondary" onPress={onRetry} />
      </View>
    );
  }
  return (
    <View style={styles.area}>
      <Chart key={data.periodKey} {...shown} onHighlightChanged={onHighlightChanged} />
      {!hasValues && (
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
              {i18nt(isMeasured ? 'device_chart_param_5' : 'no_data')}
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
