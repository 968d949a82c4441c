import { StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { popToAndPushActionByRoot } from '../../../core/navigation';
import { useAssets } from '../../../ui/assets';
import { SubmitButton } from '../../../ui/buttons';
import { PageView } from '../../../ui/PageView';
import { useBackKeyGuard } from '../../../ui/useBackKeyGuard';
import { ResultHead } from '../views/ResultHead';

const goToLogin = () => popToAndPushActionByRoot('Root', 'LoginPage');

export function ResetPasswordResultPage() {
  const { icon_success } = useAssets();
  useBackKeyGuard(true, goToLogin);
  return (
    <PageView
      isScrolling={false}
      footer={<SubmitButton title={i18nt('forgot_password_18')} onPress={goToLogin} />}
    >
      <ResultHead
        picture={icon_success}
        title={i18nt('forgot_password_16')}
        text={i18nt('forgot_password_17')}
        style={styles.result}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({ result: { flex: 1, justifyContent: 'center' } });
