import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { NavigationBarView, SettingsButton, StatisticsButton } from '@/domain/device/home/NavigationBarView';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { checkMayNeedSetUp } from '@/domain/device/model/gateways';
import type { OpenedDevice } from '@/domain/device/model/records';
import { type OrderInfo, StrategyType } from '@/domain/device/orders/model';
import { NoNetworkCard } from '@/domain/device/setup/NoNetworkCard';
import { OfflineLine } from '@/domain/device/status/OfflineLine';
import type { LastUpdateTimeInfo } from '@/domain/device/values/model';
import { HouseSky } from '@/domain/house/place/HouseSky';
import {
  type MicroStorageModalHandle,
  MicroStorageModalType,
  MicroStorageModalView,
} from '@/domain/micro-storage/MicroStorageModalView';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Switcher } from '@/ui/controls/Switcher';
import { RefreshFooterView } from '@/ui/page/RefreshFooterView';
import { CommonLoadingView } from '@/ui/states/loading';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { useIsStale } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';
import type { useOpenDevice } from './useOpenDevice';

interface SmartDeviceHomeViewProps {
  device: Partial<OpenedDevice>;
  home: ReturnType<typeof useOpenDevice>;
  orders: OrderInfo;
  lastUpdate: LastUpdateTimeInfo | null;
  gotoChart?(): void;
  gotoSetting?(): void;
  /** Picture of the device's function, shown above the quick mode. */
  picture: ReactNode;
  children: ReactNode;
}

/** The frame for home screens of devices that take orders and report live: meters and sockets. */
export function SmartDeviceHomeView({
  device,
  home,
  orders,
  lastUpdate,
  gotoChart,
  gotoSetting,
  picture,
  children,
}: SmartDeviceHomeViewProps) {
  const { reload, isRefreshing, refresh } = home;
  const { commStatus } = home.status;
  const state = checkMayNeedSetUp({ ...device, deviceStatus: commStatus.key }) ? 'noNetwork' : home.state;
  return (
    <ValuesPage
      header={
        <>
          <HouseSky />
          <NavigationBarView title={parseDeviceShownName(device)} sn={device.deviceSn} status={commStatus}>
            <StatisticsButton onPress={gotoChart} />
            <SettingsButton onPress={gotoSetting} />
          </NavigationBarView>
        </>
      }
      state={home.state}
      time={lastUpdate?.time}
      timezone={home.timezone}
      onRetry={reload}
      isRefreshing={isRefreshing}
      refresh={refresh}
      style={styles.content}
    >
      {state === 'loading' && <NoCardView isLoading tips={i18nt('refresh_loading')} />}
      {state === 'failed' && <DefaultPageError onRefresh={reload} />}
      {state === 'noNetwork' && <NoNetworkCard device={device} />}
      {(state === 'ready' || state === 'stale') && (
        <>
          <OfflineLine status={commStatus} time={lastUpdate?.time} timezone={home.timezone} />
          {picture}
          <QuickRefresh home={home} orders={orders} />
          {children}
          <RefreshFooterView refreshing={isRefreshing} refreshLabel={lastUpdate?.showTime ?? ''} />
        </>
      )}
    </ValuesPage>
  );
}

/** Starts the quick mode, which the device ends by itself. */
function QuickRefresh({ home, orders }: Pick<SmartDeviceHomeViewProps, 'home' | 'orders'>) {
  const tips = useRef<MicroStorageModalHandle>(null);
  const { isOffline, handleOpenQuickRefreshControlAction } = home;
  const isStale = useIsStale();
  const isOn = !isOffline && !isStale && orders.isOpenQuickRefresh;
  const title = i18nt('micro_storage_quick_refresh');
  if (!handleOpenQuickRefreshControlAction) return null;
  return (
    <View style={styles.quick}>
      {!isOffline && orders.desireFuncCode === StrategyType.QUICK_REFRESH.key && (
        <CommonLoadingView size={18} />
      )}
      <SubText preset="note" tone="normal" style={styles.quickTitle}>
        {title}
      </SubText>
      <TouchableIconFont
        name="Question"
        size={20}
        label={i18nt('quick_refresh_tips_16')}
        onPress={() => tips.current?.show(MicroStorageModalType.QUICK_REFRESH_TIPS)}
      />
      <Switcher
        on={isOn}
        label={title}
        disabled={isOffline}
        onPress={() => {
          if (!isOn) void handleOpenQuickRefreshControlAction();
        }}
      />
      <MicroStorageModalView ref={tips} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: space.s },
  quick: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  quickTitle: { flexShrink: 1 },
});
