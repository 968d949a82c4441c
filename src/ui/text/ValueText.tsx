import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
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

/** A measured value with its unit, in the user's decimal notation. */
export function ValueText({
  value,
  preset = 'figure',
  defaultUnit,
  showUnit = true,
  unitStyle,
  valueParser,
  style,
  ...text
}: ValueTextProps) {
  const shown = value && value.isValid !== false ? value : null;
  const raw = shown?.value ?? AppConfig.NO_DATA_SHOW;
  const number = valueParser && shown && !Number.isNaN(Number(raw)) ? valueParser(Number(raw)) : raw;
  const unit = showUnit && (shown ? shown.unit : defaultUnit);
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

const styles = StyleSheet.create({
  // Dashes as wide as digits would stand apart.
  missing: { fontVariant: [] },
});
