import { act, renderHook } from '@testing-library/react-native';
import { type Hud, hudRef } from '@/core/hud';
import { useConsent } from './useConsent';

const mockFind = jest.fn(() => new Promise(() => {}));
jest.mock('@/domain/device/consent/useDeviceProtocol', () => ({
  useDeviceProtocol: () => ({ findOpenProtocols: mockFind }),
}));
let mockOnDeviceWifi = false;
jest.mock('@/domain/device/nearby/phone', () => ({
  checkIsOnDeviceWifi: async () => mockOnDeviceWifi,
}));

test('"Stop waiting" never replaces a consent, but nobody waits for it where there is no internet', async () => {
  const startLoading = (stopWaiting: () => void) => stopWaiting();
  hudRef.current = { startLoading, stopLoading() {} } as unknown as Hud;
  const { result } = renderHook(() => useConsent({ gatewaySn: 'A' }));
  await act(async () => expect(await result.current.obtain()).toBe(false));
  mockOnDeviceWifi = true;
  await act(async () => expect(await result.current.obtain()).toBe(true));
  expect(mockFind).toHaveBeenCalledTimes(1);
});
