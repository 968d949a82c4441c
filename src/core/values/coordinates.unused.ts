import { splitSeconds } from './coordinates';

const EARTH_RADIUS_KM = 6371;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Returns the great-circle distance between two positions in km. Longitudes come first. */
export function getDistance(lng1: number, lat1: number, lng2: number, lat2: number): number {
  const [a, b] = [toRadians(lat1), toRadians(lat2)];
  const half =
    Math.sin((b - a) / 2) ** 2 + Math.cos(a) * Math.cos(b) * Math.sin(toRadians(lng2 - lng1) / 2) ** 2;
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.min(1, Math.sqrt(half)));
}

interface Point {
  x: number;
  y: number;
}
export const distanceBetweenTwoPoint = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** An angle in degrees, minutes and seconds; `direct` is 1 for north and east, -1 for south and west. */
export interface DegreeEntity {
  du: number;
  fen: number;
  miao: number;
  direct: 1 | -1;
}

export const latLngNumber2DegreeEntity = (degrees: number): DegreeEntity => ({
  ...splitSeconds(Math.round(Math.abs(degrees) * 3600)),
  direct: degrees < 0 ? -1 : 1,
});

export const degreeEntity2LatLngNumber = ({ du, fen, miao, direct }: DegreeEntity): number =>
  (Math.abs(du) + Math.abs(fen) / 60 + Math.abs(miao) / 3600) * direct;

/** Reads the degrees of a text such as 31°13'49". */
export function degreeString2LatLngNumber({ value, direct }: { value: string; direct: 1 | -1 }): number {
  const [du = 0, fen = 0, miao = 0] = value.split(/[°'"]/).map(Number);
  return degreeEntity2LatLngNumber({ du, fen, miao, direct });
}

/**
 * Splits degrees into sign, degrees, minutes, seconds and tenths of a second. Smaller parts are cut off. Empty
 * without a value.
 */
export function splitLongitudeLatitude(value?: number | null): number[] {
  if (value == null) return [];
  const size = Math.abs(value);
  const degrees = Math.floor(size);
  const allMinutes = (size - degrees) * 60;
  const minutes = Math.floor(allMinutes);
  const allSeconds = (allMinutes - minutes) * 60;
  const seconds = Math.floor(allSeconds);
  return [value < 0 ? -1 : 1, degrees, minutes, seconds, Math.floor((allSeconds - seconds) * 10)];
}

/** Returns the decimal degrees of such parts. Later parts may be missing. 0 if there is no position. */
export function combineLongitudeLatitude(parts: readonly number[]): number {
  const [sign, degrees, minutes = 0, seconds = 0, tenths = 0] = parts;
  if (sign === undefined || degrees === undefined) return 0;
  const size = degrees + (minutes + (seconds + tenths / 10) / 60) / 60;
  return Number.isNaN(size + sign) ? 0 : size * (sign < 0 ? -1 : 1);
}

/** Formats an angle like -120°15' or 116°23'50.9", as short as possible. */
export function stringOfLongitudeLatitude(value?: number | null): string {
  const [sign, degrees, minutes, seconds, tenths] = splitLongitudeLatitude(value);
  if (degrees === undefined) return '';
  let text = `${sign === -1 ? '-' : ''}${degrees}°`;
  if (minutes || seconds || tenths) text += `${minutes}'`;
  if (seconds || tenths) text += `${seconds}${tenths ? `.${tenths}` : ''}"`;
  return text;
}
