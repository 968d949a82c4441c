import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';
import { AgreementText } from './AgreementText';

export interface FirstTimeProtocolViewProps {
  isVisible: boolean;
  onAgreePress(): void;
  /** Ends the session, and closes the app if possible. */
  onExitPress(): void;
}

/** Sheet that can only be passed by accepting the terms and the privacy policy. */
export function FirstTimeProtocolView({ isVisible, onAgreePress, onExitPress }: FirstTimeProtocolViewProps) {
  const [isRefused, setRefused] = useState(false);
  const { height } = useWindowDimensions();
  const textStyle = [styles.text, { maxHeight: height * 0.4 }];
  return (
    <CoverModalView visible={isVisible}>
      {isRefused ? (
        <SheetCard key="refused" title={i18nt('notice_please')}>
          <ScrollView style={textStyle}>
            <AgreementText template={i18nt('protocol_tips0')} tone="normal" />
          </ScrollView>
          <SubmitButton title={i18nt('i_know')} onPress={() => setRefused(false)} />
          <CancelButton title={i18nt('exit')} onPress={onExitPress} />
        </SheetCard>
      ) : (
        <SheetCard key="asked" title={i18nt('protocol_tips4')}>
          <ScrollView style={textStyle} contentContainerStyle={styles.paragraphs}>
            <SubText tone="normal">{i18nt('protocol_tips1')}</SubText>
            <AgreementText template={i18nt('protocol_tips2')} tone="normal" />
            <AgreementText template={i18nt('protocol_tips3')} tone="normal" />
          </ScrollView>
          <SubmitButton title={i18nt('agree_to_continue')} onPress={onAgreePress} />
          <CancelButton title={i18nt('not_agree')} onPress={() => setRefused(true)} />
        </SheetCard>
      )}
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  text: { flexGrow: 0, marginBottom: space.s },
  paragraphs: { gap: space.s },
});
