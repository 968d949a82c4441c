import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { SkyView } from '@/ui/page/SkyView';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { SubText } from '@/ui/text/SubText';
import { FirstTimeProtocolView } from './FirstTimeProtocolView';
import { TopImage } from './TopImage';
import { usePrivacyDialogHooks } from './useStartDialogs';

/** First screen of the app: the terms, then the country, which decides where the user's data are stored. */
export function AreaGuidePage() {
  const [isAgreed, setAgreed] = useState(false);
  const { handleAgreeProtocolButtonPress, handleExitAppButtonPress } = usePrivacyDialogHooks();
  return (
    <PageView
      style={styles.page}
      footer={
        <SubmitButton
          title={i18nt('sure')}
          onPress={() => navigateByRoot('DataCenterListPage', { next: 'LoginPage' })}
        />
      }
    >
      <SkyView />
      <SafeAreaTopView />
      <View style={styles.picture}>
        <TopImage share={0.8} />
      </View>
      <SubText preset="display" role="heading">
        {i18nt('area_text1')}
      </SubText>
      <SubText tone="normal">{i18nt('area_text2')}</SubText>
      <FirstTimeProtocolView
        isVisible={!isAgreed}
        onAgreePress={() => {
          setAgreed(true);
          void handleAgreeProtocolButtonPress(false);
        }}
        onExitPress={() => void handleExitAppButtonPress(false)}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { flexGrow: 1, justifyContent: 'center', paddingVertical: space.xl },
});
