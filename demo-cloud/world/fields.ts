import type { Device } from './devices';
import { partOf } from './devices';
import { levelOf, type Snapshot } from './energy';
import type { House } from './houses';
import { chance } from './random';
import { skyAround } from './sky';

/** Data that a device has at a time. */
export interface View extends Snapshot {
  house: House;
  device: Device;
  /** The device's own part: W now, kWh of the day and in total. */
  power: number;
  energy: number;
  total: number;
}

export const viewOf = (house: House, device: Device, snapshot: Snapshot): View => ({
  ...snapshot,
  house,
  device,
  power: partOf(snapshot.flows, device.source),
  energy: partOf(snapshot.today, device.source),
  total: partOf(snapshot.ever, device.source),
});

export type Text = { en: string; zh: string };
/** A choice has a text and a code. */
export type Value = number | string | { code: string; text: Text } | undefined;

export interface Field {
  code: string;
  name: Text;
  unit: string;
  digits: number;
  value: (view: View) => Value;
}

export interface Category {
  tag: string;
  name: Text;
  fields: Field[];
}

const DIGITS: Record<string, number> = { W: 0, 'W/㎡': 0, VA: 0, '%': 0, kWh: 2, V: 1, A: 2, Hz: 2, '℃': 1 };

export const field = (code: string, en: string, zh: string, unit: string, value: Field['value']): Field => ({
  code,
  name: { en, zh },
  unit,
  digits: DIGITS[unit] ?? 0,
  value,
});

export const category = (tag: string, en: string, zh: string, ...fields: Field[]): Category => ({
  tag,
  name: { en, zh },
  fields,
});

/** A small steady variation between devices and minutes, for values that affect nothing else. */
export const sway = ({ device, time }: View, middle: number, width: number, seed = 0) =>
  middle + (chance(device.id + seed, Math.floor(time / 300)) - 0.5) * width;

export const outside = ({ house, time }: View) => skyAround(house, time).temperatureAt(time);

export const choice = (code: string, en: string, zh: string) => ({ code, text: { en, zh } });
export const onOff = (code: string | undefined): Value =>
  code && (code === '1000' ? choice(code, 'On', '开') : choice(code, 'Off', '关'));
export const batteryState = ({ power }: View) => {
  if (power < 0) return choice('1001', 'Charging', '充电');
  return power > 0 ? choice('1002', 'Discharging', '放电') : choice('1000', 'Static', '静置');
};
export const soc = ({ house, stored, device: { source } }: View) =>
  levelOf(house, stored, source && 'battery' in source ? source.battery : undefined) ?? 0;
