/** Tabs, small signs, figures and cards. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { house, pylon, raySun } from '../shapes/scenery';
import { shield, tick } from '../shapes/signs';
import { clock, coin, megaphone, rocket } from '../shapes/things';
import { arc, area, centre, circle, line, rect, stand, turn } from '../svg';

/**
 * Turns sizes, path data and a palette into SVG markup, as a table of pictures looked up by name.
 * Small factories close over their arguments and return a picture, so no markup exists until its
 * `draw` is called with the colours. Palette colours are passed around as keys and looked up at
 * that moment, which lets one picture follow whichever palette it receives. The pieces are joined
 * as strings, and their order is the paint order: what comes later covers what came before.
 */
const tab = (d: string) => {
  const drawn = (colour: keyof Colours): Picture => ({ size: [24, 24], draw: (c) => line(d, c[colour], 2) });
  // Both states share the path `d` and the stroke width 2, so swapping one for the other changes
  // the colour and moves nothing.
  return { selected: drawn('blue'), un: drawn('ink') };
};

const home = tab('M3 11L12 3.5L21 11M5.5 9V20.5H18.5V9');
const smart = tab(
  'M9 18.5H15M10 21.5H14M9 15.5C6.5 14 5.5 12 5.5 9.5a6.5 6.5 0 0 1 13 0C18.5 12 17.5 14 15 15.5Z',
);
const report = tab('M5 20V12M12 20V4M19 20V9');
/**
 * The head is a single arc that ends 0.01 beside its start. SVG leaves out an arc whose two ends
 * coincide, so with a plain 0 the head would vanish. The pupil in `EYE` relies on the same offset.
 */
const menu = tab('M12 4a4 4 0 1 0 0.01 0M4.5 20.5a7.5 7.5 0 0 1 15 0');

const EYE =
  'M2.5 12C5 7.5 8.2 5.5 12 5.5S19 7.5 21.5 12C19 16.5 15.8 18.5 12 18.5S5 16.5 2.5 12ZM12 9a3 3 0 1 0 0.01 0';

/** A value of a device: its sign on a pale area of the same colour. */
const figure = (colour: keyof Colours, sign: (c: Colours) => string): Picture => ({
  size: [32, 32],
  // The opacity sits on a group around the square alone, so the sign that follows keeps its full
  // colour.
  draw: (c) => `<g opacity="0.16">${rect(0, 0, 32, 32, c[colour], 9)}</g>${sign(c)}`,
});

/**
 * `share` runs from 0 to 1 and scales a bar of at most 13.5: 0.7 gives a width of 9.45. At 0 the
 * bar is left out altogether.
 */
const lying = (c: Colours, share: number) =>
  rect(1, 6, 19.5, 12, c.grey, 3) +
  rect(2.6, 7.6, 16.3, 8.8, c.card, 1.8) +
  rect(21.2, 9.5, 2, 5, c.grey, 1) +
  (share ? rect(4, 9, 13.5 * share, 6, c.teal, 1) : '');

const donut = (parts: [keyof Colours, number][]): Picture => ({
  size: [120, 120],
  draw: (c) => {
    // Declared inside `draw`, so that a second drawing starts again at 0 degrees instead of where
    // the last one ended.
    let from = 0;
    return parts
      .map(([colour, share]) => {
        // Shares are fractions of the ring and should add up to 1. With 0.48, 0.3 and 0.22 the
        // parts start at 0, 172.8 and 280.8 degrees.
        const start = from;
        from += share * 360;
        // Trimming 10 degrees at both ends leaves a gap of 20 between neighbours; the first part
        // above runs from 10 to 162.8. A share below about 0.056 would end before it starts.
        return arc(60, 60, 48, c[colour], 13, start + 10, from - 10);
      })
      .join('');
  },
});

/** The same day with few points, or with all of them. */
const pace = (isFast: boolean): Picture => ({
  size: [311, 160],
  draw: (c) => {
    const heights = [84, 78, 66, 70, 52, 44, 50, 34, 40, 30, 36, 46, 42];
    // The x position is fixed before the filter, so the slow version keeps the same time span with
    // wider steps: points 0, 6 and 12 land at 104, 194 and 284. Heights are SVG y values, so a
    // smaller number lies higher.
    const points = heights
      .map((y, i) => [104 + i * 15, y + 20] as const)
      .filter((_, i) => isFast || i % 6 === 0);
    return (
      rect(0, 0, 311, 160, c.mist, 12) +
      device.body(c, 88, 22, 205, 116, 10) +
      line('M104 120H278M104 92H278M104 64H278M104 36H278', c.shade, 1.6) +
      line(`M${points.map(([x, y]) => `${x} ${y}`).join('L')}`, isFast ? c.green : c.grey, 3) +
      points.map(([x, y]) => circle(x, y, isFast ? 3.4 : 5, isFast ? c.green : c.grey)).join('') +
      (isFast ? turn(16, 45, 80, centre(rocket(c, 1.2), 45, 82, 0.96)) : clock(c, 45, 80, 28))
    );
  },
});

export const menus: Pictures = {
  home_selected: home.selected,
  home_un: home.un,
  smart_selected: smart.selected,
  smart_un: smart.un,
  report_selected: report.selected,
  report_un: report.un,
  menu_selected: menu.selected,
  menu_un: menu.un,
  icon_password_visible: { size: [24, 24], draw: (c) => line(EYE, c.grey, 1.8) },
  icon_password_invisible: {
    size: [24, 24],
    draw: (c) => line(EYE, c.grey, 1.8) + line('M4.5 4.5L19.5 19.5', c.grey, 1.8),
  },
  sunny: { size: [24, 24], draw: (c) => raySun(c, 12, 12, 5, 1.8) },
  announcement: { size: [32, 32], draw: (c) => centre(megaphone(c), 16, 16, 0.33) },

  battery: { size: [24, 24], draw: (c) => lying(c, 0.7) },
  battery_small_0: { size: [24, 24], draw: (c) => lying(c, 0) },
  battery_big_0: {
    size: [80, 120],
    // The terminal reaches down to 16 while the body begins at 12, so the body has to come second
    // to hide the overlap.
    draw: (c) =>
      rect(26, 4, 28, 12, c.edge, 4) +
      device.body(c, 6, 12, 68, 104, 14) +
      rect(15, 22, 50, 80, c.shade, 8) +
      rect(15, 96, 50, 6, c.red, 3),
  },

  ic_device_home_active_power: figure('purple', (c) => device.bolt(16, 16, 21, c.purple)),
  ic_device_home_power: figure(
    'blue',
    (c) => arc(16, 18, 9, c.blue, 2.6, -110, 110) + line('M16 18L20 13', c.blue, 2.6),
  ),
  ic_device_home_produced: figure('green', (c) =>
    line('M9 11H23L26 22H6ZM16 11V26M7.5 16.5H24.5M12 26H20', c.green, 2),
  ),

  household_consumption_ring: donut([
    ['green', 0.48],
    ['teal', 0.3],
    ['indigo', 0.22],
  ]),
  solar_production_divide: donut([
    ['green', 0.38],
    ['teal', 0.27],
    ['purple', 0.35],
  ]),
  flow_data_circle: {
    size: [72, 72],
    // The lower disc is slightly larger and sits 0.8 further down, which leaves a rim of 1.4 at
    // the bottom and none at the top.
    draw: (c) => circle(36, 36.8, 34, c.edge) + circle(36, 36, 33.4, c.card),
  },
  flow_diagram: {
    size: [311, 190],
    draw: (c) =>
      line('M62 56V84Q62 95 73 95H155', c.green, 3) +
      line('M249 56V84Q249 95 238 95H155', c.purple, 3) +
      line('M155 95V140', c.orange, 3) +
      centre(device.panel(c), 62, 42, 0.9) +
      stand(pylon(c, c.ink), 249, 72, 1.05) +
      centre(device.inverter(c), 155, 84, 0.96) +
      stand(house(c, { panels: false }), 155, 186, 0.54),
  },

  /** The panels are insured. */
  app_insurance_tips: {
    size: [100, 100],
    draw: (c) =>
      circle(50, 50, 48, c.mist) +
      centre(device.panel(c), 38, 48, 0.86) +
      centre(shield(c, c.blue), 66, 62, 0.84) +
      tick(66, 61, 20, c.white, 4.5),
  },
  economy_income: {
    size: [100, 64],
    // Coins are 8 high but rise in steps of 7, so neighbours overlap by 1 and no gap shows between
    // them.
    draw: (c) =>
      [0, 1, 2, 3, 4].map((i) => rect(6, 52 - i * 7, 26, 8, i % 2 ? c.yellow : '#E09A1A', 3)).join('') +
      [0, 1, 2].map((i) => rect(34, 52 - i * 7, 26, 8, i % 2 ? c.yellow : '#E09A1A', 3)).join('') +
      coin(c, 78, 43, 16) +
      area('M78 33.5L71.5 44.5H76.5L75 53L84.5 41H79L81 33.5Z', '#B87A0C') +
      line('M38 28L56 14L66 20L86 6m-9 0h9v9', c.green, 3.6),
  },

  quickRefreshRocket: { size: [40, 40], draw: (c) => turn(45, 20, 20, centre(rocket(c, 1), 20, 21, 0.42)) },
  quickRefreshIllu0: pace(false),
  quickRefreshIllu1: pace(true),
};
