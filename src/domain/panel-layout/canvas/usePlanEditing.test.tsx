import { act, renderHook } from '@testing-library/react-native';
import { countIds, type Plan } from '../model';
import { addPanel } from './editing';
import { getCellBox } from './geometry';
import { usePlanEditing } from './usePlanEditing';

const nextId = countIds(100);
const addRow = (plan: Plan) =>
  addPanel(plan, { deviceType: 'MODULE', color: '', columnCount: 6 }, { x: 0, y: 0 }, nextId);

test('a tap on a finished string neither ends nor extends the one that is being drawn', async () => {
  const { panelList, lineList } = addRow(addRow({ panelList: [], lineList: [] }));
  const modes = { isEditing: true, isWiring: true, hasFixedGroups: false, camera: { current: null } };
  const { result } = renderHook(() => usePlanEditing({ panelList, lineList, ...modes }));
  const tap = async (row: number, ...modules: number[]) => {
    const panel = panelList[row]!;
    for (const module of modules) {
      const { x, y } = getCellBox(panel, panel.cellList[module]!);
      await act(async () => result.current.touches.onTap({ x: x + 5, y: y + 5 }, 0));
    }
  };
  const tapEmpty = () => act(async () => result.current.touches.onTap({ x: -999, y: -999 }, 0));
  const countModules = () => result.current.plan.lineList.map(({ children }) => children.length);

  await tap(0, 0, 1, 2);
  await tapEmpty();
  await tap(1, 0, 1, 1);
  await tap(0, 1);
  await tap(1, 2, 3);
  expect(countModules()).toEqual([3, 4]);

  await tapEmpty();
  await tap(0, 1, 3);
  expect(countModules()).toEqual([4, 4]);
});
