import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAssets } from '../../../../ui/pictures/assets';
import { SubImage } from '../../../../ui/pictures/SubImage';
import { layoutColors } from '../assembly';
import { PhysicalPanelType, SystemLayoutCellStatus, type SystemLayoutPanel } from '../model';
import { type Box, getCellBox, getPanelBox, widen } from './geometry';
import { getLabel, type LabelBlock } from './labels';
import type { Wire } from './wires';

/** Everything is placed by shares of what it stands on, so nothing is drawn again when that grows. */
const placeIn = (whole: Box, { x, y, width, height }: Box) =>
  ({
    left: `${((x - whole.x) / whole.width) * 100}%`,
    top: `${((y - whole.y) / whole.height) * 100}%`,
    width: `${(width / whole.width) * 100}%`,
    height: `${(height / whole.height) * 100}%`,
  }) as const;

/** Between two modules, in units of the plan. */
const GAP = 4;

interface CellViewProps {
  left: string;
  top: string;
  width: string;
  height: string;
  color: string | null;
  children?: ReactNode;
}
const CellView = memo(function CellView({ color, children, ...place }: CellViewProps) {
  return (
    <View style={[styles.cell, color ? { backgroundColor: color } : styles.gap, place as object]}>
      {children}
    </View>
  );
});

const InverterPicture = memo(function InverterPicture({ isMicro }: { isMicro: boolean }) {
  const { device_inverter, device_mirco_inverter } = useAssets();
  return (
    <SubImage
      source={isMicro ? device_mirco_inverter : device_inverter}
      resizeMode="contain"
      style={styles.picture}
    />
  );
});

interface GroupProps {
  panel: SystemLayoutPanel;
  bounds: Box;
  /** Gaps in the grid show where modules can be added. */
  hasGaps: boolean;
}
export const GroupView = memo(function GroupView({ panel, bounds, hasGaps }: GroupProps) {
  const box = getPanelBox(panel);
  const isModules = panel.panelType === PhysicalPanelType.MODULE.key;
  return (
    <View style={[styles.group, placeIn(bounds, box)]}>
      {panel.cellList.map((cell) => {
        const isGap = cell.cellStatus === SystemLayoutCellStatus.BLANK.key;
        if (isGap && !hasGaps) return null;
        return (
          <CellView
            key={cell.cellId}
            {...placeIn(box, widen(getCellBox(panel, cell), -GAP / 2))}
            color={isGap ? null : (cell.color ?? layoutColors.UNBOUND)}
          >
            {!isModules && <InverterPicture isMicro={panel.panelType !== PhysicalPanelType.INVERTER.key} />}
          </CellView>
        );
      })}
    </View>
  );
});

interface LabelsProps {
  block: LabelBlock;
  isEditing: boolean;
}
const Labels = memo(function Labels({
  block: { panel, cells, fontSize, hasDetail },
  isEditing,
}: LabelsProps) {
  const box = getPanelBox(panel);
  const isModules = panel.panelType === PhysicalPanelType.MODULE.key;
  return cells.map((cell) => {
    const label = getLabel(cell, isEditing);
    if (!label) return null;
    const { left, top, width, height } = placeIn(box, getCellBox(panel, cell));
    const detail = isModules && hasDetail && label.detail;
    const isDark = cell.cellStatus === SystemLayoutCellStatus.BLANK.key;
    return (
      <View key={cell.cellId} style={[styles.label, !isModules && styles.low, { left, top, width, height }]}>
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.text, { fontSize }, isDark && styles.dark]}
        >
          {label.text}
        </Text>
        {detail && (
          <Text
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.detail, { fontSize: fontSize - 2 }]}
          >
            {detail}
          </Text>
        )}
      </View>
    );
  });
});

/** `panel` is where the group stands now, while a finger may be dragging it. */
export const LabelBlockView = memo(function LabelBlockView({
  panel,
  bounds,
  ...labels
}: LabelsProps & { panel: SystemLayoutPanel; bounds: Box }) {
  return (
    <View style={[styles.group, placeIn(bounds, getPanelBox(panel))]}>
      <Labels {...labels} />
    </View>
  );
});

const WIRE = 3;
export const WireView = memo(function WireView({
  wire: { points, pieces },
  bounds,
  color,
}: {
  wire: Wire;
  bounds: Box;
  color: string;
}) {
  const at = ({ x, y }: { x: number; y: number }) => placeIn(bounds, { x, y, width: 0, height: 0 });
  return (
    <>
      {pieces.map((piece, index) => {
        const { left, top, width, height } = placeIn(bounds, piece);
        const size = piece.width ? { width, height: WIRE } : { width: WIRE, height };
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: pieces are known by their place in the wire
          <View key={index} style={[styles.wire, { left, top, ...size, backgroundColor: color }]} />
        );
      })}
      {points.map((point, index) => {
        const { left, top } = at(point);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: joints too
          <View key={index} style={[styles.joint, { left, top, backgroundColor: color }]} />
        );
      })}
    </>
  );
});

/** Around the chosen group, in the theme's colour, or around the chosen place. */
export const ChoiceFrame = memo(function ChoiceFrame({
  box,
  bounds,
  color,
}: {
  box: Box;
  bounds: Box;
  /** None marks a place. */
  color?: string;
}) {
  const frame = color
    ? [
        styles.groupFrame,
        { borderColor: color, backgroundColor: `${color}18` },
        placeIn(bounds, widen(box, 8)),
      ]
    : [styles.ring, placeIn(bounds, box)];
  return <View style={[styles.group, frame]} />;
});

const styles = StyleSheet.create({
  group: { position: 'absolute' },
  cell: { position: 'absolute', borderRadius: 3, alignItems: 'center' },
  gap: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#92959C' },
  picture: { width: '70%', height: '48%', marginTop: '12%' },
  label: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  /** Below the picture of an inverter. */
  low: { justifyContent: 'flex-end', paddingBottom: 4 },
  text: { color: '#FFFFFF', fontWeight: '600', fontVariant: ['tabular-nums'] },
  detail: { color: '#FFFFFF' },
  dark: { color: '#60636B' },
  wire: { position: 'absolute', marginLeft: -WIRE / 2, marginTop: -WIRE / 2 },
  joint: { position: 'absolute', width: 9, height: 9, marginLeft: -4.5, marginTop: -4.5, borderRadius: 5 },
  groupFrame: { borderWidth: 2, borderRadius: 8 },
  ring: {
    borderWidth: 3,
    borderColor: '#F49A32',
    borderRadius: 5,
    boxShadow: '0 0 0 1px #FFFFFF, 0 2px 8px #1F252C60',
  },
});
