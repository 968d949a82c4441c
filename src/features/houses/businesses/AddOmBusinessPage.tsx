import { FlatList } from 'react-native';
import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { SearchInput } from '@/ui/forms/SearchInput';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { DefaultPageEmpty, DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { AccessTick } from './AccessTick';
import { DealerInfoView } from './DealerInfoView';
import { useAddOmBusinessPage } from './useAddOmBusinessPage';

/** Searches for a business of one kind that will maintain the current house. */
export function AddOmBusinessPage() {
  const page = useAddOmBusinessPage();
  const { keyword, search, rows, access } = page;
  const whenEmpty = {
    loading: <DefaultPageLoading />,
    failed: <DefaultPageError onRefresh={() => search(keyword)} />,
    ready: <DefaultPageEmpty />,
  };
  return (
    <FormPage isScrolling={false} canSubmit={page.canSave && rows !== null} onSubmit={page.save}>
      <SearchInput value={keyword} placeholder={i18nt('operation_service_12')} onChangeText={search} />
      {rows ? (
        <>
          <FlatList
            data={rows}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="handled"
            ItemSeparatorComponent={HorizontalDivideLine}
            ListEmptyComponent={whenEmpty[page.state]}
            renderItem={({ item }) => (
              <DealerInfoView
                title={item.name}
                logo={item.logo}
                keyword={keyword}
                checked={page.isExisting(item) || page.isSelected(item)}
                enable={!page.isExisting(item)}
                onPress={() => page.select(item)}
              />
            )}
          />
          {access && <AccessTick {...access} />}
        </>
      ) : (
        <SubText preset="note" tone="quiet">
          {i18nt('operation_service_13')}
        </SubText>
      )}
    </FormPage>
  );
}
