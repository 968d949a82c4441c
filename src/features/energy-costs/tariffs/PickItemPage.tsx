import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { SubmitButton } from '@/ui/controls/buttons';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { PageView } from '@/ui/page/PageView';
import { search } from './samples';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The choice is returned to the page of the house's rate under the name in `field`. */
    PickItemPage: {
      list: string[];
      selectItem?: string;
      pageTitle: string;
      field: 'location' | 'utilityName';
    };
  }
}

export function PickItemPage() {
  const { list, selectItem, pageTitle, field } = useParams('PickItemPage');
  const navigation = useNavigation();
  const [keyword, setKeyword] = useState('');
  const [chosen, setChosen] = useState(selectItem);
  useLayoutEffect(() => {
    navigation.setOptions({
      title: pageTitle,
      headerRight: () => (
        <SubmitButton
          preset="text"
          title={i18nt('save')}
          onPress={() => returnResult('tariff', { [field]: chosen }, 'SetElectricityTariffPolicyPage')}
        />
      ),
    });
  }, [navigation, pageTitle, field, chosen]);
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <ChoiceList
        rows={search(list, String, keyword)}
        getName={String}
        isSelected={(text) => text === chosen}
        keyword={keyword}
        onKeywordChange={setKeyword}
        onPick={setChosen}
      />
    </PageView>
  );
}
