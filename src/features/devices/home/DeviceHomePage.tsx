import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DeviceHomeView } from '@/domain/device/home/DeviceHomeView';
import { FiguresCard } from '@/domain/device/home/FiguresCard';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { checkMayNeedSetUp } from '@/domain/device/model/gateways';
import { NoNetworkCard } from '@/domain/device/setup/NoNetworkCard';
import { PeriodChart } from '@/ui/charts';
import type { DeviceHome } from './useDeviceHome';

interface DeviceHomePageProps {
  home: DeviceHome;
  /** Replaces the figures and the day chart. */
  children?: ReactNode;
}

/** A device's home screen, with pull-to-refresh. */
export const DeviceHomePage = ({ home, children }: DeviceHomePageProps) => (
  <ValuesPage
    state={home.frame.state}
    time={home.frame.lastReportTime}
    timezone={home.frame.timezone}
    onRetry={home.reload}
    isRefreshing={home.isRefreshing}
    refresh={home.refresh}
    style={styles.page}
  >
    <DeviceHomeView {...home.frame}>
      {checkMayNeedSetUp(home.device) ? (
        <NoNetworkCard device={home.device} />
      ) : (
        (children ?? <DayCards {...home} />)
      )}
    </DeviceHomeView>
  </ValuesPage>
);

export const DayCards = ({ figures, isFresh, chart, frame }: DeviceHome) => (
  <>
    <FiguresCard figures={figures} isFresh={isFresh} isLoading={frame.state === 'loading'} />
    {chart && <PeriodChart {...chart} />}
  </>
);

// Keeps the name close to the back button.
const styles = StyleSheet.create({ page: { paddingTop: 0 } });
