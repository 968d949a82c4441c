import { act, renderHook } from '@testing-library/react-native';
import { useConsent } from './useConsent';

const mockFind = jest.fn();
jest.mock('../../../domain/device/consent/useDeviceProtocol', () => ({
  useDeviceProtocol: () => ({ findOpenProtocols: mockFind }),
}));

test("asks the service once: a second try may run in the device's own Wi-Fi, without internet", async () => {
  mockFind.mockResolvedValueOnce([]).mockReturnValue(new Promise(() => {}));
  const { result } = renderHook(() => useConsent({ gatewaySn: 'A' }));
  for (let tries = 0; tries < 2; tries += 1)
    await act(async () => expect(await result.current.obtain()).toBe(true));
  expect(result.current.isGiven).toBe(false);
});
