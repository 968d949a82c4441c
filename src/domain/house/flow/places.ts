/** Geometry of the energy flow diagram: where its items stand and how the lines run. */
import { bend, type Point } from '@/ui/flow/path';

/** Measures from which all places follow. */
export interface Sizes {
  width: number;
  /** Diameter of an item's disc. */
  disc: number;
  inverter: { width: number; height: number };
  /** Gap between discs and inverter, which is the length of the shortest line. */
  gap: number;
}

export const getHeight = ({ disc, gap, inverter }: Sizes): number => 2 * (disc + gap) + inverter.height;

/** Centres of the items as shares of the width. The outer items keep their place when others come between them. */
const SHARES: Record<number, number[]> = {
  1: [1 / 2],
  2: [1 / 6, 5 / 6],
  3: [1 / 6, 1 / 2, 5 / 6],
  4: [1 / 8, 3 / 8, 5 / 8, 7 / 8],
};
/** Number of columns that share the width. */
export const getColumns = (count: number): number => Math.max(3, count);

/**
 * Heights at which lines reach the inverter, as shares of half its height. Inner items arrive nearer to its
 * edge.
 */
const PORTS = { only: 0.5, inner: 0.3, outer: 0.74 };

export interface Place {
  /** Centre of the disc. */
  center: Point;
  /** Line from the item to the inverter. */
  path: Point[];
}

/** Returns the places of a row with `count` items, from left to right. */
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
    return { center, path: bend([start, { x, y }, end]) };
  });
}
