import type { DeviceId } from '@/domain/device/model/records';
import {
  type CellPlace,
  type DirectionKey,
  PhysicalPanelType,
  type Plan,
  SystemLayoutCellStatus,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from './model';
import type { ServerPhysicalLayout } from './readPlan';

/** Converts a plan to the form in which it is saved. */

export interface PhysicalLayoutSaveBody {
  id: number | null;
  lastModifiedDate: unknown;
  powerStationId: DeviceId;
  systemId: DeviceId;
  physicalLayoutImageDisplay: 0;
  deviceLayoutGroupSaveList: {
    id: number | null;
    target: string;
    columnNum: number;
    rowNum: number;
    installationAzimuthAngle: number;
    installationTiltAngle: number;
    installationDirection: DirectionKey | null;
    xaxisIndex: number;
    yaxisIndex: number;
    deviceLayoutPanelId: number | null;
    groupType: 'MODULE' | 'PARENT';
    physicalLayoutItemList: {
      id: number | null;
      target: string;
      bindFlag: 0 | 1;
      placeholderFlag: 0 | 1;
      deviceId: DeviceId | null;
      deviceSn: string | null;
      deviceType?: string;
      deviceIndex: number;
      deviceLayoutGroupId: number | null;
      deviceLayoutPanelId: number | null;
      xaxisIndex: number;
      yaxisIndex: number;
    }[];
  }[];
}

/** New items are sent without an id. The service assigns one. */
const getStoredId = (id: number, target?: string) => (target === String(id) ? null : id);

export function getPhysicalLayoutSaveBody(
  plantId: DeviceId,
  sysLayoutId: number | null,
  lastModifiedDate: unknown,
  panelList: readonly SystemLayoutPanel[],
): PhysicalLayoutSaveBody {
  return {
    id: sysLayoutId,
    lastModifiedDate,
    powerStationId: plantId,
    systemId: plantId,
    physicalLayoutImageDisplay: 0,
    deviceLayoutGroupSaveList: panelList.map((panel, deviceIndex) => {
      const groupId = getStoredId(panel.panelId, panel.target);
      return {
        id: groupId,
        target: String(panel.panelId),
        columnNum: panel.columnCount,
        rowNum: panel.rowCount,
        installationAzimuthAngle: panel.azimuth,
        installationTiltAngle: panel.dig,
        installationDirection: panel.installationDirection,
        xaxisIndex: panel.x,
        yaxisIndex: panel.y,
        deviceLayoutPanelId: sysLayoutId,
        groupType: panel.panelType === PhysicalPanelType.MODULE.key ? 'MODULE' : 'PARENT',
        physicalLayoutItemList: panel.cellList.map((cell) => ({
          id: getStoredId(cell.cellId, cell.target),
          target: String(cell.cellId),
          bindFlag: cell.cellStatus === SystemLayoutCellStatus.PLACED_DEVICE.key ? 1 : 0,
          placeholderFlag: cell.cellStatus === SystemLayoutCellStatus.BLANK.key ? 0 : 1,
          deviceId: cell.deviceId,
          deviceSn: cell.deviceSn,
          ...(cell.deviceType?.key && { deviceType: cell.deviceType.key }),
          deviceIndex,
          deviceLayoutGroupId: groupId,
          deviceLayoutPanelId: sysLayoutId,
          xaxisIndex: cell.xIndex,
          yaxisIndex: cell.yIndex,
        })),
      };
    }),
  };
}

/** Maps the phone's ids to those that the service has assigned. */
type GivenIds = ReadonlyMap<string, number>;
const readIds = (stored: readonly { target: string | null; id: number }[]): GivenIds =>
  new Map(stored.flatMap(({ target, id }) => (target ? [[target, id] as const] : [])));
/** Repeated, because an item may have received several ids one after another. */
function renew(ids: GivenIds, id: number): number {
  const given = ids.get(String(id)) ?? id;
  return given === id ? id : renew(ids, given);
}

/** Groups and places have separate tables, because the service numbers them separately. */
export interface StoredIds {
  groups: GivenIds;
  cells: GivenIds;
}
export const readStoredIds = ({ deviceLayoutGroupInfoList: groups }: ServerPhysicalLayout): StoredIds => ({
  groups: readIds(groups),
  cells: readIds(groups.flatMap(({ physicalLayoutItemInfoList }) => physicalLayoutItemInfoList)),
});

const listStoredPlaces = ({ deviceLayoutGroupInfoList: groups }: ServerPhysicalLayout): ReadonlySet<number> =>
  new Set(groups.flatMap(({ physicalLayoutItemInfoList: items }) => items.map(({ id }) => id)));

export interface ElectricalLayoutSaveBody {
  electricLayoutGroupItemSaveList: {
    deviceLayoutPanelId: number;
    parentPhysicalLayoutItemId?: number;
    physicalLayoutItemId: number;
  }[][];
  panelLastModifiedDate: unknown;
}

/**
 * `stored` is the plan as loaded after saving it. Connections need its ids, and the service refuses all of them if
 * one leads to a place that it does not have.
 */
export function getElectricalConnectionSaveBody(
  lineList: readonly SystemLayoutLine[],
  stored: ServerPhysicalLayout,
): ElectricalLayoutSaveBody {
  const { cells } = readStoredIds(stored);
  const known = listStoredPlaces(stored);
  const find = ({ cellId }: CellPlace) => {
    const id = renew(cells, cellId);
    return known.has(id) ? [id] : [];
  };
  return {
    electricLayoutGroupItemSaveList: lineList
      .map(({ leader, children }) => {
        const [parentPhysicalLayoutItemId] = leader ? find(leader) : [];
        return children.flatMap(find).map((physicalLayoutItemId) => ({
          deviceLayoutPanelId: stored.id,
          ...(parentPhysicalLayoutItemId !== undefined && { parentPhysicalLayoutItemId }),
          physicalLayoutItemId,
        }));
      })
      .filter(({ length }) => length > 0),
    panelLastModifiedDate: stored.lastModifiedDate,
  };
}

/** Replaces the phone's ids by the service's, and marks everything that the service does not have as new. */
export function takeOverStoredIds(
  { panelList, lineList }: Plan,
  { groups, cells }: StoredIds,
  stored: ServerPhysicalLayout,
): Plan {
  const storedGroups = new Set(stored.deviceLayoutGroupInfoList.map(({ id }) => id));
  const storedCells = listStoredPlaces(stored);
  const markNew = (id: number, known: ReadonlySet<number>) => (known.has(id) ? undefined : String(id));
  const renewPlace = ({ panelId, cellId }: CellPlace): CellPlace => ({
    panelId: renew(groups, panelId),
    cellId: renew(cells, cellId),
  });
  return {
    panelList: panelList.map((panel) => {
      const panelId = renew(groups, panel.panelId);
      const cellList = panel.cellList.map((cell) => {
        const cellId = renew(cells, cell.cellId);
        return { ...cell, cellId, target: markNew(cellId, storedCells) };
      });
      return { ...panel, panelId, target: markNew(panelId, storedGroups), cellList };
    }),
    lineList: lineList.map(({ leader, children, ...line }) => ({
      ...line,
      ...(leader && { leader: renewPlace(leader) }),
      children: children.map(renewPlace),
    })),
  };
}
