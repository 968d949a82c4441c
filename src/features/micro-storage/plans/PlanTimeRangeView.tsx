import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { PLAN_LOOKS } from '@/domain/micro-storage/plans/planLooks';
import { PlanSign } from '@/domain/micro-storage/views/PlanSign';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';
import { type RangeActions, RangesCard } from './RangesCard';

export type PlanKind = 'CHARGING' | 'DISCHARGE';

interface PlanTimeRangeViewProps extends RangeActions {
  planKey: PlanKind;
  timePlanList: DayPlanPeriod[];
  /** W, for ranges without their own power. */
  defaultPower: number;
  /** Explanation behind the question mark. */
  tips: string;
  onPowerItemPress(index: number, power: string): void;
}

/** Edits the times for charging or discharging, and their power. */
export function PlanTimeRangeView({
  planKey,
  timePlanList,
  defaultPower,
  tips,
  onPowerItemPress,
  ...actions
}: PlanTimeRangeViewProps) {
  const title = i18nt(PLAN_LOOKS[planKey].title);
  return (
    <RangesCard
      {...actions}
      title={title}
      sign={<PlanSign state={planKey} />}
      explanation={<ExplainButton title={title} text={tips} />}
      ranges={timePlanList}
      renderMore={(range, index) => {
        const power = String(range.power ?? defaultPower);
        return <PowerField power={power} onPress={() => onPowerItemPress(index, power)} />;
      }}
    />
  );
}

/** Width of a field with four digits. Shorter ones take it too, so that all ranges of a card wrap alike. */
const getPowerWidth = () => 3.8 * setFontSize(15) + 36;

function PowerField({ power, onPress }: { power: string; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      aria-label={`${i18nt('device_micro_storage_cd_set_7')} ${power} W`}
      onPress={onPress}
      style={[styles.power, { minWidth: getPowerWidth(), backgroundColor: appColor.card_bg_2 }]}
    >
      <SubText>{`${power} W`}</SubText>
      <Icon name="spinner1zhankai" size={16} color={appColor.text_supplementary} />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  power: {
    flexGrow: 1,
    minHeight: TOUCH_SIZE + space.xs,
    paddingHorizontal: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderRadius: radius.card,
  },
});
