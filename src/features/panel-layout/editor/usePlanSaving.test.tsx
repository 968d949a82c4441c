import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { effects, failure, latest, success, watch } from '../../../store/effects';
import { PageState } from '../../../ui/states/PageScaffoldView';
import { usePlanSaving } from './usePlanSaving';
import { usePlanToEdit } from './usePlanToEdit';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: jest.requireActual('react').useEffect }));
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
  let saved: unknown;
  const save = () =>
    act(async () => {
      saved = await result.current.save([], []);
    });
  const replace = { failedStep: 'REPLACE', ids: {} };
  const wiring = { failedStep: 'WIRING', sentPlan: '[]', ids: {} };

  send.mockReturnValueOnce(failure(replace));
  ask.mockResolvedValueOnce(false);
  await save();
  expect(result.current).toMatchObject({ failedStep: null, isSaving: false });

  send.mockReturnValueOnce(failure(replace)).mockReturnValueOnce(failure(wiring));
  ask.mockResolvedValueOnce(true);
  await save();
  expect(send.mock.calls.map(([{ progress }]) => progress)).toEqual([undefined, undefined, replace]);
  expect([saved, result.current.failedStep]).toEqual([null, 'WIRING']);

  send.mockReturnValueOnce(success({}));
  await save();
  expect(send.mock.lastCall[0]).toMatchObject({ progress: wiring });
  expect([saved, ask.mock.calls.length]).toEqual([{}, 2]);
});

test('a generated plan can be edited at once', () => {
  const drawn = { panelList: [], lineList: [] };
  const { result } = renderHook(() => usePlanToEdit('1', drawn));
  expect(result.current).toMatchObject({ pageState: PageState.Idle, plan: drawn });
});
