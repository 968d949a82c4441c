import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useOnShow } from './useOnShow';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: jest.requireActual('react').useEffect }));

test('loads once when people come back, however long they were away, and then regularly again', () => {
  jest.useFakeTimers();
  let change = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    change = listener;
    return { remove: jest.fn() } as never;
  });
  const load = jest.fn();
  const { unmount } = renderHook(() => useOnShow(load, 10_000));
  expect(load.mock.calls).toEqual([[false]]);

  change('background');
  act(() => jest.advanceTimersByTime(25_000));
  change('active');
  expect(load.mock.calls).toEqual([[false], [true]]);
  act(() => jest.advanceTimersByTime(10_000));
  expect(load).toHaveBeenCalledTimes(3);

  unmount();
  act(() => jest.advanceTimersByTime(60_000));
  expect(load).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
