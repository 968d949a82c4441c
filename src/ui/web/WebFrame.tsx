import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { HudUtil } from '../../core/hud';
import { i18nt, type TextKey } from '../../core/i18n';
import { decideLoad, getOrigin, getOwnOrigin, onlyAt, toCall, type WebSource } from './pageRules';
import { useLoadLimit } from './useLoadLimit';

export interface WebFrameHandle {
  /** Calls a function of the page; does nothing when another site shows by now. */
  call(functionName: string, ...values: unknown[]): void;
  /** For scripts that are written down in the app and hold no values. */
  run(script: string): void;
  /** One page back within the view. */
  goBack(): void;
}

export interface WebFrameProps {
  ref?: Ref<WebFrameHandle>;
  source: WebSource;
  /** Opens links to other hosts outside the app: for pages whose address holds something secret. */
  isOwnHostOnly?: boolean;
  /** A page of the first site has loaded: the moment to call its functions. */
  onReady?(): void;
  /** A text that such a page has posted. */
  onMessage?(text: string): void;
  /** The view begins loading. */
  onLoadingChange?(isLoading: boolean): void;
  /** The first site could not be reached, or has answered with an error. */
  onFailed?(): void;
  /** A browser keeps the address of another site to itself: then it is empty. */
  onNavigate?(state: { url: string; title: string; canGoBack: boolean }): void;
  style?: StyleProp<ViewStyle>;
}

/** Pages post to their own window; this hands it on to the app. */
const BRIDGE = 'window.postMessage = (text) => window.ReactNativeWebView.postMessage(String(text));';

const MISSING_APPS: Record<string, TextKey> = { 'alipays:': 'webviewpage_2', 'weixin:': 'webviewpage_3' };
const openOutside = (address: string) =>
  Linking.openURL(address).catch(() => {
    const text = MISSING_APPS[address.slice(0, address.indexOf(':') + 1)];
    if (text) HudUtil.showToast(i18nt(text));
  });

/**
 * A web page inside a screen. Only pages of the first site are spoken to and listened to; others may show,
 * and get neither scripts nor values.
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
  const endLoadLimit = useLoadLimit(onFailed);
  const origin = getOwnOrigin(source);
  const run = (script: string) => view.current?.injectJavaScript(onlyAt(origin, script));
  useImperativeHandle(ref, () => ({
    call: (functionName, ...values) => run(toCall(functionName, values)),
    run,
    goBack: () => view.current?.goBack(),
  }));
  // A new record would load the page anew, in the middle of whatever people do there.
  const key = JSON.stringify(source);
  const stableSource = useMemo(() => JSON.parse(key) as WebSource, [key]);
  return (
    <WebView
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
      // The app itself hands over positions and pictures. What Android lacks is in tools/withPrivateWebPages.
      geolocationEnabled={false}
      mediaCapturePermissionGrantType="deny"
      // Whoever signs in next must not be signed in to a retailer as somebody else.
      incognito
      saveFormDataDisabled
      setSupportMultipleWindows={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      onMessage={({ nativeEvent }) => {
        if (getOrigin(nativeEvent.url) === origin) onMessage?.(nativeEvent.data);
      }}
      onLoadStart={() => onLoadingChange?.(true)}
      onLoadEnd={({ nativeEvent }) => {
        endLoadLimit();
        onLoadingChange?.(false);
        if (!('code' in nativeEvent) && getOrigin(nativeEvent.url) === origin) onReady?.();
      }}
      onError={onFailed}
      onHttpError={({ nativeEvent }) => getOrigin(nativeEvent.url) === origin && onFailed?.()}
      onNavigationStateChange={onNavigate}
    />
  );
}
