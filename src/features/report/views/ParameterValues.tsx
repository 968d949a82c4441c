import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { type AppColor, useUserInterfaceStyle } from '../../../core/theme';
import { unitConvert } from '../../../core/units';
import { space, TOUCH_SIZE } from '../../../ui/layout';
import { SubText } from '../../../ui/SubText';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { ValueText } from '../../../ui/ValueText';
import type { Highlight } from '../highlight';
import type { ReportParameterEntry } from '../model';

interface ParameterValuesProps {
  parameters: ReportParameterEntry[];
  highlight: Highlight;
  /** Switches a series off and on. */
  onPress(key: string): void;
}

/** The legend of the chart: each series with its value at the touched time. */
export const ParameterValues = memo(function ParameterValues({
  parameters,
  highlight,
  onPress,
}: ParameterValuesProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.rows}>
      {parameters.map((parameter) => {
        const { key, title, color, isHidden } = parameter;
        const tint = appColor[isHidden ? 'text_tips' : (color as keyof AppColor)] as string;
        return (
          <SubTouchableOpacity
            key={key}
            interval={0}
            role="switch"
            aria-checked={!isHidden}
            onPress={() => onPress(key)}
            style={styles.row}
          >
            <View style={styles.title}>
              <View style={[styles.dot, { borderColor: tint }, !isHidden && { backgroundColor: tint }]} />
              <SubText
                preset="caption"
                numberOfLines={2}
                color={isHidden ? tint : undefined}
                style={styles.name}
              >
                {i18nt(title)}
              </SubText>
            </View>
            {!isHidden && <TouchedValue parameter={parameter} highlight={highlight} />}
          </SubTouchableOpacity>
        );
      })}
    </View>
  );
});

/** Drawn again only when its text changes. */
function TouchedValue({ parameter, highlight }: { parameter: ReportParameterEntry; highlight: Highlight }) {
  const text = useSyncExternalStore(highlight.subscribe, () => {
    const measured = highlight.getMoment()?.[parameter.key] as number;
    const { value, unit } = unitConvert({ value: measured, type: parameter.unit });
    return `${value} ${unit}`;
  });
  const [value, unit] = text.split(' ');
  return <ValueText preset="figureSmall" value={{ value, unit }} />;
}

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.xs },
  row: { minHeight: TOUCH_SIZE, flexGrow: 1, flexBasis: '45%' },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 8, borderWidth: 1.5 },
});
