import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageUtil } from '../../core/storage';
import { changeLinks } from './linkOrders';

type Entry = { sn: string };
/** The battery unit and the service, each with its own list of the linked devices. */
const mockCloud = {
  unit: '',
  service: '',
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
  async fetchDeviceLinkedInfo({ deviceIdList: [id] }: { deviceIdList: number[] }) {
    if (mockTakes('unreadable')) return { isSuccess: false };
    const devices = [...mockCloud.service].map((sn) => ({ deviceId: sn, deviceName: 'SOCKET', sn }));
    const commList = [{ deviceId: id, deviceName: 'MICRO_STORAGE_IN_ONE' }, ...devices];
    return { isSuccess: true, data: { data: [{ id, commList }] } };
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
const serials = (names: string) => [...names].map((deviceSn) => ({ deviceSn }));
const change = (added: string, removed = '') =>
  changeLinks(unit, { added: serials(added), removed: serials(removed) })(
    jest.fn(),
    () => ({ user: { id: 1 } }) as never,
  );

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockCloud, { unit: 'ab', service: 'ab', troubles: [], tasks: [] });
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
  const end = change('c', 'a');
  await waitFor(120);
  expect(await end).toBe(isDone);
  expect(mockCloud).toMatchObject({ unit: list, service: list, troubles: [] });
  expect(await StorageUtil.hasDataAsync('linkOrders')).toBe(false);
});

test('a correction builds on an order that is still on its way', async () => {
  const ends = [change('c', 'a')];
  await waitFor(1);
  ends.push(change('a'));
  await waitFor(20);
  expect(await Promise.all(ends)).toEqual([true, true]);
  expect(mockCloud).toMatchObject({ unit: 'bca', service: 'bca' });
});

test('goes on after a restart, but only for the account that began', async () => {
  mockCloud.troubles = ['slow'];
  void change('c');
  await waitFor(3);
  expect(mockCloud).toMatchObject({ unit: 'abc', service: 'ab' });
  jest.clearAllTimers();
  jest.resetModules();
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
  const { resumeLinkOrders } = require('./resumeLinkOrders') as typeof import('./resumeLinkOrders');
  void resumeLinkOrders(2);
  await waitFor(20);
  expect(mockCloud.service).toBe('ab');
  void resumeLinkOrders(1);
  await waitFor(20);
  expect(mockCloud).toMatchObject({ unit: 'abc', service: 'abc' });
});
