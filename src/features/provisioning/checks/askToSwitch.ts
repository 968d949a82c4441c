import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { checkIsConnectApWifi, openWifiSettings, readPhoneState } from '../../../domain/device/nearby/phone';

/**
 * On a device's own Wi-Fi a phone has no internet, and nothing says so but the app. Answers whether people have
 * gone to the settings to join another one.
 */
export async function askToSwitch(): Promise<boolean> {
  const { ssid } = await readPhoneState();
  if (!checkIsConnectApWifi(ssid)) return false;
  const isSwitching = await HudUtil.ask({
    title: i18nt('notice_please'),
    message: i18nt('device_config_ap_tips_11'),
    cancelText: i18nt('switch_not'),
    confirmText: i18nt('switch'),
  });
  if (isSwitching) void openWifiSettings();
  return isSwitching;
}
