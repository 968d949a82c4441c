import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import { DeviceProtocolModalView } from '@/domain/device/consent/DeviceProtocolModalView';
import { NavigationBarView, SettingsButton, StatisticsButton } from '@/domain/device/home/NavigationBarView';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { NoNetworkCard } from '@/domain/device/setup/NoNetworkCard';
import { OfflineLine } from '@/domain/device/status/OfflineLine';
import { HouseSky } from '@/domain/house/place/HouseSky';
import {
  type MicroStorageModalHandle,
  MicroStorageModalType,
  MicroStorageModalView,
} from '@/domain/micro-storage/MicroStorageModalView';
import {
  type CdPlanConfirmModalHandle,
  CdPlanConfirmModalView,
} from '@/domain/micro-storage/views/CdPlanConfirmModalView';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { RefreshFooterView } from '@/ui/page/RefreshFooterView';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { BatteryLevelChart } from './BatteryLevelChart';
import { DailyValueNewView } from './DailyValueNewView';
import { DeviceSocketListModalView } from './DeviceSocketListModalView';
import { MicroStorageFlowDiagramView } from './MicroStorageFlowDiagramView';
import { useDeviceHomeMicroStorage } from './useDeviceHomeMicroStorage';
import { WorkModeView } from './WorkModeView';

type Home = ReturnType<typeof useDeviceHomeMicroStorage>;

/** Home screen of a battery unit: its energy flow, its mode and its battery level. */
export function DeviceHomeMicroStoragePage() {
  const home = useDeviceHomeMicroStorage();
  const { state, isRefreshing, refresh, reload } = home.answer;
  return (
    <>
      <ValuesPage
        header={
          <>
            <HouseSky />
            <NavigationBar {...home} />
          </>
        }
        state={state}
        time={home.reportTime}
        timezone={home.timezone}
        onRetry={reload}
        isRefreshing={isRefreshing}
        refresh={refresh}
        style={styles.content}
      >
        <Content {...home} />
      </ValuesPage>
      <DeviceProtocolModalView {...home.consent} />
    </>
  );
}

const NavigationBar = ({ deviceName, sn, status, gotoChart, gotoSetting }: Home) => (
  <NavigationBarView title={deviceName} sn={sn} status={status}>
    <StatisticsButton onPress={gotoChart} />
    <SettingsButton onPress={gotoSetting} />
  </NavigationBarView>
);

function Content(home: Home) {
  const tips = useRef<MicroStorageModalHandle>(null);
  const plan = useRef<CdPlanConfirmModalHandle>(null);
  const [isSocketListOpen, setSocketListOpen] = useState(false);
  const { workMode, deviceId, timezone } = home;
  const { state, reload, revision, isRefreshing } = home.answer;
  if (home.mayNeedSetUp) return <NoNetworkCard device={home.device} />;
  if (state === 'loading') return <NoCardView isLoading tips={i18nt('refresh_loading')} />;
  if (state === 'failed' || !workMode) return <DefaultPageError onRefresh={reload} />;
  return (
    <>
      <OfflineLine status={home.status} time={home.reportTime} timezone={timezone} />
      {home.setUpWifi && <NetNoticeView onPress={home.setUpWifi} />}
      <MicroStorageFlowDiagramView
        {...home.flow}
        workMode={workMode}
        onSocketCardPress={() => setSocketListOpen(true)}
        battery={{
          ...home.battery,
          refreshTipsPress: () => tips.current?.show(MicroStorageModalType.QUICK_REFRESH_TIPS),
          onHeatingPress: () =>
            tips.current?.show(MicroStorageModalType.HEATING_TIPS, home.getHeatingTitle()),
        }}
      />
      <WorkModeView
        workMode={workMode}
        periods={home.periods}
        plan={home.todayPlan}
        timezone={timezone}
        isChanging={home.isChangingMode}
        onPress={home.gotoChangeWorkMode}
        onPlanPress={() => plan.current?.show(home.todayPlan, home.priceList)}
      />
      <DailyValueNewView values={home.dailyValues} onPress={home.gotoWeekChart} />
      <BatteryLevelChart deviceId={deviceId} timezone={timezone} revision={revision} />
      <RefreshFooterView refreshing={isRefreshing} refreshLabel={home.showTime ?? ''} />
      <DeviceSocketListModalView
        visible={isSocketListOpen}
        sockets={home.sockets}
        onClose={() => setSocketListOpen(false)}
      />
      <MicroStorageModalView ref={tips} />
      <CdPlanConfirmModalView
        ref={plan}
        timezone={timezone}
        cofirm={i18nt('edit')}
        cancel={i18nt('close')}
        onCofirmPress={home.editPlan}
      />
    </>
  );
}

/** Reminder that mobile data are limited. A tap opens the Wi-Fi set-up. */
function NetNoticeView({ onPress }: { onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card onPress={onPress} style={styles.notice}>
      <Icon name="tongzhi" size={20} color={appColor.status_warning} />
      <SubText preset="note" style={styles.noticeText}>
        {i18nt('micro_storage_net_tips') + getPunctuation().blank}
        <SubText preset="note" tone="accent">
          {i18nt('device_detail_list_10')}
        </SubText>
      </SubText>
    </Card>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: space.s },
  notice: { flexDirection: 'row', gap: space.s, padding: space.m },
  noticeText: { flex: 1 },
});
