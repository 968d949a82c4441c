import { memo, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLeastWidth, scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { SubText } from '../text/SubText';
import { ValueOnItsWay } from '../text/ValueOnItsWay';
import { ValueText } from '../text/ValueText';
import { showValue } from './data/series';
import type { ChartParameter } from './records';
import type { Touched } from './touched';

/** Name of a series with its colour. Hidden series have an empty ring. */
export function SeriesName({ parameter }: { parameter: ChartParameter }) {
  const { title, color, isHidden } = parameter;
  const { appColor } = useUserInterfaceStyle();
  const tint = appColor[isHidden ? 'text_tips' : color];
  return (
    <View style={styles.name}>
      <View style={[styles.dot, { borderColor: tint }, !isHidden && { backgroundColor: tint }]} />
      <SubText preset="caption" tone={isHidden ? 'quiet' : 'normal'} style={styles.title}>
        {title}
      </SubText>
    </View>
  );
}

/** Value of a series at the touched time. Re-renders only when its text changes. */
export function TouchedValue({ parameter, touched }: { parameter: ChartParameter; touched: Touched }) {
  const text = useSyncExternalStore(touched.subscribe, () => {
    const { value, unit, isValid } = showValue(parameter, touched.getValue(parameter.key));
    return isValid ? `${value}\n${unit}` : '';
  });
  const [value, unit] = text.split('\n');
  return <ValueText preset="figureSmall" value={text ? { value, unit } : null} />;
}

interface LegendProps {
  parameters: ChartParameter[];
  /** Adds the value at the touched time to each series. */
  touched?: Touched;
  /** True until the series are known. */
  isComing?: boolean;
  /** Uses one line that scrolls sideways to save height. Otherwise there are two columns. */
  isLine?: boolean;
  /** Called to hide or show a series. */
  onPress?(key: string): void;
}

/** Legend of a chart, with the values at the touched time. */
export const Legend = memo(function Legend({ parameters, touched, isComing, isLine, onPress }: LegendProps) {
  // A single series needs neither columns nor scrolling.
  const isAlone = parameters.length === 1 && touched !== undefined;
  const isScrolling = isLine && !isAlone;
  const items = parameters.map((parameter) => {
    // A long word takes a whole line.
    const minWidth = DOT + space.xs + getLeastWidth(12, parameter.title);
    const pair = [styles.cell, { minWidth }];
    const cell = isScrolling ? (touched ? styles.wide : styles.item) : isAlone ? styles.alone : pair;
    const content = (
      <>
        <SeriesName parameter={parameter} />
        {touched && !parameter.isHidden && isComing && <ValueOnItsWay preset="figureSmall" width={56} />}
        {touched && !parameter.isHidden && !isComing && (
          <TouchedValue parameter={parameter} touched={touched} />
        )}
      </>
    );
    return onPress ? (
      <SubTouchableOpacity
        key={parameter.key}
        interval={0}
        role="switch"
        aria-checked={!parameter.isHidden}
        onPress={() => onPress(parameter.key)}
        style={[cell, styles.switch]}
      >
        {content}
      </SubTouchableOpacity>
    ) : (
      <View key={parameter.key} style={cell}>
        {content}
      </View>
    );
  });
  return isScrolling ? (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={[styles.items, !touched && styles.centred]}
    >
      {items}
    </ScrollView>
  ) : (
    <View style={styles.cells}>{items}</View>
  );
});

const DOT = scaleSize(10);

const styles = StyleSheet.create({
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  title: { flexShrink: 1 },
  dot: { width: DOT, height: DOT, borderRadius: DOT, borderWidth: 2 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.xs },
  cell: { flexGrow: 1, flexBasis: '45%' },
  alone: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  switch: { minHeight: TOUCH_SIZE },
  line: { flexGrow: 0 },
  items: { flexGrow: 1, gap: space.l },
  centred: { justifyContent: 'center' },
  item: { justifyContent: 'center' },
  wide: { minWidth: scaleSize(96) },
});
