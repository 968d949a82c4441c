import {
  type DeviceFirmwareVersion,
  type FirmwareUpgradeProgress,
  FirmwareUpgradeState,
} from '../../../domain/device/model/firmware';
import type { DeviceId } from '../../../domain/device/model/records';

/** Whose firmware the page shows. */
export interface FirmwareDevice {
  title: string | null;
  deviceId: DeviceId | null;
  deviceSn: string | null;
}

/** One part of a device's firmware. */
export interface FirmwareRow extends DeviceFirmwareVersion {
  /** Of the device. */
  title: string | null;
  deviceId: DeviceId;
}

/** In the order of the devices; one without firmware has no row. */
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

/** What a device's last order means for the upgrade of a row: a newer order may be about another part. */
export function readUpgrade(
  { versionKey }: Pick<FirmwareRow, 'versionKey'>,
  { state, versionKey: orderedKey }: FirmwareUpgradeProgress,
): 'none' | 'done' | 'failed' | 'running' | 'unknown' {
  if (state === IDLE) return 'none';
  if (!versionKey || orderedKey !== versionKey) return 'unknown';
  return state === SUCCESSFUL ? 'done' : state === FAILED ? 'failed' : 'running';
}

/** The row that is being upgraded, also when somebody else has ordered it. */
export function findRunning(rows: readonly FirmwareRow[], orders: Record<string, FirmwareUpgradeProgress>) {
  for (const row of rows) {
    const order = orders[row.deviceId];
    if (order && readUpgrade(row, order) === 'running') return { row, step: order.state };
  }
  return null;
}
