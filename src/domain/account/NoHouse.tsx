import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { wayTo } from '@/core/navigation/navigation';
import { NoFamilyView } from '@/domain/house/current/houseStates';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { useHouseSearch } from './useHouseList';

/**
 * Content of a tab without a current house. Invites people to create their first one only if they really have
 * none.
 */
export function NoHouse({ whileLooking = <DefaultPageLoading /> }: { whileLooking?: ReactNode }) {
  const { state, outage, isRefreshing, refresh, retry } = useHouseSearch(true);
  if (state === 'loading') return whileLooking;
  if (state === 'failed') return <DefaultPageError tips={outage && i18nt(outage)} onRefresh={retry} />;
  return (
    // Pull to refresh: someone may have shared a house meanwhile.
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <NoFamilyView onStartPress={wayTo('AddHousePage', { isFromRegister: false })} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
