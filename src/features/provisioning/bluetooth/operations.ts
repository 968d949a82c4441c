import { AppConfig } from '@/config/AppConfig';
import type { TextKey } from '@/core/i18n';
import type { DeviceConfigResult } from '@/core/native/link/DeviceLink';
import {
  checkDevicePasswordByLocal,
  openDeviceAuthByLocal,
  startUseBleSdk4DeviceConfig,
  useMobileDataModeByLocal,
  useWifiDataModeByLocal,
} from '@/domain/device/nearby/operations';

interface Asked {
  deviceSn: string;
  devicePassword: string;
  /** Wi-Fi that the device will join, and its password. */
  ssid: string;
  password: string;
  isNeedChangeAuth: boolean;
}
export interface Operation {
  run(asked: Asked): Promise<DeviceConfigResult>;
  waiting: TextKey;
  /** Whether to show a countdown. */
  hasCount: boolean;
  success: { title: TextKey; text?: TextKey };
  /** `otherwise` is used if the result code has no text. */
  failure: { title: TextKey; otherwise?: TextKey };
}

const config: Operation = {
  run: startUseBleSdk4DeviceConfig,
  waiting: 'device_config_ble_1',
  hasCount: true,
  success: { title: 'device_config_ble_4', text: 'device_config_ble_5' },
  failure: { title: 'device_config_ble_8' },
};
const dataMode = { ...config, success: { title: 'device_config_ble_4' } } as const;

const { CHECK, AUTH, CONFIG, MOBILE_DATA, WIFI_DATA } = AppConfig.DEVICE_OPERATION_ACTION;
const operations: Record<number, Operation> = {
  [CONFIG]: config,
  [CHECK]: { ...config, run: checkDevicePasswordByLocal },
  [MOBILE_DATA]: { ...dataMode, run: useMobileDataModeByLocal },
  [WIFI_DATA]: { ...dataMode, run: useWifiDataModeByLocal },
  [AUTH]: {
    run: openDeviceAuthByLocal,
    waiting: 'device_config_ble_3',
    hasCount: false,
    success: { title: 'device_config_ble_6', text: 'device_config_ble_7' },
    failure: { title: 'device_config_ble_11', otherwise: 'device_config_ble_12' },
  },
};

/** Unknown types fail without a result. */
export const getOperation = (operateType: number): Operation =>
  operations[operateType] ?? { ...config, run: async () => ({ result: null, logList: [] }) };
