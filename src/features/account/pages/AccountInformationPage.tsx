import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { EventNameType } from '../../../config/EventNameType';
import type { RouteName } from '../../../config/routes';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { canOpen, navigateByMerge } from '../../../core/navigation';
import { useUserInterfaceStyle } from '../../../core/theme';
import { AvatarView } from '../../../ui/AvatarView';
import { SubmitButton } from '../../../ui/buttons';
import { RowsCard } from '../../../ui/Card';
import { MenuCellView } from '../../../ui/cells';
import { Glyph } from '../../../ui/Glyph';
import { radius, space } from '../../../ui/layout';
import { PageView } from '../../../ui/PageView';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { useAccountInformationPage } from './useAccountInformationPage';

export function AccountInformationPage() {
  const navigation = useNavigation();
  const { appColor } = useUserInterfaceStyle();
  const { user, regionName, changeAvatar } = useAccountInformationPage();

  const open = (route: RouteName, event: EventNameType, params?: Record<string, unknown>) => () => {
    addFirebaseLogEvent(event);
    navigateByMerge(navigation, route, params);
  };
  const { MINE_ACCOUNT_USER1_TEXT, MINE_ACCOUNT_PHONE1_TEXT, MINE_ACCOUNT_EMAIL1_TEXT } = EventNameType;
  const openNickname = open('ChangeNamePage', MINE_ACCOUNT_USER1_TEXT, { isChangeNickName: true });
  const openUserName = open('ChangeNamePage', MINE_ACCOUNT_USER1_TEXT, { isChangeNickName: false });
  const unbound = i18nt('account_text24');

  return (
    <PageView
      footer={
        canOpen('ExportUserInfoPage') && (
          <SubmitButton
            preset="text"
            title={i18nt('account_text15')}
            onPress={open('ExportUserInfoPage', EventNameType.MINE_ACCOUNT_EXPORT_BTN)}
          />
        )
      }
    >
      <SubTouchableOpacity aria-label={i18nt('account_text10')} onPress={changeAvatar} style={styles.avatar}>
        <AvatarView url={user.avatar} size={96} />
        <View style={[styles.badge, { backgroundColor: appColor.mainTheme, borderColor: appColor.bg_grey }]}>
          <Glyph name="bianji3" size={14} color={appColor.basic_white} />
        </View>
      </SubTouchableOpacity>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('account_text44')}
          rightValue={user.name}
          rightHint={unbound}
          onPress={openNickname}
        />
        <MenuCellView
          leftTitle={i18nt('account_text11')}
          rightValue={user.username}
          rightHint={unbound}
          onPress={openUserName}
        />
      </RowsCard>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('account_text12')}
          rightValue={
            user.phone &&
            [user.phoneAreaCode && `+${user.phoneAreaCode}`, user.phone].filter(Boolean).join(' ')
          }
          rightHint={unbound}
          onPress={open('ChangePhonePage', MINE_ACCOUNT_PHONE1_TEXT)}
        />
        <MenuCellView
          leftTitle={i18nt('account_text13')}
          rightValue={user.email}
          rightHint={unbound}
          onPress={open('ChangeEmailPage', MINE_ACCOUNT_EMAIL1_TEXT)}
        />
        <MenuCellView leftTitle={i18nt('account_text14')} rightValue={regionName} />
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
