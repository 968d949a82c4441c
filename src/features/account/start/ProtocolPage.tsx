import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { saveIsProtocolAgreed } from '@/domain/account/start-dialogs/startDialogMarks';
import { CancelButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';

export function ProtocolPage() {
  const agreeProtocol = () => {
    void saveIsProtocolAgreed();
    navigateByRoot('DataCenterListPage');
  };
  return (
    <PageView isScrolling={false} style={styles.page}>
      <CancelButton title={i18nt('agree_to_continue')} onPress={agreeProtocol} />
    </PageView>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
