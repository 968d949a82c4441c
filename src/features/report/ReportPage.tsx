import { useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PeriodType } from '../../config/enums';
import { i18nt } from '../../core/i18n';
import { navigateByRoot, wayTo } from '../../core/navigation/navigation';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { getTodayComponent } from '../../core/values/dates';
import { DeviceEmptyAddView, HouseDeletedView, NoFamilyView } from '../../domain/house/views/houseStates';
import { useAppSelector } from '../../store/hooks';
import { ChartLastViewedView } from '../../ui/charts/ChartLastViewedView';
import { DateBar } from '../../ui/dates/DateBar';
import { type DatePickerHandle, DatePickerModalView } from '../../ui/dates/DatePickerModalView';
import { DatePickerType } from '../../ui/dates/datePickerRules';
import { CoverModalView } from '../../ui/overlays/CoverModalView';
import { PullRefresh } from '../../ui/page/PullRefresh';
import { SafeAreaTopView } from '../../ui/page/safeArea';
import { FontSettingTipsView } from '../../ui/text/FontSettingTipsView';
import { SubText } from '../../ui/text/SubText';
import { ChartButtons } from './chart/ChartButtons';
import { ChartCard } from './chart/ChartCard';
import { ParameterPicker } from './chart/ParameterPicker';
import { AccumulateDataView } from './figures/AccumulateDataView';
import { PowerAnalysisView } from './figures/PowerAnalysisView';
import { useLastViewed } from './useLastViewed';
import { useReportPage } from './useReportPage';

/** What the sun brought: a chart to touch, where the power went, and the totals since the house was built. */
export function ReportPage() {
  const { appColor } = useUserInterfaceStyle();
  const page = useReportPage();
  const { report, houseId, isDeleted, isNoDevice } = page;
  const [isPicking, setPicking] = useState(false);
  const hasContent = houseId !== null && !isDeleted && !isNoDevice;

  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <SafeAreaTopView />
      <View style={styles.header}>
        <SubText preset="title" role="heading" style={styles.title}>
          {i18nt('report')}
        </SubText>
        {hasContent && (
          <ChartButtons
            report={report}
            onPickPress={() => setPicking(true)}
            onTurnPress={() => navigateByRoot('HorizontalChartPage')}
          />
        )}
      </View>
      {houseId === null && <NoFamilyView onStartPress={wayTo('AddHousePage', { isFromRegister: false })} />}
      {houseId !== null && isDeleted && <HouseDeletedView />}
      {houseId !== null && !isDeleted && isNoDevice && (
        <DeviceEmptyAddView
          onAdd={page.isAddDeviceEnable ? wayTo('AddLoggerGuidePage', { backTo: 'Home' }) : undefined}
          onLocal={wayTo('LocalControlTipsPage')}
        />
      )}
      {hasContent && <Content key={houseId} {...page} />}
      <CoverModalView visible={isPicking} onCancel={() => setPicking(false)}>
        <ParameterPicker
          parameters={report.offeredParameters}
          onConfirm={page.selectParameters}
          onClose={() => setPicking(false)}
        />
      </CoverModalView>
      <FontSettingTipsView />
    </View>
  );
}

const PICKERS: Partial<Record<PeriodType['key'], DatePickerType>> = {
  MONTH: DatePickerType.YEAR_MONTH,
  YEAR: DatePickerType.YEAR,
};

function Content({
  report,
  isFailed,
  isRefreshing,
  powerCards,
  accumulateList,
  retry,
  refresh,
}: ReturnType<typeof useReportPage>) {
  const { house, period, date, dateBar } = report;
  const { houseId, permission, info } = useAppSelector((state) => state.house);
  const lastViewed = useLastViewed(report.shownParameters);
  const datePicker = useRef<DatePickerHandle>(null);

  // Kept as they are while the chart below changes.
  const dates = useMemo(() => {
    const pickDate = () =>
      datePicker.current?.showPicker({
        mode: PICKERS[period.key] ?? DatePickerType.YEAR_MONTH_DAY,
        maxDate: getTodayComponent(house?.timezone),
        date,
      });
    return <DateBar {...dateBar} onDatePress={date ? pickDate : undefined} />;
  }, [dateBar, period, date, house?.timezone]);
  const openConfig = useMemo(
    () => wayTo('FamilyInformationPage', { houseId, permission, ...info }),
    [houseId, permission, info],
  );

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {dates}
      {lastViewed.isShown && (
        <ChartLastViewedView style={styles.bubble} onLastViewedPress={lastViewed.close} />
      )}
      <ChartCard report={report} isFailed={isFailed} onRetry={retry} />
      {powerCards.map((card) => (
        <PowerAnalysisView key={card.icon} card={card} />
      ))}
      <AccumulateDataView data={accumulateList} onConfigPress={openConfig} />
      <DatePickerModalView
        ref={datePicker}
        onConfirmPress={(picked) => 'year' in picked && dateBar.onDateChange(picked)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.l,
    paddingRight: space.xs,
    minHeight: 52,
  },
  title: { flex: 1 },
  content: { paddingHorizontal: space.l, paddingBottom: space.xl, gap: space.m },
  /** In a line of its own, so that it hides neither date nor values. */
  bubble: { position: 'relative', alignSelf: 'flex-start', marginBottom: -space.m },
});
