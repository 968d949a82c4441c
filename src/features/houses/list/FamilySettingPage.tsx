import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { StaleLine } from '@/ui/states/StaleLine';
import { FamilyListView } from './FamilyListView';
import { useFamilySettingPage } from './useFamilySettingPage';

/** All houses of the user: choose the current one, edit, remove and add. */
export function FamilySettingPage() {
  const { answer, houseList, isCurrent, choose, openInformation, remove, add } = useFamilySettingPage();
  const { noFamilyContentHouse } = useAssets();
  const { state, isRefreshing, refresh, retry } = answer;
  return (
    <PageView
      isScrolling={false}
      style={styles.page}
      footer={<SubmitButton icon="tianjiablack" title={i18nt('menu_house_list0')} onPress={add} />}
    >
      <FlatList
        data={answer.data === undefined ? [] : houseList}
        keyExtractor={({ houseId }) => String(houseId)}
        contentContainerStyle={styles.list}
        refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
        ListEmptyComponent={
          state === 'loading' ? (
            <DefaultPageLoading />
          ) : state === 'failed' ? (
            <DefaultPageError onRefresh={retry} />
          ) : (
            <NoCardView image={noFamilyContentHouse} tips={i18nt('start_create_my_family')} />
          )
        }
        ListFooterComponent={state === 'stale' ? <StaleLine onRetry={retry} /> : null}
        renderItem={({ item: house }) => (
          <FamilyListView
            item={house}
            isCurrent={isCurrent(house)}
            onPressHourse={() => choose(house)}
            onPressIcon={() => openInformation(house)}
            onPressDelete={() => remove(house)}
          />
        )}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  list: { flexGrow: 1, padding: space.l, gap: space.m },
});
