import { StyleSheet, View } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { getPunctuation, labelled } from '@/core/values/texts';
import { SubmitButton } from '@/ui/controls/buttons';
import { CheckBox } from '@/ui/controls/CheckBox';
import { Card, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { ConditionsCard } from './ConditionsCard';
import { describeCondition } from './cancellation';
import { useLogoutTipPage } from './useLogoutTipPage';

/** Explains what is lost with an account, and what has to be done first. */
export function LogoutTipPage() {
  const { isAgreed, toggleAgreed, openReminder, checkConditions } = useLogoutTipPage();
  const appName = i18nt('app_name');
  const agreement = i18nt('logout_account_tip_click_and_agree');
  const reminder = i18nt('logout_account_agreement');
  const { blank } = getPunctuation();

  return (
    <PageView
      footer={
        <SubmitButton
          preset="danger"
          title={i18nt('confirm_logout_account')}
          enable={isAgreed}
          onPress={checkConditions}
        />
      }
    >
      <SubText preset="title" role="heading">
        {interpolate(i18nt('logout_account_tip_title'), appName)}
      </SubText>
      <SectionTitle>{i18nt('logout_account_tip_section_title_1')}</SectionTitle>
      <Card style={styles.card}>
        <SubText>{interpolate(i18nt('logout_account_tip_section1_subtext_normal'), appName)}</SubText>
        <SubText preset="note" tone="warning">
          {i18nt('logout_account_tip_section1_sub_tip1')}
        </SubText>
      </Card>
      <SectionTitle>{labelled(i18nt('logout_account_tip_section_title_2'))}</SectionTitle>
      <ConditionsCard conditions={[describeCondition('exisitUserStationRel')]} />
      <View style={styles.agreement}>
        <CheckBox isChecked={isAgreed} label={agreement + blank + reminder} onPress={toggleAgreed} />
        <SubText preset="note" onPress={toggleAgreed} style={styles.sentence}>
          {agreement + blank}
          <TextLink preset="note" onPress={openReminder}>
            {reminder}
          </TextLink>
        </SubText>
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.xs },
  agreement: { flexDirection: 'row', alignItems: 'center' },
  sentence: { flex: 1 },
});
