import { Linking } from 'react-native';
import { HudUtil } from '../hud';
import { i18nt } from '../i18n';
import { handlePhoneByLocal, handleSendEmail } from './contact';

jest.mock('./permissions', () => ({ checkAndRequestPermissionForCall: async () => true }));

test.each([
  [handleSendEmail, 'a@b.de', 'mailto:a@b.de', 'no_app_to_send_mail'],
  [handlePhoneByLocal, '+49 30 12', 'tel:+49%2030%2012', 'no_app_to_call_phone'],
] as const)('%p opens the app for it, or says that there is none', async (contact, whom, address, text) => {
  const openURL = jest
    .spyOn(Linking, 'openURL')
    .mockResolvedValueOnce(true)
    .mockRejectedValueOnce(new Error());
  const showToast = jest.spyOn(HudUtil, 'showToast').mockReset();
  await contact(whom);
  expect(openURL).toHaveBeenLastCalledWith(address);
  expect(showToast).not.toHaveBeenCalled();
  await contact(whom);
  expect(showToast).toHaveBeenCalledWith(i18nt(text));
});
