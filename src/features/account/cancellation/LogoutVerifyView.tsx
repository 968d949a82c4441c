import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByMerge } from '@/core/navigation/navigation';
import { describePhone } from '@/domain/account/transforms';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { ResultHead } from '@/ui/states/ResultHead';
import { VerifyCodeTextInput } from '../contact/VerifyCodeTextInput';
import { useCancellation } from './useCancellation';

/** Last step: proves that the account is cancelled by its owner. */
export function LogoutVerifyView() {
  const navigation = useNavigation();
  const { icon_verification } = useAssets();
  const { contact, switchContact, passwordInput, codeInput, isEnabled, cancelAccount } = useCancellation();
  return (
    <PageView
      footer={
        <SubmitButton preset="danger" title={i18nt('complete')} enable={isEnabled} onPress={cancelAccount} />
      }
    >
      <ResultHead
        picture={icon_verification}
        title={i18nt('logout_account_verify_title')}
        text={i18nt('logout_account_allow_tip')}
      />
      <SectionTextInput
        title={i18nt('log_in_password')}
        placeholder={i18nt('logout_account_hint_password')}
        secureTextEntry
        autoComplete="current-password"
        {...passwordInput}
      />
      {contact ? (
        <SectionTextInput
          title={i18nt(contact.isEmailInput ? 'log_in_email' : 'log_in_phone')}
          value={contact.isEmailInput ? contact.account : describePhone(contact.account, contact.phonePrefix)}
          onChangeText={() => {}}
          editable={false}
          preset="search"
        />
      ) : (
        // Without phone and e-mail address there is nowhere to send a code.
        <RowsCard>
          <MenuCellView
            leftTitle={i18nt('account_text23')}
            onPress={() => navigateByMerge(navigation, 'ChangePhonePage')}
          />
          <MenuCellView
            leftTitle={i18nt('account_text21')}
            onPress={() => navigateByMerge(navigation, 'ChangeEmailPage')}
          />
        </RowsCard>
      )}
      <VerifyCodeTextInput placeholder={i18nt('logout_account_hint_verify_code')} {...codeInput} />
      {switchContact && (
        <SubmitButton
          preset="text"
          title={i18nt(
            contact?.isEmailInput
              ? 'logout_account_verify_switch_to_phone'
              : 'logout_account_verify_switch_to_email',
          )}
          onPress={switchContact}
          style={styles.switch}
        />
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({ switch: { alignSelf: 'flex-end', paddingHorizontal: 0 } });
