import { StyleSheet, View } from 'react-native';
import { setFontSize } from '../../../core/metrics';
import { useUserInterfaceStyle } from '../../../core/theme';
import { floatFix, UnitType, unitConvert } from '../../../core/values/units';
import { AnimatedDisplayView } from '../../../ui/motion/AnimatedDisplayView';
import { getTextStyle, SubText } from '../../../ui/text/SubText';
import { ValueText } from '../../../ui/text/ValueText';
import type { FlowValue } from './items';
import { getLabel } from './looks';

/** Of "12.34 kW", in its font size: its width with a gap, the height of its line, and the size of its unit. */
const FIGURE = { width: 4.1, height: 1.2, unit: 0.52 };
/** Of a label's line, in its font size. */
const LABEL_HEIGHT = 1.4;
const getFontSize = (width: number) => Math.min(setFontSize(26), Math.floor(width / FIGURE.width));

/** Always as many digits, so that a figure stays as wide as it is: 5.40, 12.34, 102.4. */
const keepWidth = (value: number) => (value < 100 ? value.toFixed(2) : floatFix(value, 1).toFixed(1));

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
  /** In which the longest label of the diagram is whole. */
  labelSize: number;
  updateTime?: number;
  /** Off for a value that may have changed since: it steps back, but people can still read it in sunlight. */
  isLive: boolean;
}

/** The power of an item, as large as its column allows, and what the item does. */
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
            valueParser={(shown) => ((power.scale ?? 1) > 1 ? keepWidth(shown) : shown)}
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
