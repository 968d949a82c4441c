import { PeriodType } from '../../config/enums';
import { getDisplayDateFormatter } from '../../core/settings';
import {
  type DateComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  parseDateTimeShownValue,
  type ZoneName,
} from '../../core/values/dates';
import { isRecord, toRecord, toText } from '../../core/values/json';
import type { ChartPoint } from '../../ui/charts';
import { cutAtPauses, getExtremes, getSlots, isMissing, readRows, toPoint, toTime } from './series';

/** The charts of inverters, batteries and other devices: their points bear the time as it is shown. */

export interface DeviceChartSeries {
  /** The pieces of a line, cut where the device was silent. */
  allDataList: ChartPoint[][];
  /** Not finite when nothing was measured. */
  max: number;
  min: number;
}
/** By the name that the service stores a value under. */
export type DeviceChartAnswer = Record<string, DeviceChartSeries>;
type Sample = [time: number, value: unknown];

function toDayLine(samples: Sample[], midnight: number, timezone?: ZoneName): DeviceChartSeries {
  const pattern = getDisplayDateFormatter().YYYY_MM_DD_HH_mm;
  const points = samples
    .filter(([time, value]) => time >= midnight && !isMissing(value))
    .sort(([a], [b]) => a - b)
    .map(([time, value]) =>
      toPoint(time - midnight, value, parseDateTimeShownValue(time, timezone, pattern)),
    );
  return { allDataList: cutAtPauses(points), ...getExtremes(points) };
}

function toBars(
  answer: unknown,
  date: DateComponent,
  period: PeriodType,
  keys: readonly string[],
): DeviceChartAnswer {
  if (!isRecord(answer) || !Array.isArray(answer['records'])) return {};
  const { DATE, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  const pattern = { DAY: DATE, WEEK: DATE, MONTH: DATE, YEAR: YEAR_MONTH, TOTAL: YYYY }[period.key];
  const slots = getSlots(period, date, readRows(answer['records']));
  const texts = slots.map((slot) => parseDateComponent(slot.date, pattern));
  const toSeries = (key: string): DeviceChartSeries => {
    const points = slots.map(({ x, record }, index) => toPoint(x, record?.[key], texts[index]!));
    return { allDataList: [points], ...getExtremes(points) };
  };
  return Object.fromEntries(keys.map((key) => [key, toSeries(key)]));
}

/** The day of a device's home screen, which comes as all values of each moment. */
export function transformDeviceHomeChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: ZoneName | undefined,
  parameterList: readonly { key: string }[],
): DeviceChartAnswer {
  const keys = parameterList.map(({ key }) => key);
  if (period.key !== PeriodType.Day.key) return toBars(answer, { year, month, day }, period, keys);
  const midnight = getZeroClockTimestamp(year, month, day, timezone);
  const moments = readRows(answer);
  const lines = keys.flatMap((key) => {
    const samples = moments.map(
      ({ collectionTime, dataMap }): Sample => [toTime(collectionTime), toRecord(dataMap)[key]],
    );
    const line = toDayLine(samples, midnight, timezone);
    return line.allDataList.length ? [[key, line] as const] : [];
  });
  return Object.fromEntries(lines);
}

/** The history of a device: a day comes as all moments of each value, longer periods as their sums. */
export function transformDeviceChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: ZoneName | undefined,
  keys: readonly string[],
): DeviceChartAnswer {
  if (period.key !== PeriodType.Day.key) return toBars(answer, { year, month, day }, period, keys);
  const midnight = getZeroClockTimestamp(year, month, day, timezone);
  return Object.fromEntries(
    readRows(answer).map(({ storageName, detailList }) => {
      const samples = readRows(detailList).map(
        ({ collectionTime, value }): Sample => [toTime(collectionTime), value],
      );
      return [toText(storageName) ?? '', toDayLine(samples, midnight, timezone)];
    }),
  );
}
