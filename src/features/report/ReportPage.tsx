import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, wayTo } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { NoHouse } from '@/domain/account/NoHouse';
import { DeviceEmptyAddView, HouseDeletedView } from '@/domain/house/current/houseStates';
import { TabHeader } from '@/domain/house/current/TabHeader';
import { useAppSelector } from '@/store/hooks';
import { PeriodChart } from '@/ui/charts';
import { ChartLastViewedView } from '@/ui/charts/ChartLastViewedView';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { FontSettingTipsView } from '@/ui/overlays/FontSettingTipsView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { StaleLine } from '@/ui/states/StaleLine';
import { ChartButtons } from './chart/ChartButtons';
import { ParameterPicker } from './chart/ParameterPicker';
import { useLastViewed } from './chart/useLastViewed';
import { AccumulateDataView } from './figures/AccumulateDataView';
import { PowerAnalysisView } from './figures/PowerAnalysisView';
import { useReportPage } from './useReportPage';

/** Report of a house: a chart, the distribution of the energy, and the totals since the house was commissioned. */
export function ReportPage() {
  const { appColor } = useUserInterfaceStyle();
  const page = useReportPage();
  const { report, houseId, isDeleted, isNoDevice } = page;
  const [isPicking, setPicking] = useState(false);
  const hasContent = houseId !== null && !isDeleted && !isNoDevice;

  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <SafeAreaTopView />
      <TabHeader title={i18nt('report')}>
        {hasContent && (
          <ChartButtons
            report={report}
            onPickPress={() => setPicking(true)}
            onTurnPress={() => navigateByRoot('HorizontalChartPage')}
          />
        )}
      </TabHeader>
      {houseId === null && <NoHouse />}
      {houseId !== null && isDeleted && <HouseDeletedView />}
      {houseId !== null && !isDeleted && isNoDevice && (
        <ScrollView contentContainerStyle={styles.content}>
          <DeviceEmptyAddView
            onAdd={page.isAddDeviceEnable ? wayTo('AddLoggerGuidePage', { backTo: 'Home' }) : undefined}
            onLocal={wayTo('LocalControlTipsPage')}
          />
        </ScrollView>
      )}
      {hasContent && <Content key={houseId} {...page} />}
      <CoverModalView visible={isPicking} onCancel={() => setPicking(false)}>
        <ParameterPicker
          parameters={report.offeredParameters}
          onConfirm={report.selectParameters}
          onClose={() => setPicking(false)}
        />
      </CoverModalView>
      <FontSettingTipsView canOpen={useAppSelector(({ dialogConfig }) => dialogConfig.isOver)} />
    </View>
  );
}

function Content({
  report,
  chart,
  isRefreshing,
  powerCards,
  retryCards,
  accumulateList,
  retryTotals,
  refresh,
}: ReturnType<typeof useReportPage>) {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const permission = useAppSelector(({ house }) => house.permission);
  const lastViewed = useLastViewed(report.selectedParameters);
  const openConfig = useMemo(
    () =>
      permission?.isEditHouseEnable ? wayTo('FamilyInformationPage', { houseId, permission }) : undefined,
    [houseId, permission],
  );

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <PeriodBar {...report.dateBar} />
      {lastViewed.isShown && (
        <ChartLastViewedView style={styles.bubble} onLastViewedPress={lastViewed.close} />
      )}
      <PeriodChart {...chart} height={250} />
      {retryCards && <StaleLine onRetry={retryCards} />}
      {powerCards.map((card) => (
        <PowerAnalysisView key={card.icon} card={card} />
      ))}
      <AccumulateDataView data={accumulateList} onRetry={retryTotals} onConfigPress={openConfig} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: space.l, paddingTop: space.m, paddingBottom: space.xl, gap: space.m },
  /** On its own line, so that it covers neither date nor values. */
  bubble: { position: 'relative', alignSelf: 'flex-start', marginBottom: -space.m },
});
