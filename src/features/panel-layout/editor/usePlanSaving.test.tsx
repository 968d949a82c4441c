import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { HudUtil } from '@/core/hud';
import { watchLayoutEffect } from '@/domain/panel-layout/effects';
import { recallPlan, savePlantSystemLayoutData } from '@/domain/panel-layout/saving';
import * as storedPlan from '@/domain/panel-layout/storedPlan';
import { effects, failure, success } from '@/store/effects';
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

jest.mock('@/domain/panel-layout/saving', () => ({
  ...jest.requireActual('@/domain/panel-layout/saving'),
  savePlantSystemLayoutData: jest.fn(),
}));
const answer = savePlantSystemLayoutData as jest.Mock;
const ask = jest.spyOn(HudUtil, 'ask');
watchLayoutEffect();

const drawn = { panelList: [], lineList: [] };

test('asks before it replaces a plan that people have not seen, and continues where a save has stopped', async () => {
  const { result } = renderHook(() => usePlanSaving('1'), { wrapper });
  let end: unknown;
  const save = () =>
    act(async () => {
      end = await result.current.save(drawn);
    });
  const foreign = { layout: { id: 7 } };
  /** The plan that each save would replace. */
  const known: unknown[] = [];
  const answerWith = (next: unknown) =>
    answer.mockImplementationOnce(({ loaded }) => {
      known.push(recallPlan(loaded).known);
      return Promise.resolve(next);
    });

  answerWith(failure({ foreign }));
  ask.mockResolvedValueOnce(false);
  await save();
  expect([end, result.current.failedStep, result.current.isSaving]).toEqual([null, null, false]);

  answerWith(failure({ foreign }));
  answerWith(failure({ failedStep: 'WIRING' }));
  ask.mockResolvedValueOnce(true);
  await save();
  expect(known).toEqual([undefined, undefined, foreign]);
  expect(result.current.failedStep).toBe('WIRING');

  answerWith(success(null));
  await save();
  expect(known.at(-1)).toBe(foreign);
  expect([end, ask.mock.calls.length]).toEqual([success(null), 2]);
});

test('a plan can be edited once a save that people have left has ended, and a generated one at once', async () => {
  const stored = { ...drawn, layout: { id: 7 } } as never;
  const read = jest.spyOn(storedPlan, 'readStoredPlan').mockResolvedValue(stored);
  let arrive = (_: unknown) => {};
  answer.mockReturnValueOnce(
    new Promise((done) => {
      arrive = done;
    }),
  );
  const saving = renderHook(() => usePlanSaving('1'), { wrapper });
  await act(async () => void saving.result.current.save(drawn));
  const editor = renderHook(() => usePlanToEdit('1', null));
  const { result: generated } = renderHook(() => usePlanToEdit('1', drawn));
  expect(generated.current).toMatchObject({ pageState: PageState.Idle, plan: drawn });
  expect(read).not.toHaveBeenCalled();
  const { result: other } = renderHook(() => usePlanToEdit('2', null));
  await waitFor(() => expect(other.current.plan).toBe(stored));
  expect(editor.result.current).toMatchObject({ pageState: PageState.Loading, isWaiting: true });
  await act(async () => arrive(success(null)));
  expect(editor.result.current).toMatchObject({ pageState: PageState.Idle, plan: stored });
});
