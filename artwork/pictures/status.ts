/** Loading, results, and pages that have nothing to show. */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { anyDevice, panel } from '../shapes/devices';
import { hill, house, shadow, tree } from '../shapes/scenery';
import { done, failed, magnifier, shield, tick, warningPath, waves } from '../shapes/signs';
import { bell, carton, missing, plus, sheet } from '../shapes/things';
import { arc, area, centre, circle, ellipse, fade, line, move, rect, stand, turn } from '../svg';

/** Empty pages all have the same soft background. */
const empty = (draw: (c: Colours) => string) => ({
  size: [150, 135] as const,
  // The background and the ground shadow come first, so `draw` adds to them. The result is a plain
  // object, which lets `no_alarm` and `systemLayoutEmpty` spread it and add `only`.
  draw: (c: Colours) =>
    area('M26 66C26 34 50 12 80 14S134 36 132 68S108 118 76 118S26 98 26 66Z', c.mist) +
    ellipse(75, 118, 50, 4, c.shadow) +
    draw(c),
});

/**
 * Twelve strokes stand 30 degrees apart and grow more opaque clockwise. Dividing by 11, the last
 * index, makes the range exact: the first stroke has 0.12 and the last, at 330 degrees, has 1.
 */
const spinner = (stroke: string) =>
  Array.from({ length: 12 }, (_, i) =>
    fade(0.12 + (i / 11) * 0.88, turn(i * 30, 16, 16, line('M16 4.5V9.5', stroke, 2.6))),
  ).join('');

/**
 * The antennas reach down to 84 and the case starts at 82, so the case is painted afterwards to
 * cover their feet. Its outline is a dark box with a paper one inset by 1.5.
 */
const router = (c: Colours) =>
  line('M48 84L42 58M102 84L108 58', c.ink, 4) +
  rect(34, 82, 82, 28, c.edge, 8) +
  rect(35.5, 83.5, 79, 23, c.paper, 6.5) +
  [48, 57, 66].map((x) => circle(x, 95, 2.6, c.edge)).join('') +
  rect(84, 92.5, 20, 5, c.shade, 2.5);

export const status: Pictures = {
  loadingImg: { size: [32, 32], draw: (c) => spinner(c.white) },
  loading_round: {
    size: [32, 32],
    draw: (c) => arc(16, 16, 12.5, c.shade, 3) + arc(16, 16, 12.5, c.blue, 3, 0, 100),
  },
  iconRefreshIng: {
    size: [60, 60],
    seconds: 1.25,
    // Start and end advance together, so the blue part keeps its 95 degrees. At time 1 it has
    // turned by 360 and matches time 0.
    draw: (c, time) =>
      arc(30, 30, 20, c.shade, 4.5) + arc(30, 30, 20, c.blue, 4.5, time * 360, time * 360 + 95),
  },

  icon_failed: {
    size: [96, 96],
    // The white disc between the pale ring and the sign gives the sign a white ground instead of a
    // reddish one.
    draw: (c) =>
      fade(0.16, circle(48, 48, 46, c.red)) +
      circle(48, 48, 30, c.white) +
      area(warningPath(48, 48, 33), c.red),
  },
  icon_success: {
    size: [96, 96],
    draw: (c) => fade(0.16, circle(48, 48, 46, c.green)) + done(c, 48, 48, 33),
  },
  icon_verification: {
    size: [96, 96],
    // Halo, shield and tick are stacked in this order; the white tick shows up because the blue
    // shield is beneath it.
    draw: (c) =>
      fade(0.12, circle(48, 48, 46, c.blue)) +
      centre(shield(c, c.blue), 48, 49, 1.05) +
      tick(48, 48, 25, c.white, 5),
  },

  noSearchDataImg: empty(
    (c) =>
      move(44, 26, sheet(c, 58, 78, [0.5, 1, 1, 0.7]).svg) +
      move(72, 58, magnifier(c).svg) +
      line('M86 79h14', c.blue, 3.5),
  ),
  networkErrorImg: empty((c) => router(c) + waves(75, 74, 42, c.edge) + failed(c, 108, 82, 13)),
  no_card: empty((c) => stand(carton(c), 75, 116) + line('M75 24V36M56 30L61 40M94 30L89 40', c.blue, 3)),
  no_alarm: { ...empty((c) => centre(bell(c), 75, 68) + done(c, 100, 92, 15)), only: 'dark' },
  no_answer: empty(
    (c) =>
      area(
        'M44 30H106A10 10 0 0 1 116 40V76A10 10 0 0 1 106 86H72L54 102V86H44A10 10 0 0 1 34 76V40A10 10 0 0 1 44 30Z',
        c.edge,
      ) +
      area(
        'M44 32H106A8 8 0 0 1 114 40V74A8 8 0 0 1 106 82H70L56 95V82H44A8 8 0 0 1 36 74V40A8 8 0 0 1 44 32Z',
        c.paper,
      ) +
      [57, 75, 93].map((x) => circle(x, 57, 5, c.blue)).join(''),
  ),
  incompleteInformation: empty(
    (c) =>
      move(42, 22, sheet(c, 66, 92, [0.6]).svg) +
      [46, 66, 86].map((y, i) => rect(53, y, 44, 13, i === 1 ? `${c.orange}44` : c.shade, 4)).join('') +
      area(warningPath(108, 72, 12), c.orange),
  ),
  plantListEmpyt: empty(
    (c) =>
      [0, 1, 2]
        .map((i) => missing(c, 30 + i * 32, 25, 26, 39, 4) + missing(c, 30 + i * 32, 71, 26, 39, 4))
        .join('') + centre(panel(c), 75, 44.5, 0.6),
  ),
  noChart: {
    size: [162, 122],
    // The tops and heights of the four bars are paired by index and add up to 90 in each pair, as
    // in 62 + 28 and 34 + 56. That keeps the bars on one base, 2 above the axis, so change both
    // lists together.
    draw: (c) =>
      rect(8, 6, 146, 106, c.mist, 12) +
      line('M38 76H132M38 58H132M38 40H132', c.shade, 2) +
      [44, 67, 90, 113]
        .map((x, i) => missing(c, x, [62, 44, 54, 34][i]!, 13, [28, 46, 36, 56][i]!, 3))
        .join('') +
      line('M28 24V92H138', c.edge, 3),
  },

  device_list_empty: {
    size: [240, 160],
    // The hill goes first because the tree and the house stand on it. The plus at 197, 97 is the
    // exact centre of the dashed place, 172 + 25 and 66 + 31, and has to move with it.
    draw: (c) =>
      hill(c, 0, 152, 240, 34) +
      tree(c, 34, 146, 40) +
      stand(house(c), 104, 130, 1.08) +
      missing(c, 172, 66, 50, 62, 10) +
      plus(197, 97, 20, c.blue, 4),
  },
  noFamilyContentHouse: { size: [200, 150], draw: (c) => centre(house(c), 100, 75, 1.5) },
  noFamilyContentShadow: { size: [200, 20], draw: (c) => shadow(c, 100, 10, 170) },
  systemLayoutEmpty: {
    ...empty((c) => centre(anyDevice(c), 75, 70) + missing(c, 34, 26, 82, 86, 10)),
    only: 'dark',
  },
};
