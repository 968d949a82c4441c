import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../core/theme/layout';

interface CanvasStripProps {
  /** What the colours below mean. */
  legend?: ReactNode;
  /** Stands at its side. */
  isUpright?: boolean;
  /** `RoundButton`s. */
  children?: ReactNode;
}

/** Stands above a canvas, so that neither legend nor buttons cover anything on it. */
export const CanvasStrip = ({ legend, isUpright, children }: CanvasStripProps) => (
  <View style={[styles.strip, isUpright && styles.upright]}>
    <View style={!isUpright && styles.legend}>{legend}</View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  upright: { flexDirection: 'column' },
  legend: { flex: 1 },
});
