import { PeriodType } from '@/config/enums';
import { UnitField } from '@/config/unitFields';
import { CHARGE_SIGNS, transformDeviceChartData } from '@/domain/charts/deviceChartTransforms';
import type { ChartPoint } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { energy, power, type Statistics, type StatisticsCard } from './cards';

const GREEN = 'chart39C75D';
const YELLOW = 'chartFFC13D';
const RED = 'chartFC6D53';

const solar: StatisticsCard = {
  title: 'device_micro_storage_0',
  powers: [power('generationPower', 'report_gen_power', GREEN)],
  energies: [energy('generation', 'report_produced', GREEN)],
  sums: [{ key: 'generation', title: 'device_micro_storage_65' }],
};
const consumption: StatisticsCard = {
  title: 'device_micro_storage_30',
  powers: [power(UnitField.CONSUMPTION_POWER, 'report_usage_power', YELLOW)],
  energies: [energy('consumption', 'report_consumed', YELLOW)],
  sums: [{ key: 'consumption', title: 'device_micro_storage_66' }],
};
const battery: StatisticsCard = {
  title: 'device_micro_storage_31',
  powers: [
    power('chargePower', 'device_micro_storage_36', GREEN),
    { ...power('dischargePower', 'device_micro_storage_37', RED), isUnsigned: true },
  ],
  energies: [energy('charge', 'report_charged', GREEN), energy('discharge', 'report_discharged', RED)],
  sums: [
    { key: 'charge', title: 'device_micro_storage_67' },
    { key: 'discharge', title: 'device_micro_storage_68' },
  ],
};
const output: StatisticsCard = {
  title: 'device_micro_storage_2',
  powers: [power('chartOutputPower', 'device_home_8', GREEN)],
  energies: [energy('acop', 'micro_storage_output_energy', GREEN)],
  sums: [{ key: 'acop', title: 'micro_storage_output_energy' }],
};

/** Only units with accessories know the consumption of the house. */
export const getBatteryUnitStatistics = (isPartsConfigOn: boolean): Statistics => ({
  cards: isPartsConfigOn ? [solar, consumption, battery, output] : [solar, battery, output],
  dayKeys: [
    UnitField.SOLAR_POWER,
    UnitField.PANEL_POWER,
    UnitField.CONSUMPTION_POWER,
    UnitField.BATTERY_POWER,
    UnitField.BATTERY_STATE,
    UnitField.OUTLET_POWER,
    UnitField.SECOND_OUTLET_POWER,
  ],
  readDay: transformBatteryUnitDay,
});

const at = (x: number, value: number, timeStamp: ChartPoint['timeStamp']): ChartPoint => ({
  x,
  y: value,
  value,
  timeStamp,
});

/** Joins two curves; `merge` combines points of the same time. */
function join(first: ChartPoint[], second: ChartPoint[], merge: (a: number, b: number) => number) {
  const points = new Map(first.map((point) => [point.x, point]));
  for (const point of second) {
    const other = points.get(point.x);
    points.set(point.x, other ? at(point.x, merge(other.y, point.y), point.timeStamp) : point);
  }
  return [...points.values()].sort((a, b) => a.x - b.x);
}

function addSign(powers: ChartPoint[], states: ChartPoint[]): ChartPoint[] {
  const stateAt = new Map(states.map(({ x, value }) => [x, String(value)]));
  return powers.map(({ x, y, timeStamp }) => {
    const state = stateAt.get(x);
    return at(x, state === undefined ? y : Math.abs(y) * (CHARGE_SIGNS[state] ?? 0), timeStamp);
  });
}

/** The lines meet at 0 between charging and discharging. */
function addCrossings(points: ChartPoint[]): ChartPoint[] {
  return points.flatMap((point, place) => {
    const last = points[place - 1];
    if (!last || last.y * point.y >= 0) return [point];
    const x = Math.round(last.x + ((point.x - last.x) * last.y) / (last.y - point.y));
    const isBetween = x > last.x && x < point.x;
    return isBetween ? [at(x, 0, Number(last.timeStamp) + x - last.x), point] : [point];
  });
}

const keep = (points: ChartPoint[], pick: (value: number) => number) =>
  toChartSeries(points.map(({ x, y, timeStamp }) => at(x, pick(y), timeStamp)));

/** Converts the report of a battery unit to the curves of a day. */
export const transformBatteryUnitDay: typeof transformDeviceChartData = (answer, ...asked) => {
  const series = transformDeviceChartData(answer, ...asked);
  const period = asked[3];
  if (period.key !== PeriodType.Day.key) return series;
  const line = (key: string) => series[key]?.datas ?? [];
  const charge = addCrossings(addSign(line(UnitField.BATTERY_POWER), line(UnitField.BATTERY_STATE)));
  return {
    ...series,
    // Measured behind the inverter, otherwise at the panels.
    generationPower: toChartSeries(
      join(line(UnitField.PANEL_POWER), line(UnitField.SOLAR_POWER), (_panels, inverter) => inverter),
    ),
    chargePower: keep(charge, (value) => Math.max(0, value)),
    dischargePower: keep(charge, (value) => Math.min(0, value)),
    chartOutputPower: toChartSeries(
      join(line(UnitField.OUTLET_POWER), line(UnitField.SECOND_OUTLET_POWER), (a, b) => a + b),
    ),
  };
};
