import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { ContactTextInput } from '../contact/ContactTextInput';
import { AgreeProtocolBar } from '../sign-in/AgreeProtocolBar';
import { AgreeProtocolToLoginView } from '../sign-in/AgreeProtocolToLoginView';
import { DataCenterView } from '../sign-in/DataCenterView';
import { GuestPageView } from '../sign-in/GuestPageView';
import { useRegisterAccountPage } from './useRegisterAccountPage';

const TITLES = { email: 'register_type_email', phone: 'register_type_phone' } as const;

export function RegisterAccountPage() {
  const page = useRegisterAccountPage();
  const { isEmailInput } = page.form;
  const { blank } = getPunctuation();
  const documents = ['X1X', i18nt('register_agreement_3'), 'X2X'].join(blank);
  return (
    <GuestPageView
      title={i18nt(TITLES[isEmailInput ? 'email' : 'phone'])}
      footer={
        <SubmitButton title={i18nt('register_account_4')} enable={page.isNextEnabled} onPress={page.goOn} />
      }
      otherWay={
        page.isPhoneRegister ? (
          <CancelButton title={i18nt(TITLES[isEmailInput ? 'phone' : 'email'])} onPress={page.switchMode} />
        ) : (
          // Keeps its place, so that the button above does not move when it comes.
          <View style={styles.otherWay} />
        )
      }
    >
      <DataCenterView />
      <ContactTextInput
        form={page.form}
        placeholder={i18nt(isEmailInput ? 'register_account_2' : 'register_account_3')}
        onSubmitEditing={page.goOn}
      />
      <AgreeProtocolBar
        template={i18nt('register_agreement_1') + blank + documents}
        hasQuotes
        protocolAgreed={page.isAgreed}
        onAgreeProtocolPress={page.setAgreed}
      />
      <AgreeProtocolToLoginView
        title={`${i18nt('register_agreement_5')}\n${documents}`}
        isVisible={page.isAgreementAsked}
        onCancelPress={() => page.setAgreementAsked(false)}
        onAgreePress={() => {
          page.setAgreementAsked(false);
          page.setAgreed(true);
        }}
      />
    </GuestPageView>
  );
}

const styles = StyleSheet.create({ otherWay: { height: TOUCH_SIZE + space.xs } });
