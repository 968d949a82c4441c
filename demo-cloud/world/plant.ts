import type { CalendarDay } from './days';
import { SLOT } from './days';
import type { Habit } from './loads';
import { chance, clamp, ramp } from './random';
import { type Light, type Place, type Sky, skyAround } from './sky';

// Taken out once: where tests run, every look at a global takes long.
const { atan2, cos, exp, floor, max, min, PI, round, sin } = Math;

/** A piece of a house's system. What its user does to it counts from then on and leaves the past alone. */
export interface Part {
  /** Epoch seconds at which it was switched on or off, in order; before the first it was the other way. */
  switched?: { at: number; isOn: boolean }[];
}

export interface Panels extends Part {
  kilowattPeak: number;
  tilt: number;
  /** Degrees from the north over the east. */
  azimuth: number;
  /** Most that their inverter gives, in W. */
  limit: number;
  /** Where a tree hides the sun: between two directions of it. */
  tree?: { from: number; to: number };
}

export interface Consumer extends Part {
  habit: Habit;
  /** Goes on when the grid fails. */
  isBackedUp?: boolean;
}

export interface Battery extends Part {
  /** Wh. */
  capacity: number;
  /** Most that it takes or gives, in W. */
  power: number;
  /** Share kept for emergencies. */
  reserve: number;
}

export interface Plant {
  place: Place;
  hasGrid: boolean;
  panels: Panels[];
  consumers: Consumer[];
  battery?: Battery;
  /** Power of a generator that steps in when a house off the grid runs low, in W. */
  generator?: number;
}

/** What flows in a house: as power in W, or as energy in kWh. */
export interface Flows {
  solar: number;
  generator: number;
  use: number;
  /** Part of `use` that goes on when the grid fails. */
  backup: number;
  charge: number;
  discharge: number;
  buy: number;
  feed: number;
  /** One for each of the plant's panels and consumers. */
  panels: number[];
  consumers: number[];
}

export interface Store {
  /** Wh in the battery. */
  energy: number;
  isGeneratorOn: boolean;
}

const ONE_WAY_EFFICIENCY = 0.955;

/** What a full battery would still take, or an empty one give, is not worth the inverter's while, in W. */
const LEAST = 25;
const worthwhile = (power: number) => (power < LEAST ? 0 : floor(power));

export function isOn({ switched }: Part, time: number): boolean {
  if (!switched?.length) return true;
  return switched.findLast(({ at }) => at <= time)?.isOn ?? !switched[0]!.isOn;
}

/** Where panels look: parts of a unit vector to the east, the north and up. */
function facing({ tilt, azimuth }: Panels) {
  const lean = (tilt * PI) / 180;
  const way = (azimuth * PI) / 180;
  return { east: sin(lean) * sin(way), north: sin(lean) * cos(way), up: cos(lean) };
}

/** Share of the sun's own light that leaves let through. */
function throughLeaves({ tree }: Panels, { east, north }: Light): number {
  if (!tree) return 1;
  const sun = ((atan2(east, north) * 180) / PI + 360) % 360;
  return 1 - 0.9 * ramp(sun, tree.from, tree.from + 8) * (1 - ramp(sun, tree.to - 8, tree.to));
}

/** What panels could give in some light. */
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

/** Takes an amount away from whole numbers, from each its share. */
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

/** Shares out what the sun gives and the house takes: both sides always balance, in whole watts. */
function balance(plant: Plant, store: Store, time: number, sunny: number[], wanted: number[]): Flows {
  const { battery, hasGrid, generator = 0 } = plant;
  const isStoring = battery && isOn(battery, time);
  const room = isStoring ? battery.capacity - store.energy : 0;
  const supply = isStoring ? max(0, store.energy - battery.capacity * battery.reserve) : 0;
  const mostIn = worthwhile(min(battery?.power ?? 0, (room * 6) / ONE_WAY_EFFICIENCY));
  const mostOut = worthwhile(min(battery?.power ?? 0, supply * 6 * ONE_WAY_EFFICIENCY));

  let helped = store.isGeneratorOn ? generator : 0;
  const rest = total(sunny) + helped - total(wanted);
  const stored = clamp(rest, -mostOut, mostIn);
  const surplus = max(0, rest - stored);
  const lack = max(0, stored - rest);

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
    charge: max(0, stored),
    discharge: max(0, -stored),
    buy: hasGrid ? lack : 0,
    feed: hasGrid ? surplus : 0,
    panels,
    consumers,
  };
}

function storeAfter({ battery, generator }: Plant, store: Store, { charge, discharge }: Flows): Store {
  if (!battery) return store;
  const change = charge * ONE_WAY_EFFICIENCY - discharge / ONE_WAY_EFFICIENCY;
  const energy = store.energy + (change * SLOT) / 3600;
  const level = energy / battery.capacity - battery.reserve;
  return { energy, isGeneratorOn: !!generator && level < (store.isGeneratorOn ? 0.35 : 0.03) };
}

export interface DayCurve {
  day: CalendarDay;
  /** Mean powers of each five minutes. */
  flows: Flows[];
  /** The battery at the start of each, and at the end of the day. */
  stores: Store[];
  /** The very moment, between two kept values. */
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
      time,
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
      const energy = before.energy + (stores[slot + 1]!.energy - before.energy) * part;
      const store = { ...before, energy };
      return { flows: flowsAt(time, slot, store, 0.97 + 0.06 * chance(slot, time)), store };
    },
  };
}
