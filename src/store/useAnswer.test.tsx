import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { effects, failure, latest, type Result, success, watch } from './effects';
import { useAnswer } from './useAnswer';

const mockEffects = new Set<() => (() => void) | undefined>();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect(run: () => () => void) {
    jest.requireActual('react').useEffect(() => {
      mockEffects.add(run);
      const end = run();
      return () => {
        mockEffects.delete(run);
        end?.();
      };
    }, [run]);
  },
}));
const comeBack = () => {
  for (const run of mockEffects) run()?.();
};

const type = EffectActions.REQUEST_HOUSE_LIST;
const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

/** Answers each request by hand, in any order. */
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
  // The request was sent.
  await act(async () => {});
  return page;
}

test('never shows answers to a former question, in whatever order they arrive', async () => {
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

test('keeps the known data if they cannot be reloaded', async () => {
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

test('asks again by itself after each failure until there is an answer', async () => {
  jest.useFakeTimers();
  const page = await open(true);
  const wait = () => act(async () => jest.advanceTimersByTime(60_000));
  await end(0, failure());
  await wait();
  expect([asked.length, page.result.current.state]).toEqual([2, 'failed']);
  await end(1, failure());
  await wait();
  await end(2, success('sun'));
  await wait();
  expect([asked.length, page.result.current.state]).toEqual([3, 'ready']);
  jest.useRealTimers();
});

test.each([
  [true, 1],
  [false, 2],
])('kept (%s), it is asked %i times for whoever comes back', async (isKept, times) => {
  await open(isKept);
  await act(async () => comeBack());
  expect(asked).toHaveLength(times);
});
