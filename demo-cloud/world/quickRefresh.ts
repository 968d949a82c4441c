import { now } from '../clock';
import { state } from '../state';
import type { Device } from './devices';
import type { House } from './houses';

/** Milliseconds until the quick mode starts, and its duration. */
const STARTING = 4000;
const ENABLED = 120_000;

/** Time of the last request, by id of a device or of a house, which includes all its inverters. */
const started = state(() => new Map<string, number>());

export type QuickRefresh = 'NOT_SUPPORT' | 'NOT_START' | 'STARTING' | 'ENABLE';

const isAble = ({ type }: Device) => type === 'INVERTER';

const since = (id: string | number) => now() - (started.current.get(String(id)) ?? Number.NEGATIVE_INFINITY);

function stage(age: number): QuickRefresh {
  if (age < STARTING) return 'STARTING';
  return age < STARTING + ENABLED ? 'ENABLE' : 'NOT_START';
}

export const houseRefresh = ({ id, devices }: House) =>
  devices.some(isAble) ? stage(since(id)) : 'NOT_SUPPORT';

export const deviceRefresh = (house: House, device: Device) =>
  isAble(device) ? stage(Math.min(since(device.id), since(house.id))) : 'NOT_SUPPORT';

/** Returns the name of an obstacle, or one result for each device that starts. */
export function startRefresh(house: House, device?: Device): string | { deviceId: number; status: string }[] {
  const devices = (device ? [device] : house.devices).filter(isAble);
  if (!devices.length) return 'REFRESH_NOT_SUPPORT';
  if (devices.every(({ state: each }) => each === 3)) return 'REFRESH_NOT_ONLINE';
  if ((device ? deviceRefresh(house, device) : houseRefresh(house)) !== 'NOT_START')
    return 'REFRESH_STATION_IN';
  started.current.set(String((device ?? house).id), now());
  return devices.map(({ id, state: each }) => ({ deviceId: id, status: each === 3 ? 'ERROR' : 'SUCCESS' }));
}
