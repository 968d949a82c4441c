/**
 * All devices are seen from the front with light from above: a bright face, a darker lower edge, one accent. At
 * scale 1 they fit a tile of 80 by 80.
 */
import type { Colours } from '../colours';
import { arc, area, circle, line, rect, type Shape } from '../svg';

/**
 * A drawing waits for its colours, so one definition serves both the light and the dark style.
 * `railMeter` and `socket` take their options first and return a Device, so they need a call even
 * when the defaults will do.
 */
type Device = (c: Colours) => Shape;

/** A case: outline, face, and a lower edge that shows its thickness. */
export const body = (c: Colours, x: number, y: number, w: number, h: number, r: number, face = c.paper) =>
  rect(x, y, w, h, c.edge, r) + rect(x + 1.5, y + 1.5, w - 3, h - 5, face, r - 1.5);

/**
 * Has to come after `body` in the sum, because the face of the case would cover it.
 */
const display = (c: Colours, x: number, y: number, w: number, h: number) => rect(x, y, w, h, c.screen, 3);

/**
 * Centred on x, y. `size` is the full height, and the width follows as 0.64 of it: size 20 at 21,
 * 41 in the battery reaches from 31 to 51 in height and from 14.6 to 27.4 across.
 */
export const bolt = (x: number, y: number, size: number, fill: string) =>
  area(
    `M${x + size * 0.1} ${y - size / 2}L${x - size * 0.32} ${y + size * 0.08}H${x - size * 0.03}L${x - size * 0.1} ${y + size / 2}` +
      `L${x + size * 0.32} ${y - size * 0.1}H${x + size * 0.04}Z`,
    fill,
  );

/**
 * The plugs come first and start at 56, so the case, which ends at 60, hides their upper ends and
 * leaves 6 units in view. In the wave each `t` mirrors the control point before it, so the four
 * arcs of 5.5 alternate up and down and end at 37, within the display.
 */
export const inverter: Device = (c) => ({
  w: 52,
  h: 66,
  svg:
    [11, 21, 36].map((x) => rect(x, 56, x === 36 ? 7 : 5, 10, c.ink, 1.5)).join('') +
    body(c, 0, 0, 52, 60, 9) +
    display(c, 10, 10, 32, 17) +
    line('M15 18.5q2.75 -9 5.5 0t5.5 0t5.5 0t5.5 0', c.cyan, 2) +
    circle(14, 38, 2.6, c.green) +
    rect(21, 36, 19, 4, c.shade, 2) +
    line('M11 48.5h30', c.shade, 2),
});

/**
 * Tabs and cables are drawn before the case so that it covers their inner ends: the tabs reach
 * down to 14 while the case starts at 8, and the cables start at 36 while it ends at 40. The holes
 * in the tabs end at 7 and stay visible.
 */
export const microInverter: Device = (c) => ({
  w: 68,
  h: 56,
  svg:
    rect(12, 0, 10, 14, c.edge, 3) +
    rect(46, 0, 10, 14, c.edge, 3) +
    circle(17, 5, 2, c.paper) +
    circle(51, 5, 2, c.paper) +
    line('M14 36v10M24 36v10M54 36v7q0 4 4 4h8', c.ink, 3) +
    rect(11, 44, 6, 11, c.ink, 2) +
    rect(21, 44, 6, 11, c.ink, 2) +
    body(c, 2, 8, 64, 32, 6) +
    line('M10 15v17M15.5 15v17M21 15v17', c.shade, 2.5) +
    display(c, 29, 15, 20, 12) +
    line('M33 21q1.5 -5 3 0t3 0t3 0t3 0', c.cyan, 1.6) +
    circle(57, 18, 2.6, c.green),
});

/**
 * The teal charge fills 28 of the 43 units of its trough, about two thirds. To change the level,
 * change its top edge and the `v` after it together: they must add up to 50, where the corners
 * begin, or the fill no longer matches the rounded bottom of the trough.
 */
export const battery: Device = (c) => ({
  w: 42,
  h: 66,
  svg:
    rect(12, 0, 18, 9, c.edge, 3) +
    body(c, 0, 5, 42, 61, 9) +
    rect(7, 12, 28, 43, c.shade, 5) +
    area('M7 27h28v23a5 5 0 0 1 -5 5h-18a5 5 0 0 1 -5 -5z', c.teal) +
    bolt(21, 41, 20, c.white),
});

/**
 * Plain strokes stand for digits. They are 5 high, like the cyan block that the meter puts beside
 * them.
 */
const digits = (c: Colours, x: number, y: number) =>
  [0, 5.5, 11].map((dx) => line(`M${x + dx} ${y}v5`, c.cyan, 2)).join('');

/**
 * `from` is the centre of the first screw and `gap` the distance between centres, so the caller
 * has to centre the row. In the meter, 4 screws from 13 with a gap of 9.3 end at 40.9, which
 * leaves about 6 on either side of the strip from 7 to 47.
 */
const screws = (c: Colours, from: number, y: number, count: number, gap: number) =>
  Array.from({ length: count }, (_, i) => circle(from + i * gap, y, 2.4, c.edge)).join('');

export const meter: Device = (c) => ({
  w: 54,
  h: 64,
  svg:
    body(c, 0, 0, 54, 64, 8) +
    display(c, 8, 8, 38, 16) +
    digits(c, 15, 13.5) +
    rect(32, 13.5, 9, 5, c.cyan, 1.5) +
    circle(13, 34, 3.2, c.purple) +
    rect(21, 32, 24, 4, c.shade, 2) +
    rect(7, 44, 40, 12, c.shade, 3) +
    screws(c, 13, 50, 4, 9.3),
});

/** A module for the fuse box. Its width depends on the phases that it measures. */
export const railMeter =
  (phases: 1 | 3, accent: keyof Colours = 'purple'): Device =>
  (c) => {
    // The rest is placed from this width. Rows start half their length left of the middle: with
    // three phases the screws sit at 15, 29 and 43 and the lamps at 17, 29 and 41; with one phase
    // the offset is 0 and both sit at 17.
    const w = phases === 3 ? 58 : 34;
    return {
      w,
      h: 66,
      svg:
        rect(0, 7, w, 52, c.edge, 4) +
        body(c, 4, 0, w - 8, 66, 5) +
        rect(9, 5, w - 18, 8, c.shade, 2) +
        screws(c, w / 2 - (phases - 1) * 7, 9, phases, 14) +
        display(c, 9, 18, w - 18, 14) +
        line(`M${w / 2 - 4} 25h8`, c.cyan, 2.4) +
        Array.from({ length: phases }, (_, i) =>
          circle(w / 2 - (phases - 1) * 6 + i * 12, 40, 2.8, c[accent]),
        ).join('') +
        rect(9, 49, w - 18, 8, c.shade, 2) +
        screws(c, w / 2 - (phases - 1) * 7, 53, phases, 14),
    };
  };

/** The stick that is screwed under an inverter. */
export const logger: Device = (c) => ({
  w: 30,
  h: 68,
  svg:
    rect(9, 0, 12, 8, c.grey, 2) +
    rect(4, 6, 22, 9, c.ink, 3) +
    line('M9 8.5v4M13 8.5v4M17 8.5v4M21 8.5v4', c.grey, 1) +
    body(c, 0, 13, 30, 55, 9) +
    circle(15, 26, 2.6, c.green) +
    circle(15, 34, 2.6, c.blue) +
    circle(15, 42, 2.6, c.edge) +
    rect(8, 50, 14, 8, c.shade, 2),
});

/** Attached to the frame of its panel. */
export const optimizer: Device = (c) => ({
  w: 64,
  h: 66,
  svg:
    rect(0, 0, 64, 30, c.edge, 4) +
    rect(2.5, 2.5, 59, 23, c.indigo, 2) +
    line('M17.5 3v22M32 3v22M46.5 3v22M3 14h58', c.cell, 1.2) +
    line('M19 48v8M27 48v8M45 44v6q0 4 4 4h6', c.ink, 3) +
    rect(16, 53, 6, 12, c.ink, 2) +
    rect(24, 53, 6, 12, c.ink, 2) +
    rect(52, 50.5, 12, 7, c.ink, 2) +
    body(c, 11, 20, 42, 30, 6) +
    line('M19 33h7M35 33h7M38.5 29.5v7', c.blue, 2.4) +
    circle(31, 42, 2, c.green),
});

/**
 * The grid splits the glass into four columns of about 11.5 and five rows of about 12. Nothing
 * clips the pale reflection; its corners lie exactly on the edges of the glass, so they must move
 * with it to keep the band off the frame.
 */
export const panel: Device = (c) => ({
  w: 52,
  h: 66,
  svg:
    rect(0, 0, 52, 66, c.edge, 4) +
    rect(2.5, 2.5, 47, 59.5, c.indigo, 2) +
    line('M14.5 3v59M26 3v59M37.5 3v59M3 14.5h46M3 26.5h46M3 38.5h46M3 50.5h46', c.cell, 1.2) +
    `<g opacity="0.18">${area('M2.5 40L40 2.5h9.5v6L2.5 55z', c.white)}</g>`,
});

/** Two holes and two earth clips in a round recess, like a socket in the wall. */
const outlet = (c: Colours, x: number, y: number, r: number) =>
  circle(x, y, r, c.edge) +
  circle(x, y + r * 0.07, r * 0.9, c.shade) +
  circle(x - r * 0.42, y, r * 0.16, c.screen) +
  circle(x + r * 0.42, y, r * 0.16, c.screen) +
  rect(x - r * 0.14, y - r * 0.94, r * 0.28, r * 0.34, c.grey, r * 0.08) +
  rect(x - r * 0.14, y + r * 0.6, r * 0.28, r * 0.34, c.grey, r * 0.08);

/**
 * `isOn` colours both the ring and the bar below, and `accent` has no effect when it is false. The
 * ring covers radius 21 to 24, which leaves a gap of 1 around the outlet of radius 20.
 */
export const socket =
  (isOn = true, accent: keyof Colours = 'blue'): Device =>
  (c) => ({
    w: 60,
    h: 66,
    svg:
      body(c, 0, 0, 60, 66, 14) +
      arc(30, 27, 22.5, isOn ? c[accent] : c.edge, 3) +
      outlet(c, 30, 27, 20) +
      rect(22, 54, 16, 4, isOn ? c[accent] : c.shade, 2),
  });

/** The partner's plug: a square face with a lit line below. */
export const partnerSocket: Device = (c) => ({
  w: 56,
  h: 66,
  svg: body(c, 0, 0, 56, 66, 7) + outlet(c, 28, 26, 20) + line('M14 54h28', c.green, 3),
});

/**
 * The cable goes first, so that the case hides its start at 58 and the plug its end at 32. The
 * green arc lies on a pale ring of the same radius and width and shows 250 of 360 degrees, about
 * 69 percent.
 */
export const charger: Device = (c) => ({
  w: 62,
  h: 68,
  svg:
    line('M20 58v2q0 6 7 6h18q7 0 7 -7v-27', c.ink, 3.5) +
    rect(46, 14, 12, 8, c.grey, 2) +
    rect(44, 19, 16, 16, c.ink, 4) +
    body(c, 0, 0, 40, 60, 11) +
    arc(20, 22, 11, c.shade, 4) +
    arc(20, 22, 11, c.green, 4, 0, 250) +
    bolt(20, 22, 12, c.green) +
    rect(11, 43, 18, 4, c.shade, 2),
});

/** The sensor on the face of an old meter, which reads its light. */
export const meterReader: Device = (c) => ({
  w: 64,
  h: 66,
  svg:
    line('M32 50v4q0 8 8 8h16', c.ink, 3.5) +
    rect(52, 57, 12, 9, c.ink, 3) +
    circle(28, 26, 26, c.edge) +
    circle(28, 25, 24.2, c.paper) +
    circle(28, 25, 16, c.shade) +
    circle(28, 25, 11, c.screen) +
    circle(24, 25, 3, c.red) +
    circle(32, 25, 3, c.cyan) +
    rect(24, 46, 8, 8, c.ink, 2),
});

/** Battery, inverter and sockets in one case with a handle. */
export const microStorage: Device = (c) => ({
  w: 68,
  h: 64,
  svg:
    line('M18 14v-6q0 -5 5 -5h22q5 0 5 5v6', c.ink, 5) +
    rect(9, 58, 10, 6, c.ink, 2) +
    rect(49, 58, 10, 6, c.ink, 2) +
    body(c, 0, 11, 68, 50, 9) +
    display(c, 8, 19, 27, 17) +
    [0, 1, 2, 3].map((i) => rect(12 + i * 5, 24, 3.4, 7, i < 3 ? c.teal : c.grey, 1)).join('') +
    outlet(c, 50, 28, 10) +
    line('M9 48h50', c.shade, 4) +
    line('M9 48h32', c.teal, 4),
});

/**
 * The antennas start at 32, behind the case that begins at 28, so no gap shows at their feet. The
 * radio arcs are centred on 33, half the width.
 */
export const concentrator: Device = (c) => ({
  w: 66,
  h: 64,
  svg:
    line('M14 32V7M52 32V7', c.ink, 5) +
    body(c, 0, 28, 66, 34, 7) +
    [12, 21, 30].map((x, i) => circle(x, 40, 2.6, i < 2 ? c.green : c.edge)).join('') +
    rect(40, 37, 17, 6, c.shade, 2) +
    line('M10 50.5h46', c.shade, 2.5) +
    line('M26.5 14q6.5 -6.5 13 0M30 19q3 -3 6 0', c.blue, 2.4),
});

/**
 * The steps of the curve cancel out in height (-3, +6, -3), so it returns to 14.5, the middle of
 * the display, and ends at 25, inside its right edge at 29.
 */
export const powerCabinet: Device = (c) => ({
  w: 50,
  h: 70,
  svg:
    rect(5, 63, 10, 7, c.ink, 1.5) +
    rect(35, 63, 10, 7, c.ink, 1.5) +
    body(c, 0, 0, 50, 67, 6) +
    display(c, 8, 8, 21, 13) +
    line('M12 14.5h4l2 -3l3 6l2 -3h2', c.cyan, 1.6) +
    circle(38, 14.5, 3.4, c.red) +
    line('M9 31h24M9 37h24M9 43h24M9 49h24M9 55h24', c.shade, 2.5) +
    line('M41 36v10', c.grey, 3),
});

/** For all types without their own picture. */
export const anyDevice: Device = (c) => ({
  w: 58,
  h: 62,
  svg:
    line('M16 50v11M29 50v11M42 50v11', c.ink, 4) +
    body(c, 0, 0, 58, 54, 9) +
    rect(10, 10, 38, 20, c.shade, 5) +
    [19, 29, 39].map((x) => circle(x, 20, 3, c.grey)).join('') +
    circle(13, 40, 2.6, c.green) +
    rect(20, 38, 25, 4, c.shade, 2),
});
