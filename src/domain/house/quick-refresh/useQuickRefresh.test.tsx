import { act, renderHook } from '@testing-library/react-native';
import { QuickRefreshState } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { failure, type Result, success } from '@/store/effects';
import { useQuickRefresh } from './useQuickRefresh';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.requireActual('react').useEffect,
}));
const mockLog = { postLogPoint: jest.fn(), updatePageStartTime: jest.fn() };
jest.mock('@/domain/cloud/useLogPoint', () => ({ useLogPoint: () => mockLog }));
const mockAsk = jest.fn(async (): Promise<Result<unknown[]>> => success([]));
jest.mock('@/store/hooks', () => ({ useAsk: () => mockAsk }));
jest.useFakeTimers();

const { NOT_START, STARTING, ENABLE } = QuickRefreshState;
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

async function open(first: QuickRefreshState) {
  const askState = jest
    .fn()
    .mockResolvedValueOnce(success({ status: first }))
    .mockResolvedValue(failure());
  const { result, unmount } = renderHook(() =>
    useQuickRefresh({ houseId: 1, device: { deviceId: 2 }, askState }),
  );
  await act(async () => {});
  return { result, unmount, askState };
}

test('runs until the device or the service reports the end', async () => {
  const { result, askState, unmount } = await open(ENABLE);
  act(() => result.current.applyPushedState(true));
  await wait(45);
  expect(result.current.quickRefreshState).toBe(ENABLE);
  act(() => result.current.applyPushedState(false));
  expect(result.current.quickRefreshState).toBe(NOT_START);
  act(() => result.current.applyPushedState(true));
  askState.mockResolvedValue(success({ status: NOT_START }));
  await wait(20);
  expect(result.current.quickRefreshState).toBe(NOT_START);
  unmount();
});

test('ends if no more reports come, whether it has started or not', async () => {
  const running = await open(ENABLE);
  await wait(85);
  expect(running.result.current.quickRefreshState).toBe(NOT_START);
  running.unmount();

  const starting = await open(NOT_START);
  await act(() => starting.result.current.startQuickRefresh());
  await wait(59);
  expect(starting.result.current.quickRefreshState).toBe(STARTING);
  await wait(2);
  expect(starting.result.current.quickRefreshState).toBe(NOT_START);
  starting.unmount();
});

test('has started, although the phone was asleep until the time to start was over', async () => {
  const { result, askState, unmount } = await open(NOT_START);
  askState.mockResolvedValue(success({ status: STARTING }));
  await act(() => result.current.startQuickRefresh());
  await wait(59);
  askState.mockResolvedValue(success({ status: ENABLE }));
  await wait(1);
  expect(result.current.quickRefreshState).toBe(ENABLE);
  unmount();
});

test('may have started, although no answer came, and is never called failed on a guess', async () => {
  const showToast = jest.fn();
  hudRef.current = { showToast } as never as Hud;
  for (const tunnel of [0, 90]) {
    const { result, askState, unmount } = await open(NOT_START);
    mockAsk.mockResolvedValueOnce({ isSuccess: false, isLost: true });
    await act(() => result.current.startQuickRefresh());
    expect(result.current.quickRefreshState).toBe(STARTING);
    await wait(tunnel);
    askState.mockResolvedValue(success({ status: ENABLE }));
    await wait(60);
    expect([result.current.quickRefreshState, showToast.mock.calls]).toEqual([ENABLE, []]);
    unmount();
  }
});

test('an earlier "not started" does not end a start that the service has accepted since', async () => {
  const later = <Data,>(data: Data, seconds: number) =>
    new Promise<Result<Data>>((resolve) => setTimeout(() => resolve(success(data)), seconds * 1000));
  const { result, askState, unmount } = await open(NOT_START);
  mockAsk.mockImplementationOnce(() => later([], 5.5));
  askState.mockImplementationOnce(() => later({ status: NOT_START }, 1));
  act(() => void result.current.startQuickRefresh());
  await wait(7);
  expect(result.current.quickRefreshState).toBe(STARTING);
  unmount();
});
