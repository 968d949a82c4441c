import { useRef, useState } from 'react';
import { checkIsConnectApWifi, type PhoneState } from '../../../domain/device/nearby/phone';

/** The Wi-Fi that the device will join: the phone's current one, with a typed password. It is never stored. */
export function useHomeWifi(phone: PhoneState | null) {
  const [wifiPassword, setWifiPassword] = useState('');
  const [isNeedPassword, setIsNeedPassword] = useState(true);
  // Ignore the device's own Wi-Fi, which the phone may still be using after a first attempt.
  const home = useRef('');
  if (phone && !checkIsConnectApWifi(phone.ssid)) home.current = phone.ssid;
  return {
    wifiSsid: home.current,
    wifiPassword,
    setWifiPassword,
    isNeedPassword,
    togglePassword: () => setIsNeedPassword(!isNeedPassword),
    isPasswordMissing: isNeedPassword && !wifiPassword,
  };
}
export type HomeWifi = ReturnType<typeof useHomeWifi>;
