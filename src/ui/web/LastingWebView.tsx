import { type Ref, useState } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

export interface LastingWebViewProps extends WebViewProps {
  ref?: Ref<WebView>;
  /** The page was lost and loads again. */
  onLost?(): void;
}

/** Phones take the memory of pages that nobody looks at, and leave a blank view. A new one then replaces it. */
export function LastingWebView({ onLost, ...page }: LastingWebViewProps) {
  const [life, setLife] = useState(0);
  const renew = () => {
    setLife(life + 1);
    onLost?.();
  };
  return <WebView key={life} {...page} onContentProcessDidTerminate={renew} onRenderProcessGone={renew} />;
}
