import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { PeriodType } from '../../../config/enums';
import { scaleSize } from '../../../core/metrics';
import { useUserInterfaceStyle } from '../../../core/theme';
import { type UnitLadder, UnitType } from '../../../core/values/units';
import { getChartAxes, type Series } from '../../../domain/charts/axes';
import { cutAtPauses, getExtremes } from '../../../domain/charts/series';
import { getTimeAxis } from '../../../domain/charts/timeAxis';
import {
  ChartParameterBar,
  type ChartPoint,
  ChartSelectedDataView,
  type DisplayChartData,
  RNBarChart,
  RNLineChart,
} from '../../../ui/charts';
import { Card, SectionTitle } from '../../../ui/page/Card';
import { SubText } from '../../../ui/text/SubText';

type Curve = (hour: number) => number;
const clouds = (hour: number) => (hour > 13 && hour < 16 ? 0.75 + 0.25 * Math.cos(hour * 25) : 1);
const sun: Curve = (hour) => 5400 * Math.max(0, Math.sin(((hour - 5) / 16) * Math.PI)) ** 1.4 * clouds(hour);
const peak = (hour: number, at: number, height: number) => height * Math.exp(-((hour - at) ** 2) * 3);
const use: Curve = (hour) =>
  320 + 60 * Math.sin(hour * 11) + peak(hour, 7, 1500) + peak(hour, 12.2, 1900) + peak(hour, 19, 2600);
const level: Curve = (hour) => Math.min(100, 22 + 9 * Math.max(0, hour - 7)) - 7 * Math.max(0, hour - 18);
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

const toSeries = (index: number, points: ChartPoint[], unit: UnitLadder = UnitType.POWER): Series => ({
  key: String(index),
  title: `Series ${index + 1}`,
  color: COLORS[index]!,
  unit,
  lineList: cutAtPauses(points),
  ...getExtremes(points),
});
const draw = (count: number, toPoint: (place: number) => [x: number, y: number]): ChartPoint[] =>
  Array.from({ length: count }, (_, place) => {
    const [x, value] = toPoint(place);
    return { x, y: value, value, timeStamp: x };
  });
const day = (curve: Curve, count = 288) =>
  draw(count, (place) => [(place * 86_400) / count, curve((place * 24) / count)]);
const many = (series: number, points: number) =>
  Array.from({ length: series }, (_, index) =>
    toSeries(
      index,
      day((hour) => (index % 2 ? use(hour) : sun(hour)) * (1 - index / 14), points),
    ),
  );
const bars = (places: number, seed: number) =>
  draw(places, (place) => [place + 1, 14 + 9 * Math.sin(place * seed)]);

const SERIES: Record<string, [PeriodType, Series[]]> = {
  'Two lines': [PeriodType.Day, [toSeries(0, day(sun)), toSeries(1, day(use))]],
  'Two units, a pause': [
    PeriodType.Day,
    [
      toSeries(
        0,
        day(sun).filter(({ x }) => x < 9 * 3600 || x > 11 * 3600),
      ),
      toSeries(2, day(level), UnitType.PERCENT),
    ],
  ],
  'Six lines': [PeriodType.Day, many(6, 288)],
  'Ten long lines': [PeriodType.Day, many(10, 600)],
  'A month': [
    PeriodType.Month,
    [toSeries(0, bars(31, 2), UnitType.ENERGY), toSeries(1, bars(31, 5), UnitType.ENERGY)],
  ],
  'A year': [PeriodType.Year, [toSeries(0, bars(12, 2), UnitType.ENERGY)]],
  'No data': [PeriodType.Day, []],
};

const WEATHER = ['Sunny', 'Cloudy', 'Foggy', 'Drizzling', 'Heavy rain', 'Thunder', 'Snowy', 'Unknown'];
const weatherMarks = WEATHER.map((y, index) => ({
  x: 5400 + index * 10_800,
  y,
  value: y,
  name: y,
  timeStamp: index,
}));
const chargedBattery: Partial<DisplayChartData['xAxisConfig']> = {
  min: 0,
  max: 47,
  centerLabelEnabled: false,
  intervalList: Array.from({ length: 48 }, (_, place) => String(3 * Math.floor(place / 6))),
};

const Chart = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <SubText preset="note">{title}</SubText>
    <View testID={title} style={{ height: scaleSize(230) }}>
      {children}
    </View>
  </Card>
);

/** The chart views with every kind of data that they draw. */
export function Charts() {
  const { appColor } = useUserInterfaceStyle();
  const [touched, setTouched] = useState('');
  const toChart = ([period, series]: [PeriodType, Series[]]): DisplayChartData => {
    const { datas, ...axes } = getChartAxes(series, appColor);
    const dataSets = { name: String(period.value), datas };
    return {
      ...axes,
      dataSets,
      xAxisConfig: getTimeAxis(period),
      periodType: period.value,
      defaultHighlightable: true,
      xScalable: true,
    };
  };
  const [charts] = useState(() =>
    Object.entries(SERIES).map(([title, series]) => ({ title, chart: toChart(series) })),
  );
  const [battery] = useState(() => {
    const points = draw(48, (place) => [place, Math.round(level(place / 2))]).map((point) => ({
      ...point,
      color: point.x > 14 && point.x < 32 ? appColor.chart_green_5 : appColor.chart_emerald,
    }));
    const socConfig = [{ start: 15, end: 31, color: appColor.chart_green_5 }];
    const chart = toChart([PeriodType.Day, [toSeries(2, points, UnitType.PERCENT)]]);
    return { ...chart, xAxisConfig: { ...chargedBattery, socConfig } };
  });
  return (
    <>
      <SectionTitle>Charts</SectionTitle>
      {charts.map(({ title, chart }) => (
        <Chart key={title} title={title}>
          {chart.periodType === PeriodType.Day.value ? <RNLineChart {...chart} /> : <RNBarChart {...chart} />}
        </Chart>
      ))}
      <Chart title="Weather">
        <RNLineChart {...charts[0]!.chart} xAxisConfig={{ datas: weatherMarks }} />
      </Chart>
      <Chart title="A battery's day">
        <RNBarChart
          {...battery}
          defaultHighlightable={false}
          onHighlightChanged={({ nativeEvent: { highlight } }) => setTouched(`${highlight['2']} %`)}
        />
        {touched !== '' && (
          <ChartSelectedDataView
            position="left"
            chartData={{ date: '', list: [{ title: 'Level', value: touched }] }}
            onClosePress={() => setTouched('')}
          />
        )}
      </Chart>
      <Card>
        <ChartParameterBar parameterList={COLORS.slice(0, 3).map((color) => ({ title: color, color }))} />
      </Card>
    </>
  );
}
