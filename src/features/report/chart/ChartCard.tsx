import { StyleSheet, View } from 'react-native';
import { scaleSize } from '../../../core/metrics';
import { space } from '../../../core/theme/layout';
import { Card } from '../../../ui/page/Card';
import type { Report } from '../useReport';
import { useHighlight } from './highlight';
import { Legend } from './Legend';
import { ReportChart } from './ReportChart';

interface ChartCardProps {
  report: Report;
  isFailed: boolean;
  onRetry(): void;
}

/** The chart with its values. */
export function ChartCard({ report, isFailed, onRetry }: ChartCardProps) {
  const highlight = useHighlight(report.chart);
  return (
    <Card style={styles.card}>
      <Legend parameters={report.shownParameters} highlight={highlight} onPress={report.toggleParameter} />
      <View style={styles.chart}>
        <ReportChart
          data={report.displayChartData}
          chart={report.chart}
          isFailed={isFailed}
          onRetry={onRetry}
          onHighlightChanged={highlight.onHighlightChanged}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, paddingHorizontal: space.m },
  chart: { height: scaleSize(250) },
});
