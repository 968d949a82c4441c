import type { CalendarDay } from './days';
import { SLOT } from './days';
import type { Habit } from './loads';
import { chance, clamp, ramp } from './random';
import { type Light, type Place, type Sky, skyAround } from './sky';

// For speed: accessing globals is slow inside tests.
const { atan2, cos, exp, floor, max, min, PI, round, sin } = Math;

/** A part of a house's system. Changes to it only affect the time after them. */
export interface Part {
  /**
   * Epoch seconds at which it was switched on or off, in order. Before the first one it was in the opposite
   * state.
   */
  switched?: { at: number; isOn: boolean }[];
}

export interface Panels extends Part {
  kilowattPeak: number;
  tilt: number;
  /** Degrees from north, clockwise. */
  azimuth: number;
  /** Maximum power of their inverter in W. */
  limit: number;
  /** Directions in which a tree hides the sun. */
  tree?: { from: number; to: number };
}

export interface Consumer extends Part {
  habit: Habit;
  /** Continues during a power cut. */
  isBackedUp?: boolean;
}

/** Task of a battery for one hour, with its power in W. Without a plan it follows the house. */
export interface HourPlan {
  does: 'charge' | 'discharge' | 'rest';
  power: number;
}
/** By weekday (0: Sunday), then by hour. */
export type WeekPlan = HourPlan[][];

export interface Battery extends Part {
  /** Wh. */
  capacity: number;
  /** Maximum power in W, both ways. */
  power: number;
  /** Share kept for emergencies. */
  reserve: number;
  /** Settings with their start times. Each one applies until it is changed. */
  told?: { at: number; reserve?: number; plan?: WeekPlan | null }[];
}

export interface Plant {
  place: Place;
  hasGrid: boolean;
  panels: Panels[];
  consumers: Consumer[];
  batteries: Battery[];
  /** Power in W of a generator that starts when a house without a grid runs low. */
  generator?: number;
}

/** Flows in a house: power in W, or energy in kWh. */
export interface Flows {
  solar: number;
  generator: number;
  use: number;
  /** Part of `use` that continues during a power cut. */
  backup: number;
  charge: number;
  discharge: number;
  buy: number;
  feed: number;
  /** One for each of the plant's panels, consumers and batteries. */
  panels: number[];
  consumers: number[];
  charges: number[];
  discharges: number[];
}

export interface Store {
  /** Wh in each battery. */
  energies: number[];
  isGeneratorOn: boolean;
}

const ONE_WAY_EFFICIENCY = 0.955;

/** Minimum power in W. Below it the inverter neither charges nor discharges the battery. */
const LEAST = 25;
const worthwhile = (power: number) => (power < LEAST ? 0 : floor(power));

export function isOn({ switched }: Part, time: number): boolean {
  if (!switched?.length) return true;
  return switched.findLast(({ at }) => at <= time)?.isOn ?? !switched[0]!.isOn;
}

/** Direction of the panels as a unit vector: east, north, up. */
function facing({ tilt, azimuth }: Panels) {
  const lean = (tilt * PI) / 180;
  const way = (azimuth * PI) / 180;
  return { east: sin(lean) * sin(way), north: sin(lean) * cos(way), up: cos(lean) };
}

/** Share of direct sunlight that passes through the leaves. */
function throughLeaves({ tree }: Panels, { east, north }: Light): number {
  if (!tree) return 1;
  const sun = ((atan2(east, north) * 180) / PI + 360) % 360;
  return 1 - 0.9 * ramp(sun, tree.from, tree.from + 8) * (1 - ramp(sun, tree.to - 8, tree.to));
}

/** Returns the possible power of panels in a certain light. */
function sunPower(panels: Panels, front: ReturnType<typeof facing>, light: Light): number {
  const { east, north, up, thickness, temperature } = light;
  if (up < 0.01) return 0;
  const direct = light.direct * throughLeaves(panels, light);
  const clear = 1130 * exp(-0.17 / up);
  const scattered = clear * (0.1 + 0.32 * (1 - direct) * up) * (1 - 0.6 * thickness);
  const straight = max(0, front.east * east + front.north * north + front.up * up);
  const lit = clear * direct * straight + (scattered * (1 + front.up)) / 2;
  const heat = temperature + lit * 0.027 - 25;
  return min(panels.limit, panels.kilowattPeak * lit * 0.81 * (1 - 0.0037 * heat));
}

function total(values: number[]): number {
  let sum = 0;
  for (let i = 0; i < values.length; i += 1) sum += values[i]!;
  return sum;
}

/** Subtracts an amount from whole numbers, in proportion to their size. */
function cut(values: number[], amount: number): number[] {
  if (amount <= 0) return values;
  const share = 1 - amount / total(values);
  let wanted = 0;
  let given = 0;
  return values.map((value) => {
    wanted += value * share;
    const part = round(wanted) - given;
    given += part;
    return part;
  });
}

const toldAt = <Name extends 'reserve' | 'plan'>({ told }: Battery, name: Name, time: number) =>
  told?.findLast((each) => each.at <= time && each[name] !== undefined)?.[name];

/** Returns what a battery takes from the surplus of the others, or gives if negative. */
function share(
  battery: Battery,
  stored: number,
  rest: number,
  { time, day, hasGrid, help }: { time: number; day: CalendarDay; hasGrid: boolean; help: number },
): number {
  if (!isOn(battery, time)) return 0;
  const reserve = toldAt(battery, 'reserve', time) ?? battery.reserve;
  const room = battery.capacity - stored;
  const supply = max(0, stored - battery.capacity * reserve);
  const mostIn = worthwhile(min(battery.power, (room * 6) / ONE_WAY_EFFICIENCY));
  const mostOut = worthwhile(min(battery.power, supply * 6 * ONE_WAY_EFFICIENCY));
  const follow = clamp(rest, -mostOut, mostIn);
  const hour = min(23, floor((time - day.start) / 3600));
  const planned = toldAt(battery, 'plan', time)?.[day.weekday]?.[hour];
  if (!planned) return follow;
  const { does, power } = planned;
  if (does === 'discharge') return hasGrid ? -min(mostOut, power) : follow;
  const wanted = does === 'charge' ? min(mostIn, power) : 0;
  // Without a grid the house comes first: the battery only takes what the generator can add.
  return hasGrid ? wanted : clamp(rest + help, -mostOut, wanted);
}

/** Distributes solar power among the uses. Both sides always balance, in whole watts. */
function balance(
  plant: Plant,
  store: Store,
  moment: { time: number; day: CalendarDay },
  sunny: number[],
  wanted: number[],
): Flows {
  const { batteries, hasGrid, generator = 0 } = plant;
  let helped = store.isGeneratorOn ? generator : 0;
  let rest = total(sunny) + helped - total(wanted);
  const around = { ...moment, hasGrid, help: generator - helped };
  const stored = batteries.map((battery, i) => {
    const taken = share(battery, store.energies[i]!, rest, around);
    rest -= taken;
    return taken;
  });
  const surplus = max(0, rest);
  const lack = max(0, -rest);

  let panels = sunny;
  let consumers = wanted;
  if (!hasGrid) {
    const throttled = min(helped, surplus);
    const added = min(generator - helped, lack);
    helped += added - throttled;
    panels = cut(sunny, surplus - throttled);
    consumers = cut(wanted, lack - added);
  }
  return {
    solar: total(panels),
    generator: helped,
    use: total(consumers),
    backup: total(consumers.filter((_, i) => plant.consumers[i]?.isBackedUp)),
    charge: total(stored.map((each) => max(0, each))),
    discharge: total(stored.map((each) => max(0, -each))),
    buy: hasGrid ? lack : 0,
    feed: hasGrid ? surplus : 0,
    panels,
    consumers,
    charges: stored.map((each) => max(0, each)),
    discharges: stored.map((each) => max(0, -each)),
  };
}

function storeAfter({ batteries, generator }: Plant, store: Store, { charges, discharges }: Flows): Store {
  const energies = store.energies.map((energy, i) => {
    const change = charges[i]! * ONE_WAY_EFFICIENCY - discharges[i]! / ONE_WAY_EFFICIENCY;
    return energy + (change * SLOT) / 3600;
  });
  const [first] = batteries;
  const level = first ? energies[0]! / first.capacity - first.reserve : 1;
  return { energies, isGeneratorOn: !!generator && level < (store.isGeneratorOn ? 0.35 : 0.03) };
}

export interface DayCurve {
  day: CalendarDay;
  /** Average powers of every five minutes. */
  flows: Flows[];
  /** Batteries at the start of each five minutes, and at the end of the day. */
  stores: Store[];
  /** State at any time, between two stored values. */
  at(time: number): { flows: Flows; store: Store };
}

export function simulateDay(plant: Plant, day: CalendarDay, start: Store): DayCurve {
  const slots = round((day.end - day.start) / SLOT);
  const sky: Sky = skyAround(plant.place, (day.start + day.end) / 2);
  const fronts = plant.panels.map(facing);
  const habits = plant.consumers.map(({ habit }) => habit(day, slots, sky));

  function flowsAt(time: number, slot: number, store: Store, flicker = 1) {
    const light = sky.lightAt(time);
    return balance(
      plant,
      store,
      { time, day },
      plant.panels.map((panels, i) => (isOn(panels, time) ? round(sunPower(panels, fronts[i]!, light)) : 0)),
      plant.consumers.map((consumer, i) => (isOn(consumer, time) ? round(habits[i]![slot]! * flicker) : 0)),
    );
  }

  const flows: Flows[] = [];
  const stores = [start];
  for (let slot = 0; slot < slots; slot += 1) {
    flows.push(flowsAt(day.start + (slot + 0.5) * SLOT, slot, stores[slot]!));
    stores.push(storeAfter(plant, stores[slot]!, flows[slot]!));
  }
  return {
    day,
    flows,
    stores,
    at(time) {
      const slot = floor((time - day.start) / SLOT);
      const part = (time - day.start) / SLOT - slot;
      const before = stores[slot]!;
      const energies = before.energies.map(
        (energy, i) => energy + (stores[slot + 1]!.energies[i]! - energy) * part,
      );
      const store = { ...before, energies };
      return { flows: flowsAt(time, slot, store, 0.97 + 0.06 * chance(slot, time)), store };
    },
  };
}
