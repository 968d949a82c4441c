import type { ChartPoint } from '../records';

/** Searches in series that are sorted by time. */

type Points = { datas: readonly ChartPoint[] };

export const isMeasured = ({ value }: ChartPoint): boolean => value != null && value !== '';

/** Returns the index of the first point at or after `x`. */
function findFrom(points: readonly ChartPoint[], x: number): number {
  let [low, high] = [0, points.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (points[middle]!.x < x) low = middle + 1;
    else high = middle;
  }
  return low;
}

export function getPointAt({ datas }: Points, x: number): ChartPoint | undefined {
  const point = datas[findFrom(datas, x)];
  return point?.x === x ? point : undefined;
}

/** Returns the point nearest in time, from any series. */
export function findNearest(dataSets: Points[], x: number): ChartPoint | undefined {
  let nearest: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const after = findFrom(datas, x);
    for (const point of [datas[after - 1], datas[after]]) {
      if (point && (!nearest || Math.abs(point.x - x) < Math.abs(nearest.x - x))) nearest = point;
    }
  }
  return nearest;
}

/** Returns the next point in time, or with -1 the previous one. */
export function findNeighbour(dataSets: Points[], x: number, direction: 1 | -1): ChartPoint | undefined {
  let neighbour: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const at = findFrom(datas, x);
    const point = direction < 0 ? datas[at - 1] : datas[datas[at]?.x === x ? at + 1 : at];
    if (point && (!neighbour || (point.x - neighbour.x) * direction < 0)) neighbour = point;
  }
  return neighbour;
}

/** Returns the newest point with a value, in the whole chart or in a part of it. */
export function findNewest(
  dataSets: Points[],
  { from, to } = { from: Number.NEGATIVE_INFINITY, to: Number.POSITIVE_INFINITY },
): ChartPoint | undefined {
  let newest: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const point = datas.findLast((each) => each.x >= from && each.x <= to && isMeasured(each));
    if (point && (!newest || point.x > newest.x)) newest = point;
  }
  return newest;
}
