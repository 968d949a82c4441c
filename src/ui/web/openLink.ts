import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import { Linking } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { isDocumentationAddress, isPageAddress, isPhoneAddress } from '@/core/links';

interface Opening {
  /** Opens the page inside the app. Without it the phone's browser is used. */
  navigation?: Pick<NavigationProp<ParamListBase>, 'dispatch'>;
  title?: string;
}

/** In browsers, other sites open in a new tab, because most of them refuse to be framed. */
const canShowInside = (url: string) =>
  isPageAddress(url) &&
  !isDocumentationAddress(url) &&
  (process.env.EXPO_OS !== 'web' || new URL(url).origin === location.origin);

/** Opens a link in the right place: inside the app, in the phone's browser, or in another app. */
export async function openLink({ url, navigation, title }: Opening & { url?: string | null }): Promise<void> {
  if (!url) return;
  if (navigation && canShowInside(url)) {
    navigation.dispatch(StackActions.push('WebviewPage', { url, title }));
    return;
  }
  const isOpened =
    isPhoneAddress(url) &&
    (await Linking.openURL(url).then(
      () => true,
      () => false,
    ));
  if (isOpened) return;
  if (navigation && isPageAddress(url)) navigation.dispatch(StackActions.push('WebviewPage', { url, title }));
  else HudUtil.showToast(i18nt('no_browser'));
}

/** Shows a text with markup, such as an agreement without an address. */
export function openHtmlContent({ content, navigation, title }: Opening & { content: string }): void {
  if (navigation) navigation.dispatch(StackActions.push('WebviewPage', { html: content, title }));
  else HudUtil.showToast(i18nt('update_app_4'));
}
