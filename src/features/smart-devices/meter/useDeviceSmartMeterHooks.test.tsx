import { act, renderHook } from '@testing-library/react-native';
import { useAnswer } from '@/store/useAnswer';
import { useDeviceSmartMeterHooks } from './useDeviceSmartMeterHooks';

jest.mock('@/core/navigation/params', () => ({ useParams: () => ({ deviceId: 1 }) }));
jest.mock('@/domain/house/current/rights', () => ({ useWays: () => () => jest.fn() }));
jest.mock('../home/useOpenDevice', () => ({
  useOpenDevice: () => ({ device: {}, houseId: 1, isOffline: true }),
}));
jest.mock('@/store/useAnswer', () => ({ useAnswer: jest.fn() }));
const mockState = {
  smartMeter: { info: {}, formattedInfo: {} },
  house: { permission: { isEditDeviceEnable: true } },
};
jest.mock('@/store/hooks', () => ({
  useAppSelector: (select: (state: typeof mockState) => unknown) => select(mockState),
}));

test('people who have set up the clamps are asked again only if the service still knows nothing of it', () => {
  const answer = (isConfiged: boolean) =>
    jest.mocked(useAnswer).mockReturnValue({ data: { isConfiged } } as never);
  answer(false);
  const { result, rerender } = renderHook(useDeviceSmartMeterHooks);
  expect(result.current.isConfiged).toBe(false);
  act(() => result.current.gotoConfig?.());
  expect(result.current.isConfiged).toBe(true);
  answer(false);
  rerender({});
  expect(result.current.isConfiged).toBe(false);
});
