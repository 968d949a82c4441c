/**
 * Items of the energy flow on Home: lines of one width over a pale area of the same colour. The screen draws
 * the disc around them.
 */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { bolt, inverter } from '../shapes/devices';
import { area, centre, circle, line } from '../svg';

/**
 * Line width in units of the 48 by 48 box. `node` uses it for outlines and strokes alike, which
 * makes the items look like one set.
 */
const WEIGHT = 2.6;

/** `solid` is filled pale and outlined, `strokes` are only lines. */
const node = (colour: keyof Colours, solid: string, strokes: string, extra = (_: Colours) => '') => ({
  size: [48, 48] as const,
  // The group's opacity fades only the area, so the outline above it keeps the full colour.
  // `extra` comes last and lies on top. The colour is looked up by its key at this point, so one
  // item works with each set of colours.
  draw: (c: Colours) =>
    `<g opacity="0.2">${area(solid, c[colour])}</g>${line(solid, c[colour], WEIGHT)}${line(strokes, c[colour], WEIGHT)}${extra(c)}`,
});

/**
 * Shared by both load pictures. Their roof strokes pass through the same gable at 24 9, so moving
 * it means changing those strokes too.
 */
const HOUSE = 'M10 21V41H38V21L24 9Z';

/**
 * The `a3 3` pieces are rounded corners. In `flowSmartloadImg` the arc with radius 7 ends 0.01
 * beside its start, because SVG draws nothing for an arc whose ends coincide. `flowInverterImg`
 * bypasses `node`: it shows the device itself, in its own colours and at a larger size.
 */
export const flow: Pictures = {
  flowSolarImg: node(
    'green',
    'M12 19H36L41 37H7Z',
    'M24 19V43M9.6 28H38.4M17 43H31M24 13V7M14.5 13.5L11.5 9M33.5 13.5L36.5 9',
  ),
  flowBatteryImg: node(
    'teal',
    'M15 10H33a3 3 0 0 1 3 3V40a3 3 0 0 1 -3 3H15a3 3 0 0 1 -3 -3V13a3 3 0 0 1 3 -3Z',
    'M20 5.5H28',
    (c) => bolt(24, 26.5, 21, c.teal),
  ),
  flowLoad1Img: node('orange', HOUSE, 'M5 25L24 9L43 25M20 41V30H28V41'),
  flowLoad2Img: node('orange', HOUSE, 'M5 25L24 9L43 25', (c) => bolt(24, 29, 17, c.orange)),
  flowGridImg: node(
    'purple',
    'M19 15H29L35 43H13Z',
    'M24 4L19 15M24 4L29 15M8 15H40M8 15V20M40 15V20M11 24H37M11 24V28M37 24V28M17 24L33 36M31 24L15 36M15 36L35 43M33 36L13 43',
  ),
  flowUpsImg: node(
    'indigo',
    'M24 5C29 9 34 10.5 40 10.5V23C40 33 33 40 24 43.5C15 40 8 33 8 23V10.5C14 10.5 19 9 24 5Z',
    '',
    (c) => bolt(24, 24.5, 20, c.indigo),
  ),
  flowGenerationImg: node(
    'yellow',
    'M9 18H39a3 3 0 0 1 3 3V34a3 3 0 0 1 -3 3H9a3 3 0 0 1 -3 -3V21a3 3 0 0 1 3 -3Z',
    'M13 18V11H30V18M36 18V9H41M12 37V42M36 37V42M27 24H36M27 28H36M27 32H36',
    (c) => bolt(16.5, 27.5, 13, c.yellow),
  ),
  flowSmartloadImg: node(
    'blue',
    'M13 16H35a3 3 0 0 1 3 3V40a3 3 0 0 1 -3 3H13a3 3 0 0 1 -3 -3V19a3 3 0 0 1 3 -3Z',
    'M15 21.5H19M24 25.5a7 7 0 1 0 0.01 0M17.5 10.5a9.5 9.5 0 0 1 13 0M13.5 6a15.5 15.5 0 0 1 21 0',
    (c) => circle(33, 21.5, 1.6, c.blue),
  ),
  flowMicroInverterImg: node(
    'green',
    'M8 13H40a3 3 0 0 1 3 3V29a3 3 0 0 1 -3 3H8a3 3 0 0 1 -3 -3V16a3 3 0 0 1 3 -3Z',
    'M13 32V41M20 32V41M35 32V37a3 3 0 0 0 3 3H43M13 8V13M35 8V13M15 22.5q2.25 -8 4.5 0t4.5 0t4.5 0t4.5 0',
  ),
  flowInverterImg: { size: [72, 84], draw: (c) => centre(inverter(c), 36, 42, 1.24) },
};
