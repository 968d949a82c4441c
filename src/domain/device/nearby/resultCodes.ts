import type { DeviceConfigResultCode } from '@/core/native/link/component';

/** Result codes of the native set-up. Positive codes mean success. */
type MaybeCode = DeviceConfigResultCode | null | undefined;

const oneOf =
  (...codes: number[]) =>
  (code: MaybeCode): boolean =>
    codes.includes(Number(code ?? 0));

export const checkIsSuccessByCode = (code: MaybeCode): boolean => Number(code ?? 0) > 0;
export const checkDeviceConfigIsSuccessByCode = oneOf(1000, 2000);
/** True if the device is connected, by Wi-Fi or mobile network, and will report. */
export const checkDeviceIsGivenNetworkByCode = oneOf(1000, 2000, 1004);

/** Codes of the native set-up for what the phone lacks. */
export const PhoneCode = {
  BLUETOOTH_OFF: -1001,
  NO_LOCATION_RIGHT: -1011,
  NO_BLUETOOTH_RIGHT: -1012,
} as const;
