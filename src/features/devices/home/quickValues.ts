import { unitConvert } from '@/core/values/units';
import type {
  DeviceHomeInfo,
  DevicePushRecord,
  DeviceQuickRefreshValues,
  ParamCategory,
} from '@/domain/device/model/records';
import { transformDeviceQuickRefreshValue } from '@/domain/device/values/deviceHome';
import { DeviceQRParameterType } from '@/domain/device/values/quickRefresh';

const { SOLAR_POWER, WIRE_POWER, CONSUMPTION_POWER, BATTERY_POWER } = DeviceQRParameterType;
const { SOLAR_VALUE, GRID_VALUE, IMPORTED_VALUE, CONSUMPTION_VALUE } = DeviceQRParameterType;

type Row = (typeof DeviceQRParameterType)[keyof typeof DeviceQRParameterType];
const instant: [Row, keyof DeviceQuickRefreshValues][] = [
  [SOLAR_POWER, 'solarPower'],
  [WIRE_POWER, 'wirePower'],
  [CONSUMPTION_POWER, 'consumptionPower'],
  [BATTERY_POWER, 'batteryPower'],
];
const energy: [Row, keyof DeviceQuickRefreshValues][] = [
  [SOLAR_VALUE, 'solarValue'],
  [GRID_VALUE, 'gridValue'],
  [IMPORTED_VALUE, 'importedValue'],
  [CONSUMPTION_VALUE, 'consumptionValue'],
];

/** The pushed values, unless the loaded ones are at least as new. */
export function getNewest(
  info: Pick<DeviceHomeInfo, 'collectionTime' | 'paramCategoryList'> | null,
  pushed: DevicePushRecord | null,
): { data: ParamCategory[]; time: number | null } {
  const asked = { data: info?.paramCategoryList ?? [], time: info?.collectionTime ?? null };
  if (!pushed?.collectionTime || pushed.collectionTime <= (asked.time ?? 0)) return asked;
  return { data: pushed.realStatus?.data ?? [], time: pushed.collectionTime };
}

/** The figures of the quick mode: current powers, and energies of the day. */
export function getQuickValues(data: ParamCategory[]) {
  const values = transformDeviceQuickRefreshValue(data);
  const show = (rows: typeof instant) =>
    rows.map(([{ key, title, icon, unit }, name]) => ({
      key,
      title,
      icon,
      value: unitConvert({ value: values?.[name], type: unit }),
    }));
  return { instantData: show(instant), energyData: show(energy) };
}
export type QuickValue = ReturnType<typeof getQuickValues>['instantData'][number];
