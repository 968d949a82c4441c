import { DeviceType } from '@/domain/device/model/deviceTypes';
import {
  PhysicalPanelType,
  type SystemLayoutCell,
  type SystemLayoutElectricGroup,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../model';
import { type Box, getBounds, getPanelBox } from './geometry';
import { layWires, type Wire } from './wires';

/** Modules in a row before a string turns back, as on a roof. */
const TURN = 11;
const GAP = 24;
const BETWEEN_INVERTERS = 64;
/** Height divided by width of the diagram's frame on an upright phone. */
const UPRIGHT = 1.2;

const common = { azimuth: 0, dig: 0, installationDirection: 'VERTICAL' } as const;

/** An inverter with its strings. Positions start at the corner of its own part of the diagram. */
interface Block {
  panels: SystemLayoutPanel[];
  lines: SystemLayoutLine[];
  box: Box;
}

/** Arranges a string in rows that run left to right and back, as it is wired. */
function layString(
  panelId: number,
  x: number,
  y: number,
  cells: readonly SystemLayoutCell[],
): SystemLayoutPanel {
  return {
    ...common,
    panelId,
    panelType: PhysicalPanelType.MODULE.key,
    x,
    y,
    rowCount: Math.ceil(cells.length / TURN),
    columnCount: Math.min(TURN, cells.length),
    cellList: cells.map((cell, index) => {
      const row = Math.floor(index / TURN);
      const column = index % TURN;
      return { ...cell, xIndex: (row % 2 ? TURN - 1 - column : column) + 1, yIndex: row + 1 };
    }),
  };
}

function drawBlock({ root, lineList }: SystemLayoutElectricGroup, nextId: () => number): Block {
  const inverter: SystemLayoutPanel | null = root && {
    ...common,
    panelId: nextId(),
    panelType:
      root.deviceType === DeviceType.MICRO_INVERTER
        ? PhysicalPanelType.MICRO_INVERTER.key
        : PhysicalPanelType.INVERTER.key,
    x: 0,
    y: 0,
    rowCount: 1,
    columnCount: 1,
    cellList: [{ ...root, xIndex: 1, yIndex: 1 }],
  };
  const x = inverter ? getPanelBox(inverter).width + GAP : 0;
  const leader = inverter && root ? { panelId: inverter.panelId, cellId: root.cellId } : undefined;
  const panels = inverter ? [inverter] : [];
  const lines: SystemLayoutLine[] = [];
  let y = 0;
  for (const { cellList } of lineList) {
    const string = layString(nextId(), x, y, cellList);
    const { panelId } = string;
    panels.push(string);
    lines.push({ lineId: panelId, leader, children: cellList.map(({ cellId }) => ({ panelId, cellId })) });
    y += getPanelBox(string).height + GAP;
  }
  return { panels, lines, box: getBounds(panels.map(getPanelBox)) };
}

/** Chooses how many inverters stand side by side, so that the diagram gets as large as possible. */
function chooseColumns(count: number, width: number, height: number): number {
  const getSize = (columns: number) =>
    Math.min(1 / (columns * width), UPRIGHT / (Math.ceil(count / columns) * height));
  const choices = Array.from({ length: Math.max(count, 1) }, (_, index) => index + 1);
  return choices.reduce((best, columns) => (getSize(columns) > getSize(best) ? columns : best), 1);
}

/** Draws each inverter to the left of its strings, and arranges the inverters in rows. */
export function drawWiring(groups: readonly SystemLayoutElectricGroup[]): {
  panels: SystemLayoutPanel[];
  wires: Wire[];
} {
  let last = 0;
  const nextId = () => {
    last += 1;
    return last;
  };
  const blocks = groups.map((group) => drawBlock(group, nextId));
  const width = Math.max(0, ...blocks.map(({ box }) => box.width)) + BETWEEN_INVERTERS;
  const height = Math.max(0, ...blocks.map(({ box }) => box.height)) + BETWEEN_INVERTERS;
  const columns = chooseColumns(blocks.length, width, height);
  const panels = blocks.flatMap((block, index) =>
    block.panels.map((panel) => ({
      ...panel,
      x: panel.x + (index % columns) * width,
      y: panel.y + Math.floor(index / columns) * height,
    })),
  );
  return {
    panels,
    wires: layWires(
      panels,
      blocks.flatMap(({ lines }) => lines),
    ),
  };
}
