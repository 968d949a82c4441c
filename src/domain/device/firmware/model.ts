import type { DeviceId } from '../model/records';

/** States of an upgrade order. `IDLE`: there is no order. */
export const FirmwareUpgradeState = {
  IDLE: -1,
  PREPARING: 0,
  DOWNLOADING: 100,
  UPGRADING: 300,
  CANCELED: 400,
  SUCCESSFUL: 666,
  FAILED: 500,
} as const;

/** Firmware of one component of a device. */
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
  /** A `FirmwareUpgradeState`. */
  state: number;
  /** Percent. */
  progress?: number;
  versionKey?: string | null;
}
