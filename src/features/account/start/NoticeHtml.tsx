import WebView from 'react-native-webview';
import { openLink } from '../../../ui/web/openLink';
import { type NoticeHtmlProps, toNoticePage } from './noticePage';

/** Shows only what it was given: links open in the phone's browser, other addresses nowhere. */
function followLink({ url }: { url: string }): boolean {
  if (/^https?:\/\//i.test(url)) void openLink({ url });
  return url === 'about:blank';
}

export const NoticeHtml = ({ html, height }: NoticeHtmlProps) => (
  <WebView
    source={{ html: toNoticePage(html) }}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={followLink}
    javaScriptEnabled={false}
    setSupportMultipleWindows={false}
    saveFormDataDisabled
    style={{ height, flexGrow: 0 }}
  />
);
