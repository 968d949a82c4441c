import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { effects, failure, latest, success, watch } from '@/store/effects';
import { PageState } from '@/ui/states/PageScaffoldView';
import { usePlanSaving } from './usePlanSaving';
import { usePlanToEdit } from './usePlanToEdit';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.requireActual('react').useEffect,
}));
const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

const send = jest.fn();
const ask = jest.spyOn(HudUtil, 'ask');
watch({
  [EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE]: latest(async (asked) => send(asked)),
} as never);

test('asks before it replaces a plan that people have not seen, and continues where a save has stopped', async () => {
  const { result } = renderHook(() => usePlanSaving('1'), { wrapper });
  let answer: unknown;
  const save = () =>
    act(async () => {
      answer = await result.current.save([], []);
    });
  const foreign = { layout: { id: 7 } };
  /** The plan that each save would replace. */
  const known: unknown[] = [];
  const answerWith = (next: unknown) =>
    send.mockImplementationOnce(({ memory }) => {
      known.push(memory.known);
      return next;
    });

  answerWith(failure({ foreign }));
  ask.mockResolvedValueOnce(false);
  await save();
  expect([answer, result.current.failedStep, result.current.isSaving]).toEqual([null, null, false]);

  answerWith(failure({ foreign }));
  answerWith(failure({ failedStep: 'WIRING' }));
  ask.mockResolvedValueOnce(true);
  await save();
  expect(known).toEqual([undefined, undefined, foreign]);
  expect(result.current.failedStep).toBe('WIRING');

  answerWith(success(null));
  await save();
  expect(known.at(-1)).toBe(foreign);
  expect([answer, ask.mock.calls.length]).toEqual([success(null), 2]);
});

test('a generated plan can be edited at once', () => {
  const drawn = { panelList: [], lineList: [] };
  const { result } = renderHook(() => usePlanToEdit('1', drawn));
  expect(result.current).toMatchObject({ pageState: PageState.Idle, plan: drawn });
});
