import { type CellPlace, countIds, type Plan, type SystemLayoutPanel } from '../model';
import * as edit from './editing';
import { findPlace, getPanelBox, overlaps } from './geometry';

const near = { x: 100, y: 100 };
const nextId = countIds(100);
const modules: edit.NewPanel = { deviceType: 'MODULE', color: 'grey', rowCount: 2, columnCount: 3 };
const add = (plan: Plan, asked: edit.NewPanel) => edit.addPanel(plan, asked, near, nextId);
const empty: Plan = { panelList: [], lineList: [] };
const plan = add(add(add(empty, modules), { ...modules, azimuth: 90 }), {
  deviceType: 'INVERTER',
  color: 'grey',
});
const [first, second, inverter] = plan.panelList as [SystemLayoutPanel, SystemLayoutPanel, SystemLayoutPanel];
const placeOf = (panel: SystemLayoutPanel, index = 0): CellPlace => ({
  panelId: panel.panelId,
  cellId: panel.cellList[index]!.cellId,
});

/** Taps the places one after another. */
function wire(from: Plan, ...taps: [SystemLayoutPanel, number][]) {
  let state: { plan: Plan; wiring: edit.Wiring } = { plan: from, wiring: {} };
  for (const [panel, index] of taps)
    state = edit.wire(state.plan, state.wiring, { panel, cell: panel.cellList[index]! }, nextId);
  return state.plan;
}

test('puts new groups side by side, and gives each place its own id', () => {
  const boxes = plan.panelList.map(getPanelBox);
  expect(boxes.some((box, index) => boxes.slice(index + 1).some((other) => overlaps(box, other)))).toBe(
    false,
  );
  const ids = plan.panelList.flatMap(({ panelId, cellList }) => [
    panelId,
    ...cellList.map(({ cellId }) => cellId),
  ]);
  expect(new Set(ids).size).toBe(3 + 6 + 6 + 1);
});

test('assigns, clears, deletes and restores a place', () => {
  const place = placeOf(first, 4);
  const bound = edit.bind(plan, {
    ...place,
    deviceType: 'MODULE',
    deviceId: 7,
    deviceSn: 'A7',
    color: 'blue',
  })!;
  const cell = (from: Plan | null) => from?.panelList[0]?.cellList[4];
  expect(cell(bound)).toMatchObject({
    cellStatus: 'Placed',
    deviceId: 7,
    color: 'blue',
    xIndex: 2,
    yIndex: 2,
  });
  expect(cell(edit.unbind(bound, { ...place, color: 'grey' }))).toMatchObject({
    cellStatus: 'NoDevice',
    deviceId: null,
  });
  const deleted = edit.deleteCell(bound, place)!;
  expect(cell(deleted)).toMatchObject({ cellStatus: 'Blank', deviceId: null });
  expect(edit.bind(deleted, { ...place, deviceType: 'MODULE', deviceId: 7, deviceSn: 'A7', color: '' })).toBe(
    null,
  );
  expect(cell(edit.addCell(deleted, { ...place, color: 'grey' }))).toMatchObject({ cellStatus: 'NoDevice' });
});

test('connects modules to a string by taps, then to an inverter, and cuts wires to deleted places', () => {
  const wired = wire(plan, [first, 0], [first, 1], [second, 0], [inverter, 0], [first, 1]);
  expect(wired.lineList).toMatchObject([
    { leader: placeOf(inverter), children: [placeOf(first, 0), placeOf(first, 1), placeOf(second)] },
  ]);
  expect(edit.deletePanel(wired, first.panelId)!.lineList[0]!.children).toEqual([placeOf(second)]);
  expect(edit.deleteCell(wired, placeOf(first))!.lineList[0]!.children).toHaveLength(2);
  expect(edit.deletePanel(wired, inverter.panelId)!.lineList[0]).not.toHaveProperty('leader');
  expect(edit.isRewired({ leader: placeOf(inverter) }, wired.lineList[0])).toBe(false);
  expect(edit.isRewired({ leader: placeOf(second) }, wired.lineList[0])).toBe(true);
  // Whoever only looks has nothing to save.
  expect(edit.tapLine(wired, { leader: placeOf(inverter) }, wired.lineList[0]!).plan).toBe(wired);
  const alone = wire(plan, [first, 0]);
  expect(edit.deletePanel(alone, first.panelId)!.lineList).toEqual([]);
});

test('finds the module under a finger, or the one next to it that was meant', () => {
  const { x, y } = second;
  const hit = (px: number, py: number, reach = 0) =>
    findPlace(plan.panelList, { x: x + px, y: y + py }, reach)?.cell?.cellId;
  expect(hit(50, 80)).toBe(second.cellList[4]!.cellId);
  expect(hit(-5, 5)).toBeUndefined();
  expect(hit(-5, 5, 6)).toBe(second.cellList[0]!.cellId);
});
