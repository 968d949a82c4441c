import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { CheckBox } from '@/ui/controls/CheckBox';
import { AgreementText } from '../start/AgreementText';

export interface AgreeProtocolBarProps {
  /** See `AgreementText`. */
  template?: string;
  hasQuotes?: boolean;
  protocolAgreed: boolean;
  onAgreeProtocolPress(isAgreed: boolean): void;
}

export function AgreeProtocolBar({
  template = i18nt('log_in_protocol_text'),
  hasQuotes,
  protocolAgreed,
  onAgreeProtocolPress,
}: AgreeProtocolBarProps) {
  const toggle = () => onAgreeProtocolPress(!protocolAgreed);
  const label = template.replace('X1X', i18nt('terms_of_use')).replace('X2X', i18nt('privacy_policy'));
  return (
    <View style={styles.bar}>
      <CheckBox isChecked={protocolAgreed} label={label} onPress={toggle} />
      <AgreementText
        template={template}
        hasQuotes={hasQuotes}
        preset="note"
        onPress={toggle}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
