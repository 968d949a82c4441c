import { DeviceType } from '../../model/deviceTypes';
import {
  DEFAULT_COMPONENT_SIZE,
  DEFAULT_INVERTER_SIZE,
  PhysicalPanelType,
  type SystemLayoutCell,
  type SystemLayoutElectricGroup,
  type SystemLayoutPanel,
} from '../model';
import { layWires, type Wire } from './wires';

/** Strings turn after so many modules, so that the diagram fills an upright phone. */
const TURN = 11;
const GAP = 24;
const INDENT = DEFAULT_INVERTER_SIZE.WIDTH + GAP;

const common = { azimuth: 0, dig: 0, installationDirection: 'VERTICAL' } as const;

/** A string from left to right and back again, as it is wired. */
function layString(panelId: number, y: number, cells: readonly SystemLayoutCell[]): SystemLayoutPanel {
  const columnCount = Math.min(TURN, cells.length);
  return {
    ...common,
    panelId,
    panelType: PhysicalPanelType.MODULE.key,
    x: INDENT,
    y,
    rowCount: Math.ceil(cells.length / TURN),
    columnCount,
    cellList: cells.map((cell, index) => {
      const row = Math.floor(index / TURN);
      const column = index % TURN;
      return { ...cell, xIndex: (row % 2 ? TURN - 1 - column : column) + 1, yIndex: row + 1 };
    }),
  };
}

/** Each inverter stands at the left of its strings. */
export function drawWiring(groups: readonly SystemLayoutElectricGroup[]): {
  panels: SystemLayoutPanel[];
  wires: Wire[];
} {
  const panels: SystemLayoutPanel[] = [];
  const wires: Wire[] = [];
  let y = 0;
  for (const { root, lineList } of groups) {
    const strings: SystemLayoutPanel[] = [];
    for (const { cellList } of lineList) {
      const string = layString(panels.length + strings.length + 1, y, cellList);
      strings.push(string);
      y += string.rowCount * DEFAULT_COMPONENT_SIZE.HEIGHT + GAP;
    }
    const lines = strings.map((string) => ({
      lineId: string.panelId,
      children: string.cellList.map(({ cellId }) => ({ panelId: string.panelId, cellId })),
    }));
    panels.push(...strings);
    if (!root) {
      wires.push(...layWires(strings, lines));
      continue;
    }
    const isMicro = root.deviceType === DeviceType.MICRO_INVERTER;
    const inverter: SystemLayoutPanel = {
      ...common,
      panelId: panels.length + 1,
      panelType: isMicro ? PhysicalPanelType.MICRO_INVERTER.key : PhysicalPanelType.INVERTER.key,
      x: 0,
      y: strings[0]?.y ?? y,
      rowCount: 1,
      columnCount: 1,
      cellList: [{ ...root, xIndex: 1, yIndex: 1 }],
    };
    const leader = { panelId: inverter.panelId, cellId: root.cellId };
    panels.push(inverter);
    wires.push(
      ...layWires(
        [inverter, ...strings],
        lines.map((line) => ({ ...line, leader })),
      ),
    );
    if (strings.length === 0) y += DEFAULT_INVERTER_SIZE.HEIGHT + GAP;
  }
  return { panels, wires };
}
