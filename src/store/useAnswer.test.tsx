import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '../config/EffectActions';
import { effects, failure, latest, type Result, success, watch } from './effects';
import { useAnswer } from './useAnswer';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: jest.requireActual('react').useEffect }));

const { REQUEST_HOUSE_LIST } = EffectActions;
const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('says how a page stands, and never shows the answer to another question', async () => {
  const waiting: Record<string, (result: Result<string>) => void> = {};
  watch({
    [REQUEST_HOUSE_LIST]: latest(
      ({ day }: { day: string }) =>
        new Promise<Result<string>>((done) => {
          waiting[day] = done;
        }),
    ),
  } as never);
  const page = renderHook(
    ({ day }: { day: string | null }) =>
      useAnswer<string>(day, (ask) => ask(REQUEST_HOUSE_LIST, { day } as never) as never),
    { initialProps: { day: null as string | null }, wrapper },
  );
  const read = () => `${page.result.current.state} ${page.result.current.data}`;
  const answer = async (day: string, result: Result<string>) => {
    await waitFor(() => expect(waiting[day]).toBeDefined());
    await act(async () => waiting[day]!(result));
    delete waiting[day];
  };

  expect([read(), waiting]).toEqual(['loading undefined', {}]);
  page.rerender({ day: 'Monday' });
  page.rerender({ day: 'Tuesday' });
  await answer('Tuesday', failure());
  expect(read()).toBe('failed undefined');
  await answer('Monday', success('sun'));
  expect(read()).toBe('failed undefined');

  act(() => page.result.current.retry());
  expect(read()).toBe('loading undefined');
  await answer('Tuesday', success('rain'));
  expect(read()).toBe('ready rain');

  act(() => page.result.current.refresh());
  expect([read(), page.result.current.isRefreshing]).toEqual(['ready rain', true]);
  await answer('Tuesday', failure());
  expect([read(), page.result.current.isRefreshing]).toEqual(['stale rain', false]);
});
