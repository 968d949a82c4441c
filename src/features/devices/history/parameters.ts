import { getUnitTypeFromUnitStr, toShownSeries } from '@/domain/charts/units';
import type { DeviceChartParam } from '@/domain/device/charts/params';
import type { ChartAnswer, ChartParameter } from '@/ui/charts';

/** Listed first, in this order. */
// biome-ignore format: a table is read by its rows
const ORDER_2_SHOW = [
  'APo_t1', 'T_AC_OP', 'DV1', 'DC1', 'Etdy_ge1',
  'Et_ge0', 'AV1', 'AC1', 'DV2', 'DC2',
];

/** Meaningless as curves: the meter behind the device, parts of the clock, states. */
// biome-ignore format: a table is read by its rows
const BLOCK_2_SHOW = [
  'LOCA_METER1', 'AV_METER1', 'AC_METER1', 'AV_METER2', 'AC_METER2', 'AV_METER3', 'AC_METER3',
  'P_METER1', 'P_METER2', 'P_METER3', 'METER_Pt1', 'Q_METER1', 'Q_METER2', 'Q_METER3', 'Q_METERt1',
  'S_METER1', 'S_METER2', 'S_METER3', 'S_METERt1', 'PF_METER1', 'PG_F_METER1', 'E_METERpos_t1',
  'E_METERneg_t1', 'DPi_t1', 'Eydy1', 'Elast_mon1', 'yr1', 'mon1', 'tdy1', 'hou1', 'min1', 'sec1',
  'INV_ST1', 'PM1', 'SS_CY1', 'P_CURVv1',
];

/** The parameters to offer, each of them once. */
export function getOfferedParameters(all: readonly DeviceChartParam[]): DeviceChartParam[] {
  const offered = new Map<string, DeviceChartParam>();
  for (const parameter of all) {
    const { storageName } = parameter;
    if (!BLOCK_2_SHOW.includes(storageName) && !offered.has(storageName)) offered.set(storageName, parameter);
  }
  const rank = ({ storageName }: DeviceChartParam) => {
    const place = ORDER_2_SHOW.indexOf(storageName);
    return place < 0 ? ORDER_2_SHOW.length : place;
  };
  return [...offered.values()].sort((a, b) => rank(a) - rank(b));
}

/** The last choice as far as it is still on offer, otherwise the first parameter. */
export function getSelectedParameters(
  offered: readonly DeviceChartParam[],
  saved: readonly string[] = [],
): DeviceChartParam[] {
  const selected = offered.filter(({ storageName }) => saved.includes(storageName));
  return selected.length ? selected : offered.slice(0, 1);
}

// biome-ignore format: a table is read by its rows
const COLORS = [
  'chartDeviceColor1', 'chartDeviceColor2', 'chartDeviceColor3',
  'chartDeviceColor4', 'chartDeviceColor5', 'chartDeviceColor6',
  'mainTheme', 'chart_cyan1', 'chart_lndigo_6', 'chart_orange',
] as const;

export const toChartParameters = (
  selected: readonly DeviceChartParam[],
  hidden: readonly string[],
): ChartParameter[] =>
  selected.map(({ storageName, name, unit }, place) => ({
    key: storageName,
    title: name,
    color: COLORS[place] ?? 'mainTheme',
    unit: getUnitTypeFromUnitStr(unit),
    isHidden: hidden.includes(storageName),
  }));

export const toShownChart = (chart: ChartAnswer, selected: readonly DeviceChartParam[]): ChartAnswer =>
  Object.fromEntries(
    selected.flatMap(({ storageName, unit }) => {
      const series = chart[storageName];
      return series ? [[storageName, toShownSeries(series, unit)]] : [];
    }),
  );

export const PARAMETERS_MAX = 10;

/** Adds a parameter at the end, or removes it. Null if there would be too many. */
export function toggleParameter(
  picked: readonly DeviceChartParam[],
  parameter: DeviceChartParam,
): DeviceChartParam[] | null {
  const others = picked.filter(({ storageName }) => storageName !== parameter.storageName);
  const next = others.length < picked.length ? others : [...picked, parameter];
  return next.length > PARAMETERS_MAX ? null : next;
}
