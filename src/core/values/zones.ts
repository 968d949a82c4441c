import { toNumber, toRecord, toText } from './json';

/** Name of a time zone, such as "Europe/Paris". */
export type ZoneName = string | null;

export const MINUTE = 60_000;
export const QUARTER = 15 * MINUTE;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
const toDay = (instant: number) => Math.floor(instant / DAY) * DAY;

const PARTS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;
type Part = (typeof PARTS)[number];

/** Offset of a zone from UTC, which is valid from one instant to another. */
export interface SteadyZone {
  zone: string;
  offset: number;
  from: number;
  until: number;
}

/** Milliseconds by which a zone's clocks are ahead of UTC at an instant. */
export type OffsetAt = (instant: number) => number;

export const phoneOffset: OffsetAt = (instant) => -new Date(instant).getTimezoneOffset() * MINUTE;

/** The service's name for China's time is a former one, which not every platform has to know. */
const PRESENT_NAMES: Partial<Record<string, string>> = { PRC: 'Asia/Shanghai' };

/** The platform only tells the local time of a zone. Its difference to UTC is the offset. */
function readZone(name: string): OffsetAt | null {
  const timeZone = PRESENT_NAMES[name] ?? name;
  const options = Object.fromEntries(PARTS.map((part) => [part, 'numeric']));
  try {
    const format = new Intl.DateTimeFormat('en-US', { timeZone, hourCycle: 'h23', ...options });
    return (instant) => {
      const parts = format.formatToParts(instant).map(({ type, value }) => [type, Number(value)]);
      const { year, month, day, hour, minute, second } = Object.fromEntries(parts) as Record<Part, number>;
      return Date.UTC(year, month - 1, day, hour, minute, second) - Math.floor(instant / 1000) * 1000;
    };
  } catch {
    return null;
  }
}

/**
 * Looking up an offset is slow, and a chart needs thousands. A day that begins and ends with the same offset has
 * it throughout; on other days the clocks change on a quarter of an hour.
 */
function createOffsets(zoneOffset: OffsetAt, steady?: SteadyZone): OffsetAt {
  const known = new Map<number, number>();
  const lookUp = (instant: number) => {
    const offset = known.get(instant) ?? zoneOffset(instant);
    known.set(instant, offset);
    return offset;
  };
  return (instant) => {
    if (steady && instant >= steady.from && instant < steady.until) return steady.offset;
    const day = toDay(instant);
    const offset = lookUp(day);
    return offset === lookUp(day + DAY) ? offset : lookUp(Math.floor(instant / QUARTER) * QUARTER);
  };
}

const zones = new Map<string, OffsetAt | null>();

/** Null without a name, or if this phone does not know it. */
export function findZone(name: ZoneName | undefined): OffsetAt | null {
  if (!name) return null;
  let offsets = zones.get(name);
  if (offsets === undefined) {
    const zoneOffset = readZone(name);
    offsets = zoneOffset && createOffsets(zoneOffset);
    zones.set(name, offsets);
  }
  return offsets;
}

/** Days for which a zone is checked in advance, and the minimum that must remain. */
const LOOK_AHEAD = { days: 30, least: 7 };
/** No clocks are further from UTC. */
const LARGEST_OFFSET = 15 * HOUR;
const steadyZones = new Map<string, SteadyZone>();

/**
 * Returns the data about a zone to store for the next start, because the first offset takes the platform up to
 * a tenth of a second.
 */
export function getSteadyZone(zone: ZoneName | undefined): SteadyZone | null {
  const offsetAt = findZone(zone);
  if (!zone || !offsetAt) return null;
  const today = toDay(Date.now());
  const known = steadyZones.get(zone);
  if (known && known.until > today + LOOK_AHEAD.least * DAY) return known;
  const from = today - DAY;
  const offset = offsetAt(from);
  let until = from;
  while (until < today + LOOK_AHEAD.days * DAY && offsetAt(until + DAY) === offset) until += DAY;
  const steady = { zone, offset, from, until };
  steadyZones.set(zone, steady);
  return steady;
}

/** Uses the offsets that a former start has found. Only other times need a new lookup. */
export function recallZone(remembered: unknown): void {
  const record = toRecord(remembered);
  const zone = toText(record['zone']);
  const [offset, from, until] = ['offset', 'from', 'until'].map((name) => toNumber(record[name]));
  if (!zone || zones.has(zone) || offset == null || from == null || until == null) return;
  if (Math.abs(offset) > LARGEST_OFFSET) return;
  const steady = { zone, offset, from, until };
  steadyZones.set(zone, steady);
  let read: OffsetAt | undefined;
  const ask: OffsetAt = (instant) => {
    read ??= readZone(zone) ?? phoneOffset;
    return read(instant);
  };
  zones.set(zone, createOffsets(ask, steady));
}
