import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import { DateBar } from '../../../ui/dates/DateBar';
import { Mask } from '../../../ui/overlays/Mask';
import { FullLandscapeView } from '../../../ui/page/FullLandscapeView';
import { type Report, useReport } from '../useReport';
import { ChartButtons } from './ChartButtons';
import { useHighlight } from './highlight';
import { Legend } from './Legend';
import { ParameterPicker } from './ParameterPicker';
import { ReportChart } from './ReportChart';
import { TouchedValues } from './TouchedValues';

/** The report's chart on the whole screen. The report below it loads what both show. */
export function HorizontalChartPage() {
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  const report = useReport();
  const [isPicking, setPicking] = useState(false);
  return (
    <View style={[styles.page, { backgroundColor: appColor.card_bg_1 }]}>
      <FullLandscapeView>
        <View style={styles.bar}>
          <DateBar {...report.dateBar} isInline style={styles.dates} />
          <ChartButtons
            report={report}
            isFullScreen
            onPickPress={() => setPicking(true)}
            onTurnPress={navigation.goBack}
          />
        </View>
        <Legend parameters={report.shownParameters} onPress={report.toggleParameter} />
        <Chart report={report} />
        {isPicking && (
          <Mask style={[StyleSheet.absoluteFill, styles.picker]}>
            <ParameterPicker
              columns={2}
              parameters={report.offeredParameters}
              onConfirm={report.selectParameters}
              onClose={() => setPicking(false)}
            />
          </Mask>
        )}
      </FullLandscapeView>
    </View>
  );
}

function Chart({ report }: { report: Report }) {
  const highlight = useHighlight(report.chart);
  return (
    <View style={styles.chart}>
      <ReportChart
        data={report.displayChartData}
        chart={report.chart}
        isFailed={report.chart?.isFailed ?? false}
        onRetry={report.askAgain}
        onHighlightChanged={highlight.onHighlightChanged}
      />
      <TouchedValues report={report} highlight={highlight} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.m, paddingTop: space.s },
  dates: { flex: 1 },
  chart: { flex: 1, paddingHorizontal: space.m, paddingBottom: space.s },
  picker: { justifyContent: 'flex-end' },
});
