import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { type AppColor, useUserInterfaceStyle } from '../../../core/theme';
import { unitConvert } from '../../../core/units';
import { radius, space } from '../../../ui/layout';
import { SubText } from '../../../ui/SubText';
import { ValueText } from '../../../ui/ValueText';
import { type Highlight, useMoment } from '../highlight';
import type { Report } from '../useReport';

/** The last place in the first half of each time axis. */
const MIDDLES: Record<string, number> = { DAY: 43_200, MONTH: 15, YEAR: 6 };

/** What was measured at the touched time, on the side of the chart that the finger leaves free. */
export function TouchedValues({ report, highlight }: { report: Report; highlight: Highlight }) {
  const { appColor } = useUserInterfaceStyle();
  const moment = useMoment(highlight);
  if (!moment) return null;
  const years = Object.keys(report.chart?.xValueData ?? {}).sort();
  const middle = MIDDLES[report.period.key] ?? Number(years[Math.floor(years.length / 2) - 1] ?? 0);
  const side = moment.x <= middle ? { right: space.xl } : { left: space.xl * 2 };
  const shown = report.shownParameters.filter(({ isHidden }) => !isHidden);
  return (
    <View style={[styles.place, side]} pointerEvents="none">
      <View style={[styles.box, { backgroundColor: appColor.card_bg_tip }]}>
        <SubText preset="caption">{moment.timeStamp}</SubText>
        {shown.map(({ key, title, color, unit }) => (
          <View key={key} style={styles.row}>
            <View style={[styles.dot, { backgroundColor: appColor[color as keyof AppColor] as string }]} />
            <SubText preset="caption" tone="normal" style={styles.title}>
              {i18nt(title)}
            </SubText>
            <ValueText
              preset="figureSmall"
              value={unitConvert({ value: moment[key] as number, type: unit })}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  box: { padding: space.m, gap: 2, borderRadius: radius.control, boxShadow: '0 2px 12px #1F252C33' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexGrow: 1, maxWidth: 200 },
  dot: { width: 8, height: 8, borderRadius: 8 },
});
