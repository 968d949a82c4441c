import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { setFontSize } from '../../../core/metrics';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space } from '../../../core/theme/layout';
import { unitConvert } from '../../../core/values/units';
import { SubText } from '../../../ui/text/SubText';
import { ValueText } from '../../../ui/text/ValueText';
import type { Report } from '../useReport';
import { type Highlight, useMoment } from './highlight';
import { SeriesName } from './Legend';

/** The last place in the first half of each time axis. */
const MIDDLES: Record<string, number> = { DAY: 43_200, MONTH: 15, YEAR: 6 };

/** What was measured at the touched time, on the side of the chart that the finger leaves free. */
export function TouchedValues({ report, highlight }: { report: Report; highlight: Highlight }) {
  const { appColor } = useUserInterfaceStyle();
  const moment = useMoment(highlight);
  const [heights, setHeights] = useState({ place: 1, box: 1 });
  if (!moment) return null;
  const measure =
    (name: keyof typeof heights) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setHeights((known) => ({ ...known, [name]: layout.height }));
  // Nine values in the largest type are higher than a small phone is wide.
  const scale = Math.min(1, heights.place / heights.box);
  const years = Object.keys(report.chart?.xValueData ?? {}).sort();
  const middle = MIDDLES[report.period.key] ?? Number(years[Math.floor(years.length / 2) - 1] ?? 0);
  const isEarly = moment.x <= middle;
  // Beside the numbers of the axis.
  const side = { [isEarly ? 'right' : 'left']: 4 * setFontSize(11) };
  const shown = report.shownParameters.filter(({ isHidden }) => !isHidden);
  return (
    <View style={[styles.place, side]} pointerEvents="none" onLayout={measure('place')}>
      <View
        onLayout={measure('box')}
        style={[
          styles.box,
          {
            backgroundColor: appColor.card_bg_tip,
            transform: [{ scale }],
            transformOrigin: isEarly ? 'right' : 'left',
          },
        ]}
      >
        <SubText preset="caption">{moment.timeStamp}</SubText>
        {shown.map((parameter) => {
          const { key, unit } = parameter;
          const value = unitConvert({ value: moment[key] as number, type: unit });
          return (
            <View key={key} style={styles.row}>
              <SeriesName parameter={parameter} />
              <ValueText preset="figureSmall" value={value} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  box: { padding: space.m, gap: 2, borderRadius: radius.control, boxShadow: '0 2px 12px #1F252C33' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
});
