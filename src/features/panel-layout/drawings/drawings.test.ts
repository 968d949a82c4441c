import { initLayoutDrawingsList, LayoutDrawingsType, readRecognition } from '@/domain/panel-layout/drawings';
import { readPhysicalLayout } from '@/domain/panel-layout/readPlan';
import { compareWithOthers, fillSlot, judgeDrawing, numberSlots, toPhotoParams } from './drawingRules';
import { assembleGeneratedPlan } from './generatedPlan';

const { SYSTEM_LAYOUT, BATCH_ADD_OP } = LayoutDrawingsType;
const found = (counts: object) => ({ ...readRecognition({ id: 5, ...counts }), url: 'photo' });
const word = (number: number) => `optimizer_layout_drawing_word_${number}`;

test.each([
  ['all known', { snListCount: 3 }, null],
  ['nothing read', {}, { reason: word(29) }],
  ['repeated', { snListCount: 3, repeatedSnListCount: 1, repeatedSnList: ['7'] }, { serials: ['7'] }],
  ['all of other houses', { snListCount: 2, existInOtherStationSnListCount: 2 }, { reason: word(31) }],
  ['all new', { snListCount: 2, newSnListCount: 2 }, { reason: word(31) }],
  ['some new', { snListCount: 3, newSnListCount: 1 }, { reason: word(32), offer: 'ADD' }],
  ['some of other houses', { snListCount: 3, existInOtherStationSnListCount: 1 }, { offer: 'ADD' }],
  ['nothing wrong, but no id', { id: null, snListCount: 3 }, { reason: word(20) }],
  ['nothing read and no id', { id: null }, { reason: word(29) }],
])('judges a drawing with %s', (_, counts, objection) => {
  const judged = judgeDrawing(found(counts), SYSTEM_LAYOUT);
  if (objection) expect(judged).toMatchObject(objection);
  else expect(judged).toBeNull();
  if (objection && !('offer' in objection)) expect(judged?.offer).toBeUndefined();
});

test('rejects a drawing that contains both known optimizers and those of other houses', () => {
  const counts = { snListCount: 2, existInCurrStationSnListCount: 1, existInOtherStationSnListCount: 1 };
  expect(judgeDrawing(found(counts), BATCH_ADD_OP)?.offer).toBeUndefined();
});

test('rejects a drawing whose copy has come while it was on its way', () => {
  const drawing = found({ snList: ['7', '8'], snListCount: 2 });
  const slots = fillSlot(initLayoutDrawingsList(), 2, drawing);
  const judge = (key: number) => judgeDrawing(compareWithOthers(drawing, slots, key), SYSTEM_LAYOUT);
  expect(judge(1)).toMatchObject({ serials: ['7', '8'] });
  expect(judge(2)).toBeNull();
});

test('a drawing that moves from the first place to the fifth lies in the middle of the roof', () => {
  const [first, ...others] = fillSlot(initLayoutDrawingsList(), 1, found({ snList: ['7'], snListCount: 1 }));
  const sorted = numberSlots([...others.slice(0, 4), first!, ...others.slice(4)]);
  expect(toPhotoParams(sorted)).toEqual([{ rowNum: 2, columnNum: 2, recognitionPhotoId: '5' }]);
});

test('takes over all groups from the drawings, with new ids', () => {
  const item = (placeholderFlag: number, bindFlag: number) => ({
    placeholderFlag,
    bindFlag,
    deviceType: 'OPTIMIZER',
  });
  const group = {
    groupType: 'MODULE',
    physicalLayoutItemInfoList: [item(0, 1), item(1, 1), item(1, 0)],
  };
  const plan = assembleGeneratedPlan(readPhysicalLayout({ deviceLayoutGroupInfoList: [group, group] }), 100);
  expect(plan.map(({ panelId, cellList }) => [panelId, ...cellList.map(({ cellId }) => cellId)])).toEqual([
    [100, 101, 102, 103],
    [104, 105, 106, 107],
  ]);
  expect(plan[1]!.cellList.map(({ cellStatus, target }) => [cellStatus, target])).toEqual([
    ['Blank', '105'],
    ['Placed', '106'],
    ['NoDevice', '107'],
  ]);
  expect(plan[0]!.cellList[1]!.deviceType?.key).toBe('PV_MODULE');
});
