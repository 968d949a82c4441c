import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { FlatList, type ImageSourcePropType } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { FormPage } from '@/ui/forms/FormPage';
import { SearchInput } from '@/ui/forms/SearchInput';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { AccessTick } from './AccessTick';
import { DealerInfoView } from './DealerInfoView';

export interface DealerListItem {
  name: string;
  address?: string;
  avatar?: ImageSourcePropType;
  isChecked?: boolean;
}
declare module '@/core/navigation/params' {
  interface RouteParams {
    AgencyInfoPage: { dataList?: DealerListItem[]; title?: string };
  }
}

const NONE: DealerListItem[] = [];

/** List of sample dealers. The selection is not saved. */
export function AgencyInfoPage() {
  const { dataList = NONE, title } = useParams('AgencyInfoPage');
  return <Dealers key={JSON.stringify(dataList)} dataList={dataList} title={title} />;
}

function Dealers({ dataList, title }: { dataList: DealerListItem[]; title?: string }) {
  const navigation = useNavigation();
  const [dealers, setDealers] = useState(dataList);
  const [keyword, setKeyword] = useState('');
  const [autoMonitoring, setAutoMonitoring] = useState(true);
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const toggle = (dealer: DealerListItem) =>
    setDealers((all) =>
      all.map((each) => (each === dealer ? { ...each, isChecked: !each.isChecked } : each)),
    );
  return (
    <FormPage isScrolling={false} onSubmit={() => HudUtil.showToast(i18nt('debug_tips'))}>
      <SearchInput value={keyword} onChangeText={setKeyword} />
      <FlatList
        data={dealers.filter(({ name }) => name.toLowerCase().includes(keyword.toLowerCase()))}
        keyExtractor={(_dealer, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        ItemSeparatorComponent={HorizontalDivideLine}
        ListEmptyComponent={DefaultPageEmpty}
        renderItem={({ item }) => (
          <DealerInfoView
            title={item.name}
            address={item.address}
            avatar={item.avatar}
            checked={item.isChecked}
            onPress={() => toggle(item)}
          />
        )}
      />
      <AccessTick isOn={autoMonitoring} onPress={() => setAutoMonitoring(!autoMonitoring)} />
    </FormPage>
  );
}
