import { useRef, useState } from 'react';
import { checkIsConnectApWifi, type PhoneState } from '@/domain/device/nearby/phone';

/** The Wi-Fi that the device will join: the phone's current one, with a typed password. It is never stored. */
export function useHomeWifi(phone: PhoneState | null, deviceSn: string) {
  const [wifiPassword, setWifiPassword] = useState('');
  const [isNeedPassword, setIsNeedPassword] = useState(true);
  const [isPasswordAsked, setPasswordAsked] = useState(false);
  // Ignore the device's own Wi-Fi, which the phone may still be using after a first attempt.
  const home = useRef('');
  if (phone && !checkIsConnectApWifi(phone.ssid, deviceSn)) home.current = phone.ssid;
  const isPasswordMissing = isNeedPassword && !wifiPassword;
  return {
    wifiSsid: home.current,
    wifiPassword,
    setWifiPassword,
    isNeedPassword,
    togglePassword: () => setIsNeedPassword(!isNeedPassword),
    isPasswordMissing,
    /** Marks the field as long as it is empty. */
    askForPassword: () => setPasswordAsked(true),
    isPasswordAsked: isPasswordAsked && isPasswordMissing,
  };
}
export type HomeWifi = ReturnType<typeof useHomeWifi>;
