import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { usePolling } from './usePolling';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: jest.requireActual('react').useEffect }));

test('runs at once, then regularly, and at once if people return later than that', () => {
  jest.useFakeTimers();
  let comeBack = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    comeBack = listener;
    return { remove: jest.fn() } as never;
  });
  const run = jest.fn();
  const runs = () => run.mock.calls.length;
  const { rerender, unmount } = renderHook<void, number | null>((every) => usePolling(run, every), {
    initialProps: null,
  });
  expect(runs()).toBe(0);
  rerender(10_000);
  expect(runs()).toBe(1);
  act(() => jest.advanceTimersByTime(25_000));
  expect(runs()).toBe(3);

  comeBack('active');
  expect(runs()).toBe(3);
  jest.setSystemTime(Date.now() + 60_000);
  comeBack('active');
  expect(runs()).toBe(4);

  // People have set the clock back.
  jest.setSystemTime(Date.now() - 3_600_000);
  act(() => jest.advanceTimersByTime(20_000));
  expect(runs()).toBe(6);

  unmount();
  act(() => jest.advanceTimersByTime(60_000));
  expect(runs()).toBe(6);
  jest.useRealTimers();
});
