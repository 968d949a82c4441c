import { Linking } from 'react-native';
import { HudUtil } from '../hud';
import { i18nt, type TextKey } from '../i18n';
import { checkAndRequestPermissionForCall } from './permissions';

const open = (address: string, failure: TextKey): Promise<void> =>
  Linking.openURL(encodeURI(address)).catch(() => HudUtil.showToast(i18nt(failure)));

/** Starts a mail to somebody in the phone's own app. */
export async function handleSendEmail(address?: string | null): Promise<void> {
  if (address) await open(`mailto:${address}`, 'no_app_to_send_mail');
}

/** Hands a number to the phone, ready to be called. */
export async function handlePhoneByLocal(phoneNumber?: string | null): Promise<void> {
  if (!phoneNumber || !(await checkAndRequestPermissionForCall())) return;
  await open(`tel:${phoneNumber}`, 'no_app_to_call_phone');
}
