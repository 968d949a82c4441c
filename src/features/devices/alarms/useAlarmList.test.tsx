import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { RefreshStateType } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { failure, success } from '@/store/effects';
import { useAlarmList } from './useAlarmList';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
}));
let mockIds: number[] | null = [2, 1];
const mockAsk = jest.fn(async (_type: string, { page }: { page: number }) =>
  mockIds
    ? success({
        total: mockIds.length,
        data: mockIds.slice(20 * (page - 1), 20 * page).map((id) => ({ id })),
      })
    : failure(),
);
jest.mock('@/store/hooks', () => ({ useAsk: () => mockAsk }));

const filter = { houseId: 1, deviceId: '', status: 1, level: -1, timeZone: null };
async function open() {
  const { result } = renderHook(() => useAlarmList(filter));
  await act(async () => {});
  return () => ({ ...result.current, ids: result.current.alarms.map(({ id }) => id) });
}

test('loads the whole list again if that has failed, and not its next page', async () => {
  jest.useFakeTimers();
  hudRef.current = { showToast: jest.fn() } as unknown as Hud;
  const shown = await open();
  mockIds = null;
  await act(async () => shown().refresh());
  expect(shown()).toMatchObject({ ids: [2, 1], refreshState: RefreshStateType.Failure });
  mockIds = [3];
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(shown()).toMatchObject({ ids: [3], refreshState: RefreshStateType.NoMoreData });
  jest.useRealTimers();
});

test('shows the present alarms to people who come back, and moves no card if there is nothing new', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  mockIds = [2, 1];
  const shown = await open();
  const comeBack = () => act(async () => listen.mock.lastCall?.[1]('active'));
  const { alarms } = shown();
  await comeBack();
  expect(shown().alarms).toBe(alarms);
  mockIds = [];
  await comeBack();
  expect(shown().ids).toEqual([]);
});

test('keeps the pages that people have read, and adds the one that has failed', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const ids = Array.from({ length: 75 }, (_, i) => 75 - i);
  mockIds = ids;
  const shown = await open();
  const comeBack = () => act(async () => listen.mock.lastCall?.[1]('active'));
  await act(async () => shown().loadMore());
  mockIds = [76, ...ids];
  await comeBack();
  expect(shown().ids).toEqual(ids.slice(0, 40));
  jest.setSystemTime(Date.now() + 3_600_000);
  await comeBack();
  expect(shown().ids).toEqual(mockIds.slice(0, 40));

  mockIds = null;
  await act(async () => shown().loadMore());
  mockIds = ids;
  jest.setSystemTime(Date.now() + 3_600_000);
  await comeBack();
  expect(shown().ids).toEqual(ids.slice(0, 60));
  jest.useRealTimers();
});

test('loads the next page for people at the end, also after the whole list could not be loaded', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  mockIds = Array.from({ length: 45 }, (_, i) => 45 - i);
  const ids = mockIds;
  const shown = await open();
  mockIds = null;
  await act(async () => listen.mock.lastCall?.[1]('active'));
  mockIds = ids;
  mockAsk.mockClear();
  const firstPage = success({ total: 45, data: ids.slice(0, 20).map((id) => ({ id })) });
  mockAsk.mockReturnValueOnce(new Promise((answer) => setTimeout(answer, 20_000, firstPage)));
  await act(async () => void shown().loadMore());
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  // A repetition would replace this request.
  expect(mockAsk).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(shown().ids).toEqual(ids.slice(0, 40));
  jest.useRealTimers();
});
