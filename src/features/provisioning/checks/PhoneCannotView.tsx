import { StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import { Icon } from '../../../ui/icons/Icon';
import { Card } from '../../../ui/page/Card';
import { SubText } from '../../../ui/text/SubText';

/** For builds without the maker's component: the device is none the worse for it. */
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
