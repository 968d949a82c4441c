import { memo, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { unitConvert } from '../../../core/values/units';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { SubText } from '../../../ui/text/SubText';
import { ValueText } from '../../../ui/text/ValueText';
import type { ReportParameterEntry } from '../model';
import type { Highlight } from './highlight';

/** The name of a series beside its colour, which is only a ring while the series is switched off. */
export function SeriesName({ parameter }: { parameter: ReportParameterEntry }) {
  const { title, color, isHidden } = parameter;
  const { appColor } = useUserInterfaceStyle();
  const tint = appColor[isHidden ? 'text_tips' : color] as string;
  return (
    <View style={styles.name}>
      <View style={[styles.dot, { borderColor: tint }, !isHidden && { backgroundColor: tint }]} />
      <SubText preset="caption" tone={isHidden ? 'quiet' : 'normal'} style={styles.title}>
        {i18nt(title)}
      </SubText>
    </View>
  );
}

interface LegendProps {
  parameters: ReportParameterEntry[];
  /** Gives each series its value at the touched time; without it all stand on one line. */
  highlight?: Highlight;
  /** Switches a series off and on. */
  onPress(key: string): void;
}

export const Legend = memo(function Legend({ parameters, highlight, onPress }: LegendProps) {
  const items = parameters.map((parameter) => (
    <SubTouchableOpacity
      key={parameter.key}
      interval={0}
      role="switch"
      aria-checked={!parameter.isHidden}
      onPress={() => onPress(parameter.key)}
      style={highlight ? styles.cell : styles.item}
    >
      <SeriesName parameter={parameter} />
      {highlight && !parameter.isHidden && <TouchedValue parameter={parameter} highlight={highlight} />}
    </SubTouchableOpacity>
  ));
  return highlight ? (
    <View style={styles.cells}>{items}</View>
  ) : (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={styles.items}
    >
      {items}
    </ScrollView>
  );
});

/** Drawn again only when its text changes. */
function TouchedValue({ parameter, highlight }: { parameter: ReportParameterEntry; highlight: Highlight }) {
  const text = useSyncExternalStore(highlight.subscribe, () => {
    const measured = highlight.getMoment()?.[parameter.key] as number;
    const { value, unit, isValid } = unitConvert({ value: measured, type: parameter.unit });
    return isValid ? `${value} ${unit}` : '';
  });
  const [value, unit] = text.split(' ');
  return <ValueText preset="figureSmall" value={text ? { value, unit } : null} />;
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  title: { flexShrink: 1 },
  dot: { width: 10, height: 10, borderRadius: 10, borderWidth: 2 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.xs },
  cell: { minHeight: TOUCH_SIZE, flexGrow: 1, flexBasis: '45%' },
  line: { flexGrow: 0 },
  items: { flexGrow: 1, justifyContent: 'center', gap: space.l, paddingHorizontal: space.m },
  item: { minHeight: TOUCH_SIZE - space.s, justifyContent: 'center' },
});
