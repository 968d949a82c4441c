import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Answered } from '../../store/useAnswer';
import { DefaultPageError, DefaultPageLoading } from '../states/PageScaffoldView';
import { StaleLine } from '../states/StaleLine';
import { PageView, type PageViewProps } from './PageView';
import { PullRefresh } from './PullRefresh';

export interface AnswerPageProps<Data>
  extends Omit<PageViewProps, 'children' | 'isScrolling' | 'refreshControl'> {
  answer: Answered<Data>;
  /** Draws what the answer says. */
  children(data: Data): ReactNode;
}

/** A page around one answer: says while it is on its way, when it cannot be had, and when it is no longer new. */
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
      {data !== undefined && children(data)}
      {state === 'stale' && <StaleLine onRetry={retry} />}
    </PageView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
