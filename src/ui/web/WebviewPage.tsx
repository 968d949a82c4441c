import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '@/core/navigation/params';
import { NavigationBack } from '../page/NavigationBack';
import { SafeAreaTopView } from '../page/safeArea';
import { WebArea } from './WebArea';
import type { WebFrameHandle } from './WebFrame';
import { WebGround } from './WebGround';

declare module '@/core/navigation/params' {
  interface RouteParams {
    WebviewPage: WebviewParams;
  }
}

export interface WebviewParams {
  /** Takes precedence over `url`. */
  html?: string;
  url?: string;
  /** Default: the document's title. */
  title?: string;
  headerShown?: boolean;
  /** Opens links to other hosts outside the app. For addresses that contain a secret. */
  isOwnHostOnly?: boolean;
  /** Runs after each load, but only on the site of `url`. Must not contain values. */
  javaScriptInvocatedAfterLoadEnd?: string;
  /** See `WebGround`. */
  needKeyboardAvoid?: boolean;
}

/** Adds margins and fonts to agreements, which come as plain paragraphs. */
const TEXT_LOOK = `<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 16px; font: 16px/1.6 system-ui, sans-serif; overflow-wrap: anywhere } img { max-width: 100% }</style>`;

/** Browser inside the app. Pages close it by posting "close". */
export function WebviewPage() {
  const navigation = useNavigation();
  const {
    html,
    url = '',
    title,
    headerShown = true,
    isOwnHostOnly,
    javaScriptInvocatedAfterLoadEnd,
    needKeyboardAvoid,
  } = useParams('WebviewPage');
  const frame = useRef<WebFrameHandle>(null);
  const [documentTitle, setDocumentTitle] = useState('');
  const [isReady, setReady] = useState(false);

  useLayoutEffect(() => {
    navigation.setOptions({ headerShown, title: title || documentTitle });
  }, [navigation, headerShown, title, documentTitle]);

  const begin = () => {
    // On Android a page that cannot be reached seems to load first.
    if (!frame.current) return;
    setReady(true);
    if (javaScriptInvocatedAfterLoadEnd) frame.current.run(javaScriptInvocatedAfterLoadEnd);
  };

  return (
    <WebGround needKeyboardAvoid={needKeyboardAvoid}>
      {!headerShown && <SafeAreaTopView />}
      <View style={styles.page}>
        <WebArea
          ref={frame}
          source={html ? { html: TEXT_LOOK + html } : { uri: url }}
          isOwnHostOnly={isOwnHostOnly}
          onReady={begin}
          onFailed={() => setReady(false)}
          onNavigate={(page) => {
            setDocumentTitle((first) => first || page.title);
            // The phone has lost the page, and loads it again.
            if (!page.url) setReady(false);
          }}
          onMessage={(text) => text === 'close' && navigation.goBack()}
        />
        {/* Pages without a header have a way back of their own, but only once they are there. */}
        {!headerShown && !isReady && <NavigationBack style={styles.back} />}
      </View>
    </WebGround>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The page must not jump when it disappears.
  back: { position: 'absolute' },
});
