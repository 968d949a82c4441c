import { act, renderHook } from '@testing-library/react-native';
import { countIds, type Plan } from '../model';
import { addPanel } from './editing';
import { getCellBox } from './geometry';
import { type PlanEvents, usePlanEditing } from './usePlanEditing';

const nextId = countIds(100);
const addRow = (plan: Plan) =>
  addPanel(plan, { deviceType: 'MODULE', color: '', columnCount: 6 }, { x: 0, y: 0 }, nextId);
const addInverter = (plan: Plan) =>
  addPanel(plan, { deviceType: 'INVERTER', color: '' }, { x: 0, y: 0 }, nextId);
const INVERTER = 2;
/** Two rows of modules and two inverters. */
const GROUPS = ['a', 'b', 'I', 'J'];

function openEditor(questions: Pick<PlanEvents, 'askForSameString' | 'askToRewire'> = {}) {
  const rows = addRow(addRow({ panelList: [], lineList: [] }));
  const { panelList, lineList } = addInverter(addInverter(rows));
  const modes = { isEditing: true, isWiring: true, hasFixedGroups: false, camera: { current: null } };
  const { result } = renderHook(() => usePlanEditing({ panelList, lineList, ...questions, ...modes }));
  return {
    async tap(group: number, ...places: number[]) {
      const panel = panelList[group]!;
      for (const place of places) {
        const { x, y } = getCellBox(panel, panel.cellList[place]!);
        await act(async () => result.current.touches.onTap({ x: x + 5, y: y + 5 }, 0));
      }
    },
    tapEmpty: () => act(async () => result.current.touches.onTap({ x: -999, y: -999 }, 0)),
    deleteString: () =>
      act(async () => {
        result.current.controller.deleteElectricalLine(result.current.plan.lineList.at(-1)!);
      }),
    listStrings: () =>
      result.current.plan.lineList.map(({ children, leader }) => {
        const inverter = GROUPS[panelList.findIndex(({ panelId }) => panelId === leader?.panelId)];
        return inverter ? `${children.length} at ${inverter}` : `${children.length}`;
      }),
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
  expect(listStrings()).toEqual(['3 at I', '2']);
});

/**
 * `-` is a tap on an empty area, and `X` deletes the last string. `asked` holds the answer to each question whether a
 * module belongs to the same string.
 */
test.each([
  ['string by string', 'a0 a1 I a0 b0 b1 J b0', '', ['2 at I', '2 at J']],
  ['all strings before the inverters', 'a0 a1 - b0 b1 - I a0 J b0', '', ['2 at I', '2 at J']],
  ['all strings, but do not end the last one', 'a0 a1 - b0 b1 I a0 J b0', '', ['2 at I', '2 at J']],
  ['all strings, and tap one of them first', 'a0 a1 - b0 b1 - b0 I a0 J b0', '', ['2 at I', '2 at J']],
  ['all strings, and tap each before its inverter', 'a0 a1 - b0 b1 - a0 I b0 I', '', ['2 at I', '2 at I']],
  ['two strings for one inverter', 'a0 a1 - b0 b1 I a0', '', ['2 at I', '2 at I']],
  ['the inverter after its modules', 'a0 a1 I b0 b1 J a2 a3 I b2', 'no', ['2 at I', '2 at J', '2 at I', '1']],
  ['the inverter before its modules', 'I a0 a1 J b0 b1', '', ['2 at I', '2 at J']],
  ['one inverter before each string', 'I a0 a1 I b0 b1 I a2', '', ['2 at I', '2 at I', '1 at I']],
  ['with slow double taps on inverters', 'a0 a1 I I b0 b1 J J', 'no', ['2 at I', '2 at J']],
  ['with a slip onto an inverter', 'a0 a1 I a2 a3 J', 'yes', ['4 at J']],
  ['the last module after the inverter', 'a0 a1 I a2 - b0 J', 'yes', ['3 at I', '1 at J']],
  ['the last module between two taps on the inverter', 'a0 a1 I a2 I b0 J', 'yes no', ['3 at I', '1 at J']],
  ['with a second look at a string', 'a0 a1 I a0 a0 b0 b1', 'no', ['2 at I', '2']],
  ['with a module that was forgotten', 'a0 a1 I b0 b1 J a0 a2', 'no yes', ['3 at I', '2 at J']],
  ['another string after deleting one', 'a0 a1 I X I b0 b1', '', ['2 at I']],
])('each string gets its own modules and inverter if people draw %s', async (_, taps, asked, strings) => {
  let time = 0;
  // Slower than double taps.
  const clock = jest.spyOn(performance, 'now').mockImplementation(() => (time += 1000));
  const answers = asked.split(' ').filter(Boolean);
  const askForSameString = jest.fn();
  for (const answer of answers) askForSameString.mockResolvedValueOnce(answer === 'yes');
  const { tap, tapEmpty, deleteString, listStrings } = openEditor({ askForSameString });
  const others: Record<string, () => Promise<void>> = { '-': tapEmpty, X: deleteString };
  for (const [group = '', place = 0] of taps.split(' '))
    await (others[group]?.() ?? tap(GROUPS.indexOf(group), Number(place)));
  clock.mockRestore();
  expect(listStrings()).toEqual(strings);
  expect(askForSameString).toHaveBeenCalledTimes(answers.length);
});
