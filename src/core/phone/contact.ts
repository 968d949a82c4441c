import { Linking } from 'react-native';
import { HudUtil } from '../hud';
import { i18nt, type TextKey } from '../i18n';
import { checkAndRequestPermissionForCall } from './permissions';

const open = (address: string, failure: TextKey): Promise<void> =>
  Linking.openURL(encodeURI(address)).catch(() => HudUtil.showToast(i18nt(failure)));

/** Opens a new mail in the phone's mail app. Like the next one, on the kit's page only. */
export async function handleSendEmail(address?: string | null): Promise<void> {
  if (address) await open(`mailto:${address}`, 'no_app_to_send_mail');
}

/** Opens the phone's dialler with a number. */
export async function handlePhoneByLocal(phoneNumber?: string | null): Promise<void> {
  if (!phoneNumber || !(await checkAndRequestPermissionForCall())) return;
  await open(`tel:${phoneNumber}`, 'no_app_to_call_phone');
}
