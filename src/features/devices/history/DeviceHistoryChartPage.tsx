import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { PeriodChart } from '@/ui/charts';
import { ChartLastViewedView } from '@/ui/charts/ChartLastViewedView';
import { SubmitButton } from '@/ui/controls/buttons';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { PageView } from '@/ui/page/PageView';
import { DeviceParamPickerModalView } from './DeviceParamPickerModalView';
import { useDeviceHistoryChart } from './useDeviceHistoryChart';

/** Charts of a device's past values; the user picks which ones. */
export function DeviceHistoryChartPage() {
  const navigation = useNavigation();
  const page = useDeviceHistoryChart();
  const { deviceName, offered, canPick, selected, select, lastViewed, dateBar, chart } = page;
  const [isPicking, setPicking] = useState(false);
  useEffect(() => {
    navigation.setOptions({ title: deviceName || AppConfig.NO_DATA_SHOW });
  }, [navigation, deviceName]);

  const pick = () => {
    addFirebaseLogEvent('device_pick_history');
    setPicking(true);
  };
  return (
    <PageView isScrolling={false} style={styles.page}>
      <PeriodBar {...dateBar} />
      {lastViewed.isShown && (
        <ChartLastViewedView style={styles.bubble} onLastViewedPress={lastViewed.close} />
      )}
      <PeriodChart {...chart} layout="page" />
      <SubmitButton
        preset="secondary"
        icon="peizhi"
        title={i18nt('device_chart_param_1')}
        enable={canPick}
        onPress={pick}
      />
      <DeviceParamPickerModalView
        visible={isPicking}
        paramList={offered}
        selected={selected}
        onConfirmPress={(picked) => {
          setPicking(false);
          select(picked);
        }}
        onCancelPress={() => setPicking(false)}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: space.s },
  /** On a line of its own, so that it covers neither the date nor the values. */
  bubble: { position: 'relative', alignSelf: 'flex-start', marginBottom: -space.m },
});
