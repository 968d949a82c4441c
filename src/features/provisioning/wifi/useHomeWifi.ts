import { useRef, useState } from 'react';
import { checkIsConnectApWifi, type PhoneState } from '../../../domain/device/nearby/phone';

/** The Wi-Fi that the device is to join: the phone's own, with the password that people type. It is kept nowhere else. */
export function useHomeWifi(phone: PhoneState | null) {
  const [wifiPassword, setWifiPassword] = useState('');
  const [isNeedPassword, setIsNeedPassword] = useState(true);
  // After a first try the phone may still be on the device's own Wi-Fi, which is nobody's home.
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
