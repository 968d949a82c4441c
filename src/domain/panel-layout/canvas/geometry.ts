import {
  DEFAULT_COMPONENT_SIZE,
  DEFAULT_INVERTER_SIZE,
  DEFAULT_MICRO_INVERTER_SIZE,
  DeviceInstallationDirection,
  type PanelTypeKey,
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutPanel,
} from '../model';

/** Positions and sizes on the plan, in its units. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
export interface Point {
  x: number;
  y: number;
}

const toSize = ({ WIDTH: width, HEIGHT: height }: { WIDTH: number; HEIGHT: number }) => ({ width, height });
const SIZES: Record<PanelTypeKey, { width: number; height: number }> = {
  MODULE: toSize(DEFAULT_COMPONENT_SIZE),
  INVERTER: toSize(DEFAULT_INVERTER_SIZE),
  MICRO_INVERTER: toSize(DEFAULT_MICRO_INVERTER_SIZE),
  UNKNOWN: toSize(DEFAULT_MICRO_INVERTER_SIZE),
};

type Grid = Pick<
  SystemLayoutPanel,
  'panelType' | 'installationDirection' | 'x' | 'y' | 'rowCount' | 'columnCount'
>;

export function getCellSize({ panelType, installationDirection }: Grid) {
  const { width, height } = SIZES[panelType];
  const isLying =
    panelType === PhysicalPanelType.MODULE.key &&
    installationDirection === DeviceInstallationDirection.HORIZONTAL.key;
  return isLying ? { width: height, height: width } : { width, height };
}

export function getPanelBox(panel: Grid): Box {
  const { width, height } = getCellSize(panel);
  const [columns, rows] = [Math.max(panel.columnCount, 1), Math.max(panel.rowCount, 1)];
  return { x: panel.x, y: panel.y, width: columns * width, height: rows * height };
}

export function getCellBox(
  panel: Grid,
  { xIndex, yIndex }: Pick<SystemLayoutCell, 'xIndex' | 'yIndex'>,
): Box {
  const { width, height } = getCellSize(panel);
  const [column, row] = [Math.max(xIndex, 1) - 1, Math.max(yIndex, 1) - 1];
  return { x: panel.x + column * width, y: panel.y + row * height, width, height };
}

export const getCenter = ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 });

export const widen = ({ x, y, width, height }: Box, by: number): Box => ({
  x: x - by,
  y: y - by,
  width: width + 2 * by,
  height: height + 2 * by,
});

/** Returns the smallest box around all others. An empty plan has the size of one module. */
export function getBounds(boxes: readonly Box[]): Box {
  if (boxes.length === 0) return { x: 0, y: 0, ...SIZES.MODULE };
  const x = Math.min(...boxes.map((box) => box.x));
  const y = Math.min(...boxes.map((box) => box.y));
  return {
    x,
    y,
    width: Math.max(...boxes.map((box) => box.x + box.width)) - x,
    height: Math.max(...boxes.map((box) => box.y + box.height)) - y,
  };
}

/** Returns the place nearest to the top left corner, ignoring gaps. */
export function findFirstPlace(panels: readonly SystemLayoutPanel[]): Point {
  const corner = getBounds(panels.map(getPanelBox));
  const away = ({ x, y }: Point) => Math.hypot(x - corner.x, y - corner.y);
  const places = panels.flatMap((panel) =>
    panel.cellList
      .filter(({ cellStatus }) => cellStatus !== SystemLayoutCellStatus.BLANK.key)
      .map((cell) => getCellBox(panel, cell)),
  );
  return places.reduce((best, place) => (away(place) < away(best) ? place : best), places[0] ?? corner);
}

export const overlaps = (a: Box, b: Box): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Returns the distance of a point from a box, 0 inside it. */
export function getDistance({ x, y, width, height }: Box, point: Point): number {
  const beside = Math.max(x - point.x, 0, point.x - x - width);
  const above = Math.max(y - point.y, 0, point.y - y - height);
  return Math.hypot(beside, above);
}

export interface Place {
  panel: SystemLayoutPanel;
  cell?: SystemLayoutCell;
}

/** Finds the place under a finger or within its reach. */
export function findPlace(panels: readonly SystemLayoutPanel[], point: Point, reach: number): Place | null {
  const near = panels
    .map((panel) => ({ panel, distance: getDistance(getPanelBox(panel), point) }))
    .filter(({ distance }) => distance <= reach);
  // The last of several overlapping groups is drawn on top.
  const panel = near.reduceRight<(typeof near)[number] | null>(
    (best, each) => (best && best.distance <= each.distance ? best : each),
    null,
  )?.panel;
  if (!panel) return null;
  const cells = panel.cellList.map((cell) => ({
    cell,
    distance: getDistance(getCellBox(panel, cell), point),
  }));
  const nearest = Math.min(...cells.map(({ distance }) => distance));
  const cell = nearest <= reach ? cells.find(({ distance }) => distance === nearest)?.cell : undefined;
  return { panel, cell };
}

/** Finds the free spot for a new group that is nearest to a point: there, or beside or below another group. */
export function findFreeSpot(
  taken: readonly Box[],
  size: { width: number; height: number },
  near: Point,
): Point {
  const GAP = 16;
  const centered = { x: Math.round(near.x - size.width / 2), y: Math.round(near.y - size.height / 2) };
  const beside = taken.flatMap(({ x, y, width, height }) => [
    { x: x + width + GAP, y },
    { x, y: y + height + GAP },
    { x: x - size.width - GAP, y },
    { x, y: y - size.height - GAP },
  ]);
  const free = [centered, ...beside].filter(
    (spot) => !taken.some((box) => overlaps(widen(box, GAP - 1), { ...size, ...spot })),
  );
  const away = (spot: Point) => Math.hypot(spot.x - centered.x, spot.y - centered.y);
  return free.reduce((best, spot) => (away(spot) < away(best) ? spot : best), free[0] ?? centered);
}
