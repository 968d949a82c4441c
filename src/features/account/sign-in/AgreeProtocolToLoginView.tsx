import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { AgreementText } from '../start/AgreementText';

export interface AgreeProtocolToLoginViewProps {
  isVisible: boolean;
  /** See `AgreementText`. */
  title?: string;
  onCancelPress(): void;
  onAgreePress(): void;
}

/** Asks for the missing agreement before signing in. */
export const AgreeProtocolToLoginView = ({
  isVisible,
  title = i18nt('log_in_protocol_text1'),
  onCancelPress,
  onAgreePress,
}: AgreeProtocolToLoginViewProps) => (
  <CoverModalView visible={isVisible} onCancel={onCancelPress}>
    <SheetCard title={i18nt('notice_please')} onClose={onCancelPress}>
      <AgreementText template={title} tone="normal" />
      <SubmitButton title={i18nt('log_in_i_agreed')} onPress={onAgreePress} />
    </SheetCard>
  </CoverModalView>
);
