import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LightAppColor } from '@/core/theme/palettes';
import { layoutColors } from '../assembly';
import { getLabelWidth } from './labels';

/** In percent of the group. */
export interface TileProps {
  left: number;
  top: number;
  width: number;
  height: number;
  /** Null for gaps, which only have an outline. */
  color: string | null;
  /** Marks it as part of the selected group. */
  isChosen: boolean;
  children?: ReactNode;
}

/** One place on the plan. */
export const Tile = memo(function Tile({ left, top, width, height, color, isChosen, children }: TileProps) {
  const place = { left: `${left}%`, top: `${top}%`, width: `${width}%`, height: `${height}%` } as const;
  const look = color ? { backgroundColor: color } : styles.gap;
  return <View style={[styles.tile, look, place, isChosen && styles.chosen]}>{children}</View>;
});

export interface LabelProps {
  /** Centre of the label. */
  left: number;
  top: number;
  fontSize: number;
  /** True on gaps, which have a light background. */
  isDark: boolean;
  text: string;
  /** Second line in a quieter colour. */
  detail?: string;
}

/**
 * Its size does not depend on its place, so zooming only moves the text and never lays it out again.
 */
export const TileLabel = memo(function TileLabel({ left, top, fontSize, isDark, text, detail }: LabelProps) {
  const lineHeight = Math.round(fontSize * 1.2);
  const width = getLabelWidth({ fontSize, text, detail });
  return (
    <Text
      allowFontScaling={false}
      style={[
        styles.label,
        { left: `${left}%`, top: `${top}%`, fontSize, lineHeight, width, marginLeft: -width / 2 },
        { marginTop: detail ? -lineHeight : -lineHeight / 2 },
        isDark && styles.dark,
      ]}
    >
      {text}
      {detail && <Text style={[styles.detail, { fontSize: fontSize - 2 }]}>{`\n${detail}`}</Text>}
    </Text>
  );
});

const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    borderRadius: '7%',
    alignItems: 'center',
    // Keeps a pixel between places at any zoom.
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: LightAppColor.systemLayoutBgColor,
  },
  gap: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#92959C' },
  chosen: {
    borderWidth: 2,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    borderColor: layoutColors.CHOSEN,
  },
  label: {
    position: 'absolute',
    color: '#FFFFFF',
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
  detail: { fontWeight: '400' },
  dark: { color: '#60636B' },
});
