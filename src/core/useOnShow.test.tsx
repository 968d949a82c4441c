import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useOnShow } from './useOnShow';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: jest.requireActual('react').useEffect }));

test('loads once when people come back, however long they were away, and then regularly again', () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const change = (state: AppStateStatus) => listen.mock.lastCall?.[1](state);
  const load = jest.fn();
  const { unmount } = renderHook(() => useOnShow(load, 10_000));
  expect(load.mock.calls).toEqual([[false]]);

  // An iPhone shows a message of its own above the page, and is then put away.
  change('inactive');
  act(() => jest.advanceTimersByTime(10_000));
  expect(load.mock.calls).toEqual([[false], [true]]);
  change('background');
  act(() => jest.advanceTimersByTime(25_000));
  change('active');
  expect(load).toHaveBeenCalledTimes(3);
  act(() => jest.advanceTimersByTime(10_000));
  expect(load).toHaveBeenCalledTimes(4);

  unmount();
  act(() => jest.advanceTimersByTime(60_000));
  expect(load).toHaveBeenCalledTimes(4);
  jest.useRealTimers();
});
