/** Pictures for announcements and upgrades, and for other views above a page. */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { cloud } from '../shapes/scenery';
import { clock, gear, megaphone, rocket, wrench } from '../shapes/things';
import { arc, centre, circle, line, rect, turn } from '../svg';

/**
 * Composes wide announcement pictures, a rocket scene and a close sign as SVG strings. `banner`
 * wraps a drawing function: it paints the shared background first and the caller's shapes over it,
 * so a notice supplies just its own foreground. The remaining pictures bring their own size and
 * `draw`.
 */
const banner = (draw: (c: Colours) => string) => ({
  size: [312, 100] as const,
  // Appending `55` to the sky colour adds an alpha of one third, which works as long as that
  // colour is written as a six-digit hex value.
  draw: (c: Colours) =>
    rect(0, 0, 312, 100, c.mist) +
    circle(40, 96, 58, `${c.sky}55`) +
    circle(286, 14, 44, `${c.sky}55`) +
    draw(c),
});

export const notices: Pictures = {
  icon_notice_normal: banner(
    (c) => cloud(66, 64, 44, c.paper) + cloud(256, 84, 52, c.paper) + centre(megaphone(c), 158, 50, 0.98),
  ),
  icon_notice_om: banner(
    (c) =>
      gear(132, 52, 25, c.blue, c.mist, 12) +
      gear(176, 72, 14, c.sky, c.mist) +
      turn(38, 176, 42, centre(wrench(c.ink), 176, 42, 0.8)) +
      clock(c, 214, 66, 16),
  ),
  icon_notice_upgrade: banner(
    (c) =>
      cloud(84, 78, 56, c.paper) +
      cloud(238, 60, 46, c.paper) +
      line('M118 30v18M202 74v12M100 18v8M222 20v12', c.sky, 3) +
      centre(rocket(c), 156, 52, 0.92),
  ),
  iconRocket: {
    size: [312, 103],
    // Order gives the depth: two clouds lie behind the rocket and the last one in front of it.
    draw: (c) =>
      rect(0, 0, 312, 103, c.blue) +
      circle(156, 130, 110, '#FFFFFF1A') +
      circle(156, 130, 78, '#FFFFFF1A') +
      [
        [44, 26],
        [92, 52],
        [262, 30],
        [226, 62],
        [286, 70],
        [22, 66],
      ]
        .map(([x, y], i) => circle(x!, y!, i % 2 ? 1.6 : 2.6, c.white))
        .join('') +
      cloud(66, 112, 92, c.paper) +
      cloud(246, 114, 100, c.paper) +
      turn(24, 156, 48, centre(rocket(c, 1.2, c.orange), 156, 48, 0.82)) +
      cloud(140, 122, 74, c.paper),
  },
  closeIcon: {
    size: [32, 32],
    draw: (c) => arc(16, 16, 14, c.white, 2) + line('M11 11L21 21M21 11L11 21', c.white, 2.2),
  },
};
