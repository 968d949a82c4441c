import { passDim } from './passDim';

test.each([
  ['a dialog that follows a wait', [false, true], 30, 2],
  ['a wait that ends after its dialog came', [true, false], 30, 2],
  ['a dialog that opens later', [false, true], 400, 0],
])('%s takes over the dimmed screen only while both move', (_, order, pause, finished) => {
  jest.useFakeTimers();
  jest.setSystemTime(jest.now() + 10_000);
  const finish = jest.fn();
  for (const isComing of order) {
    passDim(isComing, finish, 200);
    jest.advanceTimersByTime(pause);
  }
  expect(finish).toHaveBeenCalledTimes(finished);
  jest.useRealTimers();
});
