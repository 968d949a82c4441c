import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '../config/EffectActions';
import { effects, failure, latest, type Result, success, watch } from './effects';
import { useAnswer } from './useAnswer';

const mockFocus: { comeBack?: () => () => void } = {};
jest.mock('@react-navigation/native', () => ({
  useFocusEffect(run: () => () => void) {
    mockFocus.comeBack = run;
    jest.requireActual('react').useEffect(run, [run]);
  },
}));

const type = EffectActions.REQUEST_HOUSE_LIST;
const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

/** Ends each question by hand, in any order. */
let asked: ((result: Result<string>) => void)[];
beforeEach(() => {
  asked = [];
  watch({ [type]: latest(() => new Promise((end) => asked.push(end as never))) } as never);
});
const end = (place: number, result: Result<string>) => act(async () => asked[place]?.(result));

async function open(isKept: boolean) {
  const page = renderHook(
    ({ question, revision }: { question: string; revision?: number }) =>
      useAnswer(question, (ask) => ask(type, {} as never) as never, { isKept, revision }),
    { initialProps: { question: 'Monday' }, wrapper },
  );
  // The question is on its way.
  await act(async () => {});
  return page;
}

test('what belongs to a former question never shows, in whatever order answers come', async () => {
  const page = await open(true);
  await act(async () => page.rerender({ question: 'Tuesday' }));
  await end(1, success('rain'));
  await end(0, success('sun'));
  expect(page.result.current).toMatchObject({ data: 'rain', state: 'ready' });

  await act(async () => page.result.current.refresh());
  await act(async () => page.result.current.refresh());
  await end(3, success('snow'));
  await end(2, success('hail'));
  expect(page.result.current).toMatchObject({ data: 'snow', isRefreshing: false });
});

test('keeps what is known when it cannot be renewed', async () => {
  const page = await open(true);
  await end(0, failure());
  expect(page.result.current.state).toBe('failed');
  await act(async () => page.result.current.retry());
  expect(page.result.current.state).toBe('loading');
  await end(1, success('sun'));
  await act(async () => page.rerender({ question: 'Monday', revision: 1 }));
  await end(2, failure());
  expect(page.result.current).toMatchObject({ data: 'sun', state: 'stale' });
});

test.each([
  [true, 1],
  [false, 2],
])('kept (%s), it is asked %i times for whoever comes back', async (isKept, times) => {
  await open(isKept);
  await act(async () => mockFocus.comeBack?.()());
  expect(asked).toHaveLength(times);
});
