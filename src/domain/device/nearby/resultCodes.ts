import type { DeviceConfigResultCode } from '../../../core/native/link/component';

/** What a run of the maker's component ends with; above 0 it has done what it was asked. */
type MaybeCode = DeviceConfigResultCode | null | undefined;

const oneOf =
  (...codes: number[]) =>
  (code: MaybeCode): boolean =>
    codes.includes(Number(code ?? 0));

export const checkIsSuccessByCode = (code: MaybeCode): boolean => Number(code ?? 0) > 0;
export const checkDeviceConfigIsSuccessByCode = oneOf(1000, 2000);
export const checkDevicePasswordIsErrorByCode = oneOf(-3000, -3001, -3002, -3003, -30001, -30002, -30003);

/** The component's own codes for a phone whose user refuses what the run needs. */
export const RefusedCode = { LOCATION: -1011, BLUETOOTH: -1012 } as const;
