import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Answered } from '@/store/useAnswer';
import { DefaultPageError, DefaultPageLoading } from '../states/PageScaffoldView';
import { StaleLine } from '../states/StaleLine';
import { StaleContext } from '../states/staleness';
import { PageView, type PageViewProps } from './PageView';
import { PullRefresh } from './PullRefresh';

export interface AnswerPageProps<Data>
  extends Omit<PageViewProps, 'children' | 'isScrolling' | 'refreshControl'> {
  answer: Answered<Data>;
  /** Renders the data. */
  children(data: Data): ReactNode;
}

/** A page for the answer to one request. Shows when it is loading, failed or outdated. */
export function AnswerPage<Data>({ answer, style, children, ...page }: AnswerPageProps<Data>) {
  const { data, state, isRefreshing, refresh, retry } = answer;
  return (
    <PageView
      {...page}
      style={[styles.page, style]}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {state === 'loading' && <DefaultPageLoading />}
      {state === 'failed' && <DefaultPageError onRefresh={retry} />}
      <StaleContext value={state === 'stale'}>{data !== undefined && children(data)}</StaleContext>
      {state === 'stale' && <StaleLine onRetry={retry} />}
    </PageView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
