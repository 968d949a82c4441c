import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EventNameType } from '@/config/EventNameType';
import { i18nt } from '@/core/i18n';
import { openCounted } from '@/core/navigation/openCounted';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { useAccountInformationPage } from './useAccountInformationPage';

const { MINE_ACCOUNT_USER1_TEXT, MINE_ACCOUNT_PHONE1_TEXT, MINE_ACCOUNT_EMAIL1_TEXT } = EventNameType;

export function AccountInformationPage() {
  const { appColor } = useUserInterfaceStyle();
  const { user, phone, regionName, changeAvatar } = useAccountInformationPage();
  // Unknown until the user is loaded.
  const unbound = user.id ? i18nt('account_text24') : AppConfig.NO_DATA_SHOW;

  return (
    <PageView
      footer={
        <SubmitButton
          preset="text"
          title={i18nt('account_text15')}
          onPress={openCounted('ExportUserInfoPage', EventNameType.MINE_ACCOUNT_EXPORT_BTN)}
        />
      }
    >
      <SubTouchableOpacity aria-label={i18nt('account_text10')} onPress={changeAvatar} style={styles.avatar}>
        <AvatarView url={user.avatar} size={96} />
        <View style={[styles.badge, { backgroundColor: appColor.mainTheme, borderColor: appColor.bg_grey }]}>
          <Icon name="bianji3" size={14} color={appColor.basic_white} />
        </View>
      </SubTouchableOpacity>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('account_text44')}
          rightValue={user.name}
          rightHint={unbound}
          onPress={openCounted('ChangeNamePage', MINE_ACCOUNT_USER1_TEXT, { isChangeNickName: true })}
        />
        <MenuCellView
          leftTitle={i18nt('account_text11')}
          rightValue={user.username}
          rightHint={unbound}
          onPress={openCounted('ChangeNamePage', MINE_ACCOUNT_USER1_TEXT, { isChangeNickName: false })}
        />
      </RowsCard>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('account_text12')}
          rightValue={phone}
          rightHint={unbound}
          onPress={openCounted('ChangePhonePage', MINE_ACCOUNT_PHONE1_TEXT)}
        />
        <MenuCellView
          leftTitle={i18nt('account_text13')}
          rightValue={user.email}
          rightHint={unbound}
          onPress={openCounted('ChangeEmailPage', MINE_ACCOUNT_EMAIL1_TEXT)}
        />
        <MenuCellView
          leftTitle={i18nt('account_text14')}
          rightValue={regionName}
          rightHint={AppConfig.NO_DATA_SHOW}
        />
      </RowsCard>
    </PageView>
  );
}

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center', marginVertical: space.s },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: space.s,
    borderWidth: 2,
    borderRadius: radius.round,
  },
});
