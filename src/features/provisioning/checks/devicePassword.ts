import { AppConfig } from '@/config/AppConfig';
import { i18nt, type TextKey } from '@/core/i18n';
import { useResult } from '@/core/navigation/results';
import {
  checkDevicePasswordIsValidWithNull,
  startCheckDevicePassword,
} from '@/domain/device/nearby/password';
import { checkIsSuccessByCode } from '@/domain/device/nearby/resultCodes';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { getFailure } from '../failures';
import type { SetUpConfig } from '../setUpDevice';
import { askDevicePassword } from './askDevicePassword';

interface Asked {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
  /** Opens the scanner to read the password from the label. */
  onScanClick?(): void;
}

const ask = (value: string, refusal: TextKey | null, device: Asked) =>
  askDevicePassword(value, refusal, {
    ...device,
    content: i18nt('device_password_check_1'),
    checkInputValueCallback: (entry) => checkDevicePasswordIsValidWithNull(entry, false),
    inputCheckErrorTips: i18nt('device_password_check_4'),
  });

/** Asks again after the device has rejected the password. */
export const askDevicePasswordAnew = (device: Asked, code: number | null) =>
  ask(device.deviceInfo.devicePassword ?? '', getFailure(code).text, device);

/** Asks until the device accepts a password. Returns null if people cancel or stop waiting. */
export async function proveDevicePassword(known: string, device: Asked): Promise<string | null> {
  let password: string | null = known.trim() || (await ask('', null, device));
  while (password !== null) {
    const code = await startCheckDevicePassword(device.deviceInfo.deviceSn, password);
    if (code === undefined) return null;
    if (checkIsSuccessByCode(code)) return password;
    password = await ask(password, getFailure(code, 'device_password_check_2').text, device);
  }
  return null;
}

/** Calls `onPassword` for each password that the scanner returns. */
export const useHandedPassword = (onPassword: (password: string) => void) =>
  useResult('label', ({ type, curParams: { devicePassword = '' } }) => {
    const isPassword = type === AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD;
    if (isPassword && checkDevicePasswordIsValidWithNull(devicePassword)) onPassword(devicePassword.trim());
  });
