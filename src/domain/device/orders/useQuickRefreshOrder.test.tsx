import { renderHook } from '@testing-library/react-native';
import { useQuickRefreshOrder } from './useQuickRefreshOrder';

const mockAsk = jest.fn(async () => null);
jest.mock('@/domain/house/current/rights', () => ({ useMayOrder: () => true }));
jest.mock('@/store/hooks', () => ({ useAsk: () => mockAsk, useAppSelector: () => 1 }));
jest.mock('./sendOrder', () => ({ useOrder: () => jest.fn() }));

const meter = { deviceId: 9, deviceSn: 'OWN', deviceType: 5, brand: 131 };
const unit = { ...meter, deviceType: 48, parentId: 7, parentSn: 'GATEWAY' };
const onSent = () => {};

test.each([
  ['behind a gateway', { ...meter, gatewayId: 5, gatewaySn: 'LOGGER' }, 1],
  ['with a gateway of its own', unit, 1],
  ['without a gateway', meter, 0],
])('the quick mode of a device %s', (_, device, orders) => {
  mockAsk.mockClear();
  const { result } = renderHook(() => useQuickRefreshOrder({ device, onSent }));
  expect(mockAsk).toHaveBeenCalledTimes(orders);
  expect(Boolean(result.current.handleOpenQuickRefreshControlAction)).toBe(orders > 0);
});
