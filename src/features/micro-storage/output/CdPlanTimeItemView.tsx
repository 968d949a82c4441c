import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space, TOUCH_SIZE } from '../../../core/theme/layout';
import { ConsumeDemandPeriodType } from '../../../domain/device/micro-storage/model';
import type { DayPlanPeriod } from '../../../domain/device/micro-storage/plans/periods';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import { Card } from '../../../ui/page/Card';
import { SubText } from '../../../ui/text/SubText';
import type { TimeField } from '../plans/editing';
import { RangeField } from '../plans/RangeField';
import { LEVEL_COLORS, type Level } from './demandChart';

interface CdPlanTimeItemViewProps {
  planKey: Level;
  timePlanList: DayPlanPeriod[];
  /** W */
  power: number;
  onAddPress(): void;
  onDeletePress(index: number): void;
  onTimeItemPress(index: number, field: TimeField): void;
}

/** When the house needs power at one of the levels. */
export function CdPlanTimeItemView({
  planKey,
  timePlanList,
  power,
  onAddPress,
  onDeletePress,
  onTimeItemPress,
}: CdPlanTimeItemViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt(ConsumeDemandPeriodType[planKey].title);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.dot, { backgroundColor: appColor[LEVEL_COLORS[planKey]] }]} />
        <SubText preset="headline" role="heading" style={styles.title}>
          {title}
        </SubText>
        <SubText preset="note" tone="quiet">{`${power} W`}</SubText>
        <TouchableIconFont
          name="Abb-bliue"
          label={`${i18nt('ad_add')}: ${title}`}
          size={26}
          color={appColor.mainTheme}
          onPress={onAddPress}
          style={styles.add}
        />
      </View>
      {timePlanList.map((range, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a range is known by its place alone
        <View key={index} style={styles.range}>
          <RangeField range={range} onPress={(field) => onTimeItemPress(index, field)} />
          <TouchableIconFont
            name="delete-red"
            label={i18nt('delete')}
            size={20}
            color={appColor.text_supplementary}
            onPress={() => onDeletePress(index)}
          />
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The signs at the right end bring room of their own.
  card: { gap: space.s, paddingVertical: space.s, paddingRight: space.xs },
  head: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 12, height: 12, borderRadius: radius.round },
  title: { flexShrink: 1 },
  add: { marginLeft: 'auto' },
  range: { flexDirection: 'row', alignItems: 'center', paddingBottom: space.xs },
});
