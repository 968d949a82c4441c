import { i18nt } from '@/core/i18n';
import { LightAppColor } from '@/core/theme/palettes';
import { DeviceType, type DeviceTypeRow, parseDeviceTypeByKey } from '@/domain/device/model/deviceTypes';
import {
  type CellStatusKey,
  countIds,
  DeviceInstallationDirection,
  type DirectionKey,
  type PanelTypeKey,
  PhysicalMode,
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutElectricGroup,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from './model';
import type { ServerElectricLink, ServerLayoutItem, ServerPhysicalLayout } from './readPlan';

/** Turns the service's answers into groups, places and wires. */

// Both palettes have the same colours for the plan.
const { systemLayoutPanelBinded: BOUND, systemLayoutPanelUnbind: UNBOUND } = LightAppColor;
/** Modules are blue, so what is selected has an orange ring. */
export const layoutColors = { BOUND, UNBOUND, CHOSEN: '#F49A32' } as const;

const PLACEABLE = [DeviceType.INVERTER, DeviceType.MICRO_INVERTER, DeviceType.PV_MODULE];
const findType = (key: string | null): DeviceTypeRow | null =>
  PLACEABLE.find((row) => row.key === key) ?? null;

const getStatus = ({ isPlace, isBound }: ServerLayoutItem): CellStatusKey => {
  if (!isPlace) return SystemLayoutCellStatus.BLANK.key;
  return isBound ? SystemLayoutCellStatus.PLACED_DEVICE.key : SystemLayoutCellStatus.NO_DEVICE.key;
};

/** Only the editor marks which places have a device; the viewer colours them by value. */
export function getFillColor(mode: PhysicalMode, status: CellStatusKey): string | null {
  if (status === SystemLayoutCellStatus.BLANK.key) return null;
  const isMarked = mode === PhysicalMode.EDIT && status === SystemLayoutCellStatus.PLACED_DEVICE.key;
  return isMarked ? BOUND : UNBOUND;
}

function toCell(
  item: ServerLayoutItem,
  mode: PhysicalMode,
  usualType: DeviceTypeRow | null,
): SystemLayoutCell {
  const cellStatus = getStatus(item);
  const isPlaced = cellStatus === SystemLayoutCellStatus.PLACED_DEVICE.key;
  const deviceType = item.isPlace ? (item.deviceType ? findType(item.deviceType) : usualType) : null;
  return {
    cellId: item.id,
    cellStatus,
    deviceId: isPlaced ? item.deviceId : null,
    deviceSn: isPlaced ? item.deviceSn : null,
    deviceName: item.isPlace ? item.deviceName || (deviceType && i18nt(deviceType.title)) : null,
    deviceIndex: item.deviceIndex,
    xIndex: item.xaxisIndex,
    yIndex: item.yaxisIndex,
    deviceType,
    color: getFillColor(mode, cellStatus),
    ...(deviceType === DeviceType.PV_MODULE && {
      parentDeviceType: parseDeviceTypeByKey(item.parentDeviceType),
      parentDeviceId: item.parentId,
      parentDeviceSn: item.parentSn,
      portNum: item.portNum,
    }),
  };
}

const isDirection = (key: string | null): key is DirectionKey => !!key && key in DeviceInstallationDirection;
const INVERTERS: readonly (DeviceTypeRow | null)[] = [DeviceType.INVERTER, DeviceType.MICRO_INVERTER];

export function assemblePhysicalLayoutData(layout: ServerPhysicalLayout, mode: PhysicalMode) {
  const panelList = layout.deviceLayoutGroupInfoList.map((group): SystemLayoutPanel => {
    const isModules = group.groupType === PhysicalPanelType.MODULE.key;
    // Places may lack a type. The editor must not fill it in, because it sends them back.
    const usualType = isModules && mode === PhysicalMode.NORMAL ? DeviceType.PV_MODULE : null;
    const cellList = group.physicalLayoutItemInfoList.map((item) => toCell(item, mode, usualType));
    const inverter = cellList.findLast(({ deviceType }) => INVERTERS.includes(deviceType))?.deviceType;
    const ownType = isModules ? PhysicalPanelType.MODULE.key : PhysicalPanelType.UNKNOWN.key;
    return {
      panelId: group.id,
      panelType: (inverter?.key as PanelTypeKey | undefined) ?? ownType,
      x: group.xaxisIndex,
      y: group.yaxisIndex,
      rowCount: group.rowNum,
      columnCount: group.columnNum,
      azimuth: group.installationAzimuthAngle,
      dig: group.installationTiltAngle,
      installationDirection: isDirection(group.installationDirection) ? group.installationDirection : null,
      cellList,
    };
  });
  return { id: layout.id, lastModifiedDate: layout.lastModifiedDate, panelList };
}

/** Returns the wires for the editor. */
export function assembleElectrialConnectionData(
  connections: readonly (readonly ServerElectricLink[])[],
): SystemLayoutLine[] {
  const nextId = countIds();
  const toPlace = ({ deviceLayoutGroupId, id }: ServerLayoutItem) => ({
    panelId: deviceLayoutGroupId ?? 0,
    cellId: id,
  });
  return connections.map((links) => {
    const leader = links[0]?.parentPhysicalLayoutItemDto;
    return {
      lineId: nextId(),
      ...(leader?.deviceLayoutGroupId && { leader: toPlace(leader) }),
      children: links.map(({ physicalLayoutItemDto }) => toPlace(physicalLayoutItemDto)),
    };
  });
}

/** Returns the wires for the viewer: each inverter once, with all its strings. */
export function assembleElectricGroups(
  connections: readonly (readonly ServerElectricLink[])[],
): SystemLayoutElectricGroup[] {
  const toWiredCell = (item: ServerLayoutItem): SystemLayoutCell => ({
    ...toCell(item, PhysicalMode.NORMAL, null),
    belongToPanelId: item.deviceLayoutGroupId,
  });
  const groups: SystemLayoutElectricGroup[] = [];
  for (const links of connections) {
    const [first] = links;
    if (!first) continue;
    const leader = first.parentPhysicalLayoutItemDto;
    let group = leader && groups.find(({ root }) => root?.cellId === leader.id);
    if (!group) {
      group = { root: leader && toWiredCell(leader), lineList: [] };
      groups.push(group);
    }
    const cellList = links.map(({ physicalLayoutItemDto }) => toWiredCell(physicalLayoutItemDto));
    group.lineList.push({ lineId: first.groupIndex, cellList });
  }
  return groups;
}

/** The service reports modules without an inverter as "other". */
export function getPanelTypeByDeviceType(key: string | null) {
  switch (key) {
    case DeviceType.INVERTER.key:
      return PhysicalPanelType.INVERTER;
    case DeviceType.MICRO_INVERTER.key:
      return PhysicalPanelType.MICRO_INVERTER;
    case DeviceType.OTHER_TYPE.key:
      return PhysicalPanelType.MODULE;
    default:
      return PhysicalPanelType.UNKNOWN;
  }
}
