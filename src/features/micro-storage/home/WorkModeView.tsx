import { StyleSheet } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { parseCurrentDateTime, type ZoneName } from '@/core/values/dates';
import { parseShownDayTimeValue } from '@/core/values/dayTimes';
import {
  MicroStorageWorkMode,
  type MicroStorageWorkModeRow,
  type PlanState,
} from '@/domain/micro-storage/model';
import { HourBar } from '@/domain/micro-storage/plans/HourBar';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { PLAN_LOOKS } from '@/domain/micro-storage/plans/planLooks';
import type { CdPlan } from '@/domain/micro-storage/plans/week';
import { findChargingNowPeriod } from '@/domain/micro-storage/transforms';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { CommonLoadingView } from '@/ui/states/loading';
import { useIsStale } from '@/ui/states/staleness';
import { SubText, TextWeight } from '@/ui/text/SubText';

const NOW: Record<PlanState, TextKey> = {
  STATIC: 'micro_storage_static_ing',
  CHARGING: 'micro_storage_charge_ing',
  DISCHARGE: 'micro_storage_discharge_ing',
};

interface WorkModeViewProps {
  workMode: MicroStorageWorkModeRow;
  periods: DayPlanPeriod[] | null;
  /** The same periods as a group, for the bar. */
  plan?: CdPlan;
  timezone?: ZoneName;
  /** True until the unit has switched to its new mode. */
  isChanging: boolean;
  onPress?(): void;
  onPlanPress(): void;
}

/** Shows the mode of the unit and its current task. */
export function WorkModeView({
  workMode,
  periods,
  plan,
  timezone,
  isChanging,
  onPress,
  onPlanPress,
}: WorkModeViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const isStale = useIsStale();
  const isPlanned = workMode.key === MicroStorageWorkMode.ELEC_COST.key;
  return (
    <Card style={styles.card}>
      <SubTouchableOpacity disabled={!onPress} onPress={onPress} style={styles.head}>
        <SubText preset="headline" tone={isStale ? 'quiet' : undefined} style={styles.title}>
          {i18nt(workMode.title)}
        </SubText>
        {isChanging && <CommonLoadingView size={18} />}
        {onPress && <Icon name="right-into" size={20} color={appColor.text_supplementary} />}
      </SubTouchableOpacity>
      {isPlanned ? (
        <Plan periods={periods} plan={plan} timezone={timezone} onPlanPress={onPlanPress} />
      ) : (
        workMode.tips && <SubText preset="note">{i18nt(workMode.tips)}</SubText>
      )}
    </Card>
  );
}

function Plan({
  periods,
  plan,
  timezone,
  onPlanPress,
}: Pick<WorkModeViewProps, 'periods' | 'plan' | 'timezone' | 'onPlanPress'>) {
  const { appColor } = useUserInterfaceStyle();
  const current = findChargingNowPeriod(periods, timezone);
  if (!current) return <SubText preset="note">{i18nt('micro_storage_cd_plan_none')}</SubText>;
  const { startTime, endTime, type = 'STATIC' } = current;
  // "8:00 AM", but "08:00".
  const showTime = (time: string) => parseShownDayTimeValue(time).replace(/^0(?=.+M$)/, '');
  const range = [startTime, endTime].map(showTime).join(' - ');
  const { hour, minute } = parseCurrentDateTime(timezone);
  return (
    <>
      <SubTouchableOpacity onPress={onPlanPress} style={styles.now}>
        <SubText
          preset="figureSmall"
          weight={TextWeight.MEDIUM}
          color={type === 'STATIC' ? appColor.text_body : toInk(appColor[PLAN_LOOKS[type].color], appColor)}
        >
          {`${i18nt(NOW[type])}  ${range}`}
        </SubText>
      </SubTouchableOpacity>
      <HourBar {...plan} now={hour + minute / 60} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: space.xs },
  head: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
  now: { minHeight: TOUCH_SIZE, justifyContent: 'center', marginTop: -space.s, marginBottom: -space.xs },
});
