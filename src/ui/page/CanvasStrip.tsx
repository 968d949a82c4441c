import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../core/theme/layout';

interface CanvasStripProps {
  /** What the colours below mean. */
  legend?: ReactNode;
  /** `RoundButton`s. */
  children?: ReactNode;
}

/** Stands above a canvas, so that neither legend nor buttons cover anything on it. */
export const CanvasStrip = ({ legend, children }: CanvasStripProps) => (
  <View style={styles.strip}>
    <View style={styles.legend}>{legend}</View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  legend: { flex: 1 },
});
