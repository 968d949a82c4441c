import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius } from '@/core/theme/layout';
import { ConsumeDemandPeriodType } from '@/domain/micro-storage/model';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { SubText } from '@/ui/text/SubText';
import { type RangeActions, RangesCard } from '../plans/RangesCard';
import { LEVEL_COLORS, type Level } from './levels';

interface CdPlanTimeItemViewProps extends RangeActions {
  planKey: Level;
  timePlanList: DayPlanPeriod[];
  /** W */
  power: number;
}

/** Hours in which the house needs power at one level. */
export function CdPlanTimeItemView({ planKey, timePlanList, power, ...actions }: CdPlanTimeItemViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <RangesCard
      {...actions}
      title={i18nt(ConsumeDemandPeriodType[planKey].title)}
      sign={<View style={[styles.dot, { backgroundColor: appColor[LEVEL_COLORS[planKey]] }]} />}
      explanation={<SubText preset="note" tone="quiet">{`${power} W`}</SubText>}
      ranges={timePlanList}
    />
  );
}

const styles = StyleSheet.create({
  dot: { width: 12, height: 12, borderRadius: radius.round },
});
