/** The battery unit at home: its energy flow, its modes, its emergency power. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { lens, touch } from '../shapes/phone';
import { house, pylon, raySun } from '../shapes/scenery';
import { stream } from '../shapes/signs';
import { clock } from '../shapes/things';
import { arc, area, centre, circle, fade, line, rect, type Shape, stand } from '../svg';

/** A panel on its stand, facing the sun. */
const solar = (c: Colours): Shape => ({
  w: 60,
  h: 60,
  svg:
    raySun(c, 45, 14, 7, 2.2) +
    line('M25 44V55M15 55H35', c.ink, 3.5) +
    area('M13 20H46L52 45H5Z', c.edge) +
    area('M14.5 22H44.5L49.5 43H8Z', c.indigo) +
    line('M24.5 22L21.5 43M34.5 22L36 43M11.5 32.5H47', c.cell, 1.5),
});

/** Current from the wall into the unit, or out of it into a plug. */
const current = (c: Colours, isInput: boolean): Shape => ({
  w: 60,
  h: 60,
  svg:
    centre(device.socket(true, isInput ? 'teal' : 'orange')(c), 33, 33, 0.76) +
    circle(13, 14, 12, isInput ? c.teal : c.orange) +
    (isInput ? line('M7 14H18m-5 -5l5 5l-5 5', c.white, 2.8) : line('M19 14H8m5 -5l-5 5l5 5', c.white, 2.8)),
});

/** Consumers at home: washing machine and lamp. */
const load = (c: Colours): Shape => ({
  w: 60,
  h: 60,
  svg:
    device.body(c, 2, 18, 34, 40, 5) +
    rect(7, 23, 10, 3.5, c.shade, 1.7) +
    circle(29, 24.5, 2, c.green) +
    circle(19, 41, 10.5, c.edge) +
    circle(19, 41, 7.5, c.sky) +
    line('M48 56V26M41 57H55', c.ink, 3.2) +
    area('M43 8H53L59 27H37Z', c.yellow),
});

/**
 * Passes on the three fields of a `Shape` and drops whatever else `pylon` may return.
 */
const grid = (c: Colours): Shape => {
  const { w, h, svg } = pylon(c, c.ink, 2.6);
  return { w, h, svg };
};

/**
 * `scale` is relative to a shape of 60 units, so one value suits both sizes: 0.96 at size 40
 * becomes a factor of 0.64, and a shape 60 wide takes up 38.4. A shape with other dimensions is
 * still scaled by this rule.
 */
const node = (draw: (c: Colours) => Shape, size = 60, scale = 0.88): Picture => ({
  size: [size, size],
  draw: (c) => centre(draw(c), size / 2, size / 2, (scale * size) / 60),
});

/** A lying battery with an arrow for charging or discharging. */
const cell = (colour: 'green' | 'orange', isFilling: boolean): Picture => ({
  size: [48, 48],
  // The charge is 22 wide when filling and 12 when emptying, and both fit the paper area. The disc
  // in the card colour is 1.5 larger than the coloured one and cuts a gap between the badge and
  // the battery.
  draw: (c) =>
    rect(2, 12, 38, 26, c.edge, 7) +
    rect(4, 14, 34, 21, c.paper, 5) +
    rect(41, 19, 5, 12, c.edge, 2.5) +
    rect(7, 17, isFilling ? 22 : 12, 15, c[colour], 3) +
    circle(36, 36, 11, c.card) +
    circle(36, 36, 9.5, c[colour]) +
    line(isFilling ? 'M36 41V31.5m-4 4l4 -4l4 4' : 'M36 31V40.5m-4 -4l4 4l4 -4', c.white, 2.4),
});

type Way = 'home' | 'away';
/**
 * Degrees for an SVG rotation, where positive is clockwise. The bar stands upright at 0, so -45
 * leans its white dot to the house on the left and 45 to the suitcase on the right.
 */
const TURN = { home: -45, away: 45 };

/** The knob on the side of the unit, which points to the suitcase or to the house. */
const knob = (c: Colours, way: Way) =>
  arc(196, 92, 38, c.shade, 3, -60, 60) +
  arc(196, 92, 38, c.blue, 3.5, -28, 30) +
  line(way === 'away' ? 'M211.5 53l5 6.5l-8 2.5' : 'M180.5 53l-5 6.5l8 2.5', c.blue, 3) +
  line('M157 60l8 -7l8 7M159.5 58.5v9h11v-9', way === 'home' ? c.blue : c.grey, 2.6) +
  rect(222, 56, 17, 12, way === 'away' ? c.blue : c.grey, 2.5) +
  line('M227 55v-2.5h7v2.5', way === 'away' ? c.blue : c.grey, 2.4) +
  circle(196, 94, 26, c.edge) +
  circle(196, 92, 25, c.shade) +
  `<g transform="rotate(${TURN[way]} 196 92)">${rect(190, 68, 12, 48, c.ink, 6)}${circle(196, 75, 2.6, c.white)}</g>`;

/**
 * Draws the unit with a small knob and the same knob enlarged. Both read their angle from
 * `TURN[way]`, so they agree whichever way is chosen.
 */
function turnKnob(c: Colours, way: Way) {
  // The handle ends at 40 and the body begins at 38, so the body is painted over the handle's
  // feet.
  const side =
    line('M52 40v-6q0 -7 7 -7h30q7 0 7 7v6', c.ink, 8) +
    device.body(c, 34, 38, 80, 94, 13) +
    line('M46 112H102', c.shade, 5) +
    circle(74, 78, 15, c.edge) +
    circle(74, 77, 13.5, c.shade) +
    `<g transform="rotate(${TURN[way]} 74 77)">${rect(71, 65, 6, 24, c.ink, 3)}</g>`;
  // 74, 77 is the centre of the small knob and must match its drawing in `side`. The finger comes
  // last, over everything else.
  return lens(c, side, 74, 77, knob(c, way)) + touch(c, 212, 112, 0.66);
}

/**
 * `x` and `y` mark the foot. The stem rises 40 and the shade ends 38 above the foot, so they
 * overlap by 2 and leave no gap.
 */
const lamp = (c: Colours, x: number, y: number) =>
  line(`M${x} ${y}v-40M${x - 11} ${y}h22`, c.ink, 4) + area(`M${x - 9} ${y - 66}h18l11 28h-40z`, c.yellow);

/**
 * `x` and `y` mark the middle of the base. The handle is painted first, so the body hides its
 * ends.
 */
const kettle = (c: Colours, x: number, y: number) =>
  line(`M${x + 14} ${y - 30}h7q5 0 5 5v12q0 5 -5 5h-5`, c.ink, 4) +
  area(`M${x - 14} ${y - 34}h28l4 30q0 4 -4 4h-28q-4 0 -4 -4z`, c.edge) +
  area(`M${x - 12} ${y - 32}h24l3.5 27q0 2 -2 2h-27q-2 0 -2 -2z`, c.paper) +
  rect(x - 5, y - 40, 10, 6, c.ink, 2.5);

/** By day the panels supply the home and charge the battery. By night the battery supplies the home. */
function selfUse(c: Colours, round: number) {
  // Starts in the morning, so that a still picture makes sense.
  const time = (round + 0.1) % 1;
  // With the shift of 0.1, day lasts until `round` reaches 0.4 and returns at 0.9.
  const isDay = time < 0.5;
  // Positive by day and negative by night, so the sun takes the value and the moon its negation.
  // The factor 4 pushes the curve past 1 soon after the change, at a time of about 0.04, so the
  // fading is short and the rest of the half is fully visible.
  const light = Math.sin(time * 2 * Math.PI) * 4;
  // Rises from 0.3 to 0.9 by day and falls back by night. Both branches give 0.9 at noon's end,
  // time 0.5, and the round closes at 0.3, so the level does not jump. The first frame, at 0.1,
  // shows 0.42.
  const level = 0.3 + 0.6 * (isDay ? time * 2 : 2 - time * 2);
  // The streams run four times a round, twice by day and twice by night, or once every 1.5 seconds
  // at the 6 seconds set below.
  const step = (time * 4) % 1;
  const pale = c.cloud;
  // The sun of `solar` is removed by building the same string again and replacing it with nothing,
  // because this scene has its own sun that fades. The arguments must equal those in `solar`;
  // otherwise nothing matches and a second sun remains. At night the stream from the panels stands
  // still in a pale colour, and the battery's stream swaps its ends to flow towards the house.
  return (
    rect(0, 0, 294, 117, c.mist, 12) +
    fade(light, raySun(c, 74, 24, 9, 2.6)) +
    fade(-light, area('M75 14a10 10 0 1 0 10 13a8.5 8.5 0 0 1 -10 -13Z', c.storm)) +
    `<g transform="translate(18 40)">${solar(c).svg.replace(raySun(c, 45, 14, 7, 2.2), '')}</g>` +
    stand(house(c, { panels: false }), 147, 100, 0.72) +
    rect(232, 40, 16, 6, c.edge, 2.5) +
    device.body(c, 222, 44, 36, 56, 7) +
    rect(228, 50, 24, 42, c.shade, 4) +
    rect(228, 50 + 42 * (1 - level), 24, 42 * level, c.teal, 4) +
    device.bolt(240, 72, 17, c.white) +
    (isDay
      ? stream(76, 84, 100, 84, step, c.green, pale, 3) + stream(195, 84, 213, 84, step, c.teal, pale, 3)
      : stream(76, 84, 100, 84, 0.5, pale, pale, 3) + stream(213, 84, 195, 84, step, c.teal, pale, 3))
  );
}

export const storage: Pictures = {
  microStorageFlowBattery: node(device.microStorage),
  microStorageFlowSolar: node(solar, 60, 0.96),
  microStorageFlowAcInput: node((c) => current(c, true), 60, 0.96),
  microStorageFlowAcOutput: node((c) => current(c, false), 60, 0.96),
  microStorageFlowGrid: node(grid, 60, 0.92),
  microStorageFlowLoad: node(load, 60, 0.96),
  microStorageFlowSocket: node(device.partnerSocket, 60, 0.84),
  ic_ms_solar: node(solar, 40, 0.96),
  ic_ms_output: node((c) => current(c, false), 40, 0.96),
  ic_ms_grid: node(grid, 40, 0.92),
  ic_ms_socket: node(device.partnerSocket, 40, 0.84),
  microStorageBattery: { size: [120, 120], draw: (c) => centre(device.microStorage(c), 60, 60, 1.6) },

  /** The value stands inside. */
  ic_slider: {
    size: [81, 74],
    // Two nested outlines form the border: the inner one is inset by 1.2 along the straight sides,
    // so a change to one path needs the same change in the other.
    draw: (c) =>
      area(
        'M14 5H67A9 9 0 0 1 76 14V49A9 9 0 0 1 67 58H49L40.5 69L32 58H14A9 9 0 0 1 5 49V14A9 9 0 0 1 14 5Z',
        c.edge,
      ) +
      area(
        'M14 6.2H67A7.8 7.8 0 0 1 74.8 14V48.5A7.8 7.8 0 0 1 67 56.3H48.3L40.5 66.5L32.7 56.3H14A7.8 7.8 0 0 1 6.2 48.5V14A7.8 7.8 0 0 1 14 6.2Z',
        c.card,
      ),
  },

  outdoor_portable: { size: [264, 165], draw: (c) => turnKnob(c, 'away') },
  backHome: { size: [264, 165], draw: (c) => turnKnob(c, 'home') },
  emergency_power: {
    size: [264, 165],
    // Both cables start at 110, 84, at the edge of the dark socket, and are painted before the
    // devices that stand at their ends. The feet at 136 to 138 lie just below the ground's upper
    // edge at 134.
    draw: (c) =>
      rect(0, 0, 264, 165, c.mist, 12) +
      area('M0 134H264V153A12 12 0 0 1 252 165H12A12 12 0 0 1 0 153Z', c.hill) +
      line('M110 84C130 84 128 128 150 128H176', c.ink, 4) +
      line('M110 84C148 84 150 128 190 128H226', c.ink, 4) +
      stand(device.microStorage(c), 74, 138, 1.62) +
      `<g transform="translate(101 83)">${circle(0, 0, 9, c.ink)}</g>` +
      lamp(c, 182, 136) +
      kettle(c, 228, 137),
  },
  iconBatteryCharge: cell('green', true),
  iconbatteryDischarge: cell('orange', false),
  energyModePersonalUse: { size: [294, 117], seconds: 6, draw: selfUse },
  youxianziyong: {
    size: [120, 96],
    draw: (c) =>
      raySun(c, 100, 18, 8, 2.6) + stand(house(c), 50, 90, 0.78) + stand(device.microStorage(c), 98, 91, 0.5),
  },
  dianfeiyouhua: {
    size: [120, 96],
    // Each bar starts at 90 minus its height, so the bars share the base line on which the battery
    // stands: a height of 46 starts at 44. The heights appear twice and the colours once, matched
    // by index, so the three lists have to stay in step.
    draw: (c) =>
      stand(device.battery(c), 34, 90, 1.14) +
      [0, 1, 2, 3]
        .map((i) =>
          rect(
            66 + i * 13,
            90 - [18, 34, 46, 26][i]!,
            9,
            [18, 34, 46, 26][i]!,
            [c.teal, c.sky, c.orange, c.teal][i]!,
            2.5,
          ),
        )
        .join('') +
      clock(c, 88, 24, 18),
  },
};
