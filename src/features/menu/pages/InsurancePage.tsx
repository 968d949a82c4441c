import { StyleSheet } from 'react-native';
import { downloadPage } from '../../../config/documents';
import { i18nt, interpolate } from '../../../core/i18n';
import { useAssets } from '../../../ui/assets';
import { SubmitButton } from '../../../ui/buttons';
import { Card } from '../../../ui/Card';
import { space } from '../../../ui/layout';
import { PageView } from '../../../ui/PageView';
import { SubImage } from '../../../ui/SubImage';
import { SubText } from '../../../ui/SubText';
import { openLink } from '../../../ui/web/openLink';

/** In place of the offer itself, for the builds whose shop does not allow it. */
export function InsurancePage() {
  const { app_insurance_tips } = useAssets();
  const link = i18nt('insurance_word_4');
  return (
    <PageView>
      <Card style={styles.card}>
        <SubImage source={app_insurance_tips} style={styles.picture} />
        <SubText style={styles.text}>{interpolate(i18nt('insurance_word_3'), link)}</SubText>
        <SubmitButton title={link} onPress={() => openLink({ url: downloadPage })} />
      </Card>
    </PageView>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.l },
  picture: { width: 100, height: 100, alignSelf: 'center' },
  text: { textAlign: 'center' },
});
