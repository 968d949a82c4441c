import { renderHook } from '@testing-library/react-native';
import { navigateByRoot } from '@/core/navigation/navigation';
import { checkDeviceCanConfig, checkDeviceNeedCheckPassword } from '@/domain/device/setup/checks';
import { failure, success } from '@/store/effects';
import { useUnitGateway } from './useUnitGateway';

jest.mock('@/core/navigation/navigation', () => ({
  ...jest.requireActual('@/core/navigation/navigation'),
  navigateByRoot: jest.fn(),
}));
jest.mock('@/core/useOnShow', () => ({ useOnShow: jest.fn() }));
jest.mock('@/domain/device/consent/useDeviceProtocol', () => ({ useDeviceProtocol: () => ({}) }));
jest.mock('@/domain/device/setup/checks', () => ({
  checkDeviceCanConfig: jest.fn(),
  checkDeviceNeedCheckPassword: jest.fn(),
}));
jest.mock('@/domain/device/model/gateways', () => ({
  ...jest.requireActual('@/domain/device/model/gateways'),
  parseDeviceConfigInfo: () => ({ deviceSn: 'G1', deviceId: 1 }),
}));
jest.mock('@/store/hooks', () => ({
  useAsk: jest.fn(),
  useAppSelector: () => ({ houseId: 3, houseName: '' }),
}));

beforeEach(() => jest.clearAllMocks());
const opened = () => jest.mocked(navigateByRoot).mock.calls.map(([screen]) => screen);

test.each([
  ['that has a password', success({ isOneDeviceOnePassword: true }), ['DeviceCheckGuidePage']],
  ['without a password', success({ isOneDeviceOnePassword: false }), ['DeviceConfigBlePage']],
  ['of which nothing could be read', failure(), []],
])('people agree to a gateway %s', async (_, answer, screens) => {
  jest.mocked(checkDeviceNeedCheckPassword).mockResolvedValue(answer as never);
  await renderHook(() => useUnitGateway({})).result.current.agreeAllProtocol();
  expect(opened()).toEqual(screens);
});

test.each([
  ['works here', success({ isCanConfig: true, isSupportInArea: true }), ['DeviceConfigWifiPage']],
  ['is not for this area', success({ isCanConfig: true, isSupportInArea: false }), []],
  ['tells nothing', failure(), []],
])('the Wi-Fi of a gateway that %s', async (_, answer, screens) => {
  jest.mocked(checkDeviceCanConfig).mockResolvedValue(answer as never);
  await renderHook(() => useUnitGateway({})).result.current.checkIsCanWifiConfig();
  expect(opened()).toEqual(screens);
});
