/** Things that notices and empty pages show. */
import type { Colours } from '../colours';
import { arc, area, circle, ellipse, line, onCircle, rect, type Shape, turn } from '../svg';

export const bell = (c: Colours): Shape => ({
  w: 64,
  h: 74,
  svg:
    circle(32, 6, 6, c.edge) +
    circle(32, 64, 9, c.ink) +
    area(
      'M32 4C47 4 54 15 54 29C54 44 57 49 62 54C64 57 62 61 58 61H6C2 61 0 57 2 54C7 49 10 44 10 29C10 15 17 4 32 4Z',
      c.edge,
    ) +
    area('M32 6C46 6 52 16 52 29C52 43 55 49 60 55H4C9 49 12 43 12 29C12 16 18 6 32 6Z', c.paper) +
    line('M20 28C20 20 23 15 28 13', c.shade, 4),
});

export const megaphone = (c: Colours): Shape => ({
  w: 92,
  h: 76,
  svg:
    area('M20 46H34L40 70a5 5 0 0 1 -5 6H30a5 5 0 0 1 -5 -4Z', c.ink) +
    area('M12 22H34L70 4V64L34 48H12A8 8 0 0 1 4 40V30A8 8 0 0 1 12 22Z', c.edge) +
    area('M12 22H34L70 4V58L34 43H12A8 8 0 0 1 4 36V30A8 8 0 0 1 12 22Z', c.paper) +
    area('M20 22H34V48H20Z', c.orange) +
    rect(67, 0, 8, 68, c.edge, 4) +
    line('M82 22L90 18M83 34H92M82 46L90 50', c.yellow, 4),
});

/** Points up. `flame` is the size of its flame. */
export const rocket = (c: Colours, flame = 1, fins = c.blue): Shape => ({
  w: 56,
  h: 96,
  svg:
    area(
      `M20 68H36C38 ${72 + 8 * flame} 32 ${78 + 8 * flame} 28 ${82 + 12 * flame}C24 ${78 + 8 * flame} 18 ${72 + 8 * flame} 20 68Z`,
      c.yellow,
    ) +
    area(
      `M23 68H33C33 ${72 + 4 * flame} 30 ${76 + 4 * flame} 28 ${78 + 6 * flame}C26 ${76 + 4 * flame} 23 ${72 + 4 * flame} 23 68Z`,
      c.orange,
    ) +
    area('M14 38L2 54C0 57 0 60 0 66L16 60ZM42 38L54 54C56 57 56 60 56 66L40 60Z', fins) +
    area('M28 0C40 10 45 24 45 38C45 50 42 60 38 68H18C14 60 11 50 11 38C11 24 16 10 28 0Z', c.edge) +
    area('M28 2C38 11 43 24 43 38C43 49 40 59 36.5 66H19.5C16 59 13 49 13 38C13 24 18 11 28 2Z', c.paper) +
    area('M28 2C35 8 39.5 15 41.5 23H14.5C16.5 15 21 8 28 2Z', c.orange) +
    circle(28, 36, 8.5, c.ink) +
    circle(28, 36, 5.5, c.sky),
});

export const gear = (x: number, y: number, r: number, fill: string, hole: string, angle = 0) =>
  turn(
    angle,
    x,
    y,
    Array.from({ length: 8 }, (_, i) =>
      turn(i * 45, x, y, rect(x - r * 0.17, y - r * 1.25, r * 0.34, r * 0.5, fill, r * 0.1)),
    ).join(''),
    circle(x, y, r, fill),
    circle(x, y, r * 0.45, hole),
  );

export const wrench = (fill: string): Shape => ({
  w: 26,
  h: 84,
  svg: area(
    'M7 1V13L13 17L19 13V1C24 3 26 8 26 13C26 19 23 23 19 25V70C19 75 17 78 13 78S7 75 7 70V25C3 23 0 19 0 13C0 8 2 3 7 1ZM13 66a4 4 0 1 0 0.01 0Z',
    fill,
  ),
});

/** A sheet with lines of text. `rows` are their lengths. */
export const sheet = (c: Colours, w: number, h: number, rows: number[]) => ({
  w,
  h,
  svg:
    rect(0, 0, w, h, c.edge, 7) +
    rect(1.5, 1.5, w - 3, h - 5, c.paper, 5.5) +
    rows.map((length, i) => line(`M11 ${15 + i * 12}h${(w - 22) * length}`, c.shade, 4.5)).join(''),
});

/** An open, empty carton. */
export const carton = (c: Colours): Shape => ({
  w: 96,
  h: 66,
  svg:
    area('M16 18L48 8L80 18L48 30Z', c.grey) +
    area('M16 18L48 30V66L16 54Z', c.paper) +
    area('M80 18L48 30V66L80 54Z', c.shade) +
    line('M16 18L48 30V66L16 54ZM80 18L48 30V66L80 54Z', c.edge, 2) +
    area('M16 18L48 30L36 41L2 28Z', c.paper) +
    area('M80 18L48 30L60 41L94 28Z', c.paper) +
    line('M16 18L48 30L36 41L2 28ZM80 18L48 30L60 41L94 28Z', c.edge, 2) +
    area('M16 18L48 8L80 18L48 30Z', `${c.ink}22`),
});

export const clock = (c: Colours, x: number, y: number, r: number) => {
  const [hx, hy] = onCircle(x, y, r * 0.42, 125);
  return (
    circle(x, y, r, c.edge) +
    circle(x, y - r * 0.04, r * 0.92, c.paper) +
    line(`M${x} ${y - r * 0.6}V${y}L${hx} ${hy}`, c.ink, r * 0.14) +
    circle(x, y, r * 0.1, c.blue)
  );
};

export const plus = (x: number, y: number, size: number, stroke: string, width = size * 0.2) =>
  line(`M${x - size / 2} ${y}h${size}M${x} ${y - size / 2}v${size}`, stroke, width);

/** Outline of something that is missing. */
export const missing = (c: Colours, x: number, y: number, w: number, h: number, r = 8) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="none" stroke="${c.blue}" stroke-width="2" stroke-dasharray="5 5" stroke-linecap="round"/>`;

export const coin = (c: Colours, x: number, y: number, r: number) =>
  ellipse(x, y + r * 0.16, r, r, '#E09A1A') +
  circle(x, y, r, c.yellow) +
  arc(x, y, r * 0.7, '#E09A1A', r * 0.12);
