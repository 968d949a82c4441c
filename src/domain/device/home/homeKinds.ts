import type { TextKey } from '@/core/i18n';
import type { ZoneName } from '@/core/values/dates';
import { type UnitLadder, UnitType } from '@/core/values/units';
import type { ChartParameter } from '@/ui/charts';
import { DeviceType, type DeviceTypeRow, parseDeviceType } from '../model/deviceTypes';
import type { DeviceHomeInfo } from '../model/records';
import { isToday } from '../values/reports';

type FigureName = 'generation' | 'generationTotal' | 'chargeEnergy' | 'dischargeEnergy';
export interface Figure {
  name: FigureName;
  title: TextKey;
  /** Counts from midnight, so that it means nothing on later days. */
  isOfDay: boolean;
}

/** Differences between the home screens of devices, apart from their own cards. */
export interface DeviceHomeKind {
  /** For the picture, and for records without a type. */
  type: DeviceTypeRow;
  /** Starts with the day's figure. Values that the device does not report are left out. */
  figures: Figure[];
  /** Values that are exactly three days old are still shown. */
  isLastMomentIn?: boolean;
  /** Time field that decides whether the values are fresh. Default: `collectionTime`. */
  timeOf?: 'realCollectionTime';
}

const daily: Figure = { name: 'generation', title: 'device_home_4', isOfDay: true };
const total: Figure = { name: 'generationTotal', title: 'device_home_15', isOfDay: false };

export const INVERTER: DeviceHomeKind = {
  type: DeviceType.INVERTER,
  figures: [daily, total],
  timeOf: 'realCollectionTime',
};
export const MICRO_INVERTER: DeviceHomeKind = { type: DeviceType.MICRO_INVERTER, figures: [daily, total] };
export const OPTIMIZER: DeviceHomeKind = { type: DeviceType.OPTIMIZER, figures: [total] };
export const PCS: DeviceHomeKind = { type: DeviceType.PCS, figures: [total] };
export const MICRO_STORAGE: DeviceHomeKind = { type: DeviceType.MICRO_STORAGE_IN_ONE, figures: [total] };
export const BATTERY: DeviceHomeKind = {
  type: DeviceType.BATTERY,
  figures: [
    { name: 'chargeEnergy', title: 'device_micro_storage_5', isOfDay: true },
    { name: 'dischargeEnergy', title: 'device_micro_storage_6', isOfDay: true },
  ],
  isLastMomentIn: true,
};
export const METER: DeviceHomeKind = { type: DeviceType.METER, figures: [] };
export const LOGGER: DeviceHomeKind = { type: DeviceType.COLLECTOR, figures: [], isLastMomentIn: true };

// ---- Chart of the day: shows the first of these values that the device reports ----

interface DayParameter {
  key: string;
  title: TextKey;
  color: ChartParameter['color'];
  unit: UnitLadder;
}
const dayParameter = (key: string, title: TextKey): DayParameter => ({
  key,
  title,
  color: 'chart27C54F',
  unit: UnitType.POWER,
});
const output = dayParameter('APo_t1', 'device_home_5');
const input = dayParameter('DPi_t1', 'device_home_5');

const dayParameters: Partial<Record<string, DayParameter[]>> = {
  INVERTER: [output, input],
  MICRO_INVERTER: [output],
  BATTERY: [dayParameter('B_P1', 'param_battery_power')],
  PCS: [output, input],
  MICRO_STORAGE_IN_ONE: [output, input],
};

export const parseDeviceHomeChartDayParameterList = (type: unknown): DayParameter[] =>
  dayParameters[parseDeviceType(type).key] ?? [];

/**
 * Returns the figures that the device reports. Figures of a day are only included while it is still the same
 * day at the house. Before the first answer it returns all of them, without values.
 */
export function getShownFigures(
  { figures, timeOf }: DeviceHomeKind,
  info: DeviceHomeInfo | null,
  zone?: ZoneName,
) {
  const isOfToday = isToday(info?.[timeOf ?? 'collectionTime'], zone || info?.timeZone);
  return figures.flatMap(({ name, title, isOfDay }) => {
    const value = info?.[name] ?? null;
    if (info && !value) return [];
    return [{ title, value: isOfDay && !isOfToday ? null : value }];
  });
}
