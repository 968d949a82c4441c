import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { isNumeric } from '@/core/values/json';
import type { IconName } from '@/ui/icons/icons';

export interface StatusRow {
  /** Number used by the service. */
  key: number;
  /** Text used by the service. */
  value: string;
  title: TextKey;
  icon: IconName | '';
  iconColor: ColorName | '';
}
const table = <Name extends string>(rows: Record<Name, StatusRow>) => rows;

const status = (
  key: number,
  value: string,
  title: TextKey,
  icon: StatusRow['icon'] = '',
  iconColor: StatusRow['iconColor'] = '',
): StatusRow => ({ key, value, title, icon, iconColor });

/** Communication states of a device. */
export const DeviceStatus = table({
  ALL: status(-1, '', 'device_all'),
  /** Still connecting. */
  INACTIVATED: status(0, 'INACTIVATED', 'device_inactivated', 'jieruzhong', 'deviceInactivatedColor'),
  /** Same code for the service, but the app knows that the device still has to be connected to Wi-Fi. */
  NO_NETWORK: status(0, 'INACTIVATED', 'own_no_network', 'offlline', 'deviceInactivatedColor'),
  NORMAL: status(1, 'NORMAL', 'device_online', 'online2', 'deviceNormalColor'),
  OFFLINE: status(3, 'OFFLINE', 'device_offline', 'offlline', 'deviceOfflineColor'),
  /** Reports, but has an active alarm. */
  ALERTING: status(2, 'ALERTING', 'device_fault', 'equip-alarm', 'deviceAlertColor'),
});
export type DeviceStatusRow = StatusRow;

export const DeviceHealthStatus = table({
  All: status(-1, '', 'device_all'),
  Health: status(1, 'Health', 'device_health', '', 'deviceHealthColor'),
  /** Of a device that is offline, or whose state could not be updated. Without a colour, as it may have changed since. */
  LastHealth: status(1, 'Health', 'device_health'),
  Fault: status(2, 'Fault', 'device_fault', '', 'deviceFaultColor'),
});

export const BatteryStatus = table({
  None: status(-1, '', 'battery_unknown', 'weizhizhuangtai', 'batteryNoneColor'),
  Charge: status(1, 'Charge', 'battery_charging', 'chongdian', 'batteryChargeColor'),
  Discharge: status(2, 'Discharge', 'battery_discharging', 'chongdian', 'batteryDischargeColor'),
  Static: status(3, 'Static', 'battery_static', 'kongxian', 'batteryStaticColor'),
});

const { ALL, NORMAL, OFFLINE, INACTIVATED, NO_NETWORK, ALERTING } = DeviceStatus;

export const getDeviceStatusList = (withAll = false): StatusRow[] => [
  ...(withAll ? [ALL] : []),
  NORMAL,
  OFFLINE,
  INACTIVATED,
  ALERTING,
];
/** Statuses by communication only: devices with an alarm count as online. */
export const getDeviceStatusListOnlyComm = (withAll = false): StatusRow[] =>
  getDeviceStatusList(withAll).filter((row) => row !== ALERTING);

export const find = (rows: StatusRow[], value: unknown): StatusRow | undefined =>
  rows.find((row) => (isNumeric(value) ? row.key === Number(value) : row.value === value));

/**
 * Finds the status for a number or text of the service. Devices with an alarm count as online unless `fold` is
 * false, because the alarm is shown separately.
 */
export function parseDeviceStatus(value: unknown, fold = true): StatusRow {
  if (value == null || value === '') return ALL;
  const row = find(getDeviceStatusList(), value) ?? (fold ? INACTIVATED : ALL);
  return fold && row === ALERTING ? NORMAL : row;
}

const { Health, LastHealth, Fault } = DeviceHealthStatus;
const HEALTH = new Map([
  [NORMAL, Health],
  [OFFLINE, LastHealth],
  [ALERTING, Fault],
]);

/**
 * `hasNoNetwork` comes from the device list and stays true until the device reports for the first time. Until then its
 * health is null, because nobody knows it.
 */
export function parseDeviceAndHealthStatus(value: unknown, hasNoNetwork = false) {
  const row = parseDeviceStatus(value, false);
  const healthStatus = HEALTH.get(row) ?? null;
  if (row === ALERTING) return { commStatus: NORMAL, healthStatus };
  return { commStatus: row === INACTIVATED && hasNoNetwork ? NO_NETWORK : row, healthStatus };
}

// ---- States of certain kinds of devices ----

/** States of an EV charger. */
export const ChargingState = {
  NOT_CONNECTED: { key: 'NOT_CONNECTED', title: 'charging_state0' },
  NOT_CHARGING: { key: 'NOT_CHARGING', title: 'charging_state1' },
  CHARGING: { key: 'CHARGING', title: 'charging_state2' },
  UNKNOWN: { key: 'UNKNOWN', title: 'charging_state3' },
  ERROR: { key: 'ERROR', title: 'charging_state4' },
} as const;
