import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { scaleSize } from '../../core/metrics';
import { useUserInterfaceStyle } from '../../core/theme';
import { radius, space } from '../../core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { SubText } from '../text/SubText';

export interface ChartSelectedDataViewProps {
  /** The half of the chart that does not hold the touched point. */
  position: 'left' | 'right';
  chartData: { date?: string; list: { title: string; value: string }[] };
  onClosePress(): void;
}

/** The values of the touched point, over the chart. */
export function ChartSelectedDataView({ position, chartData, onClosePress }: ChartSelectedDataViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View
      style={[styles.card, { left: position === 'left' ? '10%' : '60%', backgroundColor: appColor.black50 }]}
    >
      <SubText preset="caption" tone="inverse" shouldShowPlaceholder style={styles.date}>
        {chartData.date}
      </SubText>
      {chartData.list.map(({ title, value }) => (
        <SubText key={title} preset="caption" tone="inverse">{`${title} ${value}`}</SubText>
      ))}
      <SubTouchableOpacity
        aria-label={i18nt('close')}
        hitSlop={14}
        style={styles.close}
        onPress={onClosePress}
      >
        <Icon name="cancel" size={16} color={appColor.basic_white} />
      </SubTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: scaleSize(10),
    width: scaleSize(150),
    maxHeight: scaleSize(400),
    padding: space.s,
    gap: space.xs,
    borderRadius: radius.control,
  },
  date: { marginRight: space.l },
  close: { position: 'absolute', top: space.xs, right: space.xs },
});
