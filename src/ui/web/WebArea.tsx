import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { isPageAddress } from '@/core/links';
import { pause } from '@/core/session';
import { useRetry } from '@/net/useRetry';
import { NoCardView } from '../states/NoCardView';
import { DefaultPageError } from '../states/PageScaffoldView';
import { WebFrame, type WebFrameProps } from './WebFrame';

/** Milliseconds until a loaded page has defined its functions. */
const SETTLING = 100;

/** Web page that fills a screen, with states for loading and failure. */
export function WebArea(props: Omit<WebFrameProps, 'onLoadingChange' | 'style'>) {
  const { source } = props;
  const isAllowed = 'html' in source || isPageAddress(source.uri);
  const [isLoading, setLoading] = useState(true);
  const [isFailed, setFailed] = useState(false);
  const begin = useCallback(() => {
    setLoading(true);
    setFailed(false);
  }, []);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  useRetry(failedAt, begin);
  if (isFailed || !isAllowed) return <DefaultPageError onRefresh={isAllowed ? begin : undefined} />;
  return (
    <>
      <WebFrame
        {...props}
        onLoadingChange={setLoading}
        onReady={() => {
          setFailedAt(null);
          void pause(SETTLING).then(props.onReady);
        }}
        onFailed={() => {
          setFailed(true);
          setFailedAt(Date.now());
          props.onFailed?.();
        }}
      />
      {isLoading && (
        <NoCardView
          isLoading
          tips={i18nt('webviewpage_1')}
          style={[StyleSheet.absoluteFill, styles.loading]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ loading: { pointerEvents: 'none' } });
