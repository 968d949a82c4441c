import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { NavigationBarView, SettingsButton, StatisticsButton } from '@/domain/device/home/NavigationBarView';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { checkMayNeedSetUp } from '@/domain/device/model/gateways';
import type { DeviceListItem } from '@/domain/device/model/records';
import { type OrderInfo, StrategyType } from '@/domain/device/orders/model';
import { NoNetworkCard } from '@/domain/device/setup/NoNetworkCard';
import { OfflineLine } from '@/domain/device/status/OfflineLine';
import { HouseSky } from '@/domain/house/place/HouseSky';
import {
  type MicroStorageModalHandle,
  MicroStorageModalType,
  MicroStorageModalView,
} from '@/domain/micro-storage/MicroStorageModalView';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Switcher } from '@/ui/controls/Switcher';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { RefreshFooterView } from '@/ui/page/RefreshFooterView';
import { SafeAreaBottomView } from '@/ui/page/safeArea';
import { CommonLoadingView } from '@/ui/states/loading';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { StaleLine } from '@/ui/states/StaleLine';
import { SubText } from '@/ui/text/SubText';
import type { useOpenDevice } from './useOpenDevice';

interface SmartDeviceHomeViewProps {
  device: Partial<DeviceListItem>;
  home: ReturnType<typeof useOpenDevice>;
  orders: OrderInfo;
  showTime: string | null;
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
  showTime,
  gotoChart,
  gotoSetting,
  picture,
  children,
}: SmartDeviceHomeViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { reload, isRefreshing, refresh } = home;
  const { commStatus } = home.status;
  const state = checkMayNeedSetUp({ ...device, deviceStatus: commStatus.key }) ? 'noNetwork' : home.state;
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <HouseSky />
      <NavigationBarView title={parseDeviceShownName(device)} sn={device.deviceSn} status={commStatus}>
        <StatisticsButton onPress={gotoChart} />
        <SettingsButton onPress={gotoSetting} />
      </NavigationBarView>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
      >
        {state === 'loading' && <NoCardView isLoading tips={i18nt('refresh_loading')} />}
        {state === 'failed' && <DefaultPageError onRefresh={reload} />}
        {state === 'noNetwork' && <NoNetworkCard device={device} />}
        {(state === 'ready' || state === 'stale') && (
          <>
            <OfflineLine status={commStatus} time={home.reportTime} timezone={home.timezone} />
            {picture}
            <QuickRefresh home={home} orders={orders} />
            {children}
            {state === 'stale' && <StaleLine onRetry={reload} />}
            <RefreshFooterView refreshing={isRefreshing} refreshLabel={showTime ?? ''} />
          </>
        )}
        <SafeAreaBottomView />
      </ScrollView>
    </View>
  );
}

/** Starts the quick mode, which the device ends by itself. */
function QuickRefresh({ home, orders }: Pick<SmartDeviceHomeViewProps, 'home' | 'orders'>) {
  const tips = useRef<MicroStorageModalHandle>(null);
  const { isOffline, handleOpenQuickRefreshControlAction } = home;
  const isOn = !isOffline && orders.isOpenQuickRefresh;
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
  page: { flex: 1 },
  content: { flexGrow: 1, padding: space.l, paddingTop: space.s, gap: space.m },
  quick: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  quickTitle: { flexShrink: 1 },
});
