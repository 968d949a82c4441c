import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { showDecimalPoint } from '../../core/values/units';
import { SubText, type SubTextProps, type TextPreset } from './SubText';

export interface ValueTextProps extends Omit<SubTextProps, 'children'> {
  /** A converted value; "--" shows when it is missing or invalid. */
  value?: { value?: string | number | null; unit?: string; isValid?: boolean } | null;
  /** The size of the number; its unit is smaller. */
  preset?: Extract<TextPreset, 'display' | 'figure' | 'figureSmall'>;
  /** Stands beside "--". */
  defaultUnit?: string;
  showUnit?: boolean;
  /** Where the number has a size of its own. */
  unitStyle?: StyleProp<TextStyle>;
  /** Changes the number before it is shown, such as to leave its sign out. */
  valueParser?(value: number): number | string;
}

const findUnit = ({ value, defaultUnit, showUnit = true }: ValueTextProps) =>
  showUnit ? (value && value.isValid !== false ? value.unit : defaultUnit) : undefined;

/** A measured value with its unit, in the user's decimal notation. */
export function ValueText({
  value,
  preset = 'figure',
  defaultUnit,
  showUnit,
  unitStyle,
  valueParser,
  style,
  ...text
}: ValueTextProps) {
  const shown = value && value.isValid !== false ? value : null;
  const raw = shown?.value ?? AppConfig.NO_DATA_SHOW;
  const number = valueParser && shown && !Number.isNaN(Number(raw)) ? valueParser(Number(raw)) : raw;
  const unit = findUnit({ value, defaultUnit, showUnit });
  return (
    <SubText preset={preset} {...text} style={[!shown && styles.missing, style]}>
      {showDecimalPoint(String(number))}
      {unit ? (
        <SubText preset={preset === 'display' ? 'note' : 'caption'} tone="quiet" style={unitStyle}>
          {`\u00a0${unit}`}
        </SubText>
      ) : null}
    </SubText>
  );
}

/** The unit stands below the number. */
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
  // Dashes as wide as digits would stand apart.
  missing: { fontVariant: [] },
});
