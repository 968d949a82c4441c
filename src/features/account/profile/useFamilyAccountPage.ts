import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { getInsuranceUrl, getRechargeUrl } from '@/core/environment';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { checkIsCanShowInsurance } from '@/core/phone/appInfo';
import { checkIsInChinaByDataCenter } from '@/core/values/regions';
import { logoutApp } from '@/domain/account/session/signOut';
import { useFreshUser } from '@/domain/account/useFreshUser';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openLink } from '@/ui/web/openLink';

export function useFamilyAccountPage() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const user = useFreshUser();
  const dcKey = useAppSelector(({ dataCenter }) => dataCenter.key);
  const isInChina = checkIsInChinaByDataCenter(dcKey);
  const [isInsuranceAllowed, setInsuranceAllowed] = useState<boolean | null>(null);

  useEffect(() => {
    void checkIsCanShowInsurance().then(setInsuranceAllowed);
  }, []);

  /** The page is unknown if the app was started without a network. */
  const openPage = (url: string | null, title: TextKey) =>
    url ? openLink({ url, navigation, title: i18nt(title) }) : HudUtil.showNetAlert();

  return {
    user,
    /** Only offered in China. Null until the app's store is known. */
    isInsuranceAllowed: isInChina ? isInsuranceAllowed : null,
    async openTopUp() {
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_RESER_TEXT);
      await openPage(await getRechargeUrl({ userId: user.id, dcKey }), 'account_text42');
    },
    async openInsurance() {
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_INSUR_TEXT);
      await openPage(await getInsuranceUrl({ userId: user.id }), 'insurance_word_1');
    },
    async logout() {
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_SIGNOUT_BTN);
      const question = {
        title: i18nt('account_text7'),
        message: i18nt('account_text8'),
        confirmText: i18nt('account_text9'),
        isDanger: true,
      };
      if (!(await HudUtil.ask(question))) return;
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_QUIT_BTN);
      await logoutApp(dispatch);
    },
  };
}
