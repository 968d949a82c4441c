import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { SubmitButton } from '@/ui/controls/buttons';
import { useWayBackGuard } from '@/ui/leaving/useWayBackGuard';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { ResultHead } from '@/ui/states/ResultHead';

const goToLogin = () => popToAndPushActionByRoot('Root', 'LoginPage');

export function ResetPasswordResultPage() {
  const { icon_success } = useAssets();
  const { isLate } = useParams('ResetPasswordResultPage');
  useWayBackGuard(true, goToLogin);
  return (
    <PageView
      isScrolling={false}
      footer={<SubmitButton title={i18nt('forgot_password_18')} onPress={goToLogin} />}
    >
      <ResultHead
        picture={icon_success}
        title={i18nt('forgot_password_16')}
        text={i18nt(isLate ? 'own_password_earlier' : 'forgot_password_17')}
        style={styles.result}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({ result: { flex: 1, justifyContent: 'center' } });
