import { useNavigation } from '@react-navigation/native';
import { i18nt } from '@/core/i18n';
import { navigateByMerge } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { LogoutConditionResult } from '@/domain/account/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { ResultHead } from '@/ui/states/ResultHead';
import { ConditionsCard } from './ConditionsCard';
import { formatIllegalCondition } from './cancellation';
import { LogoutVerifyView } from './LogoutVerifyView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    LogoutPage: { conditionResult?: LogoutConditionResult };
  }
}

/** Cancels the account, or says what has to be done first. */
export function LogoutPage() {
  const navigation = useNavigation();
  const { icon_failed } = useAssets();
  const params = useParams('LogoutPage');
  const result = params.conditionResult;
  if (result?.pass === true) return <LogoutVerifyView />;

  const conditions = formatIllegalCondition(result);
  return (
    <PageView
      footer={
        <SubmitButton
          title={i18nt('i_know')}
          onPress={() => navigateByMerge(navigation, 'FamilyAccountPage')}
        />
      }
    >
      <ResultHead
        picture={icon_failed}
        title={i18nt('logout_account_failed_title')}
        text={i18nt('logout_account_failed_reason_tip')}
      />
      {conditions.length > 0 && <ConditionsCard conditions={conditions} />}
    </PageView>
  );
}
