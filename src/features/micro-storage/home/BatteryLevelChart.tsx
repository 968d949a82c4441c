import { useMemo } from 'react';
import { PeriodType } from '@/config/enums';
import { UnitField } from '@/config/unitFields';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { UnitType } from '@/core/values/units';
import { transformMicroStorageDayChartData } from '@/domain/charts/deviceChartTransforms';
import { type TodayChartProps, useTodayChart } from '@/domain/device/charts/useTodayChart';
import { getChargeBands, getLevelColor } from '@/domain/micro-storage/home/levels';
import { type ChartParameter, PeriodChart } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { getHalfHourAxis } from '@/ui/charts/data/timeAxis';

const { BATTERY_STATE, BATTERY_LEVEL } = UnitField;
type Transform = typeof transformMicroStorageDayChartData;
const toAnswer = (...answer: Parameters<Transform>) => ({
  [BATTERY_LEVEL]: toChartSeries(transformMicroStorageDayChartData(...answer)),
});

/** A half-empty battery looks half empty. */
const LEVELS = { unit: '%', intervalList: [100, 50, 0], max: 100, min: 0, digits: 0, drawLabels: true };

/** Shows today's battery level, and when the battery was charged. */
export function BatteryLevelChart(device: TodayChartProps) {
  const { appColor } = useUserInterfaceStyle();
  const { series: data, ...chart } = useTodayChart(device, {
    parameterList: [BATTERY_STATE, BATTERY_LEVEL],
    dataTransfer: toAnswer,
  });
  const [series, timeAxis] = useMemo(() => {
    const level = data?.[BATTERY_LEVEL];
    const datas = (level?.datas ?? []).map((point) => ({
      ...point,
      color: appColor[getLevelColor(point)],
    }));
    const socConfig = getChargeBands(datas, appColor.chart_green_5);
    return [level && { [BATTERY_LEVEL]: { ...level, datas } }, { ...getHalfHourAxis(), socConfig }];
  }, [data, appColor]);
  const parameters = useMemo(
    (): ChartParameter[] => [
      {
        key: BATTERY_LEVEL,
        title: i18nt('device_micro_storage_43'),
        color: 'chart_green_5',
        unit: UnitType.PERCENT,
      },
    ],
    [],
  );
  return (
    <PeriodChart
      {...chart}
      kind="bar"
      period={PeriodType.Day}
      timezone={device.timezone}
      parameters={parameters}
      series={series}
      timeAxis={timeAxis}
      colorNames={[
        { title: i18nt('micro_storage_status_2'), color: 'chart_green_5' },
        { title: i18nt('micro_storage_status_3'), color: 'chart_red_4' },
        { title: i18nt('micro_storage_status_1'), color: 'chartA2A2A2' },
      ]}
      height={150}
      valueAxis={LEVELS}
    />
  );
}
