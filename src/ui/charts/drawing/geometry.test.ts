import { setGlobal24HourMode } from '@/core/settings';
import { findNearest, findNeighbour } from '../data/points';
import { getHalfHourAxis } from '../data/timeAxis';
import type { ChartDataSet } from '../records';
import { getLinePath, getMarkText, getTicks, limitSpan, placeTicks } from './geometry';

const at = (x: number, value: number | null = 1) => ({ x, y: value ?? 0, value, timeStamp: x });
const series = (...datas: ChartDataSet['datas']): ChartDataSet => ({
  title: 'a',
  key: 'a',
  color: '#000000',
  axisDependency: 'left',
  unit: {},
  datas,
});
const DAY = { from: 0, to: 86_400 };
const texts = (...asked: Parameters<typeof getTicks>) => getTicks(...asked).map(({ text }) => text);

afterEach(() => setGlobal24HourMode(true));

test('a day is labelled by the clock, more closely when zoomed in', () => {
  expect(texts('line', {}, DAY, 300, 50)).toEqual(['00:00', '06:00', '12:00', '18:00', '24:00']);
  expect(texts('line', {}, { from: 43_000, to: 46_800 }, 300, 50)).toEqual([
    '12:00',
    '12:15',
    '12:30',
    '12:45',
    '13:00',
  ]);
  setGlobal24HourMode(false);
  expect(texts('line', {}, DAY, 300, 50)).toEqual(['12 AM', '6 AM', '12 PM', '6 PM', '12 AM']);
});

test.each([
  ['has 25 hours', '2026-10-24T22:00:00Z', 25, [0, 7, 13, 19, 25]],
  ['has 23 hours', '2026-03-28T23:00:00Z', 23, [0, 5, 11, 17, 23]],
])('noon stands at noon on a day that %s', (_, midnight, hours, places) => {
  const axis = { zeroClock: Date.parse(midnight) / 1000, timezone: 'Europe/Berlin', max: hours * 3600 };
  const ticks = getTicks('line', axis, { from: 0, to: axis.max }, 300, 50);
  expect(ticks).toEqual(
    ['00:00', '06:00', '12:00', '18:00', '24:00'].map((text, index) => ({ x: places[index]! * 3600, text })),
  );
});

test('an hour that clocks repeat is labelled once', () => {
  const axis = {
    zeroClock: Date.parse('2026-10-24T22:00:00Z') / 1000,
    timezone: 'Europe/Berlin',
    max: 90_000,
  };
  const span = { from: 0, to: axis.max };
  const frame = { left: 30, top: 0, right: 6, width: 600, height: 100 };
  const ticks = getTicks('line', axis, span, frame.width, 45);
  const placed = placeTicks('line', axis, ticks, span, frame, 11);
  expect(placed.slice(0, 3).map(({ text, x }) => [text, x / 3600])).toEqual([
    ['00:00', 0],
    ['02:00', 3],
    ['04:00', 5],
  ]);
});

// biome-ignore format: a table is read by its rows
test('skips labels that would touch, and writes repeated texts once', () => {
  const month = { min: 1, max: 31, labelCount: 15 };
  expect(texts('bar', month, { from: 0.5, to: 31.5 }, 300, 25)).toEqual(['5', '10', '15', '20', '25', '30']);
  const battery = getHalfHourAxis();
  expect(texts('bar', battery, { from: -0.5, to: 47.5 }, 300, 25)).toEqual([
    '0', '3', '6', '9', '12', '15', '18', '21',
  ]);
  expect([0, 9, 47].map((place) => getMarkText('bar', battery, place))).toEqual(['00:00', '04:30', '23:30']);
});

test('a pause and a missing value interrupt the line', () => {
  const axis = { unit: '', intervalList: [1, 0], max: 1, min: 0, digits: 0, drawLabels: true };
  const path = getLinePath(
    series(at(0), at(1), at(2, null), at(3), at(4), at(1000), at(1004)),
    axis,
    { from: 0, to: 4 },
    { width: 4, height: 1 },
  );
  expect(path).toBe('M0,0L1,0M3,0L4,0M1000,0L1004,0');
});

test('finds the nearest point of all series, and the next one from there', () => {
  const both = [series(at(0), at(10)), series(at(4), at(14))];
  expect([-5, 3, 6, 8, 99].map((x) => findNearest(both, x)?.x)).toEqual([0, 4, 4, 10, 14]);
  expect(findNeighbour(both, 4, 1)?.x).toBe(10);
  expect(findNeighbour(both, 4, -1)?.x).toBe(0);
  expect(findNeighbour(both, 14, 1)).toBeUndefined();
  expect(findNearest([], 3)).toBeUndefined();
});

test('a zoomed part stays inside the chart, and large enough to read', () => {
  const whole = { from: 0, to: 100 };
  expect(limitSpan({ from: -20, to: 20 }, whole, 10)).toEqual({ from: 0, to: 40 });
  expect(limitSpan({ from: 98, to: 99 }, whole, 10)).toEqual({ from: 90, to: 100 });
  expect(limitSpan({ from: -50, to: 150 }, whole, 10)).toEqual(whole);
});
