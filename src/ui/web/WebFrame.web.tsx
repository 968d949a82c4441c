import { type CSSProperties, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getOrigin, onlyAt, toCall, type WebSource } from './pageRules';
import { useLoadLimit } from './useLoadLimit';
import type { WebFrameProps } from './WebFrame';

export type { WebFrameHandle, WebFrameProps } from './WebFrame';

const BRIDGE = "window.postMessage = (text) => window.parent.postMessage(String(text), '*');";

/** Rights of foreign pages. None of them can navigate the app itself away. */
const SANDBOX = {
  site: 'allow-scripts allow-forms allow-popups allow-downloads allow-same-origin',
  text: 'allow-scripts allow-popups',
};

/** HTML of our own runs on the app's site if it needs a site's rights, otherwise in an opaque origin. */
function getFrame(source: WebSource) {
  if ('uri' in source) {
    const { href, host } = new URL(source.uri, location.href);
    return { origin: getOrigin(href), content: { src: href }, isOnSite: true, host };
  }
  const { html, baseUrl } = source;
  return baseUrl
    ? { origin: location.origin, content: {}, written: html, isOnSite: true, host: 'page' }
    : { origin: 'null', content: { srcDoc: html }, isOnSite: false, host: 'page' };
}

function hasError({ performance }: Window): boolean {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return (load?.responseStatus ?? 0) >= 400;
}

/** Browser version: scripts only reach pages of the app's own site. */
export function WebFrame({
  ref,
  source,
  onReady,
  onMessage,
  onLoadingChange,
  onFailed,
  onNavigate,
  style,
}: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hasLoaded = useRef(false);
  const loadLimit = useLoadLimit(onFailed);
  const { origin, content, written, isOnSite, host } = getFrame(source);
  // Screen readers read it aloud, so it must not be the address, which may contain the session's token.
  const [title, setTitle] = useState('');

  // Only a page that the app writes has the app's address. With `srcdoc` it has none, and some scripts refuse it.
  useEffect(() => {
    const page = frame.current?.contentDocument;
    if (!written || !page) return;
    page.open();
    page.write(written);
    page.close();
  }, [written]);

  const getWindow = () => {
    const window = frame.current?.contentWindow as
      | (Window & { eval(script: string): void })
      | null
      | undefined;
    try {
      return window?.location.origin === location.origin ? window : null;
    } catch {
      return null;
    }
  };
  const run = (script: string) => getWindow()?.eval(onlyAt(origin, script));
  useImperativeHandle(ref, () => ({
    call: (functionName, ...values) => run(toCall(functionName, values)),
    run,
    goBack: () => getWindow()?.history.back(),
  }));

  const listener = useRef(onMessage);
  listener.current = onMessage;
  useEffect(() => {
    const listen = (event: MessageEvent) => {
      const isOwn = event.source === frame.current?.contentWindow && event.origin === origin;
      if (isOwn && typeof event.data === 'string') listener.current?.(event.data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [origin]);

  const onLoad = () => {
    loadLimit.end();
    onLoadingChange?.(false);
    const page = getWindow();
    // A page of the app's own site is accessible. If it is not, the browser shows an error or another site.
    const isAway = !page && 'uri' in source && origin === location.origin;
    if ((isAway && !hasLoaded.current) || (page && hasError(page))) return onFailed?.();
    hasLoaded.current = true;
    run(BRIDGE);
    const { href: url = '' } = page?.location ?? {};
    const name = page?.document.title ?? '';
    setTitle(name);
    onNavigate?.({ url, title: name, canGoBack: false });
    if (!isAway) onReady?.();
  };
  return (
    <iframe
      // A page that is written anew would still have the former one's variables.
      key={written}
      ref={frame}
      title={title || host}
      {...content}
      allow="camera 'none'; geolocation 'none'; microphone 'none'"
      onLoad={onLoad}
      sandbox={origin === location.origin ? undefined : SANDBOX[isOnSite ? 'site' : 'text']}
      style={{
        border: 0,
        flex: 1,
        minHeight: 0,
        width: '100%',
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  );
}
