import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Hud } from '@/core/hud';
import { closeSession } from '@/core/session';
import { StorageUtil } from '@/core/storage';
import type { AppDispatch } from '@/store/state';
import { changeLinks, checkIsDone, findUnitOf, keepLinkOrders, type LinkChange } from './linkOrders';

type Entry = { sn: string };
/** The battery unit and the service, each with its own list of the linked devices. */
const mockCloud = {
  unit: '',
  service: '',
  /** Devices that serve another unit. */
  elsewhere: '',
  /** What goes wrong next. */
  troubles: [] as string[],
  tasks: [] as { list: string; status: number }[],
};
const mockTakes = (trouble: string) => {
  const isNext = mockCloud.troubles[0] === trouble;
  if (isNext) mockCloud.troubles.shift();
  return isNext;
};
const mockToText = (entries: Entry[]) => entries.map(({ sn }) => sn).join('');
type Hooks = {
  errorHandler(status: number): boolean;
  fetchErrorHandler(handled: false, error: unknown, isNetworkError: boolean): boolean;
};

jest.mock('@/domain/device/values/api', () => ({
  async fetchDeviceLinkedInfo({ deviceIdList, errorHandler }: { deviceIdList: (number | string)[] } & Hooks) {
    if (mockTakes('unreadable')) return { isSuccess: false };
    if (mockTakes('without a list')) return { isSuccess: true, data: { data: null } };
    if (mockTakes('unknown')) {
      errorHandler(412);
      return { isSuccess: false };
    }
    const findGroup = (unit: number, names: string) => [
      { deviceId: unit, deviceName: 'MICRO_STORAGE_IN_ONE' },
      ...[...names].map((sn) => ({ deviceId: sn, deviceName: 'SOCKET', sn })),
    ];
    const groups = [findGroup(20, mockCloud.service), findGroup(30, mockCloud.elsewhere)];
    const data = deviceIdList.map((id) => ({
      id,
      commList: groups.find((group) => group.some(({ deviceId }) => deviceId === id)) ?? [],
    }));
    return { isSuccess: true, data: { data } };
  },
  async fetchFixDeviceLinkedInfo({ deviceList }: { deviceList: Entry[] }) {
    if (mockTakes('unsaved')) return { isSuccess: false };
    mockCloud.service = mockToText(deviceList);
    // Another phone has sent an older list.
    if (mockTakes('undone')) mockCloud.unit = mockCloud.service = 'ab';
    return { isSuccess: true };
  },
}));
jest.mock('@/domain/device/orders/api', () => ({
  async sendDeviceBatchTimingTask({
    taskList,
    fetchErrorHandler,
  }: { taskList: { orderParams: string }[] } & Hooks) {
    const list = mockToText(JSON.parse(taskList[0]!.orderParams).deviceList);
    const isRefused = mockTakes('refused');
    if (!isRefused) mockCloud.unit = list;
    mockCloud.tasks.push({ list, status: isRefused ? 500 : 666 });
    if (!mockTakes('lost')) return { isSuccess: true, data: [mockCloud.tasks.length] };
    fetchErrorHandler(false, new Error(), true);
    return { isSuccess: false };
  },
  async fetchDeviceTimingTaskResult({ taskIdList: [id] }: { taskIdList: number[] }) {
    // Another phone has linked a device.
    if (mockTakes('other')) mockCloud.unit = mockCloud.service += 'e';
    // It has made a part of the same change.
    if (mockTakes('same')) mockCloud.unit = mockCloud.service = 'b';
    return mockTakes('slow') ? { isSuccess: false } : { isSuccess: true, data: [mockCloud.tasks[id! - 1]] };
  },
}));

const unit = { deviceId: 20, gatewayId: 25 };
const serials = (names: string) => [...names].map((name) => ({ deviceId: name, deviceSn: name }));
const toChange = (added: string, removed = '') => ({ added: serials(added), removed: serials(removed) });
const getState = () => ({ user: { id: 1 }, device: { deviceList: [] } }) as never;
const dispatch = ((run: (...given: unknown[]) => unknown) => run(dispatch, getState)) as never as AppDispatch;
const send = async (wanted: LinkChange) => (await dispatch(changeLinks(unit, wanted))).isSuccess;
const change = (added: string, removed?: string) => send(toChange(added, removed));

beforeEach(() => {
  jest.useFakeTimers();
  closeSession();
  keepLinkOrders([]);
  Object.assign(mockCloud, { unit: 'ab', service: 'ab', elsewhere: '', troubles: [], tasks: [] });
});
afterEach(() => jest.useRealTimers());
const waitFor = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

test.each([
  [[], 'bc', true],
  [['lost', 'lost'], 'bc', true],
  [
    ['unreadable', 'without a list', 'unknown', 'slow', 'slow', 'unsaved', 'unsaved', 'unsaved', 'unsaved'],
    'bc',
    true,
  ],
  [['other'], 'bec', true],
  [['same'], 'bc', true],
  [['undone'], 'bc', true],
  [['unsaved', 'refused'], 'bc', true],
  [['lost', 'refused', 'refused'], 'bc', true],
  [['refused'], 'ab', false],
])('unit and service have the same list in the end, with %j on the way', async (troubles, list, isDone) => {
  mockCloud.troubles = troubles;
  const wanted = toChange('c', 'a');
  const end = send(wanted);
  await waitFor(200);
  expect([await end, checkIsDone(wanted)]).toEqual([isDone, isDone]);
  expect(mockCloud).toMatchObject({ unit: list, service: list, troubles: [] });
  expect(await StorageUtil.hasDataAsync('linkOrders')).toBe(false);
});

test('each change ends as the unit has answered it, and not as an earlier or a later one', async () => {
  const ends = [change('c', 'a')];
  await waitFor(1);
  const unlinked = { deviceSn: 'c', linkedParentDeviceInfo: null } as never;
  expect(await findUnitOf(unlinked)).toEqual(unit);
  mockCloud.troubles = ['refused'];
  ends.push(change('', 'b'), change('a'));
  await waitFor(20);
  expect(await Promise.all(ends)).toEqual([true, false, true]);
  expect(mockCloud).toMatchObject({ unit: 'bca', service: 'bca' });
  expect(await findUnitOf(unlinked)).toBe(null);
});

test('a unit that was deleted holds no device, and its orders end', async () => {
  const end = change('c');
  await waitFor(1);
  mockCloud.troubles = Array(99).fill('unknown');
  expect(await findUnitOf({ deviceSn: 'c', linkedParentDeviceInfo: null } as never)).toBe(null);
  await waitFor(60);
  expect(await end).toBe(false);
  expect(await StorageUtil.hasDataAsync('linkOrders')).toBe(false);
});

test('does not keep a unit busy if the service never takes its list', async () => {
  mockCloud.troubles = Array(99).fill('unsaved');
  const end = change('c', 'a');
  await waitFor(3000);
  expect(await end).toBe(false);
  expect(mockCloud.tasks).toHaveLength(10);
});

test.each([
  ['finishes what the unit has done', [], 'bc', true],
  ['sends nothing again', ['lost'], 'ab', false],
])('%s after the phone has slept for hours', async (_, troubles, list, isDone) => {
  mockCloud.troubles = troubles;
  const end = change('c', 'a');
  await waitFor(1);
  jest.setSystemTime(Date.now() + 7_200_000);
  await waitFor(60);
  expect(await end).toBe(isDone);
  expect(mockCloud).toMatchObject({ service: list, tasks: [{ list: 'bc' }] });
});

test.each([
  ['goes on after a restart, with what nobody has linked elsewhere', 0.5, 'abc', 2],
  ['only looks how an order has ended if the app was closed for hours', 2, 'ab', 1],
])('%s', async (_, hours, list, sendings) => {
  mockCloud.troubles = ['slow'];
  void change('cd');
  await waitFor(3);
  expect(mockCloud).toMatchObject({ unit: 'abcd', service: 'ab' });
  closeSession();
  jest.resetModules();
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
  const { resumeLinkOrders } = require('./resumeLinkOrders') as typeof import('./resumeLinkOrders');
  const hud = require('@/core/hud') as typeof import('@/core/hud');
  const tell = jest.fn();
  hud.hudRef.current = { showToast: tell } as unknown as Hud;
  // Another account on the same phone leaves it alone.
  void dispatch(resumeLinkOrders(2));
  await waitFor(20);
  expect(mockCloud.service).toBe('ab');
  mockCloud.elsewhere = 'd';
  jest.setSystemTime(Date.now() + hours * 3_600_000);
  void dispatch(resumeLinkOrders(1));
  await waitFor(60);
  expect(mockCloud.service).toBe(list);
  expect(mockCloud.tasks).toHaveLength(sendings);
  expect(tell).toHaveBeenCalledTimes(1);
});
