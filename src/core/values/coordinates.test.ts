import { getDescriptionOfLatitude, getDescriptionOfLongitude } from './coordinates';
import {
  combineLongitudeLatitude,
  degreeString2LatLngNumber,
  getDistance,
  latLngNumber2DegreeEntity,
  splitLongitudeLatitude,
  stringOfLongitudeLatitude,
} from './coordinates.unused';

test.each([
  [31.2304, [31, 13, 49, 1]],
  [-33.8688, [33, 52, 8, -1]],
  [11.9999, [12, 0, 0, 1]],
  [30.99999, [31, 0, 0, 1]],
])('%d in degrees, minutes and seconds', (degrees, [du, fen, miao, direct]) => {
  expect(latLngNumber2DegreeEntity(degrees)).toEqual({ du, fen, miao, direct });
});

test('texts of latitudes and longitudes', () => {
  expect([31.2304, -33.8688, 12.5, 31.15, null].map(getDescriptionOfLatitude)).toEqual([
    'N 31°13′49″',
    'S 33°52′7″',
    'N 12°30′0″',
    'N 31°9′0″',
    '--',
  ]);
  expect(getDescriptionOfLongitude(-0.5)).toBe('W 0°30′0″');
  expect(degreeString2LatLngNumber({ value: `31°13'49"`, direct: -1 })).toBeCloseTo(-31.2303, 4);
});

test.each([
  [30.5, [1, 30, 30, 0, 0], `30°30'`],
  [-120.25, [-1, 120, 15, 0, 0], `-120°15'`],
  [0, [1, 0, 0, 0, 0], '0°'],
  [116.3975, [1, 116, 23, 50, 9], `116°23'50.9"`],
  [10.0001, [1, 10, 0, 0, 3], `10°0'0.3"`],
])('%d is split, joined and written', (degrees, parts, text) => {
  expect(splitLongitudeLatitude(degrees)).toEqual(parts);
  expect(stringOfLongitudeLatitude(degrees)).toBe(text);
  expect(combineLongitudeLatitude(parts)).toBeCloseTo(degrees, 4);
});

test('no position', () => {
  expect([splitLongitudeLatitude(null), stringOfLongitudeLatitude(undefined)]).toEqual([[], '']);
  expect([combineLongitudeLatitude([1]), combineLongitudeLatitude([1, Number.NaN])]).toEqual([0, 0]);
});

test('distances follow the great circle', () => {
  expect(getDistance(0, 0, 1, 0)).toBeCloseTo(111.19, 2);
  expect(getDistance(0, 0, 180, 0)).toBeCloseTo(Math.PI * 6371, 6);
  expect(getDistance(2.3522, 48.8566, 13.405, 52.52)).toBeCloseTo(877.5, 0);
});
