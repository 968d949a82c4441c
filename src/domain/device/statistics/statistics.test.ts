import { PeriodType } from '@/config/enums';
import { getZeroClockTimestamp } from '@/core/values/dates';
import { transformBatteryUnitDay } from './batteryUnit';
import { addUp } from './cards';
import { powerChartFrameFilter } from './powerCurve';

test('thins only long curves, and keeps their ends, every change and a point every few minutes', () => {
  const flat = Array.from({ length: 5000 }, (_, second) => ({ timeStamp: second, value: '100' }));
  const short = flat.slice(0, 599);
  expect(powerChartFrameFilter(short)).toBe(short);

  const curve = flat.map((point, i) => (i === 100 ? { ...point, value: '105.01' } : point));
  const kept = powerChartFrameFilter(curve).map(({ timeStamp }) => timeStamp);
  expect(kept.slice(0, 5)).toEqual([0, 100, 101, 402, 703]);
  expect(kept.at(-1)).toBe(4999);
  expect(kept.length).toBeLessThan(25);
});

// biome-ignore format: a table is read by its rows
test('the power of a battery passes 0 between charging and discharging, and is never counted twice', () => {
  const midnight = getZeroClockTimestamp(2026, 6, 22, 'Europe/Berlin');
  const report = (storageName: string, ...values: (number | null)[]) => ({
    storageName,
    detailList: values.map((value, i) => ({ collectionTime: midnight + i * 300, value })),
  });
  const answer = [
    report('6000', 100, 200, 50), report('6001', 1001, 1002, 1000),
    report('1500', null, 40, 0), report('1501', 30, 45, 50), report('2102', 7, 8), report('2103', 1, 2),
  ];
  const day = transformBatteryUnitDay(answer, 2026, 6, 22, PeriodType.Day, 'Europe/Berlin', []);
  const valuesOf = (key: string) => day[key]?.datas.map(({ x, y }) => [x, y]);
  expect(valuesOf('chargePower')).toEqual([
    [0, 100],
    [100, 0],
    [300, 0],
    [600, 0],
  ]);
  expect(valuesOf('dischargePower')?.[2]).toEqual([300, -200]);
  expect(valuesOf('generationPower')?.map(([, y]) => y)).toEqual([30, 40, 0]);
  expect(valuesOf('chartOutputPower')?.map(([, y]) => y)).toEqual([8, 10]);
});

test('a period without records has no sum, one without energy has 0', () => {
  const series = (...values: (number | null)[]) => ({
    datas: values.map((value, x) => ({ x, y: value ?? 0, value, timeStamp: x })),
    max: 0,
    min: 0,
  });
  expect([addUp(), addUp(series(null, null)), addUp(series(null, 0)), addUp(series(1.5, null, 2))]).toEqual([
    null,
    null,
    0,
    3.5,
  ]);
});
