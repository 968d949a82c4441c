import { now } from '../clock';
import { state } from '../state';
import { type AlarmKind, kindsOf, raisesOften } from './alarmKinds';
import type { Device } from './devices';
import { type House, houses, plantParts } from './houses';
import { chance } from './random';

const HOUR = 3600;
const DAY = 24 * HOUR;

export interface Alarm {
  id: number;
  device: Device;
  kind: AlarmKind;
  /** Epoch seconds. An open alarm has no end. */
  start: number;
  end?: number;
}

const seconds = () => Math.floor(now() / 1000);

/** Number of past alarms in each house, and their time span in days. The winery had two thousand in a week. */
const PAST: Record<string, { count: number; days: number }[]> = {
  1001: [{ count: 9, days: 12 }],
  1002: [
    { count: 1996, days: 6 },
    { count: 100, days: 20 },
  ],
  1003: [{ count: 4, days: 6 }],
};

/** Moves alarms that need the sun to the middle of the day, or of the day before if that is still to come. */
function timeOf({ isByDay }: AlarmKind, { history }: House, time: number): number {
  if (!isByDay || !history) return time;
  const { start } = history.calendar.at(Math.max(0, history.calendar.indexOf(time)));
  const noonish = Math.floor(start + 9 * HOUR + ((time - start) * 7) / 24);
  return noonish > seconds() - HOUR ? noonish - DAY : noonish;
}

const pick = <T>(all: T[], part: number): T => all[Math.floor(part * all.length)]!;

function pastAlarms(house: House): Omit<Alarm, 'id'>[] {
  const raising = house.devices.filter(({ type, isHidden }) => !isHidden && raisesOften(type));
  return (PAST[house.id] ?? []).flatMap(({ count, days }, group) =>
    Array.from({ length: count }, (_, i) => {
      const seed = Number(house.id) + 10 * group;
      const device = pick(raising, chance(seed, i));
      const kind = pick(kindsOf(device.type), chance(seed + 2, i));
      const ago = HOUR + ((i + 0.5) / count) * (days * DAY - HOUR);
      const start = timeOf(kind, house, Math.floor(seconds() - ago));
      return { device, kind, start, end: start + 300 + Math.floor(chance(seed + 1, i) * 50 * 60) };
    }),
  );
}

/** A device is in alarm as long as one of its alarms is open. */
const openAlarms = (house: House): Omit<Alarm, 'id'>[] =>
  house.devices
    .filter(({ state: each }) => each === 2)
    .map((device, i) => {
      const kind = kindsOf(device.type)[0]!;
      return { device, kind, start: timeOf(kind, house, seconds() - 2 * HOUR - i * 1234) };
    });

/** Switches the panels that an alarm affects on or off. */
function turnPanels({ device, kind }: Pick<Alarm, 'device' | 'kind'>, isOn: boolean, at: number) {
  const house = kind.stops && houses.current.find(({ devices }) => devices.includes(device));
  if (!house) return;
  for (const part of plantParts(house, device).slice(kind.stops === 'all' ? 0 : 1))
    if (part) house.history?.turn(part, isOn, at);
}

const FIRST_ID = 8_800_000;

/** All alarms of all houses, the newest last. */
export const alarms = state((): Alarm[] => {
  const all = houses.current
    .flatMap((house) => [...pastAlarms(house), ...openAlarms(house)])
    .sort((a, b) => a.start - b.start)
    .map((alarm, i) => ({ id: FIRST_ID + i, ...alarm }));
  for (const alarm of all) {
    turnPanels(alarm, false, alarm.start);
    if (alarm.end) turnPanels(alarm, true, alarm.end);
  }
  return all;
});

export const alarmAt = (device: Device, time: number) =>
  alarms.current.find(
    (alarm) =>
      alarm.device === device && alarm.start <= time && time < (alarm.end ?? Number.POSITIVE_INFINITY),
  );

const openOf = (device: Device) =>
  alarms.current.filter((alarm) => alarm.device === device && alarm.end === undefined);

/** Without a level the device raises its most interesting alarm. */
export function raise(device: Device, level?: AlarmKind['level']): Alarm {
  const kinds = kindsOf(device.type);
  const kind = kinds.find((each) => each.level === level) ?? {
    ...kinds[0]!,
    ...(level !== undefined && { level }),
  };
  const alarm = { id: FIRST_ID + alarms.current.length, device, kind, start: seconds() };
  alarms.current.push(alarm);
  turnPanels(alarm, false, alarm.start);
  if (device.state === 1) device.state = 2;
  return alarm;
}

/** Ends all open alarms of a device. */
export function settle(device: Device) {
  for (const alarm of openOf(device)) {
    alarm.end = seconds();
    turnPanels(alarm, true, alarm.end);
  }
  if (device.state === 2) device.state = 1;
}

/** Disconnects a device, or connects it again. */
export function setOnline(device: Device, isOnline: boolean) {
  if (isOnline) device.state = openOf(device).length ? 2 : 1;
  else device.state = 3;
  device.silentSince = isOnline ? undefined : (device.silentSince ?? seconds());
}
