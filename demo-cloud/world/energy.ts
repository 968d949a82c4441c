import { now } from '../clock';
import { SLOT } from './days';
import type { Device } from './devices';
import type { History } from './history';
import type { House } from './houses';
import { lastOrder, settingOf } from './orders';
import type { Flows } from './plant';
import { deviceRefresh, houseRefresh } from './quickRefresh';

/** Seconds between two reports of a house, normally and in the quick mode. */
const PACE = 10;
const QUICK_PACE = 2;

type Flow = Exclude<keyof Flows, 'panels' | 'consumers' | 'charges' | 'discharges'>;

/** Field names of the service for each flow: power in W and energy in kWh. */
const NAMES: [Flow, string, string][] = [
  ['solar', 'generationPower', 'generationValue'],
  ['generator', 'dynamoGenPower', 'dynamoGen'],
  ['use', 'usePower', 'useValue'],
  ['backup', 'upsPower', 'epsLoad'],
  ['charge', 'chargePower', 'chargeValue'],
  ['discharge', 'dischargePower', 'dischargeValue'],
  ['buy', 'buyPower', 'buyValue'],
  ['feed', 'gridPower', 'gridValue'],
];

export const round = (value: number, digits = 2) => Number(value.toFixed(digits));

/** A house only reports what its devices measure. */
function measured({ plant }: History): Record<Flow, boolean> {
  const { panels, consumers, batteries, hasGrid, generator } = plant;
  return {
    solar: panels.length > 0,
    generator: !!generator,
    use: consumers.length > 0,
    backup: consumers.some(({ isBackedUp }) => isBackedUp),
    charge: batteries.length > 0,
    discharge: batteries.length > 0,
    buy: hasGrid && consumers.length > 0,
    feed: hasGrid && panels.length > 0,
  };
}

const named = (history: History, flows: Flows, column: 1 | 2, digits: number) => {
  const isMeasured = measured(history);
  return Object.fromEntries(
    NAMES.filter(([flow]) => isMeasured[flow]).map((names) => [
      names[column],
      round(flows[names[0]], digits),
    ]),
  );
};

export const powers = (history: History, flows: Flows) => named(history, flows, 1, 0);

export const energies = ({ history, mergeElectricPrice }: House, flows: Flows): Record<string, number> => ({
  ...(history && named(history, flows, 2, 2)),
  ...(mergeElectricPrice && history?.plant.panels.length
    ? { incomeValue: round(flows.solar * Number(mergeElectricPrice)) }
    : {}),
});

/** Divides produced energy by its use, and used energy by its source. */
export function split({ solar, generator, use, charge, discharge, buy, feed }: Flows) {
  const stored = solar ? (charge * solar) / (solar + generator) : 0;
  const direct = Math.max(0, solar - feed - stored);
  return { direct, stored, sold: feed, discharged: discharge, bought: buy, solar, use };
}

export const percent = (part: number, whole: number) => (whole ? round((100 * part) / whole) : 0);

function shares(flows: Flows) {
  const { direct, stored, sold, discharged, bought, solar, use } = split(flows);
  return {
    generationRatio: percent(direct, solar),
    chargeRatio: percent(stored, solar),
    gridRatio: percent(sold, solar),
    useRatio: percent(direct, use),
    useDischargeRatio: percent(discharged, use),
    buyRatio: percent(bought, use),
  };
}

const sum = (values: number[]) => values.reduce((whole, each) => whole + each, 0);

/** Returns the level of all batteries together, or of one of them. */
export function levelOf(house: House, stored: number[], only?: number): number | undefined {
  const isCounted = (_: unknown, i: number) => only === undefined || i === only;
  const batteries = house.history?.plant.batteries.filter(isCounted) ?? [];
  const capacity = sum(batteries.map((battery) => battery.capacity));
  return capacity ? (100 * sum(stored.filter(isCounted))) / capacity : undefined;
}
export const level = (house: House, stored: number[]) => {
  const percentage = levelOf(house, stored);
  return percentage === undefined ? {} : { batterySoc: Math.round(percentage) };
};

function states({ hasGrid, batteries }: History['plant'], { buy, feed, charge, discharge }: Flows) {
  return {
    ...(hasGrid && {
      wirePower: buy + feed,
      wireStatus: buy ? 'PURCHASE' : feed ? 'GRID_CONNECTED' : 'STATIC',
    }),
    ...(batteries.length > 0 && {
      batteryPower: charge + discharge,
      batteryStatus: charge ? 'CHARGE' : discharge ? 'DISCHARGE' : 'STATIC',
    }),
  };
}

/** Epoch seconds of the last report of a house, or of one of its devices. Undefined if nothing can report. */
export function reportTime(house: House, device?: Device): number | undefined {
  const time = now() / 1000;
  if (!house.history || !house.devices.length || time < house.history.calendar.at(0).start) return undefined;
  if (device?.state === 0) return undefined;
  const isQuick = device
    ? deviceRefresh(house, device) === 'ENABLE' || settingOf(device, '7155') === '1000'
    : houseRefresh(house) === 'ENABLE';
  const pace = isQuick ? QUICK_PACE : PACE;
  const usual = Math.floor(time / pace) * pace;
  // A device reports as soon as it has carried out an order.
  const answered = Math.ceil(((device && lastOrder(device)?.ends) ?? 0) / 1000);
  const asked = device ? [device] : house.devices;
  const silent = asked.map((each) => each.silentSince ?? time);
  // So does a device that has just come online.
  const first = asked.map((each) => each.firstHeard ?? 0);
  return Math.floor(Math.min(Math.max(...silent), Math.max(usual, answered, ...first)));
}

/** Flows at a time, and their sums for the day and since the house was commissioned. */
export interface Snapshot {
  time: number;
  flows: Flows;
  today: Flows;
  ever: Flows;
  /** Wh in each battery. */
  stored: number[];
}

export function snapshotAt(history: History, time: number): Snapshot {
  const day = history.calendar.indexOf(time);
  const { flows, store } = history.moment(time);
  return {
    time,
    flows,
    today: history.energies(day, day, time),
    ever: history.energies(0, day, time),
    stored: store.energies,
  };
}

/** Snapshots of a day up to now, every five minutes. */
export function snapshotsOf(history: History, day: number): Snapshot[] {
  const { at } = history.calendar;
  const { flows, stores } = history.curve(day);
  const before = history.energies(0, day - 1, at(day).start);
  const today = history.sum([]);
  const snapshots: Snapshot[] = [];
  for (const [slot, each] of flows.entries()) {
    const time = at(day).start + slot * SLOT;
    if (time + SLOT > now() / 1000) break;
    const soFar = history.sum([today]);
    snapshots.push({
      time,
      flows: each,
      today: soFar,
      ever: history.sum([before, soFar]),
      stored: stores[slot]!.energies,
    });
    history.count(today, each);
  }
  return snapshots;
}

/** Returns the current powers and the sums of the day. */
export function liveRecord(house: House): Record<string, number | string | undefined> {
  const { history } = house;
  const time = reportTime(house);
  if (!history || time === undefined) return {};
  const { flows, store } = history.moment(time);
  const day = history.calendar.indexOf(time);
  const today = history.energies(day, day, time);
  return {
    lastUpdateTime: time,
    ...powers(history, flows),
    ...states(history.plant, flows),
    ...level(house, store.energies),
    ...energies(house, today),
    ...shares(today),
  };
}

/** All energies since the house was commissioned. */
export function totals(house: House): Flows | undefined {
  const time = reportTime(house);
  return time === undefined
    ? undefined
    : house.history?.energies(0, house.history.calendar.indexOf(time), time);
}
