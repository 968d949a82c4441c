import { useMemo } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { PeriodType } from '../../../config/enums';
import { useToday } from '../../../core/useToday';
import type { ZoneName } from '../../../core/values/dates';
import type { DeviceId } from '../../../domain/device/model/records';
import { type ChartValue, toChartParameters } from '../../../domain/device/statistics/cards';
import { transformPowerChartData } from '../../../domain/device/statistics/powerCurve';
import { useAnswer } from '../../../store/useAnswer';
import { PeriodChart } from '../../../ui/charts';

interface TodayPowerChartProps {
  deviceId: DeviceId;
  timezone?: ZoneName;
  value: ChartValue;
  /** Asks again whenever it changes. */
  revision: number;
}

/** The power of a device since midnight in the house's zone. */
export function TodayPowerChart({ deviceId, timezone, value, revision }: TodayPowerChartProps) {
  const today = useToday(timezone);
  const { data, state, retry } = useAnswer(
    `${deviceId} ${Object.values(today).join('-')} ${timezone}`,
    (ask) =>
      ask(EffectActions.REQUEST_MS_DEVICE_CHART, {
        deviceId,
        ...today,
        timezone,
        period: PeriodType.Day,
        parameterList: [value.key],
        dataTransfer: transformPowerChartData,
      }),
    { isKept: true, revision },
  );
  const parameters = useMemo(() => toChartParameters([value]), [value]);
  return (
    <PeriodChart
      period={PeriodType.Day}
      date={today}
      timezone={timezone}
      parameters={parameters}
      series={data}
      state={state}
      onRetry={retry}
      height={180}
    />
  );
}
