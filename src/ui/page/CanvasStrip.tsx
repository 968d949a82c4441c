import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';

interface CanvasStripProps {
  /** Explains the colours on the canvas. */
  legend?: ReactNode;
  /** Places the strip beside the canvas instead of above it. */
  isUpright?: boolean;
  /** `RoundButton`s. */
  children?: ReactNode;
}

/** Legend and buttons outside a canvas, so that they cover nothing on it. */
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
