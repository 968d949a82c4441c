import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { type AppColor, useUserInterfaceStyle } from '../../../core/theme';
import { TouchableIconFont } from '../../../ui/buttons';
import { DateBar } from '../../../ui/DateBar';
import { FullLandscapeView } from '../../../ui/FullLandscapeView';
import { Glyph } from '../../../ui/Glyph';
import { space, TOUCH_SIZE } from '../../../ui/layout';
import { Mask } from '../../../ui/Mask';
import { SubText } from '../../../ui/SubText';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { useHighlight } from '../highlight';
import { type Report, useReport } from '../useReport';
import { ParameterPicker } from '../views/ParameterPicker';
import { ReportChart } from '../views/ReportChart';
import { TouchedValues } from '../views/TouchedValues';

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
          <TouchableIconFont
            name="parameter"
            size={22}
            label={i18nt('device_chart_param_1')}
            disabled={report.offeredParameters.length === 0}
            onPress={() => setPicking(true)}
          />
          <TouchableIconFont
            name="exit_screen"
            size={22}
            label={i18nt('report_horizontal1')}
            onPress={navigation.goBack}
          />
        </View>
        <Legend report={report} />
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

/** Switches series off and on. */
function Legend({ report }: { report: Report }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.legend}
      contentContainerStyle={styles.legendItems}
    >
      {report.shownParameters.map(({ key, title, color, isHidden }) => (
        <SubTouchableOpacity
          key={key}
          interval={0}
          role="switch"
          aria-checked={!isHidden}
          onPress={() => report.toggleParameter(key)}
          style={styles.legendItem}
        >
          <Glyph
            name={isHidden ? 'unselected' : 'Subtract'}
            size={14}
            color={appColor[isHidden ? 'text_tips' : (color as keyof AppColor)] as string}
          />
          <SubText preset="caption" tone={isHidden ? 'quiet' : 'normal'}>
            {i18nt(title)}
          </SubText>
        </SubTouchableOpacity>
      ))}
    </ScrollView>
  );
}

function Chart({ report }: { report: Report }) {
  const highlight = useHighlight(report.chart);
  return (
    <View style={styles.chart}>
      <ReportChart
        data={report.displayChartData}
        isLoading={!report.chart}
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
  legend: { flexGrow: 0 },
  legendItems: { flexGrow: 1, justifyContent: 'center', gap: space.l, paddingHorizontal: space.m },
  legendItem: { minHeight: TOUCH_SIZE - space.s, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  chart: { flex: 1, paddingHorizontal: space.m, paddingBottom: space.s },
  picker: { justifyContent: 'flex-end' },
});
