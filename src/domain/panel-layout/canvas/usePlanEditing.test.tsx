import { act, renderHook } from '@testing-library/react-native';
import { HudUtil } from '@/core/hud';
import { countIds, type Plan } from '../model';
import { addPanel } from './editing';
import { getCellBox } from './geometry';
import { usePlanEditing } from './usePlanEditing';

const nextId = countIds(100);
const addRow = (plan: Plan) =>
  addPanel(plan, { deviceType: 'MODULE', color: '', columnCount: 6 }, { x: 0, y: 0 }, nextId);
const INVERTER = 2;

/** An editor with two rows of modules and an inverter. */
function openEditor() {
  const rows = addRow(addRow({ panelList: [], lineList: [] }));
  const { panelList, lineList } = addPanel(
    rows,
    { deviceType: 'INVERTER', color: '' },
    { x: 0, y: 0 },
    nextId,
  );
  const modes = { isEditing: true, isWiring: true, hasFixedGroups: false, camera: { current: null } };
  const { result } = renderHook(() => usePlanEditing({ panelList, lineList, ...modes }));
  return {
    async tap(group: number, ...places: number[]) {
      const panel = panelList[group]!;
      for (const place of places) {
        const { x, y } = getCellBox(panel, panel.cellList[place]!);
        await act(async () => result.current.touches.onTap({ x: x + 5, y: y + 5 }, 0));
      }
    },
    tapEmpty: () => act(async () => result.current.touches.onTap({ x: -999, y: -999 }, 0)),
    listStrings: () =>
      result.current.plan.lineList.map(
        ({ children, leader }) => `${children.length}${leader ? ' connected' : ''}`,
      ),
  };
}

test('a tap on a finished string neither ends nor extends the one that is being drawn', async () => {
  const { tap, tapEmpty, listStrings } = openEditor();
  await tap(0, 0, 1, 2);
  await tapEmpty();
  await tap(1, 0, 1, 1);
  await tap(0, 1);
  await tap(1, 2, 3);
  expect(listStrings()).toEqual(['3', '4']);

  await tapEmpty();
  await tap(0, 1, 3);
  expect(listStrings()).toEqual(['4', '4']);
});

test.each([
  ['a tap', [1]],
  ['a double tap', [1, 1]],
])('the next string is a new one after %s that has connected the last one', async (_, taps) => {
  const { tap, listStrings } = openEditor();
  await tap(0, 0, 1, 2);
  await tap(INVERTER, 0);
  await tap(0, ...taps);
  await tap(1, 0, 1);
  expect(listStrings()).toEqual(['3 connected', '2']);
});

test('a slip onto the inverter does not split a string, and people learn how to end it', async () => {
  const showToast = jest.spyOn(HudUtil, 'showToast');
  const { tap, listStrings } = openEditor();
  await tap(0, 0, 1, 2);
  await tap(INVERTER, 0);
  expect(showToast).not.toHaveBeenCalled();
  await tap(0, 3, 4);
  expect(listStrings()).toEqual(['5']);
  expect(showToast).toHaveBeenCalledTimes(1);
});

test('whoever taps the inverter before its modules gets a string for each of these taps', async () => {
  const { tap, listStrings } = openEditor();
  await tap(INVERTER, 0);
  await tap(0, 0, 1, 2);
  await tap(INVERTER, 0);
  await tap(1, 0, 1);
  expect(listStrings()).toEqual(['3 connected', '2 connected']);
});
