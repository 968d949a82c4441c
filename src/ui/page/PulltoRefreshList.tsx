import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { RefreshStateType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { CommonLoadingView } from '../states/loading';
import { SubText } from '../text/SubText';
import { PullRefresh } from './PullRefresh';

export interface PulltoRefreshListProps<Row>
  extends Omit<FlatListProps<Row>, 'refreshControl' | 'ListEmptyComponent' | 'ListFooterComponent'> {
  /** Controlled by the owner. The list never changes it. */
  refreshState: RefreshStateType;
  /** Called to load the first page. */
  onHeaderRefresh(): void;
  /** Called to load the next page: near the end of the list, or by a tap on the footer after a failure. */
  onFooterRefresh(): void;
  /** Shown while there are no rows. */
  emptyDataComponent: ReactElement;
}

const { Idle, HeaderRefreshing, FooterRefreshing, NoMoreData, Failure } = RefreshStateType;

/** A list that loads page by page and reloads when pulled down. */
export function PulltoRefreshList<Row>({
  refreshState,
  onHeaderRefresh,
  onFooterRefresh,
  emptyDataComponent,
  contentContainerStyle,
  ...rest
}: PulltoRefreshListProps<Row>) {
  const isBusy = refreshState === HeaderRefreshing || refreshState === FooterRefreshing;
  return (
    <FlatList
      onEndReachedThreshold={0.1}
      {...rest}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      refreshControl={
        <PullRefresh
          // Without rows, `emptyDataComponent` shows the loading state.
          refreshing={refreshState === HeaderRefreshing && Boolean(rest.data?.length)}
          onRefresh={() => !isBusy && onHeaderRefresh()}
        />
      }
      onEndReached={() => refreshState === Idle && rest.data?.length && onFooterRefresh()}
      ListEmptyComponent={emptyDataComponent}
      ListFooterComponent={
        rest.data?.length ? <Footer refreshState={refreshState} onRetry={onFooterRefresh} /> : null
      }
    />
  );
}

function Footer({ refreshState, onRetry }: { refreshState: RefreshStateType; onRetry(): void }) {
  if (refreshState === FooterRefreshing)
    return (
      <View style={styles.footer}>
        <CommonLoadingView size={16} />
        <SubText preset="caption">{i18nt('refresh_loading')}</SubText>
      </View>
    );
  if (refreshState === Failure)
    return (
      <SubTouchableOpacity onPress={onRetry} style={styles.footer}>
        <SubText preset="note" tone="accent" style={styles.text}>
          {i18nt('network_error_tips')}
        </SubText>
      </SubTouchableOpacity>
    );
  return (
    <View style={styles.footer}>
      {refreshState === NoMoreData && <SubText preset="caption">{i18nt('refresh_data_loaded')}</SubText>}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  footer: {
    minHeight: TOUCH_SIZE,
    padding: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  text: { textAlign: 'center' },
});
