import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { getIsSupportDebug } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { useKeyboard } from '@/ui/forms/useKeyboard';
import { Icon } from '@/ui/icons/Icon';
import { PageView } from '@/ui/page/PageView';
import { SkyView } from '@/ui/page/SkyView';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { SubText } from '@/ui/text/SubText';
import { PhoneAreaPicker } from '../contact/PhoneAreaPicker';
import { StartDialogs } from '../start/StartDialogs';
import { TopImage } from '../start/TopImage';
import { AgreeProtocolBar } from './AgreeProtocolBar';
import { AgreeProtocolToLoginView } from './AgreeProtocolToLoginView';
import { AuthTabBar } from './AuthTabBar';
import { AwscButton } from './AwscButton';
import { DataCenterView } from './DataCenterView';
import { DebugLinks } from './DebugLinks';
import { loginFields } from './loginFields';
import { useLoginPage } from './useLoginPage';

export function LoginPage() {
  const { appColor } = useUserInterfaceStyle();
  const { isKeyboardShow } = useKeyboard();
  const page = useLoginPage();
  const passwordInput = useRef<TextInput>(null);
  const { field } = page;

  return (
    <PageView>
      <SkyView />
      <SafeAreaTopView />
      {!isKeyboardShow && <TopImage share={0.4} />}
      <SubText preset="title" role="heading">
        {i18nt('log_in_welcome')}
      </SubText>
      {loginFields.length > 1 && (
        <AuthTabBar
          tabs={loginFields.map(({ title }) => i18nt(title))}
          selectedIndex={page.fieldIndex}
          onTabPress={page.changeMethod}
        />
      )}
      <DataCenterView onPress={page.gotoChangeDataCenter} />
      <SubTextInput
        key={field.key}
        placeholder={i18nt(field.title)}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
        LeftComponent={
          field.key === 'phone' ? (
            <PhoneAreaPicker {...page.phoneAreaPicker} />
          ) : (
            <Icon name={field.icon} size={18} color={appColor.text_tips} style={styles.icon} />
          )
        }
        {...page.accountInput}
      />
      <SubTextInput
        ref={passwordInput}
        placeholder={i18nt('log_in_password')}
        maxLength={AppConfig.INPUT.TEXT_PASSWORD_LENGTH_MAX}
        secureTextEntry
        clearVisible={false}
        autoComplete="current-password"
        returnKeyType="go"
        onSubmitEditing={page.submit}
        LeftComponent={<Icon name="login-mima" size={18} color={appColor.text_tips} style={styles.icon} />}
        {...page.passwordInput}
      />
      {page.isAwsc && <AwscButton checked={page.awscChecked} onPress={page.openCheck} />}
      <SubmitButton
        preset="text"
        title={i18nt('log_in_forgot_password')}
        onPress={page.gotoResetPassword}
        style={styles.forgot}
      />
      <AgreeProtocolBar
        protocolAgreed={page.isProtocolAgreed}
        onAgreeProtocolPress={page.changeProtocolAgreement}
      />
      <SubmitButton title={i18nt('log_in')} enable={page.isLoginButtonEnable} onPress={page.submit} />
      <View style={styles.ways}>
        <SubmitButton
          preset="textQuiet"
          title={i18nt('log_in_new_user') + getPunctuation().blank + i18nt('log_in_register')}
          onPress={page.gotoRegister}
          style={styles.register}
        />
        <SubmitButton preset="textQuiet" title={i18nt('local_mode_tite')} onPress={page.openLocalMode} />
      </View>
      {getIsSupportDebug() && <DebugLinks />}

      <AgreeProtocolToLoginView
        isVisible={page.isProtocolVisible}
        onCancelPress={() => page.changeProtocolVisible(false)}
        onAgreePress={page.agreeAndLogin}
      />
      <StartDialogs onAgree={() => page.changeProtocolAgreement(true)} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  icon: { marginRight: space.xs },
  forgot: { alignSelf: 'flex-end', paddingHorizontal: 0, marginVertical: -space.s },
  ways: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  register: { flexShrink: 1 },
});
