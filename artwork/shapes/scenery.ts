/** Surroundings of the devices: house, sky, power line. They have light from above, too. */
import type { Colours } from '../colours';
import { arc, area, circle, ellipse, line, onCircle, rect, type Shape, turn } from '../svg';

type HouseParts = { panels?: boolean; lit?: boolean };

/** A gable front. The panels lie on the slope towards the sun. */
export const house = (c: Colours, { panels = true, lit = true }: HouseParts = {}): Shape => ({
  w: 120,
  h: 94,
  svg:
    area('M14 42L60 10L106 42V94H14Z', c.edge) +
    area('M16 42L60 12L104 42V92H16Z', c.paper) +
    area('M16 42L60 12L104 42V50L60 20L16 50Z', c.shade) +
    rect(28, 54, 18, 18, lit ? c.yellow : c.shade, 3) +
    line('M37 54v18M28 63h18', c.paper, 2) +
    area('M53 92V62a4 4 0 0 1 4 -4h9a4 4 0 0 1 4 4V92Z', c.cell) +
    circle(66, 77, 1.4, c.paper) +
    rect(80, 56, 13, 19, lit ? c.teal : c.shade, 4) +
    line('M5 45L60 7L115 45', c.ink, 7) +
    (panels
      ? turn(
          34.6,
          60,
          7,
          rect(67, -8, 21.5, 9.5, c.indigo, 1.5) + rect(90, -8, 21.5, 9.5, c.indigo, 1.5),
          line('M74 -7v8M81 -7v8M68 -3.2h19.5M97 -7v8M104 -7v8M91 -3.2h19.5', c.cell, 1),
        )
      : ''),
});

export const sun = (c: Colours, x: number, y: number, r: number) =>
  circle(x, y, r * 1.5, c.glow) + circle(x, y, r, c.yellow);

export const raySun = (c: Colours, x: number, y: number, r: number, width = r * 0.24) =>
  circle(x, y, r, c.yellow) +
  Array.from({ length: 8 }, (_, i) => {
    const [x1, y1] = onCircle(x, y, r * 1.45, i * 45);
    const [x2, y2] = onCircle(x, y, r * 1.8, i * 45);
    return line(`M${x1} ${y1}L${x2} ${y2}`, c.yellow, width);
  }).join('');

/** Outline of a cloud. It is `w` wide, 0.62 times as high, and ends at y. */
export const cloudPath = (x: number, y: number, w: number) => {
  const u = w / 50;
  return (
    `M${x - 15 * u} ${y}a${10 * u} ${10 * u} 0 0 1 ${-1.5 * u} ${-19.9 * u}` +
    `a${15 * u} ${15 * u} 0 0 1 ${28.5 * u} ${-3.6 * u}a${12 * u} ${12 * u} 0 0 1 ${1.5 * u} ${23.5 * u}z`
  );
};

export const cloud = (x: number, y: number, w: number, fill: string) => area(cloudPath(x, y, w), fill);

/** A lattice mast with two arms. */
export const pylon = (c: Colours, stroke: string, width = 2.4): Shape => ({
  w: 40,
  h: 60,
  svg:
    line('M8 60L17 18L20 3L23 18L32 60', stroke, width) +
    line('M3 18H37M6 28H34M3 18v5M37 18v5', stroke, width) +
    line('M15.5 28L29.5 46M24.5 28L10.5 46M10.5 46H29.5M10.5 46L32 60M29.5 46L8 60', stroke, width * 0.75) +
    circle(3, 24, 1.6, c.yellow) +
    circle(37, 24, 1.6, c.yellow),
});

/** A soft hill that fades out on both sides, so that a scene fits any page. */
export const hill = (c: Colours, x: number, y: number, w: number, h: number) =>
  area(
    `M${x} ${y}C${x + w * 0.2} ${y - h * 0.2} ${x + w * 0.25} ${y - h} ${x + w * 0.5} ${y - h}S${x + w * 0.8} ${y - h * 0.2} ${x + w} ${y}Z`,
    c.hill,
  );

export const shadow = (c: Colours, x: number, y: number, w: number) => ellipse(x, y, w / 2, w / 22, c.shadow);

export const tree = (c: Colours, x: number, y: number, h: number) =>
  line(`M${x} ${y}v${-h * 0.5}`, c.grey, h * 0.08) + ellipse(x, y - h * 0.62, h * 0.26, h * 0.38, c.green);

export const ring = (
  c: Colours,
  x: number,
  y: number,
  r: number,
  share: number,
  stroke: string,
  width: number,
) => arc(x, y, r, c.shade, width) + arc(x, y, r, stroke, width, 0, share * 360);
