import type { TextKey } from '@/core/i18n';
import {
  askForPhoneRights,
  openAppSettings,
  openBleSettings,
  openLocationProvider,
  openWifiSettings,
  type PhoneState,
} from '@/domain/device/nearby/phone';
import type { IconName } from '@/ui/icons/icons';

/** A requirement for the set-up, and how to meet it. */
export interface Need {
  icon: IconName;
  text: TextKey;
  isMet: boolean;
  /** Shown below the text. */
  detail?: string;
  /** Picture that shows where the switch is. */
  picture?: 'wifi' | 'ble';
  action?: { title: TextKey; run(): unknown };
}

const SETTINGS: TextKey = 'device_config_tips_5';

/**
 * Phones only tell the name of their Wi-Fi with location access. Returns null if the name is known, or could be
 * read.
 */
export function getLocationNeed(phone: PhoneState): Need | null {
  if (phone.ssid) return null;
  const ask = (text: TextKey, run: () => unknown): Need => ({
    icon: 'dingwei2',
    text,
    isMet: false,
    action: { title: SETTINGS, run },
  });
  if (!phone.isWifiAllowed) return ask('system_permission3', () => askForPhoneRights(false));
  if (!phone.isLocationOn) return ask('device_config_tips_4', openLocationProvider);
  return phone.isPositionExact ? null : ask('own_exact_position', openAppSettings);
}

function getWifiNeed(phone: PhoneState): Need {
  const need = { icon: 'wifi', isMet: false } as const;
  if (phone.ssid) return { ...need, isMet: true, text: 'device_config_tips_9', detail: phone.ssid };
  const action = { title: 'device_config_tips_3', run: openWifiSettings } as const;
  return getLocationNeed(phone) ?? { ...need, text: 'device_config_tips_2', picture: 'wifi', action };
}

function getBluetoothNeed({ isBluetoothAllowed, isBluetoothOn }: PhoneState): Need {
  const need = { icon: 'lanya', isMet: false } as const;
  if (!isBluetoothAllowed) {
    const action = { title: SETTINGS, run: () => askForPhoneRights(true) };
    return { ...need, text: 'system_permission18', action };
  }
  if (isBluetoothOn) return { ...need, isMet: true, text: 'device_config_tips_10' };
  return {
    ...need,
    text: 'device_config_tips_8',
    picture: 'ble',
    action: { title: SETTINGS, run: openBleSettings },
  };
}

export const getNeeds = (phone: PhoneState, isOverBluetooth: boolean): Need[] => [
  getWifiNeed(phone),
  ...(isOverBluetooth ? [getBluetoothNeed(phone)] : []),
];
