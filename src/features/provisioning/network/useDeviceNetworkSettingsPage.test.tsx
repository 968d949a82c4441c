import { act, renderHook } from '@testing-library/react-native';
import { EffectActions } from '@/config/EffectActions';
import { failure, type Result, success } from '@/store/effects';
import { useDeviceNetworkSettingsPage } from './useDeviceNetworkSettingsPage';

let mockDays: Result<{ residualFlow: number }>;
const mockAsk = async (type: string) =>
  type === EffectActions.REQUEST_DEVICE_FLOW_INFO ? mockDays : success({ paramCategoryList: [] });
jest.mock('@/store/hooks', () => ({ useAsk: () => mockAsk }));
jest.mock('../checks/useConsent', () => ({ useConsent: () => ({}) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
  useRoute: () => ({ params: { deviceInfo: { deviceId: 1, deviceSn: 'A', deviceType: 'COLLECTOR' } } }),
}));

test('the remaining days stay known if only their request fails', async () => {
  mockDays = success({ residualFlow: 120 });
  const page = renderHook(useDeviceNetworkSettingsPage).result;
  await act(async () => {});
  mockDays = failure();
  await act(async () => page.current.network.refresh());
  expect(page.current.network).toMatchObject({ state: 'ready', data: { daysLeft: 120 } });
});
