import { type Calendar, type CalendarDay, calendar, SLOT } from './days';
import {
  type Battery,
  type Consumer,
  type DayCurve,
  type Flows,
  type Panels,
  type Part,
  type Plant,
  type Store,
  simulateDay,
} from './plant';

const none = (plant: Plant): Flows => ({
  solar: 0,
  generator: 0,
  use: 0,
  backup: 0,
  charge: 0,
  discharge: 0,
  buy: 0,
  feed: 0,
  panels: plant.panels.map(() => 0),
  consumers: plant.consumers.map(() => 0),
  charges: plant.batteries.map(() => 0),
  discharges: plant.batteries.map(() => 0),
});

/** Adds to energies; `share` turns a power into the energy of its time. */
function add(sum: Flows, flows: Flows, share = 1) {
  sum.solar += flows.solar * share;
  sum.generator += flows.generator * share;
  sum.use += flows.use * share;
  sum.backup += flows.backup * share;
  sum.charge += flows.charge * share;
  sum.discharge += flows.discharge * share;
  sum.buy += flows.buy * share;
  sum.feed += flows.feed * share;
  // Earlier days do not contain parts that were added later.
  for (const parts of ['panels', 'consumers', 'charges', 'discharges'] as const)
    for (let i = 0; i < flows[parts].length; i += 1) sum[parts][i]! += flows[parts][i]! * share;
  return sum;
}

/** kWh of 1 W during five minutes. */
const ENERGY = SLOT / 3_600_000;

/** Energy equipment that a device adds to a house. */
export interface Equipment {
  panels?: Panels;
  consumer?: Consumer;
  battery?: Battery;
}

/** The whole past of a plant, and its current state. */
export interface History {
  plant: Plant;
  calendar: Calendar;
  /** A day by its number in the calendar. */
  curve(index: number): DayCurve;
  /** Energies of several days, including the last one. The day of `until` only counts up to that time. */
  energies(first: number, last: number, until: number): Flows;
  /** All of them together. */
  sum(flows: Flows[]): Flows;
  /** Adds what five minutes bring to a sum. */
  count(sum: Flows, powers: Flows): void;
  moment(time: number): { flows: Flows; store: Store };
  /** Switches a part on or off from `at` on. */
  turn(part: Part, isOn: boolean, at: number): void;
  /** Adds new parts, and returns the position of each. */
  install(parts: Equipment, at: number): { panels: number; consumer: number; battery: number };
  /** From `at` on a battery has another reserve or plan. Null removes it. */
  tell(battery: Battery, command: Omit<NonNullable<Battery['told']>[number], 'at'>, at: number): void;
  /** Undoes all switches and additions. */
  restart(): void;
  /** Calculates more of the past. Returns false when everything is done. */
  prepare(until: number): boolean;
}

/** Days after which the initial level of a battery has no effect any more. */
const RUN_UP = 10;

export function createHistory(plant: Plant, zone: string, since: string): History {
  const days = calendar(zone, since);
  const built = {
    batteries: [...plant.batteries],
    panels: [...plant.panels],
    consumers: [...plant.consumers],
  };
  const full = () => plant.batteries.map(({ capacity }) => capacity / 2);
  /** State of the batteries at the start of each day, and the day's sums. */
  const stores: Store[] = [];
  const sums: Flows[] = [];
  const curves = new Map<number, DayCurve>();

  const simulate = (index: number) => simulateDay(plant, days.at(index), startOf(index));

  /** Each month is calculated from some days before it, so that a day can be shown without all the years before. */
  function startOf(index: number): Store {
    if (!stores[index] && index > 0 && days.at(index).day > 1) settle(index - 1);
    if (!stores[index]) {
      let store: Store = { energies: full(), isGeneratorOn: false };
      for (let day = Math.max(0, index - RUN_UP); day < index; day += 1)
        store = simulateDay(plant, days.at(day), store).stores.at(-1)!;
      stores[index] = store;
    }
    return stores[index]!;
  }

  function settle(index: number) {
    if (sums[index]) return;
    const { flows, stores: levels } = simulate(index);
    const sum = none(plant);
    for (const each of flows) add(sum, each, ENERGY);
    sums[index] = sum;
    if (days.at(index + 1).day > 1) stores[index + 1] = levels.at(-1)!;
  }

  function curve(index: number): DayCurve {
    const known = curves.get(index);
    if (known) return known;
    if (curves.size > 40) curves.clear();
    const result = simulate(index);
    curves.set(index, result);
    return result;
  }

  function soFar(day: CalendarDay, index: number, until: number): Flows {
    const slots = (until - day.start) / SLOT;
    const sum = none(plant);
    curve(index).flows.forEach((flows, slot) => {
      if (slot < slots) add(sum, flows, ENERGY * Math.min(1, slots - slot));
    });
    return sum;
  }

  function change(from: number) {
    const index = Math.max(0, days.indexOf(from));
    sums.length = Math.min(sums.length, index);
    stores.length = Math.min(stores.length, index + 1);
    curves.clear();
  }

  function turn(part: Part, isOn: boolean, at: number) {
    part.switched = [...(part.switched ?? []).filter((each) => each.at < at), { at, isOn }];
    change(at);
  }

  return {
    plant,
    calendar: days,
    curve,
    energies(first, last, until) {
      const sum = none(plant);
      for (let index = Math.max(0, first); index <= last; index += 1) {
        const day = days.at(index);
        if (day.start >= until) break;
        if (day.end > until) return add(sum, soFar(day, index, until));
        settle(index);
        add(sum, sums[index]!);
      }
      return sum;
    },
    sum: (flows) => flows.reduce((sum, each) => add(sum, each), none(plant)),
    count: (sum, powers) => void add(sum, powers, ENERGY),
    moment: (time) => curve(days.indexOf(time)).at(time),
    turn,
    install({ panels, consumer, battery }, at) {
      for (const part of [panels, consumer, battery]) if (part) turn(part, true, at);
      if (battery) {
        plant.batteries.push(battery);
        // Count the new battery as half full on all known days.
        for (const store of stores) store?.energies.push(battery.capacity / 2);
      }
      if (consumer) plant.consumers.push(consumer);
      if (panels) plant.panels.push(panels);
      const last = (parts: unknown[]) => parts.length - 1;
      return {
        panels: last(plant.panels),
        consumer: last(plant.consumers),
        battery: last(plant.batteries),
      };
    },
    tell(battery, command, at) {
      battery.told = [...(battery.told ?? []).filter((each) => each.at < at), { at, ...command }];
      change(at);
    },
    restart() {
      const parts: (Part & { told?: Battery['told'] })[] = [
        ...plant.panels,
        ...plant.consumers,
        ...plant.batteries,
      ];
      const changes = parts.flatMap(({ switched = [], told = [] }) => [...switched, ...told]);
      if (!changes.length) return;
      for (const part of parts) {
        delete part.switched;
        delete part.told;
      }
      const { batteries, panels, consumers } = built;
      Object.assign(plant, {
        batteries: [...batteries],
        panels: [...panels],
        consumers: [...consumers],
      });
      for (const store of stores) if (store) store.energies.length = batteries.length;
      change(Math.min(...changes.map(({ at }) => at)));
    },
    prepare(until) {
      const missing = sums.findIndex((sum) => !sum);
      const next = missing < 0 ? sums.length : missing;
      if (next >= days.indexOf(until)) return false;
      for (let index = next; index < next + 30; index += 1) settle(index);
      return true;
    },
  };
}
