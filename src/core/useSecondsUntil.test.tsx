import { act, renderHook } from '@testing-library/react-native';
import { useSecondsUntil } from './useSecondsUntil';

test('a countdown ends if the clock is set back, instead of holding people up for as long as that', () => {
  jest.useFakeTimers();
  const end = Date.now() + 60_000;
  const { result } = renderHook(() => useSecondsUntil(end));
  expect(result.current).toBe(60);
  act(() => jest.advanceTimersByTime(20_000));
  expect(result.current).toBe(40);
  jest.setSystemTime(Date.now() - 3_600_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toBe(0);
  jest.useRealTimers();
});
