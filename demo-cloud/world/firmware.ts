import { now } from '../clock';
import { state } from '../state';
import type { Device } from './devices';
import { refusals } from './orders';

/** Installed and newest firmware versions. */
const CURRENT = '2.11.4';
const NEWEST = '2.12.0';

const outdated: Device['type'][] = ['INVERTER', 'MICRO_STORAGE_IN_ONE'];

interface Upgrade {
  orderId: number;
  deviceId: number;
  sent: number;
  versionKey: string;
  isRefused: boolean;
}
const upgrades = state((): Upgrade[] => []);

/** Milliseconds after the order until the device waits, downloads, installs and finishes. */
const stages = [
  { until: 3000, status: 0 },
  { until: 25_000, status: 100 },
  { until: 60_000, status: 300 },
] as const;

export const lastUpgrade = ({ id }: Device) => upgrades.current.findLast(({ deviceId }) => deviceId === id);

export function upgradeProgress({ sent, isRefused }: Upgrade) {
  const age = now() - sent;
  const status = stages.find(({ until }) => age < until)?.status ?? 666;
  // A device only refuses a new version after downloading it.
  if (isRefused && status >= 300) return { status: 500, percent: 41 };
  return { status, percent: Math.min(100, Math.floor(age / 600)) };
}

const isDone = (device: Device) => {
  const upgrade = lastUpgrade(device);
  return !!upgrade && upgradeProgress(upgrade).status === 666;
};

export const firmwareOf = (device: Device) => {
  // Devices that have never reported have no known version.
  const isCurrent = !outdated.includes(device.type) || device.state === 0 || isDone(device);
  const currentVersion = isCurrent ? NEWEST : CURRENT;
  return { currentVersion, version: NEWEST, needUpgrade: currentVersion === NEWEST ? 0 : 1 };
};

export function startUpgrade(device: Device, versionKey: string) {
  const isRefused = refusals.current > 0;
  refusals.current = Math.max(0, refusals.current - 1);
  upgrades.current.push({
    orderId: 5001 + upgrades.current.length,
    deviceId: device.id,
    sent: now(),
    versionKey,
    isRefused,
  });
}
