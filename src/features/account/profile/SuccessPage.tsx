import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { navigateByMerge, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { OptionType, type SuccessPageParams } from '@/domain/account/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { useWayBackGuard } from '@/ui/leaving/useWayBackGuard';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { ResultHead } from '@/ui/states/ResultHead';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SuccessPage: SuccessPageParams;
  }
}

/** Confirms what was done. The page can only be left by its button. */
export function SuccessPage() {
  const navigation = useNavigation();
  const { title, content, btnText, optionType } = useParams('SuccessPage');
  const { icon_success } = useAssets();
  useWayBackGuard(true);

  const goOn = () => {
    if (optionType === OptionType.SendEmail) navigateByMerge(navigation, 'AccountInformationPage');
    else popToAndPushActionByRoot('Root', 'LoginPage');
  };
  return (
    <PageView isScrolling={false} footer={<SubmitButton title={btnText} onPress={goOn} />}>
      <ResultHead picture={icon_success} title={title} text={content} style={styles.result} />
    </PageView>
  );
}

const styles = StyleSheet.create({ result: { flex: 1, justifyContent: 'center' } });
