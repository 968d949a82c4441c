import { type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { useUserInterfaceStyle } from '@/core/theme';
import { type CellPlace, PhysicalPanelType, SystemLayoutCellStatus, type SystemLayoutPanel } from '../model';
import type { CameraControl } from './CameraControl';
import type { Camera, Frame } from './camera';
import { type Box, getBounds, getCellBox, getPanelBox } from './geometry';
import { findLabelBlocks, isSameBlock, type LabelBlock } from './labels';
import { GroupFrame, GroupView, LabelBlockView, PlaceRing, WireView } from './PlanView';
import type { Touches } from './useFingers';
import { useGradually } from './useGradually';
import type { Carried } from './usePlanEditing';
import type { Wire } from './wires';
import { ZoomArea } from './ZoomArea';

/** Number that a slow phone can draw in one frame. */
const BLOCKS_PER_FRAME = 2;
const NO_WIRES: readonly Wire[] = [];

/** Returns the same object as long as the size of the plan does not change. */
function useBounds(panels: readonly SystemLayoutPanel[]): Box {
  const { x, y, width, height } = useMemo(() => getBounds(panels.map(getPanelBox)), [panels]);
  return useMemo(() => ({ x, y, width, height }), [x, y, width, height]);
}

export interface PlanCanvasProps extends Touches {
  ref?: Ref<CameraControl>;
  panels: readonly SystemLayoutPanel[];
  wires?: readonly Wire[];
  /** The selected group, place or wire. */
  choice?: Partial<CellPlace> & { lineId?: number; hasGroupFrame?: boolean };
  carried?: Carried | null;
  /** Labels places with their device instead of its value, and marks free ones. */
  isEditing?: boolean;
  start: CameraControl['start'];
  /** Height of a card over the lower edge; the selection is kept above it. */
  covered?: number;
  resetKey: unknown;
  bgColor: string;
}

/** Draws groups, wires and the selection, and lets people pan and zoom. */
export function PlanCanvas({
  panels,
  wires = NO_WIRES,
  choice = {},
  carried,
  isEditing = false,
  covered = 0,
  bgColor,
  ref,
  ...plane
}: PlanCanvasProps) {
  const { appColor } = useUserInterfaceStyle();
  const bounds = useBounds(panels);
  const [sight, setSight] = useState<{ camera: Camera; frame: Frame } | null>(null);
  const wanted = useMemo(
    () => (sight ? findLabelBlocks(panels, sight.camera, sight.frame) : []),
    [panels, sight],
  );
  const blocks = useGradually(wanted, isSameBlock, BLOCKS_PER_FRAME);

  /** Returns how far a group is carried from its place. */
  const getWay = ({ panelId }: SystemLayoutPanel) => (panelId === carried?.panelId ? carried.way : undefined);
  const panelsById = useMemo(() => new Map(panels.map((panel) => [panel.panelId, panel])), [panels]);
  /** Blocks are reused while their texts stay the same, so their group may have moved since. */
  const findPanel = ({ panel }: LabelBlock) => {
    const now = panelsById.get(panel.panelId) ?? panel;
    return now.x === panel.x && now.y === panel.y ? panel : now;
  };
  const chosen = panels.find(({ panelId }) => panelId === choice.panelId);
  const chosenCell = chosen?.cellList.find(({ cellId }) => cellId === choice.cellId);
  const control = useRef<CameraControl>(null);
  useImperativeHandle(ref, () => control.current!);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the card has come, or has another height
  useEffect(() => {
    if (covered && chosen && chosenCell) control.current?.reveal(getCellBox(chosen, chosenCell));
  }, [covered]);

  return (
    <ZoomArea
      {...plane}
      ref={control}
      covered={covered}
      bounds={bounds}
      color={bgColor}
      onView={(camera, frame) => setSight({ camera, frame })}
    >
      {chosen && choice.hasGroupFrame && (
        <GroupFrame box={getPanelBox(chosen)} bounds={bounds} way={getWay(chosen)} />
      )}
      {panels.map((panel) => (
        <GroupView
          key={panel.panelId}
          panel={panel}
          bounds={bounds}
          hasGaps={isEditing}
          isChosen={panel === chosen && !chosenCell && choice.hasGroupFrame === true}
          way={getWay(panel)}
        />
      ))}
      {wires.map((wire) => (
        <WireView
          key={wire.lineId}
          wire={wire}
          bounds={bounds}
          isFar={(sight?.camera.scale ?? 0) < 0.55}
          color={wire.lineId === choice.lineId ? appColor.orange : appColor.chart_cyan1}
        />
      ))}
      {blocks.map((block) => (
        <LabelBlockView
          key={block.key}
          block={block}
          panel={findPanel(block)}
          bounds={bounds}
          way={getWay(block.panel)}
          isEditing={isEditing}
        />
      ))}
      {chosen && chosenCell && (
        <PlaceRing
          box={getCellBox(chosen, chosenCell)}
          bounds={bounds}
          way={getWay(chosen)}
          isFree={
            isEditing &&
            chosen.panelType === PhysicalPanelType.MODULE.key &&
            chosenCell.cellStatus === SystemLayoutCellStatus.NO_DEVICE.key
          }
        />
      )}
    </ZoomArea>
  );
}
