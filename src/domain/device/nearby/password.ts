import { RegexRules } from '@/config/patterns';
import type { DeviceConfigResultCode } from '@/core/native/link/component';
import type { DeviceLink } from '@/core/native/link/DeviceLink';
import { withDeviceLink } from '@/core/native/link/findDeviceLink';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForWifi,
} from '@/core/phone/permissions';
import { withinTime } from '@/core/withinTime';
import { wait } from '@/store/waits';
import { PhoneCode } from './resultCodes';

/** Passwords have eight letters and digits. An empty one is only valid if the device needs none. */
export function checkDevicePasswordIsValidWithNull(password?: string | null, isForbidEmpty = true): boolean {
  const text = (password ?? '').trim();
  return text ? RegexRules.devicePassword.test(text) : !isForbidEmpty;
}

/** Milliseconds after which the device counts as out of reach. */
const LONGEST_CHECK_MS = 60_000;

/** Ends when nobody waits for it any more: its late end would also stop the next check. */
async function check(link: DeviceLink, deviceSn: string, password: string, waiting: AbortSignal) {
  const left = new Promise<undefined>((resolve) => {
    waiting.addEventListener('abort', () => resolve(undefined));
  });
  try {
    return await withinTime(Promise.race([link.checkPassword(deviceSn, password), left]), LONGEST_CHECK_MS);
  } finally {
    await link.stopPasswordCheck().catch(() => {});
  }
}

/**
 * Checks a password on the device itself, over Bluetooth. Resolves to null if the device cannot be reached, and to
 * undefined if people have stopped waiting.
 */
export async function startCheckDevicePassword(
  deviceSn: string,
  devicePassword: string,
): Promise<DeviceConfigResultCode | null | undefined> {
  if (!(await checkAndRequestPermissionForWifi())) return PhoneCode.NO_LOCATION_RIGHT;
  if (!(await checkAndRequestPermissionForBluetooth())) return PhoneCode.NO_BLUETOOTH_RIGHT;
  const checked = await wait(async (waiting) => ({
    code: await withDeviceLink<DeviceConfigResultCode | null | undefined>(undefined, (link) =>
      check(link, deviceSn, devicePassword.trim(), waiting),
    ),
  }));
  if (!checked) return undefined;
  return checked.code === null ? PhoneCode.BLUETOOTH_OFF : (checked.code ?? null);
}
