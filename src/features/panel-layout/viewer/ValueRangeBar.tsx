import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { radius, space } from '@/core/theme/layout';
import { convert, RoundingMode, showDecimalPoint, VarType } from '@/core/values/units';
import { VALUE_BANDS } from '@/domain/panel-layout/overlay';
import { SubText } from '@/ui/text/SubText';

/** The labels at both ends of the scale, such as "0W" and "312W". */
function getRangeTexts(maxValue: number | null, isPower: boolean): [least: string, most: string] {
  const most = convert(maxValue, isPower ? VarType.POWER : VarType.ENERGY, '', {
    fixNumber: maxValue !== null && maxValue < 1 ? 1 : 0,
    roundmode: RoundingMode.DOWN,
  });
  const none = AppConfig.NO_DATA_SHOW;
  return most.isValid ? [`0${most.unit}`, `${showDecimalPoint(`${most.value}`)}${most.unit}`] : [none, none];
}

/** The legend: colours stand for shares of the best module's value. */
export function ValueRangeBar({ maxValue, isPower }: { maxValue: number | null; isPower: boolean }) {
  const [least, most] = getRangeTexts(maxValue, isPower);
  const bands = maxValue === null ? [VALUE_BANDS[0]] : VALUE_BANDS;
  return (
    <View style={styles.bar}>
      <SubText preset="figureSmall">{least}</SubText>
      <View style={styles.scale}>
        {bands.map((color) => (
          <View key={color} style={[styles.band, { backgroundColor: color }]} />
        ))}
      </View>
      <SubText preset="figureSmall">{most}</SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  scale: {
    flex: 1,
    maxWidth: 110,
    height: 10,
    borderRadius: radius.round,
    overflow: 'hidden',
    flexDirection: 'row',
  },
  band: { flex: 1 },
});
