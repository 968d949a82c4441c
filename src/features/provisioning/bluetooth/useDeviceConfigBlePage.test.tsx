import { act, renderHook } from '@testing-library/react-native';
import type { DeviceConfigResult } from '@/core/native/link/DeviceLink';
import { useDeviceConfigBlePage } from './useDeviceConfigBlePage';

let mockEnd: (ended: DeviceConfigResult) => void;
jest.mock('@/domain/device/nearby/operations', () => ({
  startUseBleSdk4DeviceConfig: () =>
    new Promise((end) => {
      mockEnd = end;
    }),
  stopUseBleSdk: async () => null,
}));
jest.mock('@/domain/device/nearby/phone', () => ({ checkPhoneCanSetUp: async () => true }));
jest.mock('@/store/hooks', () => ({ useAppDispatch: () => jest.fn(), useAppSelector: () => false }));
jest.mock('@/ui/leaving/useLeaveGuard', () => ({ useLeaveGuard() {} }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  useRoute: () => ({ params: { deviceInfo: { deviceSn: 'A' } } }),
}));

test.each([
  ['failure', -1000, -1020],
  ['success', 1000, 1000],
])('a late %s after "Stop waiting"', async (_, result, shown) => {
  const page = renderHook(useDeviceConfigBlePage).result;
  await act(async () => {});
  act(() => page.current.giveUp());
  await act(async () => mockEnd({ result, logList: [] }));
  expect(page.current.outcome?.result).toBe(shown);
});
