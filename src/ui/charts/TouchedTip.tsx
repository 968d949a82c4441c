import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { parseDateTimeShownValue, type ZoneName } from '@/core/values/dates';
import { SubText } from '../text/SubText';
import { SeriesName, TouchedValue } from './Legend';
import type { ChartParameter } from './records';
import type { Touched } from './touched';

interface TouchedTipProps {
  parameters: ChartParameter[];
  touched: Touched;
  timezone?: ZoneName;
}

/** Shows all values at the touched time beside it. */
export function TouchedTip({ parameters, touched, timezone }: TouchedTipProps) {
  const { appColor } = useUserInterfaceStyle();
  const time = useSyncExternalStore(touched.subscribe, touched.getTime);
  return (
    <View style={[styles.box, { backgroundColor: appColor.card_bg_tip }]}>
      <SubText preset="caption">
        {typeof time === 'number' ? parseDateTimeShownValue(time, timezone) : time}
      </SubText>
      {parameters.map((parameter) =>
        parameter.isHidden ? null : (
          <View key={parameter.key} style={styles.row}>
            <SeriesName parameter={parameter} />
            <TouchedValue parameter={parameter} touched={touched} />
          </View>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: space.m, gap: 2, borderRadius: radius.control, boxShadow: '0 2px 12px #1F252C33' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
});
