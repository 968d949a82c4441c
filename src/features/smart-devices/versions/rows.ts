import {
  type DeviceFirmwareVersion,
  type FirmwareUpgradeProgress,
  FirmwareUpgradeState,
} from '@/domain/device/firmware/model';
import type { DeviceId } from '@/domain/device/model/records';

/** A device whose firmware is listed. */
export interface FirmwareDevice {
  title: string | null;
  deviceId: DeviceId | null;
  deviceSn: string | null;
}

/** One part of a device's firmware. */
export interface FirmwareRow extends DeviceFirmwareVersion {
  /** Title of the device. */
  title: string | null;
  deviceId: DeviceId;
}

/** One row per firmware part, in the order of the devices. */
export const toRows = (
  devices: readonly FirmwareDevice[],
  versions: Record<string, DeviceFirmwareVersion[]>,
): FirmwareRow[] =>
  devices.flatMap(({ title, deviceId }) =>
    deviceId === null
      ? []
      : (versions[deviceId] ?? []).map((version) => ({
          ...version,
          title,
          deviceId,
        })),
  );

const { IDLE, SUCCESSFUL, FAILED } = FirmwareUpgradeState;

/**
 * Interprets a device's last order for one row. The order may concern another component, which is only certain
 * if it names one.
 */
export function readUpgrade(
  { versionKey }: Pick<FirmwareRow, 'versionKey'>,
  { state, versionKey: orderedKey }: FirmwareUpgradeProgress,
): 'none' | 'done' | 'failed' | 'running' | 'unknown' {
  if (state === IDLE) return 'none';
  if (versionKey && orderedKey !== versionKey) return 'unknown';
  return state === SUCCESSFUL ? 'done' : state === FAILED ? 'failed' : 'running';
}

/** The row that is being upgraded, whoever started it. */
export function findRunning(rows: readonly FirmwareRow[], orders: Record<string, FirmwareUpgradeProgress>) {
  for (const row of rows) {
    const order = orders[row.deviceId];
    if (order?.versionKey === row.versionKey && readUpgrade(row, order) === 'running')
      return { row, step: order.state };
  }
  return null;
}
