import { act, renderHook } from '@testing-library/react-native';
import { type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { usePhoneFix } from './usePhoneFix';

const mockPhone = { isAllowed: true, isOn: true };
jest.mock('@/core/phone/location', () => ({
  wrapperedLocation: () => Promise.reject(new Error('no position in time')),
  checkIsSupportLocation: async () => mockPhone.isOn,
}));
jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: async () => mockPhone.isAllowed,
  checkLocationPermission: async () => mockPhone.isAllowed,
}));

test.each([
  [true, true, 'own_no_position'],
  [true, false, 'no_permission_location'],
  [false, true, 'no_permission_location'],
] as const)(
  'without a position (allowed: %s, switched on: %s) tells people %s',
  async (isAllowed, isOn, text) => {
    Object.assign(mockPhone, { isAllowed, isOn });
    const showToast = jest.fn();
    hudRef.current = { showToast } as unknown as Hud;
    const { result } = renderHook(() => usePhoneFix(() => {}));
    await act(() => result.current.locate());
    expect(showToast.mock.calls.map(([message]) => message)).toEqual([i18nt(text)]);
  },
);
