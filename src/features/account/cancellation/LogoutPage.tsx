import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { i18nt } from '../../../core/i18n';
import { navigateByMerge } from '../../../core/navigation/navigation';
import type { LogoutConditionResult } from '../../../domain/account/model';
import { SubmitButton } from '../../../ui/controls/buttons';
import { PageView } from '../../../ui/page/PageView';
import { useAssets } from '../../../ui/pictures/assets';
import { ResultHead } from '../../../ui/states/ResultHead';
import { ConditionsCard } from './ConditionsCard';
import { formatIllegalCondition } from './cancellation';
import { LogoutVerifyView } from './LogoutVerifyView';

/** Cancels the account, or says what has to be done before. */
export function LogoutPage() {
  const navigation = useNavigation();
  const { icon_failed } = useAssets();
  const { params } = useRoute<RouteProp<{ LogoutPage?: { conditionResult?: LogoutConditionResult } }>>();
  const result = params?.conditionResult;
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
