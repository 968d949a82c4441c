import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { showDecimalPoint } from '@/core/values/units';
import { useIsStale } from '../states/staleness';
import { SubText, type SubTextProps, type TextPreset } from './SubText';

export interface ValueTextProps extends Omit<SubTextProps, 'children'> {
  /** A converted value. Shows "--" if it is missing or invalid. */
  value?: { value?: string | number | null; unit?: string; isValid?: boolean } | null;
  /** Size of the number. The unit is smaller. */
  preset?: Extract<TextPreset, 'display' | 'figure' | 'figureSmall'>;
  /** Unit to show beside "--". */
  defaultUnit?: string;
  showUnit?: boolean;
  /** For numbers with their own size. */
  unitStyle?: StyleProp<TextStyle>;
  /** Changes the number before it is shown, for example to remove its sign. */
  valueParser?(value: number): number | string;
}

const findUnit = ({ value, defaultUnit, showUnit = true }: ValueTextProps) =>
  showUnit ? (value && value.isValid !== false ? value.unit : defaultUnit) : undefined;

/** Measured value with its unit, in the user's number format. Quiet if it could not be updated. */
export function ValueText({
  value,
  preset = 'figure',
  defaultUnit,
  showUnit,
  unitStyle,
  valueParser,
  tone: givenTone,
  style,
  ...text
}: ValueTextProps) {
  const tone = useIsStale() ? 'quiet' : givenTone;
  const shown = value && value.isValid !== false ? value : null;
  const raw = shown?.value ?? AppConfig.NO_DATA_SHOW;
  const number = valueParser && shown && !Number.isNaN(Number(raw)) ? valueParser(Number(raw)) : raw;
  const unit = findUnit({ value, defaultUnit, showUnit });
  return (
    <SubText preset={preset} tone={tone} {...text} style={[!shown && styles.missing, style]}>
      {showDecimalPoint(String(number))}
      {unit ? (
        <SubText preset={preset === 'display' ? 'note' : 'caption'} tone="quiet" style={unitStyle}>
          {`\u00a0${unit}`}
        </SubText>
      ) : null}
    </SubText>
  );
}

/** Value with its unit below. */
export const VerticalValueText = ({
  style,
  unitStyle,
  ...text
}: Omit<ValueTextProps, 'style' | 'valueParser'> & { style?: StyleProp<ViewStyle> }) => {
  const unit = findUnit(text);
  return (
    <View style={[styles.column, style]}>
      <ValueText {...text} showUnit={false} />
      {unit ? (
        <SubText preset="caption" tone="quiet" style={unitStyle}>
          {unit}
        </SubText>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  // Proportional digits: with equal widths the dashes would stand apart.
  missing: { fontVariant: [] },
});
