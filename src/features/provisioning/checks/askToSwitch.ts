import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { checkIsOnDeviceWifi, openWifiSettings } from '@/domain/device/nearby/phone';

/**
 * Reminds people to leave the device's own Wi-Fi, which has no internet access. Resolves to true if they have
 * gone to the settings.
 */
export async function askToSwitch(deviceSn: string): Promise<boolean> {
  if (!(await checkIsOnDeviceWifi(deviceSn))) return false;
  const isSwitching = await HudUtil.ask({
    title: i18nt('notice_please'),
    message: i18nt('device_config_ap_tips_11'),
    cancelText: i18nt('switch_not'),
    confirmText: i18nt('switch'),
  });
  if (isSwitching) void openWifiSettings();
  return isSwitching;
}
