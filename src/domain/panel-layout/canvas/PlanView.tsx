import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { Icon } from '@/ui/icons/Icon';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { layoutColors } from '../assembly';
import {
  type PanelTypeKey,
  PhysicalPanelType,
  SystemLayoutCellStatus,
  type SystemLayoutPanel,
} from '../model';
import { type Box, getCellBox, getPanelBox, type Point, widen } from './geometry';
import { getLabel, getLabelCenter, type LabelBlock } from './labels';
import { Tile, TileLabel } from './Tile';
import type { Wire } from './wires';

/** Everything is placed in percent of its parent, so nothing re-renders while zooming. */
const getShares = (whole: Box, { x, y, width, height }: Box) => ({
  left: ((x - whole.x) / whole.width) * 100,
  top: ((y - whole.y) / whole.height) * 100,
  width: (width / whole.width) * 100,
  height: (height / whole.height) * 100,
});
const placeIn = (whole: Box, part: Box) => {
  const { left, top, width, height } = getShares(whole, part);
  return { left: `${left}%`, top: `${top}%`, width: `${width}%`, height: `${height}%` } as const;
};

/** Moves a carried group by its transform only, so that browsers do not paint the roof again. */
const carry = ({ width, height }: Box, way?: Point): ViewStyle | undefined =>
  way && {
    transform: [{ translateX: `${(way.x / width) * 100}%` }, { translateY: `${(way.y / height) * 100}%` }],
    ...({ willChange: 'transform' } as object),
  };

/** Gap between two modules, in units of the plan. */
const GAP = 2;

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

const PICTURES: Record<PanelTypeKey, ReactNode> = {
  MODULE: null,
  INVERTER: <InverterPicture isMicro={false} />,
  MICRO_INVERTER: <InverterPicture isMicro />,
  UNKNOWN: <InverterPicture isMicro />,
};

interface PlacesProps {
  panel: SystemLayoutPanel;
  /** Shows the gaps where modules can be added. */
  hasGaps: boolean;
  /** Marks every place: the frame of a selected group may be larger than the screen. */
  isChosen: boolean;
}
/** Not drawn again while their group is carried. */
const Places = memo(
  function Places({ panel, hasGaps, isChosen }: PlacesProps) {
    const box = getPanelBox(panel);
    return panel.cellList.map((cell) => {
      const isGap = cell.cellStatus === SystemLayoutCellStatus.BLANK.key;
      if (isGap && !hasGaps) return null;
      return (
        <Tile
          key={cell.cellId}
          {...getShares(box, widen(getCellBox(panel, cell), -GAP / 2))}
          color={isGap ? null : (cell.color ?? layoutColors.UNBOUND)}
          isChosen={isChosen && !isGap}
        >
          {PICTURES[panel.panelType]}
        </Tile>
      );
    });
  },
  (before, now) =>
    before.panel.cellList === now.panel.cellList &&
    before.hasGaps === now.hasGaps &&
    before.isChosen === now.isChosen,
);

interface Standing {
  bounds: Box;
  /** Distance that a finger has carried it. */
  way?: Point;
}

export const GroupView = memo(function GroupView({ bounds, way, ...places }: PlacesProps & Standing) {
  const box = getPanelBox(places.panel);
  return (
    <View style={[styles.group, placeIn(bounds, box), way && styles.lifted, carry(box, way)]}>
      <Places {...places} />
    </View>
  );
});

interface LabelsProps {
  block: LabelBlock;
  isEditing: boolean;
}
const Labels = memo(function Labels({
  block: { panel, cells, fontSize, hasDetail, hasNames },
  isEditing,
}: LabelsProps) {
  const box = getPanelBox(panel);
  const isModules = panel.panelType === PhysicalPanelType.MODULE.key;
  return cells.map((cell) => {
    const label = getLabel(cell, isEditing, !hasDetail);
    if (!label || (!hasNames && label.text.replace(/[.,]/, '').length > 3)) return null;
    const middle = { ...getLabelCenter(panel, cell), width: 0, height: 0 };
    const { left, top } = getShares(box, middle);
    return (
      <TileLabel
        key={cell.cellId}
        left={left}
        top={top}
        fontSize={fontSize}
        isDark={cell.cellStatus === SystemLayoutCellStatus.BLANK.key}
        text={label.text}
        detail={isModules && hasDetail ? label.detail : undefined}
      />
    );
  });
});

/** `panel` is the group at its current position. */
export const LabelBlockView = memo(function LabelBlockView({
  panel,
  bounds,
  way,
  ...labels
}: LabelsProps & Standing & { panel: SystemLayoutPanel }) {
  const box = getPanelBox(panel);
  return (
    <View pointerEvents="box-none" style={[styles.group, placeIn(bounds, box), carry(box, way)]}>
      <Labels {...labels} />
    </View>
  );
});

/** Thickness of a wire when zoomed in and out. */
const WIRE = { near: 3, far: 1 };
const JOINT = 8;

interface WireProps {
  wire: Wire;
  bounds: Box;
  color: string;
  isFar: boolean;
}
export const WireView = memo(function WireView({ wire, bounds, color, isFar }: WireProps) {
  const thickness = isFar ? WIRE.far : WIRE.near;
  const shift = { marginLeft: -thickness / 2, marginTop: -thickness / 2, backgroundColor: color };
  return (
    <>
      {wire.pieces.map((piece, index) => {
        const { left, top, width, height } = placeIn(bounds, piece);
        const size = piece.width ? { width, height: thickness } : { width: thickness, height };
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: pieces are known by their place in the wire
          <View key={index} style={[styles.group, { left, top, ...size }, shift]} />
        );
      })}
      {!isFar &&
        wire.points.map((point, index) => {
          const { left, top } = placeIn(bounds, { ...point, width: 0, height: 0 });
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: joints too
            <View key={index} style={[styles.joint, { left, top, backgroundColor: color }]} />
          );
        })}
    </>
  );
});

interface FrameProps extends Standing {
  box: Box;
}

export const GroupFrame = memo(function GroupFrame({ box, bounds, way }: FrameProps) {
  const { mainTheme } = useUserInterfaceStyle().appColor;
  const look = { borderColor: mainTheme, backgroundColor: `${mainTheme}18` };
  const frame = widen(box, 8);
  return <View style={[styles.group, styles.groupFrame, look, placeIn(bounds, frame), carry(frame, way)]} />;
});

/** Rings the selected place. A free one also shows the sign for binding. */
export const PlaceRing = memo(function PlaceRing({
  box,
  bounds,
  way,
  isFree,
}: FrameProps & { isFree: boolean }) {
  return (
    <View pointerEvents="none" style={[styles.group, styles.ring, placeIn(bounds, box), carry(box, way)]}>
      {isFree && <Icon name="bound" size={18} />}
    </View>
  );
});

const styles = StyleSheet.create({
  group: { position: 'absolute' },
  lifted: { opacity: 0.75 },
  picture: { width: '70%', height: '48%', marginTop: '12%' },
  joint: {
    position: 'absolute',
    width: JOINT,
    height: JOINT,
    marginLeft: -JOINT / 2,
    marginTop: -JOINT / 2,
    borderRadius: JOINT / 2,
  },
  groupFrame: { borderWidth: 2, borderRadius: 8 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: layoutColors.CHOSEN,
    borderRadius: 5,
    boxShadow: '0 0 0 1px #FFFFFF, 0 2px 8px #1F252C60',
  },
});
