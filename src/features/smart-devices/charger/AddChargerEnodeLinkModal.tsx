import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { buildSettings } from '@/config/buildSettings';
import { CAPTCHA_SITE } from '@/config/captcha';
import { i18nt } from '@/core/i18n';
import { createSlidePage } from '@/domain/cloud/human-check/captchaPages';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { WebArea } from '@/ui/web/WebArea';
import type { WebFrameHandle } from '@/ui/web/WebFrame';

const WIDTH = 300;
const check = { appKey: buildSettings.slideCheckKey ?? '', scene: 'nc_message_h5', onSuccess() {} };
const source = { html: createSlidePage(check, WIDTH), baseUrl: CAPTCHA_SITE };

/** Asks whether to link a car. The answer has no effect yet. */
export function AddChargerEnodeLinkModal({ visible, onCancel }: { visible: boolean; onCancel(): void }) {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const frame = useRef<WebFrameHandle>(null);
  const [page, setPage] = useState({ title: '', canGoBack: false });
  return (
    <CoverModalView visible={visible} onCancel={onCancel}>
      <SheetCard title={page.title} label={i18nt('device_add_charger_title')} onClose={onCancel}>
        {page.canGoBack && (
          <TouchableIconFont name="fanhui" label={i18nt('back')} onPress={() => frame.current?.goBack()} />
        )}
        <View style={[styles.page, { height: height * 0.7 }]}>
          <WebArea
            ref={frame}
            source={source}
            isOwnHostOnly
            onNavigate={({ title, canGoBack }) =>
              setPage((known) => ({ title: known.title || title, canGoBack }))
            }
            onMessage={(text) => text === 'close' && navigation.goBack()}
          />
        </View>
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden' } });
