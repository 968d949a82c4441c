import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';

/** Explanation for builds without the native set-up: the device itself is fine. */
export function PhoneCannotView() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card style={styles.card}>
      <Icon name="tishi" color={appColor.status_warning} />
      <SubText style={styles.text}>{i18nt('own_phone_cannot_set_up')}</SubText>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.m },
  text: { flex: 1 },
});
