import { i18nt } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { temperatureUnitConvert } from '@/core/values/units';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import { createSystemLayoutDeviceInformation } from '@/domain/panel-layout/layoutDevice';
import type { SystemLayoutCell, SystemLayoutPanel } from '@/domain/panel-layout/model';
import type { LayoutDeviceValues } from '@/domain/panel-layout/readPlan';

/** Finds the place of a device on the roof. */
export function findPlacedDevice(panelList: readonly SystemLayoutPanel[], deviceId: DeviceId) {
  for (const panel of panelList) {
    const cell = panel.cellList.find((each) => isSame(each.deviceId, deviceId));
    if (cell) return { panel, cell };
  }
  return null;
}

const OUTPUTTING = 1000;
const STOPPED = 1001;

/** Live measurements, or without them the one value that the plan shows. */
function listValues(cell: SystemLayoutCell, now: LayoutDeviceValues | null, isPower: boolean) {
  if (!now) {
    return [
      {
        title: i18nt(isPower ? 'device_electric_label_4' : 'param_generation_value'),
        value: cell.value ?? null,
        unit: cell.unit ?? '',
      },
    ];
  }
  const { value: degrees, unit = '' } = temperatureUnitConvert({ value: now.temperature, decimal: 1 });
  return [
    { title: i18nt('device_electric_label_4'), value: now.dp, unit: 'W' },
    { title: i18nt('device_electric_label_2'), value: now.dv, unit: 'V' },
    { title: i18nt('device_electric_label_3'), value: now.dc, unit: 'A' },
    ...(now.temperature === null ? [] : [{ title: i18nt('temperature'), value: degrees, unit }]),
  ];
}

export function createPopupInfo(
  panel: SystemLayoutPanel,
  cell: SystemLayoutCell,
  now: LayoutDeviceValues | null,
  isPower: boolean,
) {
  const { parentDeviceType, parentDeviceSn, parentDeviceId, portNum } = cell;
  const { status } = now ?? {};
  return {
    ...createSystemLayoutDeviceInformation({
      responseData: now,
      deviceCellInfo: { ...cell, deviceType: cell.deviceType ?? DeviceType.NONE },
      devicePanelInfo: panel,
    }),
    valueList: listValues(cell, now, isPower),
    /** Undefined for any other state. */
    isOutputting: status === OUTPUTTING ? true : status === STOPPED ? false : undefined,
    parentDeviceType,
    parentDeviceSn,
    parentDeviceId,
    portNum,
  };
}
export type LayoutDevicePopupInfo = ReturnType<typeof createPopupInfo>;
