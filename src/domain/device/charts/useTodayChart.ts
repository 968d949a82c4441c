import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { useToday } from '@/core/useToday';
import type { ZoneName } from '@/core/values/dates';
import type { Ask } from '@/store/effects';
import { useAnswer } from '@/store/useAnswer';
import type { DeviceId } from '../model/records';

export interface TodayChartProps {
  deviceId: DeviceId;
  timezone?: ZoneName;
  /** Reloads when it changes. */
  revision: number;
}
type Question = Pick<Ask<typeof EffectActions.REQUEST_MS_DEVICE_CHART>, 'parameterList' | 'dataTransfer'>;

/** Loads the values that a device has measured since midnight in the house's time zone. */
export function useTodayChart({ deviceId, timezone, revision }: TodayChartProps, question: Question) {
  const date = useToday(timezone);
  const { data, state, retry } = useAnswer(
    `${deviceId} ${Object.values(date).join('-')} ${timezone}`,
    (ask) =>
      ask(EffectActions.REQUEST_MS_DEVICE_CHART, {
        deviceId,
        ...date,
        timezone,
        period: PeriodType.Day,
        ...question,
      }),
    { isKept: true, revision },
  );
  return { date, series: data, state, onRetry: retry };
}
