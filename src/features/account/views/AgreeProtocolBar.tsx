import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { Glyph } from '../../../ui/Glyph';
import { space, TOUCH_SIZE } from '../../../ui/layout';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { AgreementText } from './AgreementText';

export interface AgreeProtocolBarProps {
  protocolAgreed: boolean;
  onAgreeProtocolPress(isAgreed: boolean): void;
}

export function AgreeProtocolBar({ protocolAgreed, onAgreeProtocolPress }: AgreeProtocolBarProps) {
  const { appColor } = useUserInterfaceStyle();
  const toggle = () => onAgreeProtocolPress(!protocolAgreed);
  const sentence = i18nt('log_in_protocol_text');
  return (
    <View style={styles.bar}>
      <SubTouchableOpacity
        role="checkbox"
        aria-checked={protocolAgreed}
        aria-label={sentence.replace('X1X', i18nt('terms_of_use')).replace('X2X', i18nt('privacy_policy'))}
        interval={0}
        onPress={toggle}
        style={styles.box}
      >
        <Glyph
          name={protocolAgreed ? 'checkon' : 'checkoff'}
          size={22}
          color={protocolAgreed ? appColor.mainTheme : appColor.text_tips}
        />
      </SubTouchableOpacity>
      <AgreementText template={sentence} preset="note" onPress={toggle} style={styles.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', marginLeft: -space.m },
  box: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
