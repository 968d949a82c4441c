/** Smart meter, smart plug and car charger: the large pictures that their screens draw values over. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { area, centre, circle, ellipse, fade, line, rect } from '../svg';

/** A clamp around a line, 16 by 21. The line runs behind its lower edge. */
const clamp = (c: Colours, x: number, y: number) =>
  rect(x, y, 16, 21, c.ink, 4.5) +
  rect(x + 2, y + 2, 12, 7, c.blue, 2.5) +
  line(`M${x + 2.5} ${y + 12.5}h11`, c.grey, 1.4) +
  circle(x + 8, y + 17, 1.4, c.grey);

/** A rail meter with its cables. */
const head = (c: Colours, phases: 1 | 3) =>
  rect(0, 10, 40, 78, c.edge, 4) +
  device.body(c, 2, 0, 36, 98, 5) +
  rect(6, 6, 28, 11, c.shade, 2.5) +
  (phases === 3 ? [12, 20, 28] : [20])
    .map((x) => circle(x, 11.5, 2.3, c.edge) + circle(x, 64, 2.6, c.purple))
    .join('') +
  rect(6, 24, 28, 20, c.screen, 3) +
  line('M11 31v6M16 31v6M21 31v6', c.cyan, 2) +
  rect(25, 31, 5, 6, c.cyan, 1.5) +
  rect(8, 51, 24, 4, c.shade, 2) +
  rect(6, 77, 28, 11, c.shade, 2.5) +
  (phases === 3 ? [12, 20, 28] : [20]).map((x) => circle(x, 82.5, 2.3, c.edge)).join('');

const plug = (isOn: boolean): Picture => ({
  size: [180, 180],
  draw: (c) =>
    (isOn
      ? fade(0.1, circle(90, 90, 88, c.green)) + fade(0.16, circle(90, 90, 74, c.green))
      : circle(90, 90, 74, c.mist)) + centre(device.socket(isOn, 'green')(c), 90, 92, 1.72),
});

/**
 * Positions that the screen draws on: the light of the charger at 50.5, 120, the cable from 50.5, 148 along the
 * ground to the port at 217.5, 132, and the power above the car, 64 from the top.
 */
const charging = (isConnected: boolean, light: (c: Colours) => string = () => ''): Picture => ({
  size: [332, 157],
  draw: (c) =>
    area('M8 157V58L50.5 30L93 58V157Z', c.mist) +
    line('M2 62L50.5 29L99 62', c.ink, 6) +
    rect(4, 155, 324, 2, c.shade, 1) +
    device.body(c, 27.5, 88, 46, 63, 11) +
    rect(39.5, 95, 22, 4, c.shade, 2) +
    circle(50.5, 120, 13, c.screen) +
    light(c) +
    ellipse(266, 155, 66, 2.5, c.edge) +
    area(
      'M203 134C202 122 206 113 218 110L236 95C240 91.5 246 90 253 90H277C285 90 290 91.5 295 95L311 109C324 111 331 117 331 127V136C331 140 328 142 324 142H210C206 142 203.5 139 203 134Z',
      isConnected ? c.blue : c.grey,
    ) +
    area(
      'M231 109L244 98C246 96.5 249 96 252 96H264V109ZM270 96H278C284 96 287 97 290 99.5L301 109H270Z',
      c.screen,
    ) +
    area('M236 109L249 97L255 96L242 109ZM277 109L289 99L293 102L285 109Z', '#FFFFFF26') +
    line('M267 114V136M274 117h8', '#00000033', 2) +
    rect(322, 118, 9, 8, c.yellow, 3) +
    rect(202, 116, 5, 11, c.red, 2.5) +
    [243, 303].map((x) => circle(x, 142, 14, c.screen) + circle(x, 142, 6.5, c.edge)).join('') +
    circle(217.5, 127, 6.5, c.paper) +
    (isConnected ? rect(213, 123, 9, 13, c.ink, 3) : circle(217.5, 127, 3, c.edge)) +
    (isConnected
      ? ''
      : line('M64.5 148v2q0 4 6 4h4q7 0 7 -7v-24', c.ink, 3.5) + rect(76.5, 110, 10, 15, c.ink, 3)),
});

const lightning = (colour: 'green' | 'grey') => (c: Colours) => device.bolt(50.5, 120, 15, c[colour]);

export const smart: Pictures = {
  deviceMeterTransformer: { size: [16, 21], draw: (c) => clamp(c, 0, 0) },
  /** The screen adds the clamps at the ends of the three cables. */
  deviceBrimwickMeter: {
    size: [40, 270],
    draw: (c) =>
      line('M28 94V120Q28 128 34.5 134V186M20 94V220M12 94V140Q12 148 6 154V253', c.ink, 2.6) + head(c, 3),
  },
  deviceSmartMeter: {
    size: [40, 188],
    draw: (c) => line('M20 94V170', c.ink, 2.6) + head(c, 1) + clamp(c, 12, 167),
  },
  iconSmartMeterOn: plug(true),
  iconSmartMeterOff: plug(false),
  charging_run: charging(true),
  charging_stop: charging(false),
  charging_work: charging(true, lightning('green')),
  charging_rest: charging(false, lightning('grey')),
  ammeter_configure_alt: {
    size: [200, 120],
    draw: (c) =>
      line('M0 104H200', c.orange, 4) +
      line('M74 60H110Q118 60 118 68V90', c.ink, 3) +
      centre(device.railMeter(3)(c), 50, 48, 1.2) +
      `<g transform="translate(104 76) scale(1.7)">${clamp(c, 0, 0)}</g>` +
      line('M160 88h20m-7 -6l7 6l-7 6', c.blue, 3.4),
  },
};
