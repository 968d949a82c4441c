import { act, renderHook } from '@testing-library/react-native';
import { useDeviceLinkMainPage } from './useDeviceLinkMainPage';

const mockRun = {
  houseId: 1,
  linkedParentDeviceInfo: { deviceId: 20, gatewayId: 25 },
  change: { added: [{ deviceSn: 'S' }], removed: [] },
  childDeviceInfo: { deviceSn: 'S' },
};
jest.mock('@/core/navigation/params', () => ({ useParams: () => mockRun }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));
const mockState = { device: { deviceList: [{ deviceId: 20, deviceType: 48, deviceStatus: 1 }] } };
jest.mock('@/store/hooks', () => ({
  useAsk: () => jest.fn(),
  useAppDispatch: () => (run: (...given: unknown[]) => unknown) => run(null, () => mockState),
  useAppSelector: (select: (state: typeof mockState) => unknown) => select(mockState),
}));
jest.mock('@/domain/device/orders/api', () => ({
  sendDeviceBatchTimingTask: async () => ({ isSuccess: true, data: [1] }),
  fetchDeviceTimingTaskResult: async () => ({ isSuccess: true, data: [{ status: 500, result: '' }] }),
}));

test.each([
  ['online', 1, 'notFound'],
  ['offline', 3, 'failed'],
])('a search that an %s unit ends in vain', async (_, deviceStatus, stage) => {
  jest.useFakeTimers();
  mockState.device.deviceList[0]!.deviceStatus = deviceStatus;
  const { result } = renderHook(useDeviceLinkMainPage);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current.stage).toBe(stage);
});
