import { act, renderHook } from '@testing-library/react-native';
import { HudUtil } from '@/core/hud';
import { useAnswer } from '@/store/useAnswer';
import { useDeviceFirmwareCheck } from './useDeviceFirmwareCheck';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.fn(),
  useNavigation: () => ({ isFocused: () => true }),
}));
jest.mock('@/store/hooks', () => ({ useAsk: jest.fn(), useAppSelector: () => true }));
jest.mock('@/store/useAnswer', () => ({ useAnswer: jest.fn() }));

test('a check that ends before people have answered an offer does not repeat it', async () => {
  const ask = jest.spyOn(HudUtil, 'ask').mockReturnValue(new Promise(() => {}));
  const check = () => {
    const data = { 7: [{ newestVersion: '2.0', hasNewVersion: true }] };
    jest.mocked(useAnswer).mockReturnValue({ data } as never);
  };
  check();
  const { rerender } = renderHook(() => useDeviceFirmwareCheck({ deviceId: 7, deviceSn: 'S7' }));
  await act(async () => {});
  check();
  rerender({});
  await act(async () => {});
  expect(ask).toHaveBeenCalledTimes(1);
});
