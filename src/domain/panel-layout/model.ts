import type { DeviceTypeRow } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';

/** Model of the roof plan: groups of places for modules and inverters, and the wires between them. */

/** Views of the plan. */
export const PlantSystemLayoutType = {
  PHYSICAL: { key: 'Physical', title: 'system_layout_page3' },
  ELECTRICAL: { key: 'Electrical', title: 'system_layout_page4' },
} as const;
export type PlantSystemLayoutType = (typeof PlantSystemLayoutType)[keyof typeof PlantSystemLayoutType];

/** Values that colour the devices: power at a moment, or energy of a period. */
export const PlantGenerationType = {
  POWER: { key: 'power', title: 'param_generation_power' },
  VALUE: { key: 'value', title: 'param_generation_value' },
} as const;
export type PlantGenerationType = (typeof PlantGenerationType)[keyof typeof PlantGenerationType];

export const SystemLayoutCellStatus = {
  /** A gap in the grid. */
  BLANK: { key: 'Blank' },
  /** A place without a device. */
  NO_DEVICE: { key: 'NoDevice' },
  PLACED_DEVICE: { key: 'Placed' },
} as const;
export type CellStatusKey = (typeof SystemLayoutCellStatus)[keyof typeof SystemLayoutCellStatus]['key'];

export const DeviceInstallationDirection = {
  VERTICAL: { key: 'VERTICAL' },
  HORIZONTAL: { key: 'HORIZONTAL' },
} as const;
export type DirectionKey = keyof typeof DeviceInstallationDirection;

export const PhysicalPanelType = {
  UNKNOWN: { key: 'UNKNOWN' },
  MODULE: { key: 'MODULE' },
  INVERTER: { key: 'INVERTER' },
  MICRO_INVERTER: { key: 'MICRO_INVERTER' },
} as const;
export type PanelTypeKey = keyof typeof PhysicalPanelType;

export const PhysicalMode = { NORMAL: 'normal', EDIT: 'edit' } as const;
export type PhysicalMode = (typeof PhysicalMode)[keyof typeof PhysicalMode];

/** Sizes in the same units as a group's position. */
export const DEFAULT_INVERTER_SIZE = { WIDTH: 50, HEIGHT: 60 } as const;
export const DEFAULT_MICRO_INVERTER_SIZE = { WIDTH: 50, HEIGHT: 40 } as const;
/** Size of an upright module. Horizontal ones swap width and height. */
export const DEFAULT_COMPONENT_SIZE = { WIDTH: 48, HEIGHT: 72 } as const;

export interface SystemLayoutCell {
  cellId: number;
  /** Id as text. Only set until the place is stored. */
  target?: string;
  cellStatus: CellStatusKey;
  /** Both are null unless a device is placed. */
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string | null;
  deviceIndex?: number | null;
  /** Column and row in the group, from 1. */
  xIndex: number;
  yIndex: number;
  deviceType: DeviceTypeRow | null;
  color: string | null;
  /** Formatted value of the device. Undefined until the values are added to the plan. */
  value?: string | null;
  unit?: string | null;
  /** Inverter of a module, and its input there. */
  parentDeviceType?: DeviceTypeRow;
  parentDeviceId?: DeviceId | null;
  parentDeviceSn?: string | null;
  portNum?: string | number | null;
  /** Group of the device. Only set in the wiring. */
  belongToPanelId?: number | null;
}

/** A grid of modules, or one inverter. */
export interface SystemLayoutPanel {
  panelId: number;
  /** Id as text. Only set until the group is stored. */
  target?: string;
  panelType: PanelTypeKey;
  x: number;
  y: number;
  rowCount: number;
  columnCount: number;
  /** Degrees from north, 0 to 359. */
  azimuth: number;
  /** Tilt in degrees, 0 to 90. */
  dig: number;
  installationDirection: DirectionKey | null;
  cellList: SystemLayoutCell[];
}

export interface CellPlace {
  panelId: number;
  cellId: number;
}
/** A string of modules and, once connected, its inverter. */
export interface SystemLayoutLine {
  lineId: number;
  leader?: CellPlace;
  children: CellPlace[];
}

export interface Plan {
  panelList: SystemLayoutPanel[];
  lineList: SystemLayoutLine[];
}

/** An inverter with its strings, for the wiring diagram. */
export interface SystemLayoutElectricGroup {
  root: SystemLayoutCell | null;
  lineList: { lineId: number; cellList: SystemLayoutCell[] }[];
}

/** New groups, places and wires share one counter, so that their ids never clash. */
export const countIds = (start = Date.now()) => {
  let last = start;
  return () => {
    last += 1;
    return last;
  };
};
