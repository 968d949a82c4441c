import { StyleSheet } from 'react-native';
import { downloadPage } from '@/config/documents';
import { i18nt, interpolate } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { openLink } from '@/ui/web/openLink';

/** Explanation for builds whose store does not allow the insurance itself. */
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
