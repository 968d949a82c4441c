import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';

/** Asks for confirmation before people leave a running set-up. */
export async function confirmExit(leave: () => void): Promise<void> {
  const title = i18nt('notice_please');
  const message = i18nt('device_config_ap_tips_12');
  if (await HudUtil.ask({ title, message, confirmText: i18nt('exit') })) leave();
}
