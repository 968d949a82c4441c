import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageUtil } from '../../core/storage';
import { changeLinks, checkIsDone, findUnitOf, type LinkChange } from './linkOrders';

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
type Hooks = { fetchErrorHandler(handled: false, error: unknown, isNetworkError: boolean): boolean };

jest.mock('../device/api/details', () => ({
  async fetchDeviceLinkedInfo({ deviceIdList }: { deviceIdList: (number | string)[] }) {
    if (mockTakes('unreadable')) return { isSuccess: false };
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
    return { isSuccess: true };
  },
}));
jest.mock('../device/api/orders', () => ({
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
  fetchDeviceTimingTaskResult: async ({ taskIdList: [id] }: { taskIdList: number[] }) =>
    mockTakes('slow') ? { isSuccess: false } : { isSuccess: true, data: [mockCloud.tasks[id! - 1]] },
}));

const unit = { deviceId: 20, gatewayId: 25 };
const serials = (names: string) => [...names].map((name) => ({ deviceId: name, deviceSn: name }));
const toChange = (added: string, removed = '') => ({ added: serials(added), removed: serials(removed) });
const send = (wanted: LinkChange) =>
  changeLinks(unit, wanted)(jest.fn(), () => ({ user: { id: 1 } }) as never);
const change = (added: string, removed?: string) => send(toChange(added, removed));

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockCloud, { unit: 'ab', service: 'ab', elsewhere: '', troubles: [], tasks: [] });
});
afterEach(() => jest.useRealTimers());
const waitFor = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

test.each([
  [[], 'bc', true],
  [['lost', 'lost'], 'bc', true],
  [['slow', 'slow', 'unsaved', 'unsaved', 'unsaved', 'unsaved'], 'bc', true],
  [['refused'], 'ab', false],
  [['unreadable'], 'ab', false],
])('unit and service have the same list in the end, with %j on the way', async (troubles, list, isDone) => {
  mockCloud.troubles = troubles;
  const wanted = toChange('c', 'a');
  const end = send(wanted);
  await waitFor(120);
  expect([await end, checkIsDone(wanted)]).toEqual([isDone, isDone]);
  expect(mockCloud).toMatchObject({ unit: list, service: list, troubles: [] });
  expect(await StorageUtil.hasDataAsync('linkOrders')).toBe(false);
});

test('a correction contains an order that is still on its way, and ends it', async () => {
  mockCloud.troubles = ['lost'];
  const ends = [change('c', 'a')];
  await waitFor(1);
  const unlinked = { deviceSn: 'c', linkedParentDeviceInfo: null } as never;
  expect(findUnitOf(unlinked)).toEqual(unit);
  ends.push(change('a'));
  await waitFor(20);
  expect(await Promise.all(ends)).toEqual([true, true]);
  expect(mockCloud).toMatchObject({ unit: 'abc', service: 'abc' });
  expect(findUnitOf(unlinked)).toBe(null);
});

test('goes on after a restart, for the account that began, with what nobody has linked elsewhere', async () => {
  mockCloud.troubles = ['slow'];
  void change('cd');
  await waitFor(3);
  expect(mockCloud).toMatchObject({ unit: 'abcd', service: 'ab' });
  jest.clearAllTimers();
  jest.resetModules();
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
  const { resumeLinkOrders } = require('./resumeLinkOrders') as typeof import('./resumeLinkOrders');
  void resumeLinkOrders(2);
  await waitFor(20);
  expect(mockCloud.service).toBe('ab');
  mockCloud.elsewhere = 'd';
  void resumeLinkOrders(1);
  await waitFor(20);
  expect(mockCloud).toMatchObject({ unit: 'abc', service: 'abc' });
});
