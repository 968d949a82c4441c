import { DeviceType, parseDeviceType } from '@/domain/device/model/deviceTypes';
import { getPanelTypeByDeviceType, layoutColors } from '@/domain/panel-layout/assembly';
import {
  DEFAULT_COMPONENT_SIZE as COMPONENT,
  countIds,
  DeviceInstallationDirection,
  DEFAULT_INVERTER_SIZE as INVERTER,
  DEFAULT_MICRO_INVERTER_SIZE as MICRO_INVERTER,
  type PanelTypeKey,
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '@/domain/panel-layout/model';
import type { LayoutDeviceWithModules } from '@/domain/panel-layout/readPlan';

const MODULE_STEP = COMPONENT.WIDTH + 8;
const ROW_STEP = COMPONENT.HEIGHT + 10;
const DEVICE_STEP = INVERTER.WIDTH + 8;
const INVERTER_ROW_STEP = INVERTER.HEIGHT + 10;
/** Between a row of modules and its inverter. */
const BEFORE_INVERTER = 50;
const centerInRow = ({ HEIGHT }: { HEIGHT: number }) => (COMPONENT.HEIGHT - HEIGHT) / 2;

/** Puts all devices on a plan: each inverter at the end of its row of modules, single devices below. */
export function assembleSystemLayoutFormatData(
  relations: readonly LayoutDeviceWithModules[],
  nextId = countIds(),
): { panelList: SystemLayoutPanel[]; lineList: SystemLayoutLine[] } {
  const panelList: SystemLayoutPanel[] = [];
  const lineList: SystemLayoutLine[] = [];
  const waiting: Record<'modules' | 'inverters' | 'others', SystemLayoutPanel[]> = {
    modules: [],
    inverters: [],
    others: [],
  };

  const createPanel = (panelType: PanelTypeKey, cellList: SystemLayoutCell[] = []): SystemLayoutPanel => {
    const panelId = nextId();
    return {
      panelId,
      target: String(panelId),
      panelType,
      x: 0,
      y: 0,
      rowCount: 1,
      columnCount: 1,
      azimuth: 0,
      dig: 0,
      installationDirection: DeviceInstallationDirection.VERTICAL.key,
      cellList,
    };
  };
  const createCell = (
    device: Pick<SystemLayoutCell, 'deviceId' | 'deviceSn' | 'deviceType'> & Partial<SystemLayoutCell>,
  ): SystemLayoutCell => {
    const cellId = nextId();
    return {
      cellId,
      target: String(cellId),
      cellStatus: SystemLayoutCellStatus.PLACED_DEVICE.key,
      deviceName: null,
      xIndex: 1,
      yIndex: 1,
      color: layoutColors.BOUND,
      ...device,
    };
  };

  let y = 0;
  for (const { deviceId, deviceSn, deviceType, stationDeviceSnListDto } of relations) {
    const type = parseDeviceType(deviceType);
    const panel = createPanel(getPanelTypeByDeviceType(type.key).key);
    const modules = stationDeviceSnListDto.map((module) =>
      createCell({
        deviceId: module.deviceId,
        deviceSn: module.deviceSn,
        deviceType: DeviceType.PV_MODULE,
        parentDeviceType: type,
        parentDeviceId: deviceId,
        parentDeviceSn: deviceSn,
        portNum: module.pvPortNum,
      }),
    );

    if (panel.panelType === PhysicalPanelType.MODULE.key) {
      panel.columnCount = modules.length;
      panel.cellList = modules.map((cell, index) => ({ ...cell, xIndex: index + 1 }));
      waiting.modules.push(panel);
      continue;
    }
    if (modules.length === 0) {
      panel.cellList = [createCell({ deviceId, deviceSn, deviceType: type })];
      waiting[type === DeviceType.INVERTER ? 'inverters' : 'others'].push(panel);
      continue;
    }

    const row = modules.map((cell, index) => ({
      ...createPanel(PhysicalPanelType.MODULE.key, [cell]),
      x: index * MODULE_STEP,
      y,
    }));
    const isInverter = panel.panelType === PhysicalPanelType.INVERTER.key;
    const root = createCell({
      deviceId,
      deviceSn,
      deviceType: isInverter ? DeviceType.INVERTER : DeviceType.MICRO_INVERTER,
    });
    panel.x = modules.length * MODULE_STEP + BEFORE_INVERTER;
    panel.y = y + centerInRow(isInverter ? INVERTER : MICRO_INVERTER);
    panel.cellList = [root];
    panelList.push(...row, panel);
    lineList.push(
      ...row.map(({ panelId, cellList }) => ({
        lineId: nextId(),
        leader: { panelId: panel.panelId, cellId: root.cellId },
        children: cellList.map(({ cellId }) => ({ panelId, cellId })),
      })),
    );
    y += ROW_STEP;
  }

  for (const panel of waiting.modules) {
    panelList.push({ ...panel, y });
    y += ROW_STEP;
  }
  const placeSideBySide = (panels: SystemLayoutPanel[]) =>
    panelList.push(...panels.map((panel, index) => ({ ...panel, x: index * DEVICE_STEP, y })));
  placeSideBySide(waiting.inverters);
  if (waiting.inverters.length > 0) y += INVERTER_ROW_STEP;
  placeSideBySide(waiting.others);
  return { panelList, lineList };
}
