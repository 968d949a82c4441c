import type { CellPlace, SystemLayoutLine, SystemLayoutPanel } from '../model';
import { type Box, getCellBox, getCenter, getDistance, type Point } from './geometry';

/** Wires run across and down only: turned ones would cost a browser most of a frame. */
export interface Wire {
  lineId: number;
  /** The places it runs through, the inverter first. */
  points: Point[];
  /** Boxes without a width or without a height. */
  pieces: Box[];
}

const connect = (from: Point, to: Point): Box[] =>
  [
    { x: Math.min(from.x, to.x), y: from.y, width: Math.abs(to.x - from.x), height: 0 },
    { x: to.x, y: Math.min(from.y, to.y), width: 0, height: Math.abs(to.y - from.y) },
  ].filter(({ width, height }) => width > 0 || height > 0);

export function layWires(panels: readonly SystemLayoutPanel[], lines: readonly SystemLayoutLine[]): Wire[] {
  const centers = new Map(
    panels.flatMap((panel) =>
      panel.cellList.map((cell) => [cell.cellId, getCenter(getCellBox(panel, cell))] as const),
    ),
  );
  const find = ({ cellId }: CellPlace) => centers.get(cellId) ?? [];
  return lines.map(({ lineId, leader, children }) => {
    const points = [...(leader ? [leader] : []), ...children].flatMap(find);
    return { lineId, points, pieces: points.slice(1).flatMap((to, index) => connect(points[index]!, to)) };
  });
}

export const findWire = (wires: readonly Wire[], point: Point, reach: number): Wire | undefined =>
  wires.find(({ pieces }) => pieces.some((piece) => getDistance(piece, point) <= reach));
