import {
  type CellPlace,
  PhysicalPanelType,
  type SystemLayoutCell,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../model';
import { type Box, getCellBox, getDistance, type Point } from './geometry';

/** Wires run across and down only: turned ones would cost a browser most of a frame. */
export interface Wire {
  lineId: number;
  /** The places it runs through, the inverter first. */
  points: Point[];
  /** Boxes without a width or without a height. */
  pieces: Box[];
}

interface Joint extends Point {
  /** From the middle of its place to the gap beside it. */
  aside: number;
}

/** Wires run below the labels of modules, and leave an inverter at its side. */
function getJoint(panel: SystemLayoutPanel, cell: SystemLayoutCell): Joint {
  const { x, y, width, height } = getCellBox(panel, cell);
  return panel.panelType === PhysicalPanelType.MODULE.key
    ? { x: x + width / 2, y: y + height * 0.86, aside: width / 2 }
    : { x: x + width, y: y + height / 2, aside: 12 };
}

/** To another row a wire goes through the gap beside its place, and not across other labels. */
function connect(from: Joint, to: Joint): Box[] {
  const across = (x1: number, x2: number, y: number) => ({
    x: Math.min(x1, x2),
    y,
    width: Math.abs(x2 - x1),
    height: 0,
  });
  if (from.y === to.y) return [across(from.x, to.x, from.y)];
  const gap = from.x + (to.x < from.x ? -from.aside : from.aside);
  const down = { x: gap, y: Math.min(from.y, to.y), width: 0, height: Math.abs(to.y - from.y) };
  return [across(from.x, gap, from.y), down, across(gap, to.x, to.y)];
}

export function layWires(panels: readonly SystemLayoutPanel[], lines: readonly SystemLayoutLine[]): Wire[] {
  const joints = new Map(
    panels.flatMap((panel) => panel.cellList.map((cell) => [cell.cellId, getJoint(panel, cell)] as const)),
  );
  const find = ({ cellId }: CellPlace) => joints.get(cellId) ?? [];
  return lines.map(({ lineId, leader, children }) => {
    const points = [...(leader ? [leader] : []), ...children].flatMap(find);
    return { lineId, points, pieces: points.slice(1).flatMap((to, index) => connect(points[index]!, to)) };
  });
}

export const findWire = (wires: readonly Wire[], point: Point, reach: number): Wire | undefined =>
  wires.find(({ pieces }) => pieces.some((piece) => getDistance(piece, point) <= reach));
