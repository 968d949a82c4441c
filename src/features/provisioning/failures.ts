import { i18nt, type TextKey } from '@/core/i18n';
import { labelled, withRemark } from '@/core/values/texts';
import { openAppSettings, openBleSettings, openLocationProvider } from '@/domain/device/nearby/phone';

/**
 * Action after a failure: try again, correct the Wi-Fi or the device's password, go back, or open a setting of
 * the phone.
 */
export type NextStep = 'retry' | 'wifi' | 'password' | 'back' | (() => unknown);
interface Failure {
  text: TextKey;
  next: NextStep;
}

/** Messages for the result codes of the native set-up, over Bluetooth and over the device's own Wi-Fi. */
const rows: [codes: number[], text: TextKey, next: NextStep][] = [
  [[-1001], 'ble_config_error_code_1001', openBleSettings],
  [[-1002], 'ble_config_error_code_1002', 'wifi'],
  [[-1003], 'ble_config_error_code_1003', 'retry'],
  [[-1004, -1005, -1006, -1007, -1009, -1010], 'ble_config_error_code_1009', 'retry'],
  [[-1008], 'ble_config_error_code_1008', 'retry'],
  [[-1011], 'ble_config_error_code_1011', openAppSettings],
  [[-1012], 'ble_config_error_code_1012', openAppSettings],
  [[-1013], 'ble_config_error_code_1013', openLocationProvider],
  [[-1020], 'ble_config_error_code_1020', 'retry'],
  [[-2001], 'ble_config_error_code_2001', 'wifi'],
  [[-2002], 'ble_config_error_code_2002', 'back'],
  [[-2003], 'ble_config_error_code_2003', 'back'],
  [[-2004], 'ble_config_error_code_2004', 'retry'],
  [[-2005], 'ble_config_error_code_2005', 'wifi'],
  [[-2006], 'ble_config_error_code_2006', 'retry'],
  [[-3000, -3001, -3002, -3003, -30001, -30002, -30003], 'device_password_check_3', 'password'],
  [[-4000, -4001], 'ble_config_error_code_4000', 'retry'],
  [[-5000, -5001], 'ble_config_error_code_5000', 'retry'],
];

/** Result code for a set-up that people have stopped waiting for. */
export const TIMED_OUT = -1020;

/** `otherwise` is used if the code has no text. */
export function getFailure(code: number | null, otherwise: TextKey = 'ble_config_error_code_1000'): Failure {
  const [, text, next] = rows.find(([codes]) => codes.includes(Number(code))) ?? [[], otherwise, 'retry'];
  return { text, next };
}

/** Adds the code, which customer service may ask for. */
export function describeFailure(code: number | null, otherwise?: TextKey): string {
  const reason = i18nt(getFailure(code, otherwise).text);
  return code ? withRemark(reason, labelled(i18nt('device_config_error_code'), code)) : reason;
}
