import { TemperatureUnitType } from '@/config/enums';
import { getTemperatureUnit } from '@/core/settings';
import { convertTempByTempUnit } from '@/core/values/temperature';
import { type UnitLadder, UnitType } from '@/core/values/units';
import type { ChartSeries } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { toPoint } from './readRows';

const LADDERS: Record<string, UnitLadder> = {
  W: UnitType.POWER,
  kWh: UnitType.ENERGY,
  V: UnitType.VOLTAGE,
  A: UnitType.ELECTRIC_CURRENT,
  Hz: UnitType.FREQ,
  Var: UnitType.REACTIVE_POWER,
  VA: UnitType.APPARENT_POWER,
  '°': UnitType.DEGREE,
  'kWh/㎡': UnitType.IRRADIATE,
  '%': UnitType.PERCENT,
};

const CELSIUS = TemperatureUnitType.C.unit;

/** Finds the unit ladder that starts with a unit. Unknown units are kept as they are. */
export function getUnitTypeFromUnitStr(text = ''): UnitLadder {
  const shown = text === CELSIUS ? getTemperatureUnit().unit : text;
  return LADDERS[shown] ?? { key: `DEFAULT_${shown}`, unitList: [shown], scale: 1 };
}

/** Converts a series from the service's unit to the one that the user has chosen. */
export function toShownSeries(series: ChartSeries, unit: string): ChartSeries {
  const wanted = getTemperatureUnit();
  if (unit !== CELSIUS || wanted.key === TemperatureUnitType.C.key) return series;
  return toChartSeries(
    series.datas.map((point) =>
      point.value == null
        ? point
        : toPoint(point.x, convertTempByTempUnit(point.value, wanted), point.timeStamp),
    ),
  );
}
