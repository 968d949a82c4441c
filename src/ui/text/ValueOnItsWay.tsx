import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { ValueText, type ValueTextProps } from './ValueText';

/** Placeholder for a value that is loading, with the same height. */
export function ValueOnItsWay({ preset, width = 72 }: Pick<ValueTextProps, 'preset'> & { width?: number }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View aria-hidden style={[styles.coming, { minWidth: width }]}>
      <ValueText preset={preset} value={null} style={styles.hidden} />
      <View style={[styles.bar, { width, backgroundColor: appColor.bg_special }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  coming: { justifyContent: 'center' },
  hidden: { opacity: 0 },
  bar: { position: 'absolute', height: 14, borderRadius: 7 },
});
