import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space, TOUCH_SIZE } from '../../../core/theme/layout';
import type { DayPlanPeriod } from '../../../domain/device/micro-storage/plans/periods';
import { PlanSign } from '../../../domain/device/micro-storage/views/PlanSign';
import { PLAN_LOOKS } from '../../../domain/device/views/planPeriods';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { ExplainButton } from '../../../ui/forms/ExplainButton';
import { Icon } from '../../../ui/icons/Icon';
import { Card } from '../../../ui/page/Card';
import { SubText } from '../../../ui/text/SubText';
import type { TimeField } from './editing';
import { RangeField } from './RangeField';

export type PlanKind = 'CHARGING' | 'DISCHARGE';

interface PlanTimeRangeViewProps {
  planKey: PlanKind;
  timePlanList: DayPlanPeriod[];
  /** W, of ranges that have none of their own. */
  defaultPower: number;
  /** What this kind means, behind the question mark. */
  tips: string;
  onAddPress(): void;
  onDeletePress(index: number): void;
  onTimeItemPress(index: number, field: TimeField): void;
  onPowerItemPress(index: number, power: string): void;
}

/** When the battery charges, or when it discharges, and how strongly. */
export function PlanTimeRangeView({
  planKey,
  timePlanList,
  defaultPower,
  tips,
  onAddPress,
  onDeletePress,
  onTimeItemPress,
  onPowerItemPress,
}: PlanTimeRangeViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt(PLAN_LOOKS[planKey].title);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <PlanSign state={planKey} />
        <SubText preset="headline" role="heading" style={styles.title}>
          {title}
        </SubText>
        <ExplainButton title={title} text={tips} />
        <TouchableIconFont
          name="Abb-bliue"
          label={`${i18nt('ad_add')}: ${title}`}
          size={26}
          color={appColor.mainTheme}
          onPress={onAddPress}
          style={styles.add}
        />
      </View>
      {timePlanList.map((range, index) => {
        const power = String(range.power ?? defaultPower);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a range is known by its place alone
          <View key={index} style={styles.range}>
            <RangeField range={range} onPress={(field) => onTimeItemPress(index, field)} />
            <View style={styles.rest}>
              <SubTouchableOpacity
                aria-label={`${i18nt('device_micro_storage_cd_set_7')} ${power} W`}
                onPress={() => onPowerItemPress(index, power)}
                style={[styles.power, { backgroundColor: appColor.card_bg_2 }]}
              >
                <SubText>{`${power} W`}</SubText>
                <Icon name="spinner1zhankai" size={16} color={appColor.text_supplementary} />
              </SubTouchableOpacity>
              <TouchableIconFont
                name="delete-red"
                label={i18nt('delete')}
                size={20}
                color={appColor.text_supplementary}
                onPress={() => onDeletePress(index)}
              />
            </View>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The signs at the right end bring room of their own.
  card: { gap: space.s, paddingVertical: space.s, paddingRight: space.xs },
  head: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  add: { marginLeft: 'auto' },
  // In the largest text the power stands below the times.
  range: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingBottom: space.xs },
  rest: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  power: {
    flexGrow: 1,
    minWidth: 96,
    minHeight: TOUCH_SIZE + space.xs,
    paddingHorizontal: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderRadius: radius.card,
  },
});
