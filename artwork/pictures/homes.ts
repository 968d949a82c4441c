/** The answers that describe a home when it is set up, and the people around it. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { hill, house, pylon, raySun, tree } from '../shapes/scenery';
import { cross } from '../shapes/signs';
import { coin, missing } from '../shapes/things';
import { area, centre, circle, ellipse, fade, line, rect, stand } from '../svg';

/**
 * Frame for one answer. The ground is painted first and runs from x -10 to 160, past both edges of
 * the 150 wide picture, so its ends stay out of sight.
 */
const answer = (draw: (c: Colours) => string): Picture => ({
  size: [150, 104],
  draw: (c) => hill(c, -10, 102, 170, 22) + draw(c),
});

/**
 * Fixes scale and ground level, so that the house has the same size in each answer and only its
 * place and its panels vary.
 */
const home = (c: Colours, x: number, panels: boolean) => stand(house(c, { panels }), x, 92, 0.64);

/**
 * The wire has fixed ends that belong to this default position and to a house at 54. Answers that
 * move the mast leave the wire out.
 */
const mast = (c: Colours, x = 122) => stand(pylon(c, c.ink, 2.2), x, 94, 1.06);

/** The wire from the mast to the gable. */
const wire = (c: Colours) => line('M103 56Q94 64 86 56', c.ink, 1.8);

/**
 * An arrow in a single path. In `H112m-5.5 -5.5l5.5 5.5l-5.5 5.5` the shaft ends at 112, the pen
 * steps back without drawing, and the head returns to the tip.
 */
const flow = (colour: string, d: string) => line(d, colour, 3);

/** Panels on the ground, all for sale. */
const field = (c: Colours, x: number, y: number) =>
  line(`M${x + 12} ${y - 16}v16M${x + 50} ${y - 16}v16`, c.ink, 3) +
  area(`M${x + 8} ${y - 46}h52l8 34h-68z`, c.edge) +
  area(`M${x + 9.5} ${y - 44}h49l7 30h-63z`, c.indigo) +
  line(
    `M${x + 22} ${y - 44}l-3.5 30M${x + 34} ${y - 44}v30M${x + 46} ${y - 44}l3.5 30M${x + 6} ${y - 29}h56`,
    c.cell,
    1.4,
  );

/**
 * A round portrait of head and shoulders. `ground` and `figure` are keys, so the real colours come
 * from the set in use.
 */
const person = (size: number, ground: keyof Colours, figure: keyof Colours): Picture => ({
  size: [size, size],
  draw: (c) => {
    // The figure is designed on a 60 by 60 grid. At size 96 a unit is 1.6, which puts the head at
    // 48 36.8 with a radius of 16.8. The shoulders reach down to 72 units, and the clip path cuts
    // them off at the circle.
    const u = size / 60;
    return (
      `<clipPath id="round"><circle cx="${30 * u}" cy="${30 * u}" r="${30 * u}"/></clipPath>` +
      `<g clip-path="url(#round)">${rect(0, 0, size, size, c[ground])}${circle(30 * u, 23 * u, 10.5 * u, c[figure])}${ellipse(30 * u, 55 * u, 20 * u, 17 * u, c[figure])}</g>`
    );
  },
});

/**
 * In each answer, later parts cover earlier ones. That is why the red line of `solar_use_none`
 * follows the faded panel it crosses out.
 */
export const homes: Pictures = {
  powered_by_grid: answer((c) => mast(c) + wire(c) + home(c, 54, false)),
  off_grid: answer(
    (c) =>
      raySun(c, 124, 22, 8, 2.6) +
      home(c, 54, true) +
      stand(device.battery(c), 112, 95, 0.58) +
      tree(c, 136, 96, 34),
  ),
  solar_use_none: answer(
    (c) =>
      mast(c) +
      wire(c) +
      home(c, 54, false) +
      fade(0.55, centre(device.panel(c), 20, 26, 0.42)) +
      line('M6 40L34 12', c.red, 3.4),
  ),
  solar_use_self: answer(
    (c) => raySun(c, 125, 21, 10, 3) + home(c, 58, true) + flow(c.green, 'M103 41L92 50m1 -8.5l-1 8.5l8.5 0'),
  ),
  solar_use_self_sell: answer(
    (c) =>
      home(c, 50, true) +
      mast(c, 130) +
      coin(c, 98, 67, 7.5) +
      flow(c.green, 'M92 84H112m-5.5 -5.5l5.5 5.5l-5.5 5.5'),
  ),
  solar_use_sell: answer(
    (c) =>
      raySun(c, 20, 18, 8, 2.6) +
      field(c, 14, 94) +
      mast(c, 128) +
      coin(c, 95, 62, 8) +
      flow(c.green, 'M88 80H110m-5.5 -5.5l5.5 5.5l-5.5 5.5'),
  ),
  equipped_battery: answer((c) => home(c, 54, true) + stand(device.battery(c), 118, 95, 0.86)),
  equipped_no_battery: answer(
    (c) => home(c, 54, true) + missing(c, 101, 42, 34, 50, 7) + cross(118, 67, 15, c.grey, 3),
  ),

  /** Placeholder for a company's logo. */
  default_om_business: {
    size: [72, 36],
    // The windows come in pairs from one loop: each row has one on the left building and one on
    // the right, 1.5 lower.
    draw: (c) =>
      rect(0, 0, 72, 36, c.mist, 6) +
      area('M20 30V12L32 7V30Z', c.edge) +
      area('M32 30V14H46V30Z', c.grey) +
      [14, 19, 24]
        .map((y) => rect(23, y, 6, 2.4, c.paper, 0.8) + rect(35.5, y + 1.5, 7, 2.4, c.paper, 0.8))
        .join('') +
      line('M15 30H57', c.grey, 2) +
      line('M54 17V29', c.blue, 3.4) +
      area('M49.5 8.5V13.5L54 16L58.5 13.5V8.5C62 11 62 18 57 19.5H51C46 18 46 11 49.5 8.5Z', c.blue),
  },
  default_user_avatar: person(60, 'mist', 'sky'),
  ic_user_portrait_default: person(96, 'shade', 'grey'),

  /** Connects a bubble to the card above it. */
  role_tips_angle: { size: [14, 7], draw: (c) => area('M0 7L6 0.8a1.4 1.4 0 0 1 2 0L14 7Z', c.card) },
  pop_view_angle: {
    size: [6, 4],
    // The wide side is at the top and the tip points down, the opposite of `role_tips_angle`. Both
    // take the colour of the card, so that they merge with the bubble they touch.
    draw: (c) => area('M0 0H6L3.6 3.4a0.8 0.8 0 0 1 -1.2 0Z', c.card),
  },
};
