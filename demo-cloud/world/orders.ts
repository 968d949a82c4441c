import { now } from '../clock';
import { state } from '../state';
import type { Device } from './devices';
import type { DeviceType } from './deviceTypes';
import type { House } from './houses';

/** A pending or finished order to a device. */
export interface Order {
  id: number;
  deviceId: number;
  /** Kind of the order, such as "SWITCH". */
  functionCode: string;
  /** The settings that it changes, by field code. */
  settings: Record<string, string>;
  /** Milliseconds. */
  sent: number;
  ends: number;
  /** Time after which the device returns to its former state by itself. */
  lapses: number;
  isRefused: boolean;
}

/** Milliseconds that a device needs for an order, and that the service waits for a silent one. */
const TAKES = 4000;
const WAITS = 15_000;

export const orders = state((): Order[] => []);

/** Number of the next orders that devices refuse. Set by tests. */
export const refusals = state(() => 0);
/** Seconds of silence for each of the next orders. Can be infinite. */
export const silences = state((): number[] => []);

const hours = Array.from({ length: 24 }, (_, hour) => hour);
const each = (code: (hour: number) => number, value: (hour: number) => string) =>
  Object.fromEntries(hours.map((hour) => [String(code(hour)), value(hour)]));

/** Factory settings. 1000: on, 1001: off. */
const factory: Partial<Record<DeviceType, Record<string, string>>> = {
  SOCKET: { 7133: '1000', 7155: '1001' },
  METER: { 7155: '1001' },
  MICRO_STORAGE_IN_ONE: {
    // At home, own use first, 5 % reserved for emergencies, output set by hand.
    7101: '1000',
    7106: '1002',
    6105: '5',
    7155: '1001',
    7154: '1000',
    ...each(
      (hour) => 25500 + hour,
      () => '1000',
    ),
    ...each(
      (hour) => 25524 + hour,
      () => '0',
    ),
    ...each(
      (hour) => 26000 + 2 * hour,
      (hour) => (hour < 6 ? '100' : hour < 17 ? '200' : '300'),
    ),
  },
};

const isPending = ({ ends }: Order) => now() < ends;
const ordersOf = ({ id }: Device) => orders.current.filter(({ deviceId }) => deviceId === id);

/**
 * The order that the device is working on. Others wait behind it. An order that is never answered counts until
 * the next one arrives.
 */
export const pendingOrder = (device: Device) =>
  ordersOf(device).find(
    (order, index, all) => isPending(order) && (Number.isFinite(order.ends) || index === all.length - 1),
  );
export const lastOrder = (device: Device) => ordersOf(device).findLast((order) => !isPending(order));

/** Returns a setting at a time. `time` is in seconds since 1970. */
export function settingOf(device: Device, code: string, time = now() / 1000): string | undefined {
  const order = ordersOf(device).findLast(
    ({ settings, isRefused, ends, lapses }) =>
      code in settings && !isRefused && ends <= time * 1000 && time * 1000 < lapses,
  );
  return order?.settings[code] ?? factory[device.type]?.[code];
}

function takeRefusal(): boolean {
  const isLeft = refusals.current > 0;
  if (isLeft) refusals.current -= 1;
  return isLeft;
}

/** Sends an order; the device carries out one after the other. */
export function placeOrder(
  house: House,
  device: Device,
  functionCode: string,
  settings: Record<string, string>,
  lasts = Number.POSITIVE_INFINITY,
): Order {
  const isAway = device.state === 3 || device.state === 0;
  // Only its knob ends the portable mode of a unit. Until then it takes no mode for the home.
  const isPortable = '7106' in settings && settingOf(device, '7101') === '1001';
  const isRefused = takeRefusal() || isAway || isPortable;
  const silence = (silences.current.shift() ?? 0) * 1000;
  const begins = Math.max(now(), ...ordersOf(device).map(({ ends }) => (Number.isFinite(ends) ? ends : 0)));
  // Reports have whole seconds. The first one after an order must contain its result.
  const ends = Math.ceil((begins + (isAway ? WAITS : TAKES) + silence) / 1000) * 1000;
  const order = {
    id: 9001 + orders.current.length,
    deviceId: device.id,
    functionCode,
    settings,
    sent: now(),
    ends,
    lapses: ends + lasts,
    isRefused,
  };
  orders.current.push(order);
  const { source } = device;
  if (functionCode === 'SWITCH' && !isRefused && Number.isFinite(ends) && source && 'consumer' in source)
    house.history?.turn(
      house.history.plant.consumers[source.consumer]!,
      settings['7133'] === '1000',
      ends / 1000,
    );
  return order;
}

/** A unit reports a turn of its knob like a finished order. */
export function turnKnob({ id: deviceId }: Device, isPortable: boolean): void {
  const time = now();
  orders.current.push({
    id: 9001 + orders.current.length,
    deviceId,
    functionCode: 'PORTABLE_OUTDOOR',
    settings: { 7101: isPortable ? '1001' : '1000' },
    sent: time,
    ends: time,
    lapses: Number.POSITIVE_INFINITY,
    isRefused: false,
  });
}

/** 0: waiting, 100: sent, 500: failed, 666: done. */
export function orderStatus(order: Pick<Order, 'sent' | 'ends' | 'isRefused'>): 0 | 100 | 500 | 666 {
  if (now() < order.ends) return now() - order.sent < 1000 ? 0 : 100;
  return order.isRefused ? 500 : 666;
}
