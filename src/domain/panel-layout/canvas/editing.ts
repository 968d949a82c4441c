import { DeviceType, type DeviceTypeRow } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import {
  type CellPlace,
  type DirectionKey,
  type PanelTypeKey,
  PhysicalPanelType,
  type Plan,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../model';
import { findFreeSpot, getCenter, getPanelBox, overlaps, type Place, type Point } from './geometry';

/** All ways to edit a plan. Each returns a new plan, or null if nothing has changed. */

const DEVICES: Record<PanelTypeKey, DeviceTypeRow | null> = {
  MODULE: DeviceType.PV_MODULE,
  INVERTER: DeviceType.INVERTER,
  MICRO_INVERTER: DeviceType.MICRO_INVERTER,
  UNKNOWN: null,
};
const { BLANK, NO_DEVICE, PLACED_DEVICE } = SystemLayoutCellStatus;
const WITHOUT_DEVICE = {
  deviceId: null,
  deviceSn: null,
  deviceName: null,
  value: undefined,
  unit: undefined,
  parentDeviceType: undefined,
  parentDeviceId: undefined,
  parentDeviceSn: undefined,
  portNum: undefined,
} as const;

/** Only for modules; an inverter has one place. */
export interface NewPanel {
  deviceType: PanelTypeKey;
  color: string;
  rowCount?: number;
  columnCount?: number;
  installationDirection?: DirectionKey;
  azimuth?: number;
  dig?: number;
}

export function addPanel(plan: Plan, asked: NewPanel, near: Point, nextId: () => number): Plan {
  const { deviceType: panelType, color, rowCount = 1, columnCount = 1, azimuth = 0, dig = 0 } = asked;
  const withId = <Key extends string>(key: Key) => {
    const id = nextId();
    return { [key]: id, target: String(id) } as { [K in Key]: number } & { target: string };
  };
  const grid = {
    panelType,
    rowCount,
    columnCount,
    azimuth,
    dig,
    installationDirection: asked.installationDirection ?? 'VERTICAL',
  };
  const size = getPanelBox({ ...grid, x: 0, y: 0 });
  const panel: SystemLayoutPanel = {
    ...withId('panelId'),
    ...grid,
    ...findFreeSpot(plan.panelList.map(getPanelBox), size, near),
    cellList: Array.from({ length: rowCount * columnCount }, (_, index) => ({
      ...withId('cellId'),
      ...WITHOUT_DEVICE,
      cellStatus: NO_DEVICE.key,
      deviceType: DEVICES[panelType],
      color,
      xIndex: (index % columnCount) + 1,
      yIndex: Math.floor(index / columnCount) + 1,
    })),
  };
  return { ...plan, panelList: [...plan.panelList, panel] };
}

const changePanel = (
  plan: Plan,
  panelId: number,
  change: (panel: SystemLayoutPanel) => SystemLayoutPanel | null,
): Plan | null => {
  const panel = plan.panelList.find((each) => each.panelId === panelId);
  const changed = panel && change(panel);
  if (!changed) return null;
  return { ...plan, panelList: plan.panelList.map((each) => (each === panel ? changed : each)) };
};

const changeCell = (
  plan: Plan,
  { panelId, cellId }: CellPlace,
  change: (cell: SystemLayoutCell, panel: SystemLayoutPanel) => SystemLayoutCell | null,
): Plan | null =>
  changePanel(plan, panelId, (panel) => {
    const cell = panel.cellList.find((each) => each.cellId === cellId);
    const changed = cell && change(cell, panel);
    if (!changed) return null;
    return { ...panel, cellList: panel.cellList.map((each) => (each === cell ? changed : each)) };
  });

/** A group that is dropped on another one moves beside it. */
export function movePanel(plan: Plan, panelId: number, to: Point): Plan | null {
  const others = plan.panelList.filter((panel) => panel.panelId !== panelId).map(getPanelBox);
  return changePanel(plan, panelId, (panel) => {
    const dropped = getPanelBox({ ...panel, x: to.x, y: to.y });
    const isFree = !others.some((box) => overlaps(box, dropped));
    const { x, y } = isFree ? to : findFreeSpot(others, dropped, getCenter(dropped));
    return panel.x === x && panel.y === y ? null : { ...panel, x, y };
  });
}

export const turnPanel = (
  plan: Plan,
  panelId: number,
  angles: { azimuth: number; dig: number },
): Plan | null => changePanel(plan, panelId, (panel) => ({ ...panel, ...angles }));

/** Removes connections to places that the plan does not have, because the service would refuse all of them. */
export function cutLooseWires(plan: Plan): Plan {
  const places = new Set(
    plan.panelList.flatMap(({ cellList }) =>
      cellList.flatMap(({ cellId, cellStatus }) => (cellStatus === BLANK.key ? [] : cellId)),
    ),
  );
  const lineList = plan.lineList.flatMap(({ leader, ...line }) => {
    const children = line.children.filter(({ cellId }) => places.has(cellId));
    if (children.length === 0) return [];
    return [{ ...line, children, ...(leader && places.has(leader.cellId) && { leader }) }];
  });
  return { ...plan, lineList };
}

export function deletePanel(plan: Plan, panelId: number): Plan | null {
  const panelList = plan.panelList.filter((panel) => panel.panelId !== panelId);
  return panelList.length < plan.panelList.length ? cutLooseWires({ ...plan, panelList }) : null;
}

/** Turns a gap in the grid into a place for a module. */
export const addCell = (plan: Plan, place: CellPlace & { color: string }): Plan | null =>
  changeCell(plan, place, (cell) =>
    cell.cellStatus === BLANK.key
      ? { ...cell, cellStatus: NO_DEVICE.key, deviceType: DeviceType.PV_MODULE, color: place.color }
      : null,
  );

/** Turns a place into a gap in the grid. */
export function deleteCell(plan: Plan, place: CellPlace): Plan | null {
  const changed = changeCell(plan, place, (cell) =>
    cell.cellStatus === BLANK.key
      ? null
      : { ...cell, ...WITHOUT_DEVICE, cellStatus: BLANK.key, deviceType: null, color: null },
  );
  return changed && cutLooseWires(changed);
}

export interface Binding extends CellPlace {
  /** Kind of the group. */
  deviceType: PanelTypeKey;
  deviceId: DeviceId;
  deviceSn: string;
  color: string;
  /** For modules: the inverter and its input. */
  parentDeviceType?: DeviceTypeRow;
  parentDeviceId?: DeviceId | null;
  parentDeviceSn?: string | null;
  portNum?: string | number | null;
}

export function bind(plan: Plan, { panelId, cellId, deviceType, ...device }: Binding): Plan | null {
  return changeCell(plan, { panelId, cellId }, (cell) =>
    cell.cellStatus === BLANK.key
      ? null
      : {
          ...cell,
          ...WITHOUT_DEVICE,
          ...device,
          cellStatus: PLACED_DEVICE.key,
          deviceType: DEVICES[deviceType] ?? cell.deviceType,
        },
  );
}

export const unbind = (plan: Plan, { color, ...place }: CellPlace & { color: string }): Plan | null =>
  changeCell(plan, place, (cell) =>
    cell.cellStatus === PLACED_DEVICE.key
      ? { ...cell, ...WITHOUT_DEVICE, cellStatus: NO_DEVICE.key, color }
      : null,
  );

export function deleteLine(plan: Plan, lineId: number): Plan | null {
  const lineList = plan.lineList.filter((line) => line.lineId !== lineId);
  return lineList.length < plan.lineList.length ? { ...plan, lineList } : null;
}

// ---- Wiring by taps ----

/** State between two taps. */
export interface Wiring {
  /** The marked string. */
  lineId?: number;
  /** It has just grown, and ends with a tap on an empty area. */
  isGrowing?: boolean;
  /** The marked inverter. It waits for a string, or has just got the marked one. */
  leader?: CellPlace;
  /** The last string that an inverter has got without a tap on it. People may mean another string or inverter. */
  given?: number;
  /** Time when the last tap has connected a string to its inverter, in ms. */
  connectedAt?: number;
}

export const findLine = ({ lineList }: Plan, { cellId }: { cellId: number }) =>
  lineList.find(({ children }) => children.some((place) => place.cellId === cellId));

/** Whether a tap on this string is a slip: the rest of the growing one would join it. */
export const isSlip = ({ lineId, isGrowing }: Wiring, tapped?: SystemLayoutLine): boolean =>
  Boolean(isGrowing && tapped && tapped.lineId !== lineId);

/** Whether a free module could belong to the marked string as well as to the next one. */
export const isUnclear = ({ lineId, isGrowing }: Wiring, { panel, cell }: Place): boolean =>
  panel.panelType === PhysicalPanelType.MODULE.key &&
  cell?.cellStatus !== BLANK.key &&
  lineId !== undefined &&
  !isGrowing;

/** Whether a tap on this string would take it from another inverter that people have chosen. */
export const isRewired = ({ lineId, leader, given }: Wiring, tapped?: SystemLayoutLine): boolean =>
  Boolean(
    leader &&
      lineId === undefined &&
      tapped?.leader &&
      tapped.leader.cellId !== leader.cellId &&
      tapped.lineId !== given,
  );

interface Wired {
  plan: Plan;
  wiring: Wiring;
}

const changeLine = (plan: Plan, lineId: number | undefined, changed: Partial<SystemLayoutLine>): Plan => ({
  ...plan,
  lineList: plan.lineList.map((line) => (line.lineId === lineId ? { ...line, ...changed } : line)),
});

/** Connects a string to the marked inverter. Without one, marks it. */
export function tapLine(plan: Plan, { lineId, isGrowing, leader }: Wiring, tapped: SystemLayoutLine): Wired {
  // A connected string is complete: the next free module starts another one.
  if (leader && (lineId === undefined || lineId === tapped.lineId || !tapped.leader)) {
    const isKnown = tapped.leader?.cellId === leader.cellId;
    const connected = isKnown ? plan : changeLine(plan, tapped.lineId, { leader });
    return { plan: connected, wiring: { connectedAt: performance.now() } };
  }
  // The second half of a double tap does not end the string.
  return { plan, wiring: { lineId: tapped.lineId, isGrowing: isGrowing && tapped.lineId === lineId } };
}

/**
 * A free module joins the marked string, or starts a new one if there is none or with `isNext`. An inverter gets the
 * marked string. If that has one already, people begin with the inverter, and it waits for the next.
 */
export function wire(
  plan: Plan,
  wiring: Wiring,
  { panel, cell }: { panel: SystemLayoutPanel; cell: SystemLayoutCell },
  nextId: () => number,
  isNext = false,
): Wired {
  const { lineId, isGrowing, leader, given } = wiring;
  const marked = plan.lineList.find((line) => line.lineId === lineId);
  const place: CellPlace = { panelId: panel.panelId, cellId: cell.cellId };
  if (cell.cellStatus === BLANK.key) return { plan, wiring: {} };
  if (panel.panelType !== PhysicalPanelType.MODULE.key) {
    if (leader?.cellId === place.cellId) return { plan, wiring };
    const isOpen = marked && (!marked.leader || (isGrowing && lineId === given));
    if (!isOpen) return { plan, wiring: { leader: place } };
    return {
      plan: changeLine(plan, lineId, { leader: place }),
      wiring: { lineId, leader: place, given: lineId },
    };
  }
  const own = findLine(plan, cell);
  if (own) return tapLine(plan, wiring, own);
  if (marked && !isNext) {
    const children = [...marked.children, place];
    return { plan: changeLine(plan, lineId, { children }), wiring: { lineId, isGrowing: true } };
  }
  const isWaiting = leader && !marked;
  const line: SystemLayoutLine = { lineId: nextId(), children: [place], ...(isWaiting && { leader }) };
  return {
    plan: { ...plan, lineList: [...plan.lineList, line] },
    wiring: { lineId: line.lineId, isGrowing: true },
  };
}
