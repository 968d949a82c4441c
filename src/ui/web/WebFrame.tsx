import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { Linking, Platform, type StyleProp, type ViewStyle } from 'react-native';
import type { WebView } from 'react-native-webview';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { LastingWebView } from './LastingWebView';
import { decideLoad, getOrigin, getOwnOrigin, onlyAt, toCall, type WebSource } from './pageRules';
import { useLoadLimit } from './useLoadLimit';

export interface WebFrameHandle {
  /** Calls a function of the page. Does nothing if another site is open. */
  call(functionName: string, ...values: unknown[]): void;
  /** Runs a fixed script of the app. Never build one from values; use `call` for that. */
  run(script: string): void;
  /** Goes back one page within the view. */
  goBack(): void;
}

export interface WebFrameProps {
  ref?: Ref<WebFrameHandle>;
  source: WebSource;
  /**
   * Opens links to other hosts outside the app. For pages whose address contains a secret, and for those to which nothing
   * leads back.
   */
  isOwnHostOnly?: boolean;
  /** Called when a page of the first site has loaded. Its functions can be called then. */
  onReady?(): void;
  /** Called with each text that such a page posts. */
  onMessage?(text: string): void;
  /** The view begins loading. */
  onLoadingChange?(isLoading: boolean): void;
  /** Called if the first site is unreachable or returns an error. */
  onFailed?(): void;
  /** `url` is empty if the page was lost and loads again, and in browsers if another site is open. */
  onNavigate?(state: { url: string; title: string; canGoBack: boolean }): void;
  style?: StyleProp<ViewStyle>;
}

/** Forwards messages that pages post to their own window. */
const BRIDGE = 'window.postMessage = (text) => window.ReactNativeWebView.postMessage(String(text));';

const MISSING_APPS: Record<string, TextKey> = {
  'alipay:': 'webviewpage_2',
  'alipays:': 'webviewpage_2',
  'weixin:': 'webviewpage_3',
};
const openOutside = (address: string) =>
  Linking.openURL(address).catch(() => {
    const text = MISSING_APPS[address.slice(0, address.indexOf(':') + 1)];
    if (text) HudUtil.showToast(i18nt(text));
  });

/**
 * A web page inside a screen. Only pages of the first site can exchange scripts and messages with the app.
 * Other sites are only shown.
 */
export function WebFrame({
  ref,
  source,
  isOwnHostOnly,
  onReady,
  onMessage,
  onLoadingChange,
  onFailed,
  onNavigate,
  style,
}: WebFrameProps) {
  const view = useRef<WebView>(null);
  const hasFailed = useRef(false);
  const fail = () => {
    hasFailed.current = true;
    onFailed?.();
  };
  const loadLimit = useLoadLimit(fail);
  const origin = getOwnOrigin(source);
  const run = (script: string) => view.current?.injectJavaScript(onlyAt(origin, script));
  useImperativeHandle(ref, () => ({
    call: (functionName, ...values) => run(toCall(functionName, values)),
    run,
    goBack: () => view.current?.goBack(),
  }));
  // Keep the same object: a new one would reload the page while people use it.
  const key = JSON.stringify(source);
  const stableSource = useMemo(() => JSON.parse(key) as WebSource, [key]);
  return (
    <LastingWebView
      ref={view}
      source={stableSource}
      style={style}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        const way = decideLoad(url, origin, isOwnHostOnly && isTopFrame !== false);
        if (way === 'phone') void openOutside(url);
        return way === 'here';
      }}
      injectedJavaScriptBeforeContentLoaded={onlyAt(origin, BRIDGE)}
      injectedJavaScript={onlyAt(origin, BRIDGE)}
      // The app itself provides positions and pictures. `tools/withPrivateWebPages` adds what Android lacks.
      geolocationEnabled={false}
      mediaCapturePermissionGrantType="deny"
      // Do not keep cookies: the next user of the app must not be signed in to someone else's account.
      incognito
      saveFormDataDisabled
      setSupportMultipleWindows={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      onMessage={({ nativeEvent }) => {
        if (getOrigin(nativeEvent.url) === origin) onMessage?.(nativeEvent.data);
      }}
      onLoadStart={({ nativeEvent }) => {
        // Android also reports a start, but no end, when a page that has loaded changes its own address.
        if (nativeEvent.loading || Platform.OS !== 'android') onLoadingChange?.(true);
      }}
      // Given up, a page on a slow line would begin anew for ever.
      onLoadProgress={loadLimit.goOn}
      onLoadEnd={({ nativeEvent }) => {
        loadLimit.end();
        onLoadingChange?.(false);
        // An error page from a gateway ends its loading like any other.
        const isError = hasFailed.current || 'code' in nativeEvent;
        if (!isError && getOrigin(nativeEvent.url) === origin) onReady?.();
      }}
      onError={fail}
      onHttpError={({ nativeEvent }) => getOrigin(nativeEvent.url) === origin && fail()}
      onNavigationStateChange={onNavigate}
      onLost={(isAgain) => {
        if (isAgain) return fail();
        loadLimit.begin();
        onLoadingChange?.(true);
        onNavigate?.({ url: '', title: '', canGoBack: false });
      }}
    />
  );
}
