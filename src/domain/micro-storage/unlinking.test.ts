import { type AlertContent, type Hud, hudRef } from '../../core/hud';
import type { TimingTaskStatus } from '../device/api/orders';
import type { DeviceListItem } from '../device/model/records';
import { checkAndUnlinkChildDevice } from './unlinking';

const mockGroup = jest.fn();
const mockFix = jest.fn();
jest.mock('../device/api/details', () => ({
  fetchDeviceLinkedInfo: ({ deviceIdList }: { deviceIdList: unknown[] }) => mockGroup(deviceIdList[0]),
  fetchFixDeviceLinkedInfo: ({ deviceId, deviceList }: object & Record<string, unknown>) =>
    mockFix({ deviceId, deviceList }),
}));
const mockSend = jest.fn();
const mockState = jest.fn();
jest.mock('../device/api/orders', () => ({
  sendDeviceBatchTimingTask: ({ taskList }: { taskList: unknown[] }) => mockSend(taskList[0]),
  fetchDeviceTimingTaskResult: () => mockState(),
}));

const good = (data: unknown) => ({ isSuccess: true, data });
const bad = { isSuccess: false };

const unit = { deviceId: 20, deviceName: 'MICRO_STORAGE_IN_ONE', sn: 'U', parentId: 25 };
const sockets = [21, 22].map((deviceId) => ({
  deviceId,
  deviceName: 'SOCKET',
  sn: `S${deviceId}`,
  productId: 'p',
}));
const socket = { deviceId: 21, deviceSn: 'S21', deviceType: 52, gatewayId: 25 } as DeviceListItem;

let loadings = 0;
const questions: (string | undefined)[] = [];
const answerQuestion = (isAgreed: boolean) => {
  hudRef.current = {
    startLoading: () => loadings++,
    stopLoading: () => loadings--,
    showAlert({ message, actionList }: AlertContent) {
      if (actionList?.length === 2) questions.push(message);
      expect(loadings).toBe(0);
      actionList?.[isAgreed ? 1 : 0]?.onPress?.();
    },
  } as unknown as Hud;
};
beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  questions.length = 0;
  answerQuestion(true);
  mockGroup.mockImplementation(async (id) => good({ data: [{ id, commList: [unit, ...sockets] }] }));
  mockSend.mockResolvedValue(good([8001]));
  mockFix.mockResolvedValue(good({}));
});
afterEach(() => {
  expect(loadings).toBe(0);
  jest.useRealTimers();
});

const statuses = (...all: (number | null)[]) => {
  for (const status of all)
    mockState.mockResolvedValueOnce(status === null ? bad : good([{ status } as TimingTaskStatus]));
};
async function unlink(device = socket) {
  const answer = checkAndUnlinkChildDevice(jest.fn() as never, device);
  await jest.advanceTimersByTimeAsync(120_000);
  return answer;
}

test('unlinks a device from its unit, which keeps all others', async () => {
  statuses(0, null, 100, 300, 666);
  mockFix.mockResolvedValueOnce(bad);
  expect(await unlink({ ...socket, gatewayId: null })).toBe('free');
  const deviceList = [{ sn: 'S22', product: 'p' }];
  const [task] = mockSend.mock.calls[0];
  expect(task).toMatchObject({ deviceId: 25, sceneOrderRule: 29, timeoutSec: 60 });
  expect(JSON.parse(task.orderParams)).toEqual({ deviceList });
  expect(mockFix.mock.calls).toEqual([[{ deviceId: 20, deviceList }], [{ deviceId: 20, deviceList }]]);
  expect(mockState).toHaveBeenCalledTimes(5);
});

test.each([
  ['ends', () => statuses(100, 400)],
  ['fails', () => statuses(500)],
  ['is not taken', () => mockSend.mockResolvedValue(good([]))],
  ['never ends', () => mockState.mockResolvedValue(good([{ status: 100 }]))],
])('the device stays linked when the task %s', async (_, prepare) => {
  prepare();
  expect(await unlink()).toBe('failed');
  expect(mockFix).not.toHaveBeenCalled();
});

test('a device is not free while the service still counts it as linked', async () => {
  statuses(666);
  mockFix.mockResolvedValue(bad);
  expect(await unlink()).toBe('failed');
});

test('asks only about linked devices, and does nothing unless people agree', async () => {
  mockGroup.mockResolvedValueOnce(good({ data: [{ id: 21, commList: sockets }] }));
  expect(await unlink()).toBe('free');
  mockGroup.mockResolvedValueOnce(bad);
  expect(await unlink()).toBe('failed');
  expect(questions).toHaveLength(0);
  answerQuestion(false);
  expect(await unlink()).toBe('cancelled');
  expect(questions).toHaveLength(1);
  expect(mockSend).not.toHaveBeenCalled();
});
