import { StyleSheet, View } from 'react-native';
import { CAPTCHA_SITE } from '@/config/captcha';
import type { GoogleCheckOptions } from '@/core/dialogs';
import { WebFrame } from '@/ui/web/WebFrame';
import { createGooglePage, readMessage } from './captchaPages';

/** What a check tells: first that it could begin, then its token or the code of a failure. */
export interface GoogleStep {
  isReady?: boolean;
  response?: string;
  code?: number;
  detail?: unknown;
}
export interface GoogleClientProps {
  options: GoogleCheckOptions;
  onStep(step: GoogleStep): void;
}

/** Runs one check with Google's script, in a hidden page. */
export function GooglePage({ options, onStep }: GoogleClientProps) {
  return (
    <View style={styles.hidden} aria-hidden>
      <WebFrame
        source={{ html: createGooglePage(options), baseUrl: CAPTCHA_SITE }}
        onMessage={(text) => onStep(readMessage<GoogleStep>(text) ?? {})}
        onFailed={() => onStep({ code: -1, detail: 'page' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0, overflow: 'hidden' },
});
