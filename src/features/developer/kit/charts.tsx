/*
 * Shows PeriodChart with computed sample data for days, months and years, and in its different
 * states. Curves map an hour to a value; draw turns them into points, and toChartSeries turns the
 * points into what a chart takes. Parameters and series are joined by key, so the key "0" of a
 * parameter finds entry 0 of an answer. The samples are built once when the module loads, except
 * for the battery's day, whose colours depend on the theme.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { PeriodType } from '@/config/enums';
import { useUserInterfaceStyle } from '@/core/theme';
import { UnitType } from '@/core/values/units';
import {
  type ChartAnswer,
  type ChartParameter,
  type ChartPoint,
  type ChartState,
  PeriodChart,
  type XAxis,
} from '@/ui/charts';

import { toChartSeries } from '@/ui/charts/data/series';
import { getHalfHourAxis } from '@/ui/charts/data/timeAxis';
import { SectionTitle } from '@/ui/page/Card';

type Curve = (hour: number) => number;
/**
 * Dims the curve between 13 and 16 o'clock to a factor from 0.5 to 1, and leaves it alone at other
 * hours.
 */
const clouds = (hour: number) => (hour > 13 && hour < 16 ? 0.75 + 0.25 * Math.cos(hour * 25) : 1);
/**
 * Zero until 5, highest at 13 with 5400, and zero again from 21. Math.max comes before the power
 * because a negative base with the exponent 1.4 would give NaN.
 */
const sun: Curve = (hour) => 5400 * Math.max(0, Math.sin(((hour - 5) / 16) * Math.PI)) ** 1.4 * clouds(hour);
/**
 * A bell curve around the hour "at". One hour away, about 5% of the height is left.
 */
const peak = (hour: number, at: number, height: number) => height * Math.exp(-((hour - at) ** 2) * 3);
const use: Curve = (hour) =>
  320 + 60 * Math.sin(hour * 11) + peak(hour, 7, 1500) + peak(hour, 12.2, 1900) + peak(hour, 19, 2600);
/**
 * Holds 22 until 7 o'clock, gains 9 an hour up to the cap of 100 at about 15:40, then loses 7 an
 * hour from 18 o'clock, which leaves 58 at 24.
 */
const level: Curve = (hour) => Math.min(100, 22 + 9 * Math.max(0, hour - 7)) - 7 * Math.max(0, hour - 18);

const draw = (count: number, toPoint: (place: number) => [x: number, y: number]): ChartPoint[] =>
  Array.from({ length: count }, (_, place) => {
    const [x, value] = toPoint(place);
    return { x, y: value, value, timeStamp: x };
  });
/**
 * Places points by seconds of the day but calls the curve with hours: of 288 points, number 144
 * has x = 43200 and hour 12. The last point lies one step before midnight.
 */
const day = (curve: Curve, count = 288) =>
  toChartSeries(draw(count, (place) => [(place * 86_400) / count, curve((place * 24) / count)]));
/**
 * Numbers the bars from 1, as days and months are. Values stay between 5 and 23, and the first is
 * 14 whatever the seed.
 */
const bars = (places: number, seed: number) =>
  toChartSeries(draw(places, (place) => [place + 1, 14 + 9 * Math.sin(place * seed)]));

const COLORS = [
  'chart_cyan1',
  'chart_red',
  'chart_green1',
  'chart_purple',
  'chart_yellow',
  'chart_pink',
  'chart_green2',
  'chart_orange',
  'status_primary',
  'chart_cyan2',
] as const;
/**
 * Yields at most as many parameters as COLORS has entries, so a longer list needs more colours
 * first.
 */
const name = (count: number, unit = UnitType.POWER as ChartParameter['unit']): ChartParameter[] =>
  COLORS.slice(0, count).map((color, index) => ({
    key: String(index),
    title: `Series ${index + 1}`,
    color,
    unit,
  }));
const POWER = name(2);
const LEVEL: ChartParameter = { key: 'level', title: 'Level', color: 'chart_green1', unit: UnitType.PERCENT };
const TEN = name(10);
const ENERGY = name(2, UnitType.ENERGY);

const DAY: ChartAnswer = { 0: day(sun), 1: day(use), level: day(level) };
/**
 * Leaves out the points from 9:00 to 11:00, both ends included, so the first line has a gap while
 * the level runs on.
 */
const PAUSE: ChartAnswer = {
  ...DAY,
  0: toChartSeries(DAY[0]!.datas.filter(({ x }) => x < 9 * 3600 || x > 11 * 3600)),
};
/**
 * Lines alternate between the two curves and shrink by index, from full height for the first to
 * 5/14 for the tenth, which keeps them apart.
 */
const LONG: ChartAnswer = Object.fromEntries(
  TEN.map(({ key }, index) => [
    key,
    day((hour) => (index % 2 ? use(hour) : sun(hour)) * (1 - index / 14), 600),
  ]),
);
const MONTH: ChartAnswer = { 0: bars(31, 2), 1: bars(31, 5) };
const YEAR: ChartAnswer = { 0: bars(12, 2) };

const STATES: ChartState[] = ['loading', 'failed', 'stale', 'ready'];
const { Day, Month, Year } = PeriodType;

/** Chart cards with all kinds of data, in all states. */
export function Charts() {
  const [hidden, setHidden] = useState<string[]>([]);
  // Only copies of the parameters carry isHidden, so the shared POWER stays unchanged for the
  // other charts.
  const switches = useMemo(
    () => POWER.map((parameter) => ({ ...parameter, isHidden: hidden.includes(parameter.key) })),
    [hidden],
  );
  const toggle = (key: string) =>
    setHidden((keys) => (keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key]));
  // In the list of states, only "stale" gets data. "ready" has null as well and thus shows a chart
  // that has loaded but holds nothing.
  return (
    <>
      <SectionTitle>Charts</SectionTitle>
      <PeriodChart title="One value" period={Day} parameters={POWER.slice(0, 1)} series={DAY} />
      <PeriodChart
        title="Switches, round steps"
        period={Day}
        parameters={switches}
        series={DAY}
        onParameterPress={toggle}
        isRound
      />
      <PeriodChart title="Two units, a pause" period={Day} parameters={[POWER[0]!, LEVEL]} series={PAUSE} />
      <View style={{ height: 400 }}>
        <PeriodChart title="Ten long lines" period={Day} parameters={TEN} series={LONG} layout="page" />
      </View>
      <PeriodChart
        title="A month with its sums"
        period={Month}
        parameters={ENERGY}
        series={MONTH}
        sums={[
          { title: 'Bought', value: { value: 412.6, unit: 'kWh' } },
          { title: 'Sold', value: { value: 98.1, unit: 'kWh' } },
        ]}
      />
      <PeriodChart title="A year" period={Year} parameters={ENERGY.slice(0, 1)} series={YEAR} />
      {STATES.map((state) => (
        <PeriodChart
          key={state}
          title={`State: ${state}`}
          period={Day}
          parameters={POWER}
          series={state === 'stale' ? DAY : null}
          state={state}
          onRetry={() => {}}
          height={160}
        />
      ))}
      <BatteryDay />
    </>
  );
}

const LEVEL_ONLY = [LEVEL];
const BATTERY_COLORS = [
  { title: 'Charging', color: 'chart_green_5' },
  { title: 'Idle', color: 'chart_emerald' },
] as const;

/** Half-hour bars. Those with a charging battery have their own colour. */
function BatteryDay() {
  const { appColor } = useUserInterfaceStyle();
  // Bars 15 to 31 get the charging colour, and socConfig names the same range, so change both
  // together. Each place is half an hour: bar 15 is 7:30, where the level 26.5 is rounded to 27.
  // The memo depends on appColor because the colours are stored in the points.
  const [series, timeAxis] = useMemo((): [ChartAnswer, XAxis] => {
    const points = draw(48, (place) => [place, Math.round(level(place / 2))]).map((point) => ({
      ...point,
      color: point.x > 14 && point.x < 32 ? appColor.chart_green_5 : appColor.chart_emerald,
    }));
    const socConfig = [{ start: 15, end: 31, color: appColor.chart_green_5 }];
    return [{ level: toChartSeries(points) }, { ...getHalfHourAxis(), socConfig }];
  }, [appColor]);
  return (
    <PeriodChart
      title="A battery's day"
      kind="bar"
      period={Day}
      parameters={LEVEL_ONLY}
      series={series}
      timeAxis={timeAxis}
      colorNames={BATTERY_COLORS}
    />
  );
}
