import { createHistory } from './history';
import { houses } from './houses';
import { findDay } from './periods';
import type { Flows } from './plant';

const running = houses.current.flatMap((house) =>
  house.history ? [{ name: house.name, zone: house.region.timezone, history: house.history }] : [],
);
const into = (flows: Flows) => flows.solar + flows.generator + flows.buy + flows.discharge;
const outOf = (flows: Flows) => flows.use + flows.feed + flows.charge;
const total = (values: number[]) => values.reduce((sum, value) => sum + value, 0);

const isBalanced = (flows: Flows) =>
  into(flows) === outOf(flows) &&
  Math.min(flows.buy, flows.feed) + Math.min(flows.charge, flows.discharge) === 0 &&
  total(flows.panels) === flows.solar &&
  total(flows.consumers) === flows.use;

test.each(running)('a year of $name adds up: powers, sums and battery levels agree', ({ history }) => {
  const first = findDay(history, 2025, 6, 1);
  const { capacity = 0 } = history.plant.batteries[0] ?? {};
  const held = ({ energies: [energy = 0] }: { energies: number[] }) => energy;
  const wrong: string[] = [];
  let solar = 0;
  for (let index = first; index < first + 365; index += 1) {
    const { day, flows, stores } = history.curve(index);
    const sum = history.energies(index, index, day.end);
    const rules = {
      length: flows.length === (day.end - day.start) / 300,
      balance: flows.every(isBalanced),
      battery: stores.every((store) => held(store) >= 0 && held(store) <= capacity),
      carried: Math.abs(held(history.curve(index + 1).stores[0]!) - held(stores.at(-1)!)) <= capacity / 1000,
      solar: Math.abs(sum.solar - total(flows.map((each) => each.solar)) / 12_000) < 1e-6,
      use: Math.abs(sum.use - total(flows.map((each) => each.use)) / 12_000) < 1e-6,
    };
    const broken = Object.entries(rules).flatMap(([rule, holds]) => (holds ? [] : [rule]));
    if (broken.length) wrong.push(`${day.year}-${day.month}-${day.day}: ${broken}`);
    solar += sum.solar;
  }
  expect(wrong).toEqual([]);
  const year = history.energies(first, first + 364, Number.POSITIVE_INFINITY);
  expect(year.solar).toBeCloseTo(solar);
  expect(into(year)).toBeCloseTo(outOf(year));
});

test('the current powers are balanced, and the sum of the day only grows', () => {
  const { history } = running[0]!;
  const { start, end } = history.calendar.at(findDay(history, 2026, 4, 12));
  let before = 0;
  for (let time = start; time < end; time += 137) {
    const { flows } = history.moment(time);
    expect(into(flows)).toBe(outOf(flows));
    const day = history.calendar.indexOf(time);
    const { use } = history.energies(day, day, time);
    expect(use).toBeGreaterThanOrEqual(before);
    before = use;
  }
});

test('panels that are switched off produce nothing from then on, and keep their past', () => {
  const { zone, history: known } = running[0]!;
  const plant = structuredClone({ ...known.plant, consumers: [] });
  const history = createHistory({ ...plant, consumers: [...known.plant.consumers] }, zone, '2026-03-25');
  const noon = Date.UTC(2026, 3, 12, 10) / 1000;
  const day = history.calendar.indexOf(noon);
  const untouched = history.energies(0, day + 3, Number.POSITIVE_INFINITY);
  const [roof] = history.plant.panels;

  history.turn(roof!, false, noon);
  const { flows } = history.curve(day);
  expect(flows[119]!.panels[0]).toBeGreaterThan(0);
  expect(flows[145]!.panels[0]).toBe(0);
  expect(history.energies(day + 1, day + 3, Number.POSITIVE_INFINITY).panels[0]).toBe(0);
  history.restart();
  expect(history.energies(0, day + 3, Number.POSITIVE_INFINITY)).toEqual(untouched);
});
