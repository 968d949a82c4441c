import { PeriodType } from '@/config/enums';
import { UnitField } from '@/config/unitFields';
import { getDisplayDateFormatter } from '@/core/settings';
import {
  type DateComponent,
  getDaySpan,
  houseZone,
  parseDateComponent,
  readClock,
  type ZoneName,
} from '@/core/values/dates';
import { isRecord, isSame, toRecord, toText } from '@/core/values/json';
import type { ChartAnswer, ChartPoint, ChartSeries } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { getSlots, isMissing, readRows, toPoint, toTime } from './readRows';

/** Converts the service's device statistics to chart series. */

type Sample = [time: number, value: unknown];

function toDayLine(samples: Sample[], [midnight, end]: [number, number]): ChartSeries {
  const points = samples.flatMap(([time, value]) =>
    time >= midnight && time <= end && !isMissing(value) ? [toPoint(time - midnight, value, time)] : [],
  );
  return toChartSeries(points.sort((a, b) => a.x - b.x));
}

/** Creates one bar for each day, month or year of the period, even without a record. */
function toBars(
  records: unknown,
  date: DateComponent,
  period: PeriodType,
  keys: readonly string[],
): ChartAnswer {
  if (!Array.isArray(records)) return {};
  const { DATE, YEAR_MONTH, YYYY } = getDisplayDateFormatter();
  const pattern = { DAY: DATE, WEEK: DATE, MONTH: DATE, YEAR: YEAR_MONTH, TOTAL: YYYY }[period.key];
  const slots = getSlots(period, date, readRows(records));
  const texts = slots.map((slot) => parseDateComponent(slot.date, pattern));
  return Object.fromEntries(
    keys.map((key) => [
      key,
      toChartSeries(slots.map(({ x, record }, index) => toPoint(x, record?.[key], texts[index]!))),
    ]),
  );
}

/** For a day the service sends all moments of each value, for longer periods the sums. */
export function transformDeviceChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: ZoneName | undefined,
  keys: readonly string[],
): ChartAnswer {
  if (period.key !== PeriodType.Day.key) {
    return toBars(isRecord(answer) ? answer['records'] : null, { year, month, day }, period, keys);
  }
  const span = getDaySpan({ year, month, day }, timezone);
  return Object.fromEntries(
    readRows(answer).map(({ storageName, detailList }) => {
      const samples = readRows(detailList).map(
        ({ collectionTime, value }): Sample => [toTime(collectionTime), value],
      );
      return [toText(storageName) ?? '', toDayLine(samples, span)];
    }),
  );
}

/** Converts the day chart of a device's home screen, which comes as all values of each moment. */
export function transformDeviceHomeChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  timezone: ZoneName | undefined,
  parameterList: readonly { key: string }[],
): ChartAnswer {
  const keys = parameterList.map(({ key }) => key);
  if (period.key !== PeriodType.Day.key) {
    return transformDeviceChartData(answer, year, month, day, period, timezone, keys);
  }
  const span = getDaySpan({ year, month, day }, timezone);
  const moments = readRows(answer);
  const lines = keys.flatMap((key) => {
    const samples = moments.map(
      ({ collectionTime, dataMap }): Sample => [toTime(collectionTime), toRecord(dataMap)[key]],
    );
    const line = toDayLine(samples, span);
    return line.datas.length ? [[key, line] as const] : [];
  });
  return Object.fromEntries(lines);
}

/** Converts the income of a battery unit, with its currency. */
export function transformMicroStorageIncomeChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  period: PeriodType,
  incomeKeyList: readonly string[],
): { chartData: ChartAnswer; unit: string } {
  const records = isRecord(answer) ? answer['data'] : null;
  if (!Array.isArray(records) || period.key === PeriodType.Day.key) return { chartData: {}, unit: '' };
  const unit = readRows(records).find((record) => toText(record['unit']))?.['unit'];
  return {
    chartData: toBars(records, { year, month, day }, period, incomeKeyList),
    unit: toText(unit) ?? '',
  };
}

/** Sign of the power by the codes of `BATTERY_STATE`: charging is positive. */
export const CHARGE_SIGNS: Record<string, number> = { 1001: 1, 1002: -1 };
const HALF_HOUR = 1800;

/** Converts the battery level at each half hour of a day, with the sign of charging or discharging. */
export function transformMicroStorageDayChartData(
  answer: unknown,
  year: number,
  month: number,
  day: number,
  _period: PeriodType,
  timezone?: ZoneName,
): ChartPoint[] {
  if (!answer) return [];
  const [midnight, end] = getDaySpan({ year, month, day }, timezone);
  const find = (code: string) => {
    const entry = readRows(answer).find(({ storageName }) => isSame(storageName, code));
    return readRows(entry?.['detailList']).map(({ collectionTime, value }) => ({
      time: toTime(collectionTime),
      value,
    }));
  };
  const states = new Map(find(UnitField.BATTERY_STATE).map(({ time, value }) => [time, toText(value) ?? '']));
  // Half hours of the clock, like the labels: on two days a year it is not the time since midnight.
  const slotOf = (time: number) => {
    const { hour, minute } = readClock(time * 1000, houseZone(timezone));
    return 2 * hour + Math.floor(minute / 30);
  };
  const levels = find(UnitField.BATTERY_LEVEL)
    .filter(({ time, value }) => time >= midnight && time < end && !isMissing(value))
    .sort((a, b) => a.time - b.time)
    .map((level) => ({ ...level, slot: slotOf(level.time) }));
  return Array.from({ length: 48 }, (_, x) => {
    const start = midnight + x * HALF_HOUR;
    const level = levels.find(({ slot }) => slot === x);
    const colorFlag = CHARGE_SIGNS[states.get(level?.time ?? 0) ?? ''] ?? 0;
    return { ...toPoint(x, level?.value, level?.time ?? start), colorFlag };
  });
}
