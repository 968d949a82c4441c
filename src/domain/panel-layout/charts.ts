import { PeriodType } from '@/config/enums';
import { i18nt, type TextKey } from '@/core/i18n';
import { addDays, type DateComponent, getZeroClockTimestamp, type ZoneName } from '@/core/values/dates';
import { toNumber } from '@/core/values/json';
import { type UnitLadder, UnitType } from '@/core/values/units';
import { generateParametersOfChart } from '@/domain/charts/layoutQuestion';
import { buildPlantOriginChartData } from '@/domain/charts/plantCharts';
import type { DeviceId } from '@/domain/device/model/records';
import { failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { ChartAnswer, ChartParameter } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import {
  type GenerationQuestion,
  getDeviceGenerationOfSystemLayout,
  getPlantChartDataForGenValue,
  getPlantChartDataForPower,
  getPlantSystemLayoutDailyData,
} from './api';
import type { DaySequence } from './overlay';
import type { DeviceGenerationValue, LayoutPowerPoint, LayoutPowerSequence } from './readPlan';

/** Loads the chart below the plan, with the devices' values at its points. */

const parameter = (key: string, title: TextKey, unit: UnitLadder) => (): ChartParameter[] => [
  { key, title: i18nt(title), unit, color: 'chart_cyan1' },
];
const { POWER, ENERGY } = UnitType;
export const listPlantSystemLayoutDayParameterType = parameter(
  'generationPower',
  'param_generation_power',
  POWER,
);
export const listPlantSystemLayoutMonthParameterType = parameter(
  'generationValue',
  'param_day_generation_value',
  ENERGY,
);
export const listPlantSystemLayoutYearParameterType = parameter(
  'generationValue',
  'param_month_generation_value',
  ENERGY,
);
export const listPlantSystemLayoutTotalParameterType = parameter(
  'generationValue',
  'param_year_generation_value',
  ENERGY,
);

const PARAMETERS: Partial<Record<PeriodType['key'], () => ChartParameter[]>> = {
  DAY: listPlantSystemLayoutDayParameterType,
  MONTH: listPlantSystemLayoutMonthParameterType,
  YEAR: listPlantSystemLayoutYearParameterType,
  TOTAL: listPlantSystemLayoutTotalParameterType,
};
export const listLayoutParameters = ({ key }: PeriodType): ChartParameter[] => PARAMETERS[key]?.() ?? [];

interface OfDate {
  plantId: DeviceId;
  /** In the time zone of the house. */
  date: DateComponent;
  timezone?: ZoneName;
}

/** A moment of the day with solar power. */
export interface LayoutMoment {
  seqId: string | number | null;
  /** Seconds since 1970. */
  timeStamp: number;
}
export interface LayoutDay {
  chartData: ChartAnswer;
  chartDataList: LayoutMoment[];
  sequenceDataList: DaySequence[];
}

/** Leaves out points of other days: the chart's time axis reaches as far as its last point. */
export function assembleDataForPower(
  points: readonly LayoutPowerPoint[],
  sequences: readonly LayoutPowerSequence[],
  { zeroClock, nextZeroClock }: { zeroClock: number; nextZeroClock: number },
): LayoutDay {
  const powers = new Map(sequences.map(({ seq, powerMap }) => [String(seq), powerMap]));
  const measured = points.flatMap(({ dateTime, generationPower, seq }) =>
    dateTime !== null && dateTime > zeroClock && dateTime <= nextZeroClock && toNumber(generationPower)
      ? [
          {
            x: dateTime - zeroClock,
            timeStamp: dateTime,
            y: Number(generationPower),
            value: generationPower,
            seq,
          },
        ]
      : [],
  );
  measured.sort((a, b) => a.x - b.x);
  return {
    chartData: measured.length ? { generationPower: toChartSeries(measured) } : {},
    chartDataList: measured.map(({ seq, timeStamp }) => ({ seqId: seq, timeStamp })),
    sequenceDataList: measured.map(({ seq }) => ({ seqId: seq, powerMap: powers.get(String(seq)) ?? {} })),
  };
}

/** Loads the power of the house and of each device for one day. */
export async function getLayoutPowerDayData({
  plantId,
  date,
  timezone,
  ...hooks
}: OfDate & ReadHooks): Promise<Result<LayoutDay>> {
  const { type, year, month, day } = generateParametersOfChart({
    periodType: PeriodType.Day,
    date,
    timezone,
  });
  const [house, devices] = await Promise.all([
    getPlantChartDataForPower({ plantId, type, year, month, day, ...hooks }),
    getPlantSystemLayoutDailyData({ plantId, year, month, day, ...hooks }),
  ]);
  // Without their powers, all modules would look broken.
  if (!house.isSuccess || !devices.isSuccess) return failure();
  const begin = (each: DateComponent) => getZeroClockTimestamp(each.year, each.month, each.day, timezone);
  const [zeroClock, nextZeroClock] = [begin(date), begin(addDays(date, 1))];
  return success(assembleDataForPower(house.data, devices.data, { zeroClock, nextZeroClock }));
}

/** Reads the day, month or year of a bar. */
export function readBarStamp(timeStamp: string): Pick<GenerationQuestion, 'year' | 'month' | 'day'> {
  const [year = '', month, day] = timeStamp.split('-');
  return { year, month, day };
}

export interface LayoutPeriod {
  chartData: ChartAnswer;
  /** Time stamp of the newest bar with a value. */
  lastTimeStamp: string | null;
  /** Yields of the devices in the time of that bar. */
  generationList: DeviceGenerationValue[];
}

/** Loads the yield of the house by day, month or year, and the yield of each device in the newest bar. */
export async function getLayoutGenerationData({
  plantId,
  periodType,
  date,
  timezone,
  ...hooks
}: OfDate & { periodType: PeriodType } & ReadHooks): Promise<Result<LayoutPeriod>> {
  const question = generateParametersOfChart({ periodType, date, timezone });
  const answer = await getPlantChartDataForGenValue({ plantId, ...question, ...hooks });
  if (!answer.isSuccess) return failure();
  const keys = listLayoutParameters(periodType).map(({ key }) => key);
  const chartData = buildPlantOriginChartData({ periodType, chartData: answer.data, date, keys });
  const bars = chartData[keys[0] ?? '']?.datas ?? [];
  const newest = bars.findLast(({ value }) => value !== null) ?? bars.at(-1);
  if (!newest) return success({ chartData, lastTimeStamp: null, generationList: [] });
  const lastTimeStamp = String(newest.timeStamp);
  const devices = await getDeviceGenerationOfSystemLayout({
    plantId,
    periodType,
    ...readBarStamp(lastTimeStamp),
    ...hooks,
  });
  return devices.isSuccess ? success({ chartData, lastTimeStamp, generationList: devices.data }) : failure();
}
