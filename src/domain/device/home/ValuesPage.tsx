import { PageView, type PageViewProps } from '@/ui/page/PageView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { StaleContext } from '@/ui/states/staleness';
import { AgeLine, type AgeLineProps } from '../status/AgeLine';

interface ValuesPageProps extends Omit<PageViewProps, 'footer' | 'refreshControl'>, AgeLineProps {
  /** State of the values. */
  state?: 'loading' | 'ready' | 'failed' | 'stale';
  isRefreshing: boolean;
  refresh(): void;
}

/**
 * A page with the values of a device. If they could not be updated, their age stands below what scrolls: everybody sees
 * it, and nothing moves under the finger.
 */
export const ValuesPage = ({
  state,
  time,
  timezone,
  onRetry,
  isRefreshing,
  refresh,
  ...page
}: ValuesPageProps) => (
  <StaleContext value={state === 'stale' || state === 'failed'}>
    <PageView
      {...page}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
      footer={state === 'stale' && <AgeLine time={time} timezone={timezone} onRetry={onRetry} />}
    />
  </StaleContext>
);
