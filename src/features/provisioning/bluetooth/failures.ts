import type { TextKey } from '../../../core/i18n';
import { openAppSettings, openBleSettings, openLocationProvider } from '../../../domain/device/nearby/phone';

/** What people do about a failure: try the same again, correct what they have typed, or change a setting first. */
type Remedy = 'retry' | 'back' | (() => unknown);
interface Failure {
  text: TextKey;
  remedy: Remedy;
}

const rows: [codes: number[], text: TextKey, remedy: Remedy][] = [
  [[-1000], 'ble_config_error_code_1000', 'retry'],
  [[-1001], 'ble_config_error_code_1001', openBleSettings],
  [[-1002], 'ble_config_error_code_1002', 'back'],
  [[-1003], 'ble_config_error_code_1003', 'retry'],
  [[-1004, -1005, -1006, -1007, -1009, -1010], 'ble_config_error_code_1009', 'retry'],
  [[-1008], 'ble_config_error_code_1008', 'retry'],
  [[-1011], 'ble_config_error_code_1011', openAppSettings],
  [[-1012], 'ble_config_error_code_1012', openAppSettings],
  [[-1013], 'ble_config_error_code_1013', openLocationProvider],
  [[-1020], 'ble_config_error_code_1020', 'retry'],
  [[-2001], 'ble_config_error_code_2001', 'back'],
  [[-2002], 'ble_config_error_code_2002', 'back'],
  [[-2003], 'ble_config_error_code_2003', 'back'],
  [[-2004], 'ble_config_error_code_2004', 'retry'],
  [[-2005], 'ble_config_error_code_2005', 'back'],
  [[-2006], 'ble_config_error_code_2006', 'retry'],
  [[-3000, -3001, -3002, -3003, -30001, -30002, -30003], 'ble_config_error_code_3000', 'retry'],
  [[-4000, -4001], 'ble_config_error_code_4000', 'retry'],
  [[-5000, -5001], 'ble_config_error_code_5000', 'retry'],
];

/** The result of a run that people have given up waiting for. */
export const TIMED_OUT = -1020;

export function getFailure(code: number | null): Failure {
  const row = rows.find(([codes]) => codes.includes(code ?? 0));
  return row ? { text: row[1], remedy: row[2] } : { text: 'ble_config_error_code_1000', remedy: 'retry' };
}
