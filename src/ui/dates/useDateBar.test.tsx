import { act, renderHook } from '@testing-library/react-native';
import { PeriodType } from '@/config/enums';
import { useDateBar } from './useDateBar';

afterEach(() => jest.useRealTimers());

test('moves on at midnight in the house, unless people have gone back', () => {
  jest.useFakeTimers({ now: new Date('2026-03-31T12:59:00Z') });
  // One minute to midnight at the house, in daylight saving time.
  const { result } = renderHook(() => useDateBar({ timezone: 'Australia/Sydney' }));
  const read = () => [result.current.question, result.current.bar.rightArrowEnable];
  const go = (period: PeriodType, day?: number) =>
    act(() => {
      if (day) result.current.bar.onDateChange({ year: 2026, month: 3, day });
      else result.current.bar.onPeriodChange(period);
    });
  expect(read()).toEqual(['DAY 2026 3 31 Australia/Sydney', false]);
  act(() => jest.advanceTimersByTime(61_000));
  expect(read()).toEqual(['DAY 2026 4 1 Australia/Sydney', false]);

  go(PeriodType.Day, 20);
  go(PeriodType.Month);
  expect(read()).toEqual(['MONTH 2026 4 1 Australia/Sydney', false]);
  go(PeriodType.Day);
  act(() => jest.advanceTimersByTime(86_400_000));
  expect(read()).toEqual(['DAY 2026 3 20 Australia/Sydney', true]);
});

test('has no date until the house is known, and starts again for another one', () => {
  const page = renderHook(({ zone }: { zone?: string }) => useDateBar({ timezone: zone }), {
    initialProps: {},
  });
  expect([page.result.current.question, page.result.current.bar.rightArrowEnable]).toEqual([null, false]);
  page.rerender({ zone: 'Europe/Berlin' });
  act(() => page.result.current.bar.onPeriodChange(PeriodType.Year));
  page.rerender({ zone: 'Asia/Shanghai' });
  expect(page.result.current.shown.period).toBe(PeriodType.Day);
});
