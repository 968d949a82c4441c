import {
  type CellPlace,
  PhysicalPanelType,
  type SystemLayoutCell,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../model';
import { type Box, getCellBox, getDistance, getPanelBox, type Point } from './geometry';

/** Wires are only horizontal or vertical: rotated ones would cost a browser most of a frame. */
export interface Wire {
  lineId: number;
  /** Points where the wire meets its modules. */
  points: Point[];
  /** Straight pieces: boxes without width or height. */
  pieces: Box[];
}

/** Point where a wire meets a place. */
interface Joint extends Point {
  /** Half the width of the place. */
  half: number;
  isModule: boolean;
  group: Box;
}

/** Returns a point below the label for modules, and at the side for inverters. */
function getJoint(panel: SystemLayoutPanel, cell: SystemLayoutCell): Joint {
  const { x, y, width, height } = getCellBox(panel, cell);
  const isModule = panel.panelType === PhysicalPanelType.MODULE.key;
  const down = isModule ? height - (width > height ? 4 : 10) : height / 2;
  return { x: x + width / 2, y: y + down, half: width / 2, isModule, group: getPanelBox(panel) };
}

const BESIDE_INVERTER = 12;

/** Finds where a wire from an inverter can run up or down without crossing a module of the group. */
function findGap(beside: number, isRight: boolean, { group, half }: Joint): number {
  if (beside <= group.x || beside >= group.x + group.width) return beside;
  const columns = (beside - group.x) / (2 * half);
  return group.x + 2 * half * (isRight ? Math.ceil(columns) : Math.floor(columns));
}

/** A wire to another row runs through the gap between columns, so that it crosses no labels. */
function connect(from: Joint, to: Joint): Box[] {
  const across = (x1: number, x2: number, y: number) => ({
    x: Math.min(x1, x2),
    y,
    width: Math.abs(x2 - x1),
    height: 0,
  });
  const isRight = to.x >= from.x;
  const side = from.x + (isRight ? from.half : -from.half);
  const start = from.isModule ? from.x : side;
  if (from.y === to.y) return [across(start, to.x, from.y)];
  const gap = from.isModule
    ? side
    : findGap(side + (isRight ? BESIDE_INVERTER : -BESIDE_INVERTER), isRight, to);
  const down = { x: gap, y: Math.min(from.y, to.y), width: 0, height: Math.abs(to.y - from.y) };
  return [across(start, gap, from.y), down, across(gap, to.x, to.y)];
}

export function layWires(panels: readonly SystemLayoutPanel[], lines: readonly SystemLayoutLine[]): Wire[] {
  const joints = new Map(
    panels.flatMap((panel) => panel.cellList.map((cell) => [cell.cellId, getJoint(panel, cell)] as const)),
  );
  const find = ({ cellId }: CellPlace) => joints.get(cellId) ?? [];
  return lines.map(({ lineId, leader, children }) => {
    const modules = children.flatMap(find);
    const way = [...(leader ? [leader].flatMap(find) : []), ...modules];
    const pieces = way.slice(1).flatMap((to, index) => connect(way[index]!, to));
    return { lineId, points: modules, pieces };
  });
}

export const findWire = (wires: readonly Wire[], point: Point, reach: number): Wire | undefined =>
  wires.find(({ pieces }) => pieces.some((piece) => getDistance(piece, point) <= reach));
