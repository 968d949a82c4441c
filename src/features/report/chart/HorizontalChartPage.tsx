import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { useOnShow } from '@/core/useOnShow';
import { useAppDispatch } from '@/store/hooks';
import { PeriodChart } from '@/ui/charts';
import { DateBar } from '@/ui/dates/DateBar';
import { useBackKeyGuard } from '@/ui/leaving/useBackKeyGuard';
import { Mask } from '@/ui/overlays/Mask';
import { FullLandscapeView } from '@/ui/page/FullLandscapeView';
import { askStoreChartAgain } from '../slice';
import { useReport } from '../useReport';
import { ChartButtons } from './ChartButtons';
import { ParameterPicker } from './ParameterPicker';

/** Full-screen version of the report's chart. The report below loads the data for both. */
export function HorizontalChartPage() {
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // The report asks for newer values by itself only while nothing covers it.
  const renew = useCallback(
    (byItself: boolean) => byItself && dispatch(askStoreChartAgain(true)),
    [dispatch],
  );
  useOnShow(renew);
  const report = useReport();
  const [isPicking, setPicking] = useState(false);
  const closePicker = () => setPicking(false);
  useBackKeyGuard(isPicking, closePicker);
  return (
    <View style={[styles.page, { backgroundColor: appColor.card_bg_1 }]}>
      <FullLandscapeView>
        <View style={styles.bar}>
          <DateBar {...report.dateBar} isInline />
          <ChartButtons
            report={report}
            isFullScreen
            onPickPress={() => setPicking(true)}
            onTurnPress={navigation.goBack}
          />
        </View>
        <PeriodChart {...report.chart} layout="screen" />
        {isPicking && (
          <Mask onPress={closePicker} style={[StyleSheet.absoluteFill, styles.picker]}>
            <ParameterPicker
              isFullScreen
              parameters={report.offeredParameters}
              onConfirm={report.selectParameters}
              onClose={closePicker}
            />
          </Mask>
        )}
      </FullLandscapeView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: space.m,
    paddingTop: space.s,
  },
  picker: { justifyContent: 'flex-end' },
});
