/** Where the items of the diagram stand, and along which lines energy comes and goes. */

export interface Point {
  x: number;
  y: number;
}

/** The lengths that the places are reckoned from. */
export interface Sizes {
  width: number;
  /** Across the round picture of an item. */
  disc: number;
  inverter: { width: number; height: number };
  /** Between discs and inverter: what one sees of the shortest line. */
  gap: number;
}

export const getHeight = ({ disc, gap, inverter }: Sizes): number => 2 * (disc + gap) + inverter.height;

/** The outer items keep their place when others come between them. */
const SHARES: Record<number, number[]> = {
  1: [1 / 2],
  2: [1 / 6, 5 / 6],
  3: [1 / 6, 1 / 2, 5 / 6],
  4: [1 / 8, 3 / 8, 5 / 8, 7 / 8],
};
/** How many of a row's `count` columns share the width. */
export const getColumns = (count: number): number => Math.max(3, count);

/** The parts of the inverter's half at which its lines end: the inner item's nearer to its edge. */
const PORTS = { only: 0.5, inner: 0.3, outer: 0.74 };
const CORNER = 12;
/** A corner is drawn as so many straight pieces. */
const CORNER_PIECES = 6;

function turn(from: Point, corner: Point, to: Point): Point[] {
  const radius = Math.min(CORNER, Math.abs(corner.y - from.y), Math.abs(to.x - corner.x));
  const centre = {
    x: corner.x + Math.sign(to.x - corner.x) * radius,
    y: corner.y - Math.sign(corner.y - from.y) * radius,
  };
  return Array.from({ length: CORNER_PIECES + 1 }, (_, piece) => {
    const angle = (piece / CORNER_PIECES) * (Math.PI / 2);
    return {
      x: centre.x - Math.sign(to.x - corner.x) * radius * Math.cos(angle),
      y: centre.y + Math.sign(corner.y - from.y) * radius * Math.sin(angle),
    };
  });
}

export interface Place {
  /** The middle of the disc. */
  center: Point;
  /** From the item to the inverter. */
  path: Point[];
}

/** The places of a row of `count` items, from left to right. */
export function getPlaces(count: number, isTop: boolean, sizes: Sizes): Place[] {
  const { width, disc, gap, inverter } = sizes;
  const height = getHeight(sizes);
  const flip = (y: number) => (isTop ? y : height - y);
  const edge = disc + gap;
  return (SHARES[count] ?? []).map((share) => {
    const x = share * width;
    const center = { x, y: flip(disc / 2) };
    const start = { x, y: flip(disc) };
    if (share === 1 / 2) return { center, path: [start, { x, y: flip(edge) }] };
    const isOuter = Math.abs(share - 1 / 2) > 1 / 4;
    const port = count < 4 ? PORTS.only : isOuter ? PORTS.outer : PORTS.inner;
    const y = flip(edge + port * (inverter.height / 2));
    const end = { x: width / 2 + (Math.sign(share - 1 / 2) * inverter.width) / 2, y };
    return { center, path: [start, ...turn(start, { x, y }, end), end] };
  });
}

const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y);
const getLength = (line: Point[]): number =>
  line.reduce((sum, point, index) => sum + distance(line[index - 1] ?? point, point), 0);

/** A place on the way of a mark. */
export interface Step extends Point {
  /** Part of the way that lies behind it. */
  share: number;
  /** Which way it goes, in degrees clockwise from the right. */
  angle: number;
}

/** The way between two lengths of a line. */
function getSteps(line: Point[], from: number, to: number): Step[] {
  const steps: Step[] = [];
  let passed = 0;
  line.forEach((a, index) => {
    const b = line[index + 1];
    if (!b) return;
    const length = distance(a, b);
    const direction = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
    // The short way round: from 170 on to 190, not back to -170.
    const angle = direction + 360 * Math.round(((steps.at(-1)?.angle ?? direction) - direction) / 360);
    const add = (at: number) => {
      const part = length ? (at - passed) / length : 0;
      const point = { x: a.x + part * (b.x - a.x), y: a.y + part * (b.y - a.y) };
      steps.push({ ...point, share: (at - from) / (to - from), angle });
    };
    const [begin, end] = [Math.max(from, passed), Math.min(to, passed + length)];
    if (begin < end) {
      if (steps.length === 0) add(begin);
      add(end);
    }
    passed += length;
  });
  return steps;
}

/** Between two marks on a line. */
const MARK_DISTANCE = 30;

/** What each mark of a line goes through until it stands where the one before it began. */
export function getMarkWays(line: Point[]): Step[][] {
  const length = getLength(line);
  const count = Math.max(1, Math.round(length / MARK_DISTANCE));
  return Array.from({ length: count }, (_, mark) =>
    getSteps(line, (length * mark) / count, (length * (mark + 1)) / count),
  );
}

/** How long (ms) a mark takes to the place of the next one: more power moves faster, on any scale. */
export function getPace(power: number): number {
  const digits = Math.min(Math.max(Math.log10(power), 1.2), 4.4);
  // In steps, so that a line is only touched when one sees the difference.
  return 50 * Math.round(56 / digits);
}
