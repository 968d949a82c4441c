import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CAPTCHA_SITE } from '@/config/captcha';
import type { SlideCheckOptions, SlidePass } from '@/core/dialogs';
import { space } from '@/core/theme/layout';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import type { GlobalDialogProps } from '@/ui/overlays/GlobalDialog';
import { WebFrame } from '@/ui/web/WebFrame';
import { CheckCard } from './CheckCard';
import { createSlidePage, readMessage } from './captchaPages';

/** The slide captcha. It stays open after a failed slide, so that people can try again. */
export function AwscTipDialogView({ options, isVisible, close }: GlobalDialogProps<SlideCheckOptions>) {
  const width = Math.min(useWindowDimensions().width, 420) - 4 * space.xl;
  // Memoised, so that the page does not reload while someone slides.
  const html = useMemo(() => createSlidePage(options, width), [options, width]);

  const onMessage = (text: string) => {
    const answer = readMessage<SlidePass & { failCode: string; errorCode: string }>(text);
    if (!answer || !isVisible || !('status' in answer)) return;
    const { failCode, errorCode } = answer;
    if (answer.status && !failCode && !errorCode) {
      close();
      options.onSuccess?.(answer as SlidePass);
    } else {
      options.onError?.(errorCode, failCode);
    }
  };
  const cancel = () => {
    close();
    options.onCancel?.();
  };
  return (
    <CoverModalView visible={isVisible} position={ModalViewPostion.Center}>
      <CheckCard onClose={cancel}>
        <View style={styles.page}>
          <WebFrame source={{ html, baseUrl: CAPTCHA_SITE }} onMessage={onMessage} style={styles.frame} />
        </View>
      </CheckCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({ page: { height: 56 }, frame: { backgroundColor: 'transparent' } });
