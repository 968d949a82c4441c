import { act, renderHook } from '@testing-library/react-native';
import { DialogHelper } from '@/core/dialogs';
import { type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import * as pages from '@/core/useOnShow';
import { failure, type Result, success } from '@/store/effects';
import { useOrder } from './sendOrder';
import type { TakenOrder } from './sentOrders';

const mockDispatch = jest.fn();
jest.mock('@/store/hooks', () => ({ createAsker: () => {}, useAppDispatch: () => mockDispatch }));

const taken = (recordId: string | null, code = 'SWITCH') => success({ recordId, code } as TakenOrder);
let stopWaiting = () => {};
const showToastLong = jest.fn();
const showSetFailed = jest.spyOn(DialogHelper, 'showSetFailed').mockImplementation();

beforeEach(() => {
  jest.clearAllMocks();
  const startLoading = (onStop = () => {}) => {
    stopWaiting = onStop;
  };
  hudRef.current = { startLoading, stopLoading() {}, showToast: showToastLong } as unknown as Hud;
});

test.each<[Result<TakenOrder>, boolean]>([
  [taken('7'), true],
  [taken(null), false],
  [taken(null, 'QUICK_REFRESH'), true],
  [failure(), false],
])('an order counts once the service has a record of it: %j', async (answer, isTaken) => {
  const { result } = renderHook(() => useOrder(1));
  expect(await result.current(async () => answer)).toBe(isTaken);
  expect([mockDispatch, showSetFailed].map(({ mock }) => mock.calls.length)).toEqual(
    isTaken ? [1, 0] : [0, 1],
  );
});

test('after a lost answer the page shows what the device does now', async () => {
  const renewShown = jest.spyOn(pages, 'renewShown');
  const { result } = renderHook(() => useOrder(1));
  await result.current(async () => failure());
  expect(renewShown).not.toHaveBeenCalled();
  await result.current(async () => ({ isSuccess: false, isLost: true }));
  expect(renewShown).toHaveBeenCalledTimes(1);
});

test('an order that people no longer wait for is followed, and its refusal is told', async () => {
  const { result } = renderHook(() => useOrder(1));
  for (const [answer, calls] of [
    [taken('7'), [1, 0]],
    [failure(), [1, 1]],
  ] as const) {
    let end = (_answer: Result<TakenOrder>) => {};
    const order = result.current(() => new Promise((resolve) => (end = resolve)));
    stopWaiting();
    expect(await order).toBe(false);
    await act(async () => end(answer));
    expect([mockDispatch, showToastLong].map(({ mock }) => mock.calls.length)).toEqual(calls);
  }
  expect(showToastLong).toHaveBeenCalledWith(i18nt('set_failed'), expect.anything());
  expect(showSetFailed).not.toHaveBeenCalled();
});
