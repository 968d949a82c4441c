/** Where the items of the diagram stand, and along which lines energy comes and goes. */
import { bend, type Point } from '../../../ui/flow/path';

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
    return { center, path: bend([start, { x, y }, end]) };
  });
}
