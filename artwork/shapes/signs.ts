/** Signs that pictures share: done, failed, radio, direction. */
import type { Colours } from '../colours';
import { arc, area, circle, fade, line, type Shape } from '../svg';

/**
 * Spans 0.8 of `size` across and from 0.28 above y to 0.3 below, so it looks centred on x, y.
 */
export const tick = (x: number, y: number, size: number, stroke: string, width = size * 0.18) =>
  line(
    `M${x - size * 0.4} ${y + size * 0.02}l${size * 0.28} ${size * 0.28}l${size * 0.52} ${-size * 0.58}`,
    stroke,
    width,
  );

export const cross = (x: number, y: number, size: number, stroke: string, width = size * 0.18) => {
  // Half the extent: the cross covers 0.68 of `size`, a little less than the tick is wide.
  const h = size * 0.34;
  return line(`M${x - h} ${y - h}L${x + h} ${y + h}M${x + h} ${y - h}L${x - h} ${y + h}`, stroke, width);
};

/**
 * The sign must follow the disc to lie on top. With r 10 the tick gets size 11.5 and ends 4.6
 * right of the centre, well inside.
 */
export const done = (c: Colours, x: number, y: number, r: number) =>
  circle(x, y, r, c.green) + tick(x, y, r * 1.15, c.white);

export const failed = (c: Colours, x: number, y: number, r: number) =>
  circle(x, y, r, c.red) + cross(x, y, r * 1.15, c.white);

/** Radio waves that open upwards from a dot at x, y. Dot and waves light up one by one. */
export const waves = (x: number, y: number, size: number, lit: string, pale = lit, bars = 4) => {
  const width = size * 0.13;
  // The dot counts as the first bar and is lit whatever `bars` says. With 2, only the inner arc
  // joins it; with 4, all three do. Without `pale` the number makes no visible difference.
  return (
    circle(x, y, size * 0.1, lit) +
    [0.32, 0.58, 0.84].map((r, i) => arc(x, y, size * r, i + 1 < bars ? lit : pale, width, -45, 45)).join('')
  );
};

export const bluetooth = (x: number, y: number, size: number, stroke: string, width = size * 0.1) => {
  const h = size / 2;
  const q = size / 4;
  return line(
    `M${x - q} ${y - q}L${x + q} ${y + q}L${x} ${y + h}V${y - h}L${x + q} ${y - q}L${x - q} ${y + q}`,
    stroke,
    width,
  );
};

/**
 * Points right. The head grows with `width`, not `length`: at width 3 it reaches 5.1 back from the
 * tip.
 */
export const arrow = (x: number, y: number, length: number, stroke: string, width = 3) =>
  line(
    `M${x - length / 2} ${y}h${length}m${-width * 1.7} ${-width * 1.7}l${width * 1.7} ${width * 1.7}l${-width * 1.7} ${width * 1.7}`,
    stroke,
    width,
  );

/** An exclamation mark cut out of a disc, so that the picture can have any colour. */
export const warningPath = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z` +
  `M${x - r * 0.14} ${y - r * 0.5}a${r * 0.14} ${r * 0.14} 0 0 1 ${r * 0.28} 0V${y + r * 0.12}a${r * 0.14} ${r * 0.14} 0 0 1 ${-r * 0.28} 0Z` +
  `M${x - r * 0.16} ${y + r * 0.5}a${r * 0.16} ${r * 0.16} 0 1 0 ${r * 0.32} 0a${r * 0.16} ${r * 0.16} 0 1 0 ${-r * 0.32} 0Z`;

/**
 * The handle starts beneath the rim, so the disc drawn over it closes the joint.
 */
export const magnifier = (c: Colours, stroke = c.ink): Shape => ({
  w: 50,
  h: 50,
  svg:
    line('M33 33L44 44', stroke, 7) +
    circle(21, 21, 18, stroke) +
    circle(21, 21, 13.5, c.mist) +
    arc(21, 21, 8.5, c.white, 2.5, -80, -10),
});

/**
 * The second area darkens the right half. `22` is appended as hex alpha, about 13 percent, so
 * `ink` must be written as #RRGGBB.
 */
export const shield = (c: Colours, fill: string): Shape => ({
  w: 48,
  h: 56,
  svg:
    area('M24 0C31 6 39 8 48 8V26C48 41 38 51 24 56C10 51 0 41 0 26V8C9 8 17 6 24 0Z', fill) +
    area('M24 0C31 6 39 8 48 8V26C48 41 38 51 24 56Z', `${c.ink}22`),
});

/** Dots that move along a straight line, in time with the loop. */
export const stream = (
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  time: number,
  fill: string,
  pale: string,
  count = 5,
) =>
  Array.from({ length: count }, (_, i) => {
    // Needs a `count` of at least 2, since 1 would divide 0 by 0.
    const share = i / (count - 1);
    // The light repeats every 1.25 lengths, and time 0 to 1 covers one such period. At time 0.2
    // the dot at share 0.5 gives 1.375 % 1.25 - 0.125 = 0, full light; the one at 0.75 gives 0.25.
    const distance = Math.abs(((share - time * 1.25 + 1.125) % 1.25) - 0.125);
    // Reaches 0 at a distance of 0.3125; the limit keeps farther dots from going negative.
    const near = Math.max(0, 1 - distance * 3.2);
    const [x, y] = [x1 + (x2 - x1) * share, y1 + (y2 - y1) * share];
    return circle(x, y, 3.2, pale) + fade(near, circle(x, y, 3.2, fill));
  }).join('');
