import { useMemo } from 'react';
import { PeriodType } from '@/config/enums';
import { type TodayChartProps, useTodayChart } from '@/domain/device/charts/useTodayChart';
import { type ChartValue, toChartParameters } from '@/domain/device/statistics/cards';
import { transformPowerChartData } from '@/domain/device/statistics/powerCurve';
import { PeriodChart } from '@/ui/charts';

/** The power of a device along the day. */
export function TodayPowerChart({ value, ...device }: TodayChartProps & { value: ChartValue }) {
  const chart = useTodayChart(device, {
    parameterList: [value.key],
    dataTransfer: transformPowerChartData,
  });
  const parameters = useMemo(() => toChartParameters([value]), [value]);
  return (
    <PeriodChart
      {...chart}
      period={PeriodType.Day}
      timezone={device.timezone}
      parameters={parameters}
      height={180}
    />
  );
}
