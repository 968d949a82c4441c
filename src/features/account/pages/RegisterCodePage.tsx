import { i18nt, interpolate } from '../../../core/i18n';
import { SubText, TextWeight } from '../../../ui/SubText';
import { CountDownButton } from '../views/CountDownButton';
import { GuestPageView } from '../views/GuestPageView';
import { VercodeInputView } from '../views/VercodeInputView';
import { useRegisterCodePage } from './useRegisterCodePage';

export function RegisterCodePage() {
  const { isEmailInput, maskedAccount, errorText, codeInput, sending } = useRegisterCodePage();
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
