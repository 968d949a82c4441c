import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { ValueText, type ValueTextProps } from './ValueText';

/** Placeholder for a value that is loading, with the same height. */
export function ValueOnItsWay({ preset }: Pick<ValueTextProps, 'preset'>) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.coming}>
      <ValueText preset={preset} value={null} style={styles.hidden} />
      <View style={[styles.bar, { backgroundColor: appColor.bg_special }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  coming: { minWidth: 72, justifyContent: 'center' },
  hidden: { opacity: 0 },
  bar: { position: 'absolute', width: 72, height: 14, borderRadius: 7 },
});
