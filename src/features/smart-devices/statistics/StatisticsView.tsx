import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import type { PeriodType } from '@/config/enums';
import { useLazyState } from '@/core/useLazyState';
import type { DeviceId } from '@/domain/device/model/records';
import type { Statistics } from '@/domain/device/statistics/cards';
import { PeriodChart, type PeriodChartProps } from '@/ui/charts';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { PageView } from '@/ui/page/PageView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { useStatistics } from './useStatistics';

interface StatisticsViewProps {
  deviceId: DeviceId;
  statistics: Statistics;
  /** If set, the page scrolls down to this period's sums. */
  openedPeriod?: PeriodType;
}

const SCROLLS_AFTER_MS = 500;

/** A device's charts below the date that they share. A single one fills the page. */
export function StatisticsView({ deviceId, statistics, openedPeriod }: StatisticsViewProps) {
  const { bar, charts, isRefreshing, refresh } = useStatistics(deviceId, statistics, openedPeriod);
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    if (!openedPeriod) return;
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), SCROLLS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [openedPeriod]);

  return (
    <PageView
      scrollRef={scroll}
      style={styles.page}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <PeriodBar {...bar} />
      {charts.map((chart, place) => (
        <LaterChart
          key={chart.title ?? ''}
          chart={chart}
          frames={place + 1}
          layout={charts.length > 1 ? 'card' : 'page'}
        />
      ))}
    </PageView>
  );
}

/** Draws each chart one frame after the one above it, so that the page stays responsive. */
function LaterChart({
  chart,
  frames,
  layout,
}: {
  chart: PeriodChartProps;
  frames: number;
  layout: 'card' | 'page';
}) {
  const [shown = chart] = useLazyState(chart, frames);
  return <PeriodChart {...shown} layout={layout} height={180} style={layout === 'page' && styles.alone} />;
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: 8 },
  alone: { minHeight: 360 },
});
