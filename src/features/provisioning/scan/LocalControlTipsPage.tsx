import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import type { Navigation } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { DeviceId } from '@/domain/device/model/records';
import { handleLocalMode } from '@/domain/device/nearby/localMode';
import { useAppSelector } from '@/store/hooks';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** `useId`: user who signed in only for the local connection. */
    LocalControlTipsPage: { useId?: DeviceId };
  }
}

/** Explains the connection to a device without a network, and starts it. */
export function LocalControlTipsPage() {
  const { useId } = useParams('LocalControlTipsPage');
  const navigation = useNavigation<Navigation>();
  const userId = useAppSelector(({ user }) => user.id) || useId;
  return (
    <PageView
      footer={
        <SubmitButton
          title={i18nt('local_mode_tips_3')}
          onPress={() => handleLocalMode({ navigation, userId })}
        />
      }
    >
      <SubText preset="title" role="heading">
        {i18nt('local_mode_tite')}
      </SubText>
      <SubText tone="normal">{i18nt('local_mode_tips_2')}</SubText>
      <SubImage source={useAssets().ic_local_mode_tips} style={styles.picture} resizeMode="contain" />
    </PageView>
  );
}

const styles = StyleSheet.create({ picture: { width: 275, height: 275, alignSelf: 'center' } });
