/** Smart meter, smart plug and car charger: the large pictures that their screens draw values over. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { area, centre, circle, ellipse, fade, line, rect } from '../svg';

/** A clamp around a line; 16 by 21, the line runs behind its lower edge. */
const clamp = (c: Colours, x: number, y: number) =>
  rect(x, y, 16, 21, c.ink, 4.5) +
  rect(x + 2, y + 2, 12, 7, c.blue, 2.5) +
  line(`M${x + 2.5} ${y + 12.5}h11`, c.grey, 1.4) +
  circle(x + 8, y + 17, 1.4, c.grey);

/** A rail meter at the head of its cables. */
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

/** The screen lays its light at 43, 120, the cable from 43, 148 to 210, 132, and the power at the upper right. */
const charging = (isConnected: boolean, light: (c: Colours) => string = () => ''): Picture => ({
  size: [332, 157],
  draw: (c) =>
    area('M0 157V58L43 30L92 58V157Z', c.mist) +
    line('M-6 62L43 29L99 62', c.ink, 6) +
    rect(4, 155, 324, 2, c.shade, 1) +
    device.body(c, 20, 88, 46, 63, 11) +
    rect(32, 95, 22, 4, c.shade, 2) +
    circle(43, 120, 13, c.screen) +
    light(c) +
    // The car, its port above the rear wheel.
    ellipse(262, 155, 72, 2.5, c.edge) +
    area(
      'M196 134C194 118 198 108 212 104L232 80C236 75 241 73 248 73H276C284 73 289 75 294 80L308 102C322 105 328 112 328 124V136C328 140 325 142 321 142H203C199 142 196.500 139 196 134Z',
      isConnected ? c.blue : c.grey,
    ) +
    area(
      'M224 101L240 83C242 81 244 80 248 80H259V101ZM265 80H276C281 80 284 81 287 84L298 101H265Z',
      c.screen,
    ) +
    area('M229 101L244 83H250L236 101ZM272 101L283 84L287 87L279 101Z', '#FFFFFF26') +
    line('M262 108V136M270 112h8', '#00000033', 2) +
    rect(318, 114, 10, 8, c.yellow, 3) +
    rect(195, 112, 6, 12, c.red, 2.5) +
    [232, 298].map((x) => circle(x, 141, 15, c.screen) + circle(x, 141, 7, c.edge)).join('') +
    circle(210, 126, 6.5, c.paper) +
    (isConnected ? rect(205.5, 122, 9, 13, c.ink, 3) : circle(210, 126, 3, c.edge)) +
    (isConnected
      ? ''
      : line('M57 148v2q0 4 6 4h4q7 0 7 -7v-24', c.ink, 3.5) + rect(69, 110, 10, 15, c.ink, 3)),
});

const lightning = (colour: 'green' | 'grey') => (c: Colours) => device.bolt(43, 120, 15, c[colour]);

export const smart: Pictures = {
  device_meter_transformer: { size: [16, 21], draw: (c) => clamp(c, 0, 0) },
  /** The screen adds the clamps at the ends of the three cables. */
  device_brimwick_3_phase_meter: {
    size: [40, 270],
    draw: (c) =>
      line('M28 94V120Q28 128 34.5 134V186M20 94V220M12 94V140Q12 148 6 154V253', c.ink, 2.6) + head(c, 3),
  },
  device_smart_meter: {
    size: [40, 188],
    draw: (c) => line('M20 94V170', c.ink, 2.6) + head(c, 1) + clamp(c, 12, 167),
  },
  icon_smart_meter_on: plug(true),
  icon_smart_meter_off: plug(false),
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
