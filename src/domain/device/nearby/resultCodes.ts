import type { DeviceConfigResultCode } from '../../../core/native/link/component';

/** What a run of the maker's component ends with; above 0 it has done what it was asked. */
type MaybeCode = DeviceConfigResultCode | null | undefined;

const oneOf =
  (...codes: number[]) =>
  (code: MaybeCode): boolean =>
    codes.includes(Number(code ?? 0));

export const checkIsSuccessByCode = (code: MaybeCode): boolean => Number(code ?? 0) > 0;
export const checkDeviceConfigIsSuccessByCode = oneOf(1000, 2000);
/** The device has a network now, be it the mobile one, and will report. */
export const checkDeviceIsGivenNetworkByCode = oneOf(1000, 2000, 1004);

/** The component's own codes for what a phone lacks. */
export const PhoneCode = {
  BLUETOOTH_OFF: -1001,
  NO_LOCATION_RIGHT: -1011,
  NO_BLUETOOTH_RIGHT: -1012,
} as const;
