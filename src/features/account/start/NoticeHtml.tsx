import { LastingWebView } from '@/ui/web/LastingWebView';
import { openLink } from '@/ui/web/openLink';
import { type NoticeHtmlProps, toNoticePage } from './noticePage';

/** Only shows the given HTML. Links open in the phone's browser, and all other addresses are blocked. */
function followLink({ url }: { url: string }): boolean {
  if (/^https?:\/\//i.test(url)) void openLink({ url });
  return url === 'about:blank';
}

export const NoticeHtml = ({ html, height }: NoticeHtmlProps) => (
  <LastingWebView
    source={{ html: toNoticePage(html) }}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={followLink}
    javaScriptEnabled={false}
    setSupportMultipleWindows={false}
    saveFormDataDisabled
    style={{ height, flexGrow: 0 }}
  />
);
