import { i18nt, interpolate } from '@/core/i18n';
import { useAnnouncement } from '@/ui/text/announce';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { CountDownButton } from '../contact/CountDownButton';
import { GuestPageView } from '../sign-in/GuestPageView';
import { useRegisterCodePage } from './useRegisterCodePage';
import { VercodeInputView } from './VercodeInputView';

export function RegisterCodePage() {
  const { isEmailInput, maskedAccount, errorText, codeInput, sending } = useRegisterCodePage();
  useAnnouncement(errorText);
  const [before, after] = i18nt('register_code_3').split('XX');
  return (
    <GuestPageView title={i18nt(isEmailInput ? 'register_code_1' : 'register_code_2')}>
      <SubText tone="normal">
        {before}
        <SubText weight={TextWeight.MEDIUM}>{maskedAccount}</SubText>
        {after}
      </SubText>
      <VercodeInputView {...codeInput} />
      {errorText && (
        <SubText preset="note" tone="danger" role="alert">
          {errorText}
        </SubText>
      )}
      <CountDownButton
        startLaunch
        changeWithCount={(secondsLeft) => interpolate(i18nt('register_code_4'), secondsLeft)}
        beginText={i18nt('register_code_5')}
        endText={i18nt('register_code_5')}
        style={{ alignSelf: 'center', maxWidth: '100%' }}
        {...sending}
      />
    </GuestPageView>
  );
}
