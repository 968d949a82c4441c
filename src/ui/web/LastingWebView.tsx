import { type Ref, useRef, useState } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { getElapsed } from '@/core/clock';

export interface LastingWebViewProps extends WebViewProps {
  ref?: Ref<WebView>;
  /** The page was lost and loads again, unless it was lost a moment ago, too. */
  onLost?(isAgain: boolean): void;
}

/** Milliseconds. A page that is lost again within them is too heavy for the phone, and would load for ever. */
const SOON = 30_000;

/** Phones take the memory of pages that nobody looks at, and leave a blank view. A new one then replaces it. */
export function LastingWebView({ onLost, ...page }: LastingWebViewProps) {
  const [life, setLife] = useState(0);
  const lostAt = useRef(0);
  const renew = () => {
    const isAgain = getElapsed(lostAt.current) < SOON;
    lostAt.current = Date.now();
    if (!isAgain) setLife(life + 1);
    onLost?.(isAgain);
  };
  return <WebView key={life} {...page} onContentProcessDidTerminate={renew} onRenderProcessGone={renew} />;
}
