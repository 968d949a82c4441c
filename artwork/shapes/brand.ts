/** Logo of the own brand: an open ring that ends in a spark, and the name in the same stroke. */
import { arc, line, move, type Shape } from '../svg';

export const mark = (ring: string, spark: string): Shape => ({
  w: 64,
  h: 64,
  svg: arc(32, 32, 25, ring, 9, 155, 475) + line('M31 31L53 53', spark, 9),
});

/** Letters in a box 20 high. */
const letters = [
  { w: 21, d: 'M10 1a9 9 0 1 0 0.01 0M12.5 12.5L19 19.5' },
  { w: 16, d: 'M1 1v11a7 7 0 0 0 14 0V1' },
  { w: 19, d: 'M10 1a9 9 0 1 0 0.01 0' },
  { w: 13, d: 'M1 19V1h6.5a5 5 0 0 1 0 10H1M7 11l6 8' },
  { w: 16, d: 'M1 1l7 18L15 1' },
  { w: 11, d: 'M11 1H1v18h10M1 10h8.5' },
  { w: 11, d: 'M1 1v18h10' },
];
const GAP = 6.5;

export const name = (stroke: string): Shape => {
  let x = 1.5;
  const drawn = letters.map(({ w, d }) => {
    const letter = move(x, 1.5, line(d, stroke, 3.2));
    x += w + GAP;
    return letter;
  });
  return { w: x - GAP + 1.5, h: 23, svg: drawn.join('') };
};
