import type { Position } from './model';

// Maps of mainland China use GCJ-02, which is some hundred metres off the positions that phones measure
// (WGS-84). This is the published conversion, on the Krasovsky ellipsoid of 1940.
const SEMI_MAJOR_AXIS = 6378245;
const ECCENTRICITY_SQUARED = 0.006693421622965943;

/** Rough rectangle around the country, edges included. */
export const isOutOfChina = ({ latitude, longitude }: Position): boolean =>
  longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271;

type Wave = readonly [amplitude: number, period: number];
const sumWaves = (at: number, waves: readonly Wave[]) =>
  waves.reduce((sum, [amplitude, period]) => sum + amplitude * Math.sin((at * Math.PI) / period), 0) *
  (2 / 3);

const EASTWARD: Wave[] = [
  [20, 1 / 6],
  [20, 1 / 2],
];
const ALONG_LATITUDE: Wave[] = [
  [20, 1],
  [40, 3],
  [160, 12],
  [320, 30],
];
const ALONG_LONGITUDE: Wave[] = [
  [20, 1],
  [40, 3],
  [150, 12],
  [300, 30],
];

/** Converts a measured position for maps of mainland China. Positions elsewhere stay unchanged. */
export function transformLocation2AMap({ latitude, longitude }: Position): Position {
  if (isOutOfChina({ latitude, longitude })) return { latitude, longitude };
  const x = longitude - 105;
  const y = latitude - 35;
  const both = 0.1 * x * y + sumWaves(x, EASTWARD);
  const north = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.2 * Math.sqrt(Math.abs(x)) + both;
  const east = 300 + x + 2 * y + 0.1 * x * x + 0.1 * Math.sqrt(Math.abs(x)) + both;

  const radians = (latitude * Math.PI) / 180;
  const flatness = 1 - ECCENTRICITY_SQUARED * Math.sin(radians) ** 2;
  const metresNorth = (SEMI_MAJOR_AXIS * (1 - ECCENTRICITY_SQUARED)) / flatness ** 1.5;
  const metresEast = (SEMI_MAJOR_AXIS / Math.sqrt(flatness)) * Math.cos(radians);
  const toDegrees = (metres: number, radius: number) => (metres * 180) / (radius * Math.PI);
  return {
    latitude: latitude + toDegrees(north + sumWaves(y, ALONG_LATITUDE), metresNorth),
    longitude: longitude + toDegrees(east + sumWaves(x, ALONG_LONGITUDE), metresEast),
  };
}
