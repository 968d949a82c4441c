import { startApp } from '../../../demo-cloud/testApp';
import { EffectActions } from '../../config/EffectActions';
import type { ServerPhysicalLayout } from './answers';
import { getSystemLayoutElectricDevice, getSystemLayoutPhysicalDevice } from './api';
import { assembleElectrialConnectionData, assemblePhysicalLayoutData } from './assembly';
import { addPanel, deletePanel, type Plan, wire } from './canvas/editing';
import { watchLayoutEffect } from './effects';
import { countIds, PhysicalMode } from './model';
import { type LayoutToSave, readUnfinishedSave, type SaveProgress } from './saving';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchLayoutEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

const nextId = countIds();
const place = { x: 0, y: 0 };
const modules = { deviceType: 'MODULE', color: '', rowCount: 1, columnCount: 2 } as const;
const draw = (plan: Plan) =>
  addPanel(addPanel(plan, modules, place, nextId), { deviceType: 'INVERTER', color: '' }, place, nextId);

/** Connects the first module to the inverter. */
function connect(plan: Plan): Plan {
  const [group, inverter] = plan.panelList as [Plan['panelList'][0], Plan['panelList'][0]];
  const first = wire(plan, {}, { panel: inverter, cell: inverter.cellList[0]! }, nextId);
  return wire(first.plan, first.wiring, { panel: group, cell: group.cellList[0]! }, nextId).plan;
}

const save = async (plantId: string, plan: Plan, progress?: SaveProgress, stored?: ServerPhysicalLayout) => {
  app.takeRequests();
  const layout: LayoutToSave = {
    plantId,
    sysLayoutId: stored?.id ?? 0,
    sysLayoutLastModifiedDate: stored?.lastModifiedDate ?? null,
    physicalList: plan.panelList,
    electricalList: plan.lineList,
    progress,
  };
  const answer = await app.ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, layout);
  const sent = app.takeRequests().map(({ method, path }) => `${method} ${path.split('/')[4]}`);
  const made = answer.isSuccess ? answer.data : readUnfinishedSave(answer);
  return { isSuccess: answer.isSuccess, progress: made, sent };
};

/** Returns the stored plan: the number of places, and their connections. */
async function read(plantId: string) {
  const [plan, wiring] = await Promise.all([
    getSystemLayoutPhysicalDevice({ plantId }),
    getSystemLayoutElectricDevice({ plantId }),
  ]);
  if (!plan.isSuccess || !wiring.isSuccess) throw new Error('no plan');
  const { panelList } = assemblePhysicalLayoutData(plan.data, PhysicalMode.EDIT);
  return {
    groups: panelList.map(({ cellList }) => cellList.length),
    lines: assembleElectrialConnectionData(wiring.data),
    panelList,
    stored: plan.data,
  };
}

test('continues with the wiring if only that has failed', async () => {
  const plan = connect(draw({ panelList: [], lineList: [] }));
  app.plan('/maintain-s/station/layout/electric/info/1001', { status: 500 });
  const first = await save('1001', plan);
  expect(first).toMatchObject({ isSuccess: false, progress: { failedStep: 'WIRING' } });
  const second = await save('1001', plan, first.progress);
  expect(second).toMatchObject({ isSuccess: true, sent: ['GET physical', 'POST electric'] });
  const { groups, lines, panelList } = await read('1001');
  expect(groups).toEqual([2, 1]);
  const [group, inverter] = panelList;
  expect(lines).toMatchObject([
    { leader: { cellId: inverter!.cellList[0]!.cellId }, children: [{ cellId: group!.cellList[0]!.cellId }] },
  ]);
});

test('stores nothing twice if the plan changes after a save, whether the save has failed or not', async () => {
  let plan = draw({ panelList: [], lineList: [] });
  let progress: SaveProgress | undefined;
  const reading = { method: 'GET', path: '/maintain-s/station/layout/physical/info/1003' };
  for (let attempt = 0; attempt < 2; attempt += 1) {
    plan = addPanel(plan, modules, place, nextId);
    // The plan is stored, but the request for its new ids fails.
    app.plan(reading.path, { ...reading, delay: 1 });
    app.plan(reading.path, { ...reading, status: 500 });
    const stuck = await save('1003', plan, progress);
    expect(stuck.progress).toMatchObject({ failedStep: 'READ_BACK' });
    expect(stuck.sent).toContain('POST physical');
    progress = stuck.progress;
  }
  plan = connect(plan);
  const saved = await save('1003', plan, progress);
  expect(saved.isSuccess).toBe(true);
  plan = addPanel(plan, modules, place, nextId);
  expect(await save('1003', plan, saved.progress)).toMatchObject({ isSuccess: true });
  const { groups, lines } = await read('1003');
  expect(groups).toEqual([2, 1, 2, 2, 2]);
  expect(lines).toHaveLength(1);
});

test('replaces what somebody else has drawn meanwhile only if told to, and then completely', async () => {
  await save('1004', connect(draw({ panelList: [], lineList: [] })));
  const { stored, panelList, lines: lineList } = await read('1004');
  const loaded: Plan = { panelList, lineList };
  const theirs = addPanel(deletePanel(loaded, panelList[1]!.panelId)!, modules, place, nextId);
  expect(await save('1004', theirs, undefined, stored)).toMatchObject({ isSuccess: true });

  const mine = draw(loaded);
  const refused = await save('1004', mine, undefined, stored);
  expect(refused).toMatchObject({ progress: { failedStep: 'REPLACE' }, sent: ['GET physical'] });
  expect((await read('1004')).groups).toEqual([2, 2]);
  expect(await save('1004', mine, refused.progress, stored)).toMatchObject({ isSuccess: true });
  // The deleted inverter is back, with its connection.
  const { groups, lines } = await read('1004');
  expect(groups).toEqual([2, 1, 2, 1]);
  expect(lines).toMatchObject([{ leader: { cellId: expect.any(Number) } }]);
});
