import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { getAccountLogoutIntroduceByLocal } from '@/core/documents';
import { i18nt } from '@/core/i18n';
import { navigateByMerge } from '@/core/navigation/navigation';
import { withFailureTold } from '@/net/client';
import { useAppSelector, useAsk } from '@/store/hooks';
import { openLink } from '@/ui/web/openLink';

export function useLogoutTipPage() {
  const navigation = useNavigation();
  const ask = useAsk();
  const userId = useAppSelector(({ user }) => user.id);
  const [isAgreed, setAgreed] = useState(false);

  return {
    isAgreed,
    toggleAgreed: () => setAgreed(!isAgreed),
    openReminder() {
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_ACCANRE_TEXT);
      const url = getAccountLogoutIntroduceByLocal();
      void openLink({ url, navigation, title: i18nt('logout_account_agreement') });
    },
    async checkConditions() {
      const answer = await ask(EffectActions.REQUEST_CHECK_LOGOUT_CONDITION, {
        userId: userId ?? '',
        isShowLoading: true,
        ...withFailureTold,
      });
      if (answer?.isSuccess) navigateByMerge(navigation, 'LogoutPage', { conditionResult: answer.data });
    },
  };
}
