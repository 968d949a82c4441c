import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { RoundingMode, showDecimalPoint, unitConvert } from '@/core/values/units';
import { SubText } from '@/ui/text/SubText';
import type { PlanState } from '../model';
import { HourBar, type HourBarProps } from '../plans/HourBar';
import type { DayPlanPeriod } from '../plans/periods';
import { calculateListHour, PLAN_LOOKS } from '../plans/planLooks';
import { PlanSign } from './PlanSign';

/** Formats durations like "1 hour" or "2.5 hours". */
export function showHours(periods?: DayPlanPeriod[]): string {
  const hours = calculateListHour(periods);
  const { value } = unitConvert({ value: hours, roundingMode: RoundingMode.HALF_UP });
  return `${showDecimalPoint(value ?? '')} ${i18nt(hours <= 1 ? 'home_hour' : 'home_hours')}`;
}

export interface CdPlanItemViewProps extends HourBarProps {
  isShowHourBar?: boolean;
  isShowCountData?: boolean;
  dischargeHidden?: boolean;
  staticHidden?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows one day of a battery's plan, and the hours in each state. */
export function CdPlanItemView({
  isShowHourBar = true,
  isShowCountData = true,
  dischargeHidden = false,
  staticHidden = false,
  containerStyle,
  ...plan
}: CdPlanItemViewProps) {
  const sums: { state: PlanState; periods?: DayPlanPeriod[]; isHidden?: boolean }[] = [
    { state: 'CHARGING', periods: plan.chargeList },
    { state: 'DISCHARGE', periods: plan.disChargeList, isHidden: dischargeHidden },
    { state: 'STATIC', periods: plan.staticList, isHidden: staticHidden },
  ];
  return (
    <View style={[styles.view, containerStyle]}>
      {isShowHourBar && <HourBar {...plan} />}
      {isShowCountData && (
        <View style={styles.sums}>
          {sums
            .filter(({ isHidden }) => !isHidden)
            .map(({ state, periods }) => (
              <View key={state} style={styles.sum}>
                <PlanSign state={state} size={20} />
                <View style={styles.texts}>
                  <SubText preset="caption" tone="normal">
                    {i18nt(PLAN_LOOKS[state].title)}
                  </SubText>
                  <SubText preset="figureSmall">{showHours(periods)}</SubText>
                </View>
              </View>
            ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: space.m },
  sums: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.m },
  sum: { flexDirection: 'row', gap: space.s, flexShrink: 1 },
  texts: { flexShrink: 1 },
});
