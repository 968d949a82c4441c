import { StyleSheet, View } from 'react-native';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { floatFix, UnitType, unitConvert } from '@/core/values/units';
import { AnimatedDisplayView } from '@/ui/motion/AnimatedDisplayView';
import { getTextStyle, SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import type { FlowValue } from './items';
import { getLabel } from './looks';

/** Multiples of the font size: widths of "12.34 kW" and "12.3 kW" with a gap, line height, size of the unit. */
const FIGURE = { width: 4.1, shortWidth: 3.4, height: 1.2, unit: 0.55 };
/** Line height of a label in multiples of its font size. */
const LABEL_HEIGHT = 1.4;
const getFontSize = (width: number) => Math.min(setFontSize(26), Math.floor(width / FIGURE.shortWidth));

/**
 * Shows as many digits as there is room for at the user's text size, so that the width hardly changes: 5.40, 12.34
 * and 102.4, or 5.40, 12.3 and 102.
 */
function keepWidth(value: number, width: number): string {
  const digits = getFontSize(width) * FIGURE.width <= width ? 4 : 3;
  const decimals = Math.min(2, digits - Math.trunc(value).toString().length);
  return floatFix(value, decimals).toFixed(decimals);
}

/** Height of a figure with one line of text. */
export const getFigureHeight = (width: number): number =>
  Math.round(getFontSize(width) * FIGURE.height) + Number(getTextStyle('note').lineHeight);

export interface FlowFigureProps {
  value: FlowValue;
  /** True for items above the inverter: the label then stands above the figure. */
  isAbove: boolean;
  width: number;
  /** Width of the narrowest figure in the diagram. All figures take their font size from it. */
  figureWidth: number;
  /** Font size at which the longest label of the diagram fits. */
  labelSize: number;
  updateTime?: number;
  /** False for an outdated value: it is shown paler, but stays readable in sunlight. */
  isLive: boolean;
}

/** The power of an item with its label, as large as the column allows. */
export function FlowFigure({
  value,
  isAbove,
  width,
  figureWidth,
  labelSize,
  updateTime,
  isLive,
}: FlowFigureProps) {
  const { appColor } = useUserInterfaceStyle();
  const power = unitConvert({ value: value.power, type: UnitType.POWER });
  const fontSize = getFontSize(figureWidth);
  const unitSize = fontSize * FIGURE.unit;
  const lineHeight = Math.round(fontSize * FIGURE.height);
  return (
    <View style={[styles.figure, isAbove && styles.above, { width }]}>
      <AnimatedDisplayView
        triggerKey={updateTime}
        maxSize={1.06}
        childComponent={
          <ValueText
            value={power}
            preset="display"
            tone={isLive ? 'strong' : 'quiet'}
            valueParser={(shown) => ((power.scale ?? 1) > 1 ? keepWidth(shown, figureWidth) : shown)}
            numberOfLines={1}
            style={{ fontSize, lineHeight }}
            unitStyle={{ fontSize: unitSize, lineHeight: Math.round(unitSize * FIGURE.height) }}
          />
        }
      />
      <SubText
        preset="note"
        color={appColor.text_subtitle}
        style={[styles.label, { fontSize: labelSize, lineHeight: Math.round(labelSize * LABEL_HEIGHT) }]}
      >
        {getLabel(value)}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { alignItems: 'center' },
  above: { flexDirection: 'column-reverse' },
  label: { textAlign: 'center' },
});
