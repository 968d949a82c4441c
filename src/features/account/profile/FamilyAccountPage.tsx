import { StyleSheet, View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { i18nt } from '@/core/i18n';
import { openCounted } from '@/core/navigation/openCounted';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { Icon } from '@/ui/icons/Icon';
import { Card, RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { SubText } from '@/ui/text/SubText';
import { useFamilyAccountPage } from './useFamilyAccountPage';

export function FamilyAccountPage() {
  const { appColor } = useUserInterfaceStyle();
  const { user, isInsuranceAllowed, openTopUp, openInsurance, logout } = useFamilyAccountPage();

  const insurance = isInsuranceAllowed ? (
    <MenuCellView leftIcon="verify" leftTitle={i18nt('insurance_word_1')} onPress={openInsurance} />
  ) : (
    <MenuCellView
      leftIcon="verify"
      leftTitle={i18nt('insurance_word_2')}
      onPress={openCounted('InsurancePage', EventNameType.MINE_ACCOUNT_INSUR_TEXT)}
    />
  );

  return (
    <PageView footer={<SubmitButton preset="dangerQuiet" title={i18nt('account_text7')} onPress={logout} />}>
      <Card
        onPress={openCounted('AccountInformationPage', EventNameType.MINE_ACCOUNT_ACINFOR_TEXT)}
        style={styles.person}
      >
        <AvatarView url={user.avatar} size={56} />
        <View style={styles.names}>
          <SubText preset="headline" shouldShowPlaceholder>
            {user.name || user.username || user.email || user.phone}
          </SubText>
          <SubText preset="note" tone="quiet">
            {i18nt('account_text2')}
          </SubText>
        </View>
        <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />
      </Card>
      <RowsCard>
        <MenuCellView
          leftIcon="login-mima"
          leftTitle={i18nt('account_text6')}
          onPress={openCounted('ChangePasswordPage', EventNameType.MINE_ACCOUNT_CHPAS_TEXT)}
        />
        <MenuCellView
          leftIcon="shanchu"
          leftTitle={i18nt('account_text3')}
          onPress={openCounted('LogoutTipPage', EventNameType.MINE_ACCOUNT_ACCAN_TEXT)}
        />
      </RowsCard>
      <RowsCard>
        <MenuCellView leftIcon="proceed_cumu" leftTitle={i18nt('account_text42')} onPress={openTopUp} />
        {isInsuranceAllowed !== null && insurance}
      </RowsCard>
    </PageView>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  names: { flex: 1, gap: space.xs },
});
