export interface Point {
  x: number;
  y: number;
}

const CORNER = 12;
/** Number of straight pieces per corner. */
const CORNER_PIECES = 6;

const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y);
/** Returns the point at a distance from `a` towards `b`. */
const toward = (a: Point, b: Point, length: number): Point => {
  const part = length / (distance(a, b) || 1);
  return { x: a.x + part * (b.x - a.x), y: a.y + part * (b.y - a.y) };
};

/** Connects the points by a path with rounded corners. */
export function bend(points: Point[]): Point[] {
  return points.flatMap((corner, index) => {
    const [before, after] = [points[index - 1], points[index + 1]];
    if (!before || !after) return [corner];
    // Neighbouring corners share the distance between them.
    const room = distance(before, corner) / (index > 1 ? 2 : 1);
    const roomAfter = distance(corner, after) / (index < points.length - 2 ? 2 : 1);
    const radius = Math.min(CORNER, room, roomAfter);
    return Array.from({ length: CORNER_PIECES + 1 }, (_, piece) => {
      const angle = (piece / CORNER_PIECES) * (Math.PI / 2);
      const back = toward(corner, before, radius * (1 - Math.sin(angle)));
      const on = toward(corner, after, radius * (1 - Math.cos(angle)));
      return { x: back.x + on.x - corner.x, y: back.y + on.y - corner.y };
    });
  });
}

/** A position of a mark on its path. */
export interface Step extends Point {
  /** Fraction of the path up to here. */
  share: number;
  /** Direction in degrees, clockwise from the right. */
  angle: number;
}

/** Returns the part of a path between two lengths. */
function getSteps(path: Point[], from: number, to: number): Step[] {
  const steps: Step[] = [];
  let passed = 0;
  path.forEach((a, index) => {
    const b = path[index + 1];
    if (!b) return;
    const length = distance(a, b);
    const direction = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
    // Turn the short way: from 170 to 190, not back to -170.
    const angle = direction + 360 * Math.round(((steps.at(-1)?.angle ?? direction) - direction) / 360);
    const add = (at: number) =>
      steps.push({ ...toward(a, b, at - passed), share: (at - from) / (to - from), angle });
    const [begin, end] = [Math.max(from, passed), Math.min(to, passed + length)];
    if (begin < end) {
      if (steps.length === 0) add(begin);
      add(end);
    }
    passed += length;
  });
  return steps;
}

/** Distance between two marks on a line. */
const MARK_DISTANCE = 30;

/** Returns the steps of each mark, up to the start of the next one. */
export function getMarkWays(path: Point[]): Step[][] {
  const length = path.reduce((sum, point, index) => sum + distance(path[index - 1] ?? point, point), 0);
  const count = Math.max(1, Math.round(length / MARK_DISTANCE));
  return Array.from({ length: count }, (_, mark) =>
    getSteps(path, (length * mark) / count, (length * (mark + 1)) / count),
  );
}

/**
 * Returns the milliseconds that a mark takes to reach the position of the next one. More power is faster, on a
 * logarithmic scale.
 */
export function getPace(power: number): number {
  const digits = Math.min(Math.max(Math.log10(power), 1.2), 4.4);
  // Rounded to steps, so that a line only changes when the difference is visible.
  return 50 * Math.round(56 / digits);
}
