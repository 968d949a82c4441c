import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Slider } from '@/ui/controls/Slider';
import { SubText } from '@/ui/text/SubText';

interface AdjustNumberBarProps {
  title: string;
  value: number;
  max: number;
  /** May be one step outside the limits. */
  onValueChange(value: number): void;
}

/** An angle in degrees. The slider sets it roughly, the buttons exactly. */
export function AdjustNumberBar({ title, value, max, onValueChange }: AdjustNumberBarProps) {
  const degrees = `${value}°`;
  return (
    <View>
      <View style={styles.row}>
        <SubText preset="note" aria-hidden style={styles.title}>
          {title}
        </SubText>
        <SubText preset="figure">{degrees}</SubText>
      </View>
      <View style={styles.row}>
        <TouchableIconFont
          name="decrease"
          label={`${title} −1°`}
          interval={0}
          onPress={() => onValueChange(value - 1)}
        />
        <View style={styles.slider}>
          <Slider label={title} valueText={degrees} value={value} max={max} onChange={onValueChange} />
        </View>
        <TouchableIconFont
          name="augment"
          label={`${title} +1°`}
          interval={0}
          onPress={() => onValueChange(value + 1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { flex: 1 },
  slider: { flex: 1 },
});
