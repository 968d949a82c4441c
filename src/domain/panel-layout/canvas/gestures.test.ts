import { countIds, type Plan, type SystemLayoutPanel } from '../model';
import type { Grip } from './camera';
import { addPanel } from './editing';
import { chooseByTap, continueGesture, findMovable, type Gesture } from './gestures';

const at = (x: number, apart = 0): Grip => ({ x, y: 0, apart });

test.each<[string, Gesture, Grip[], Gesture]>([
  ['an unsteady tap', 'press', [at(4), at(7), at(2)], 'press'],
  ['a swipe', 'press', [at(8)], 'look'],
  ['a swipe that comes back', 'press', [at(30), at(0)], 'look'],
  ['a pinch', 'press', [at(0, 80)], 'look'],
  ['a long tap on a chosen group', 'lift', [at(7)], 'lift'],
  ['a chosen group, held and drawn', 'lift', [at(7), at(8)], 'carry'],
  ['a pinch whose first finger has waited', 'lift', [at(0, 80)], 'look'],
  ['a hand that touches the edge meanwhile', 'carry', [at(60, 200), at(90)], 'carry'],
])('tells what the fingers mean: %s', (_, begun, way, meant) => {
  expect(way.reduce((gesture: Gesture, now) => continueGesture(gesture, at(0), now), begun)).toBe(meant);
});

const nextId = countIds(0);
const add = (plan: Plan, deviceType: 'MODULE' | 'INVERTER') =>
  addPanel(plan, { deviceType, color: '', rowCount: 1, columnCount: 1 }, { x: 0, y: 0 }, nextId);
const { panelList } = add(add(add({ panelList: [], lineList: [] }, 'MODULE'), 'MODULE'), 'INVERTER');
const [modules, others, inverter] = panelList as [SystemLayoutPanel, SystemLayoutPanel, SystemLayoutPanel];

const group = ({ panelId }: SystemLayoutPanel) => ({ panelId });
const place = ({ panelId, cellList }: SystemLayoutPanel) => ({ panelId, cellId: cellList[0]!.cellId });

test.each([
  ['the chosen group', group(modules), modules, true],
  ['the group of a chosen module', place(modules), modules, false],
  ['another group than the chosen one', group(modules), others, false],
  ['a group while nothing is chosen', {}, modules, false],
  ['a chosen inverter', place(inverter), inverter, true],
])('a resting finger picks up only what is chosen: %s', (_, choice, panel, isPickedUp) => {
  // Slightly beside it, where a tap would still count.
  const beside = { x: panel.x - 3, y: panel.y - 3 };
  expect(findMovable(panelList, choice, beside, 6)).toBe(isPickedUp ? panel : undefined);
  expect(findMovable(panelList, choice, beside, 1)).toBeUndefined();
});

test('taps select a group, then a place in it, then the group again; an inverter is selected at once', () => {
  const tap = (choice: object, panel: SystemLayoutPanel) =>
    chooseByTap(choice, { panel, cell: panel.cellList[0] }).cell?.cellId;
  expect(tap({}, modules)).toBeUndefined();
  expect(tap(group(modules), modules)).toBe(place(modules).cellId);
  expect(tap(place(modules), modules)).toBeUndefined();
  expect(tap(place(modules), others)).toBeUndefined();
  expect(tap({}, inverter)).toBe(place(inverter).cellId);
  expect(tap(place(inverter), inverter)).toBe(place(inverter).cellId);
});
