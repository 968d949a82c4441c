import { now } from '../clock';
import { state } from '../state';
import type { Device } from './devices';
import type { House } from './houses';

/** Milliseconds until the quick mode starts, and its duration. */
const STARTING = 4000;
const ENABLED = 120_000;

/** When it was last asked for: by the id of a house, for all its inverters, or of one device. */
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

/** Gives the name of what stands against it, or one result for each device that starts. */
export function startRefresh(house: House, device?: Device): string | { deviceId: number; status: string }[] {
  const devices = (device ? [device] : house.devices).filter(isAble);
  if (!devices.length) return 'REFRESH_NOT_SUPPORT';
  if (devices.every(({ state: each }) => each === 3)) return 'REFRESH_NOT_ONLINE';
  if ((device ? deviceRefresh(house, device) : houseRefresh(house)) !== 'NOT_START')
    return 'REFRESH_STATION_IN';
  started.current.set(String((device ?? house).id), now());
  return devices.map(({ id, state: each }) => ({ deviceId: id, status: each === 3 ? 'ERROR' : 'SUCCESS' }));
}
