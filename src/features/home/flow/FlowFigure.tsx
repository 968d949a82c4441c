import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { setFontSize, setFontSizeForWords } from '../../../core/metrics';
import { UnitType, unitConvert } from '../../../core/units';
import { AnimatedDisplayView } from '../../../ui/AnimatedDisplayView';
import { getTextStyle, SubText } from '../../../ui/SubText';
import { ValueText } from '../../../ui/ValueText';
import type { FlowValue } from './items';
import { getLabel } from './looks';

/** How wide "12.34 kW" is, and how high its line, both in its font size. */
const FIGURE = { width: 3.9, height: 1.2 };
const getFontSize = (width: number) => Math.min(setFontSize(26), Math.floor(width / FIGURE.width));

/** Of a figure with one line of text. */
export const getFigureHeight = (width: number): number =>
  Math.round(getFontSize(width) * FIGURE.height) + Number(getTextStyle('note').lineHeight);

export interface FlowFigureProps {
  value: FlowValue;
  /** The label stands away from the diagram: above what is above it. */
  isAbove: boolean;
  width: number;
  /** The room of the narrowest figure of the diagram: all are of one size. */
  figureWidth: number;
  updateTime?: number;
}

/** The power of an item, as large as its column allows, and what the item does. */
export function FlowFigure({ value, isAbove, width, figureWidth, updateTime }: FlowFigureProps) {
  const power = unitConvert({ value: value.power, type: UnitType.POWER });
  const fontSize = getFontSize(figureWidth);
  const label = i18nt(getLabel(value));
  return (
    <View style={[styles.figure, isAbove && styles.above, { width }]}>
      <AnimatedDisplayView
        triggerKey={updateTime}
        maxSize={1.06}
        childComponent={
          <ValueText
            value={power}
            preset="display"
            // Large powers keep their decimals, so that the figure stays as wide as it is.
            valueParser={(shown) => ((power.scale ?? 1) > 1 ? shown.toFixed(2) : shown)}
            numberOfLines={1}
            style={{ fontSize, lineHeight: Math.round(fontSize * FIGURE.height) }}
          />
        }
      />
      <SubText preset="note" style={[styles.label, { fontSize: setFontSizeForWords(14, label, width) }]}>
        {label}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { alignItems: 'center' },
  above: { flexDirection: 'column-reverse' },
  label: { textAlign: 'center' },
});
