import { AppConfig } from '../../../config/AppConfig';
import { i18nt } from '../../../core/i18n';
import { useResult } from '../../../core/navigation/results';
import {
  checkDevicePasswordIsValidWithNull,
  startCheckDevicePassword,
} from '../../../domain/device/nearby/password';
import {
  checkDevicePasswordIsErrorByCode,
  checkIsSuccessByCode,
} from '../../../domain/device/nearby/resultCodes';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import type { SetUpConfig } from '../setUpDevice';
import { askDevicePassword } from './askDevicePassword';

interface Asked {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
  /** Opens the scanner, which reads the password from the label. */
  onScanClick?(): void;
}

/** Asks until the device itself takes a password; null when people give up. */
export async function proveDevicePassword(known: string, device: Asked): Promise<string | null> {
  const asked = {
    ...device,
    content: i18nt('device_password_check_1'),
    checkInputValueCallback: (entry: string) => checkDevicePasswordIsValidWithNull(entry, false),
    inputCheckErrorTips: i18nt('device_password_check_4'),
  };
  let password: string | null = known.trim() || (await askDevicePassword('', null, asked));
  while (password !== null) {
    const code = await startCheckDevicePassword(device.deviceInfo.deviceSn, password);
    if (checkIsSuccessByCode(code)) return password;
    const isWrong = checkDevicePasswordIsErrorByCode(code);
    const refusal = isWrong ? 'device_password_check_3' : 'device_password_check_2';
    password = await askDevicePassword(password, refusal, asked);
  }
  return null;
}

/** Hands on each password that the scanner has handed back, once. */
export const useHandedPassword = (onPassword: (password: string) => void) =>
  useResult('label', ({ type, curParams: { devicePassword = '' } }) => {
    const isPassword = type === AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD;
    if (isPassword && checkDevicePasswordIsValidWithNull(devicePassword)) onPassword(devicePassword.trim());
  });
