import type { DeviceId } from './records';

/** Of an order to upgrade; `IDLE` means that there is none. */
export const FirmwareUpgradeState = {
  IDLE: -1,
  PREPARING: 0,
  DOWNLOADING: 100,
  UPGRADING: 300,
  CANCELED: 400,
  SUCCESSFUL: 666,
  FAILED: 500,
} as const;

/** One part of a device's firmware. */
export interface DeviceFirmwareVersion {
  versionId: DeviceId | null;
  versionKey: string | null;
  newestVersion: string | null;
  currentVersion: string | null;
  categoryId: DeviceId | null;
  categoryName: string | null;
  categoryRemark: string | null;
  needUpgrade: number | null;
  hasNewVersion: boolean;
}

export interface FirmwareUpgradeProgress {
  /** By `FirmwareUpgradeState`. */
  state: number;
  /** Percent. */
  progress?: number;
  versionKey?: string | null;
}
