import {
  DeviceType,
  type DeviceTypeRow,
  getDeviceTypeDesc,
  parseDeviceType,
} from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import type { LayoutDeviceChoice, LayoutDeviceWithModules } from '@/domain/panel-layout/readPlan';

export const BindDeviceCellType = {
  /** A single device. */
  COMMON_DEVICE: 0,
  /** An inverter, as heading for its modules. */
  MODULE_PARENT: 1,
  MODULE: 2,
} as const;

/** Returned to the editor. */
export interface SystemLayoutDeviceChoice {
  deviceId: DeviceId;
  deviceSN: string;
  /** For modules: the inverter and its input. */
  parentDeviceId?: DeviceId | null;
  parentDeviceSn?: string | null;
  parentDeviceType?: DeviceTypeRow;
  portNum?: string | number | null;
}

export interface BindDeviceRow {
  /** Unique in the list. */
  key: string;
  cellType: (typeof BindDeviceCellType)[keyof typeof BindDeviceCellType];
  deviceName: string | null;
  deviceSn: string | null;
  /** For modules: the row that collapses them. */
  parentKey?: string;
  /** For inverters: true if all modules have a place. */
  isFull?: boolean;
  /**
   * Undefined if the row cannot be chosen: a heading, a device that already has a place, or one without a valid
   * id.
   */
  choice?: SystemLayoutDeviceChoice;
}

/** Returns the id as a number, because the service only stores numbers but may send texts. */
function toWholeId(id: DeviceId | null): DeviceId | null {
  if (!/^\d+$/.test(String(id))) return null;
  return Number.isSafeInteger(Number(id)) ? Number(id) : id;
}

const { OTHER_TYPE } = DeviceType;
const getTitle = ({ deviceName, deviceType }: LayoutDeviceChoice) => {
  const type = parseDeviceType(deviceType);
  return [getDeviceTypeDesc(type), type !== OTHER_TYPE && deviceName].filter(Boolean).join(' ');
};

export interface Bound {
  /** Ids of all devices that have a place on the plan, as text. */
  selectedList: readonly string[];
  /** Hides them; otherwise they are shown but cannot be chosen. */
  isIgnoreSelectedDevice: boolean;
}

const isPlaced = ({ selectedList }: Bound, { deviceId }: LayoutDeviceChoice) =>
  selectedList.includes(String(deviceId));

function getChoice(bound: Bound, device: LayoutDeviceChoice): SystemLayoutDeviceChoice | undefined {
  const deviceId = toWholeId(device.deviceId);
  if (deviceId === null || !device.deviceSn || isPlaced(bound, device)) return undefined;
  return { deviceId, deviceSN: device.deviceSn };
}

export const buildOtherDeviceList = (devices: readonly LayoutDeviceChoice[], bound: Bound): BindDeviceRow[] =>
  devices
    .filter((device) => !bound.isIgnoreSelectedDevice || !isPlaced(bound, device))
    .map((device, index) => ({
      key: `${device.deviceId}-${index}`,
      cellType: BindDeviceCellType.COMMON_DEVICE,
      deviceName: getTitle(device),
      deviceSn: device.deviceSn,
      choice: getChoice(bound, device),
    }));

export const buildModuleList = (parents: readonly LayoutDeviceWithModules[], bound: Bound): BindDeviceRow[] =>
  parents.flatMap((parent, position): BindDeviceRow[] => {
    const parentKey = `${parent.deviceId}-${position}`;
    const type = parseDeviceType(parent.deviceType);
    const modules = parent.stationDeviceSnListDto
      .filter((module) => !bound.isIgnoreSelectedDevice || !isPlaced(bound, module))
      .map((module, index): BindDeviceRow => {
        const choice = getChoice(bound, module);
        return {
          key: `${parentKey}-${index}`,
          cellType: BindDeviceCellType.MODULE,
          deviceName: module.pvShowName,
          deviceSn: module.deviceSn,
          parentKey,
          choice: choice && {
            ...choice,
            parentDeviceId: parent.deviceId,
            parentDeviceSn: parent.deviceSn,
            parentDeviceType: type,
            portNum: module.pvPortNum,
          },
        };
      });
    const head: BindDeviceRow = {
      key: parentKey,
      cellType: BindDeviceCellType.MODULE_PARENT,
      deviceName: getTitle(parent),
      deviceSn: type === OTHER_TYPE ? '' : parent.deviceSn,
      isFull: modules.length > 0 && !modules.some(({ choice }) => choice),
    };
    return [head, ...modules];
  });

/**
 * An inverter whose modules all have their places starts folded, unless people search for one of them. `turned` are
 * the inverters that people have folded or unfolded since.
 */
export const findFolded = (
  rows: readonly BindDeviceRow[],
  turned: readonly string[],
  isSearching: boolean,
): string[] =>
  rows
    .filter(({ key, isFull = false }) => turned.includes(key) !== (isFull && !isSearching))
    .map(({ key }) => key);
