import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { startApp } from '../../../demo-cloud/testApp';
import { addPanel, cutLooseWires, deletePanel, turnPanel, wire } from './canvas/editing';
import { watchLayoutEffect } from './effects';
import { countIds, type Plan } from './model';
import { readFailedSave, recallPlan } from './saving';
import { readStoredPlan } from './storedPlan';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchLayoutEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

const nextId = countIds();
const spot = { x: 0, y: 0 };

/** Adds an inverter, and two modules that are connected to it. */
function draw(plan: Plan): Plan {
  const inverted = addPanel(plan, { deviceType: 'INVERTER', color: '' }, spot, nextId);
  const modules = { deviceType: 'MODULE', color: '', rowCount: 1, columnCount: 2 } as const;
  const drawn = addPanel(inverted, modules, spot, nextId);
  const [inverter, group] = drawn.panelList.slice(-2) as [Plan['panelList'][0], Plan['panelList'][0]];
  let state: ReturnType<typeof wire> = { plan: drawn, wiring: {} };
  for (const [panel, cell] of [
    [inverter, inverter.cellList[0]!] as const,
    ...group.cellList.map((each) => [group, each] as const),
  ])
    state = wire(state.plan, state.wiring, { panel, cell }, nextId);
  return state.plan;
}

const read = async (plantId: string) => (await readStoredPlan({ plantId }))!;
/** Sizes of all strings that lead from an inverter to places of the plan. */
const strings = (plan: Plan) =>
  cutLooseWires(plan).lineList.flatMap(({ leader, children }) => (leader ? children.length : []));

/** An editor as it is opened on a phone. */
async function open(plantId: string) {
  const loaded = await read(plantId);
  return {
    loaded: loaded as Plan,
    /** Returns what is missing, "saved", or "foreign". The next save then overwrites that plan. */
    async save({ panelList: physicalList, lineList: electricalList }: Plan) {
      const answer = await app.ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
        plantId,
        physicalList,
        electricalList,
        loaded,
      });
      if (answer.isSuccess) return 'saved';
      const { failedStep, foreign } = readFailedSave(answer);
      if (foreign) Object.assign(recallPlan(loaded), { known: foreign, sent: [] });
      return failedStep ?? 'foreign';
    },
  };
}

const PLACES = '/maintain-s/station/layout/physical/info/1001';
const WIRES = '/maintain-s/station/layout/electric/info/1001';
const refused = (path: string) => ({ path, method: 'POST', status: 500 });
const lost = (path: string) => ({ path, method: 'POST', isLost: true });
/** Lets some readings pass before one fails. */
const unread = (passed: number) => [
  { path: PLACES, method: 'GET', delay: 1, times: passed },
  { path: PLACES, method: 'GET', status: 500 },
];
const cuts = [
  ['refuses the places', 'PLAN', [refused(PLACES)]],
  ['stores the places, but the answer is lost', 'saved', [lost(PLACES)]],
  ['stores the places before the network is gone', 'UNKNOWN', [lost(PLACES), ...unread(1)]],
  ['stores the places, but does not return their ids', 'WIRING', unread(1)],
  ['refuses the wires', 'WIRING', [refused(WIRES)]],
  ['stores the wires, but the answer is lost', 'saved', [lost(WIRES)]],
  ['stores the wires before the network is gone', 'UNKNOWN', [lost(WIRES), ...unread(2)]],
  ['stores everything, but does not return it', 'saved', unread(2)],
] as const;

/** Replaces a roof by another one in a save that is cut off. */
async function saveInterrupted(plans: (typeof cuts)[number][2]) {
  const first = await open('1001');
  await first.save(draw({ panelList: [], lineList: [] }));
  const phone = await open('1001');
  const [inverter, modules] = phone.loaded.panelList;
  const drawn = draw(deletePanel(phone.loaded, modules!.panelId)!);
  expect(strings(drawn)).toEqual([2]);
  for (const plan of plans) app.plan(plan.path, plan);
  return { phone, drawn, inverter: inverter!, result: await phone.save(drawn) };
}

test.each(cuts)(
  'the service %s: the next save continues, and stores nothing twice',
  async (_, left, plans) => {
    const { phone, drawn, result } = await saveInterrupted(plans);
    expect(result).toBe(left);
    const more = draw(drawn);
    expect(await phone.save(more)).toBe('saved');
    const stored = await read('1001');
    expect(stored.panelList.map(({ panelType }) => panelType)).toEqual(
      more.panelList.map(({ panelType }) => panelType),
    );
    expect(strings(stored)).toEqual([2, 2]);
  },
);

test.each(cuts)(
  'the service %s: another phone can save, and is not overwritten unasked',
  async (_, _left, plans) => {
    const { phone, drawn } = await saveInterrupted(plans);
    const other = await open('1001');
    const theirs = draw(
      turnPanel(other.loaded, other.loaded.panelList[0]!.panelId, { azimuth: 111, dig: 0 })!,
    );
    expect(await other.save(theirs)).toBe('saved');
    expect(strings(await read('1001'))).toEqual(strings(theirs));

    expect(await phone.save(drawn)).toBe('foreign');
    expect((await read('1001')).panelList[0]!.azimuth).toBe(111);
    expect(await phone.save(drawn)).toBe('saved');
    const stored = await read('1001');
    expect(stored.panelList).toHaveLength(drawn.panelList.length);
    expect(strings(stored)).toEqual([2]);
  },
);

test('whoever has not waited reads that only half of a plan is stored', async () => {
  const loaded = await read('1001');
  const { panelList: physicalList, lineList: electricalList } = draw(loaded);
  app.plan(WIRES, { method: 'POST', status: 504 });
  const sent = { plantId: '1001', physicalList, electricalList, loaded };
  const answer = await app.ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, sent);
  expect(answer).toMatchObject({ isLost: false, reason: i18nt('own_layout_wiring_not_saved') });
});

test("a plan that arrives after its correction has failed is one's own", async () => {
  const phone = await open('1001');
  const drawn = draw(phone.loaded);
  const corrected = draw(drawn);
  for (const plan of [drawn, corrected]) {
    app.plan(PLACES, refused(PLACES));
    expect(await phone.save(plan)).toBe('PLAN');
  }
  expect(await (await open('1001')).save(drawn)).toBe('saved');
  expect(await phone.save(draw(corrected))).toBe('saved');
});

test('a replaced optimizer is not thrown off the roof unasked', async () => {
  const phone = await open('1002');
  const [oldSn, newSn] = phone.loaded.panelList[0]!.cellList.map(({ deviceSn }) => deviceSn!);
  const replacement = { houseId: '1002', gatewayId: null, oldSn: oldSn!, newSn: newSn! };
  expect(await app.ask(EffectActions.REQUEST_ADD_OPTIMIZER, replacement)).toMatchObject({ isSuccess: true });
  expect(await phone.save(draw(phone.loaded))).toBe('foreign');
});
