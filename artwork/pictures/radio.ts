/** Bringing a device onto the network: phone readiness, signal and speed, configuration, first contact. */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { inverter, logger } from '../shapes/devices';
import { type Word, write } from '../shapes/lettering';
import { phone, toggle, touch } from '../shapes/phone';
import { cloud } from '../shapes/scenery';
import { bluetooth, done, failed, stream, tick, waves } from '../shapes/signs';
import { clock } from '../shapes/things';
import { arc, centre, circle, fade, line, move, onCircle, rect } from '../svg';

/** Rises from 0 to 1 while the time passes from `from` to `to`. */
const during = (time: number, from: number, to: number) => {
  // The clamp holds the result at 0 before `from` and at 1 after `to`. The two must differ, since
  // their distance is the divisor.
  const share = Math.min(1, Math.max(0, (time - from) / (to - from)));
  // Eases in and out: the slope is 0 at both ends, so movements start and stop softly. A share of
  // 0.25 becomes about 0.16, 0.5 stays 0.5, and the result remains within 0 to 1.
  return share * share * (3 - 2 * share);
};

// Signal and speed -----------------------------------------------------------------------------------------

const METER = [118, 102] as const;

const signal = (bars: number) => ({
  size: METER,
  draw: (c: Colours) => waves(59, 84, 74, c.blue, c.shade, bars),
});

/** A dial from slow to fast. `share` is the position of the needle. */
const dial = (c: Colours, share: number, needle = c.ink) => {
  // Maps 0 to -110 degrees, 0.5 to 0 and 1 to 110. The share is not clamped, so callers keep it
  // within 0 to 1.
  const angle = -110 + share * 220;
  // The radius 33 is also that of the five dots, so the tip of the needle passes exactly over
  // them.
  const [x, y] = onCircle(59, 60, 33, angle);
  // The blue arc is skipped up to a share of 0.02, where it would span at most 4.4 degrees. The
  // hub comes after the needle to cover its inner end.
  return (
    arc(59, 60, 45, c.shade, 9, -110, 110) +
    (share > 0.02 ? arc(59, 60, 45, c.blue, 9, -110, angle) : '') +
    [-110, -55, 0, 55, 110].map((a) => circle(...onCircle(59, 60, 33, a), 1.6, c.edge)).join('') +
    line(`M59 60L${x} ${y}`, needle, 4.5) +
    circle(59, 60, 7.5, needle) +
    circle(59, 60, 3, c.paper) +
    waves(59, 97, 17, c.grey)
  );
};

/**
 * Five steps fill the dial: step 1 gives 0.2, or -66 degrees, and step 5 gives the full 110.
 */
const speed = (step: number) => ({ size: METER, draw: (c: Colours) => dial(c, step / 5) });

// Turning radio on -----------------------------------------------------------------------------------------

/** Top of the phone's settings: a finger switches the radio on, then the networks appear. */
const switchOn = (title: Word, sign: (c: Colours, x: number, y: number) => string, networks: boolean) => ({
  size: [326, networks ? 137 : 88] as const,
  seconds: 3.6,
  // `time` is the fraction of the round that has passed. The finger arrives by 0.22, the switch
  // moves from 0.26 to 0.34, the networks appear from 0.4 to 0.52, and the finger leaves between
  // 0.42 and 0.58. Moving one phase means checking its neighbours.
  draw: (c: Colours, time: number) => {
    // Has to agree with the height in `size`. The phone is as tall as the picture but starts 16
    // lower, so its bottom edge falls outside.
    const height = networks ? 137 : 88;
    const on = during(time, 0.26, 0.34);
    const found = during(time, 0.4, 0.52);
    // A rise multiplied by a later fall: 0 at first, 1 from 0.22 to 0.42, then 0 again. At 0 the
    // finger is placed at 322, 152, below the lower edge.
    const reach = during(time, 0.04, 0.22) * (1 - during(time, 0.42, 0.58));
    // Multiplied into the switch and the networks, it brings both back to 0 at the end, so the
    // next round begins without a jump.
    const end = 1 - during(time, 0.93, 1);
    // The finger shrinks just before the switch starts to move, so the press reads as the cause.
    const pressed = time > 0.22 && time < 0.32 ? 0.94 : 1;
    return (
      rect(0, 0, 326, height, c.mist, 12) +
      move(
        42,
        16,
        rect(0, 0, 242, height, c.ink, 18),
        rect(5, 5, 232, height, c.paper, 13),
        rect(101, 10, 40, 6, c.ink, 3),
        sign(c, 30, 42),
        write(title, 48, 47.5, 15, c.ink),
        toggle(c, 186, 31, 36, on * end),
        networks
          ? line('M18 62H224', c.shade, 1.5) +
              fade(
                found * end,
                waves(30, 86, 15, c.blue),
                rect(48, 76, 84, 7, c.edge, 3.5),
                tick(212, 80, 14, c.blue, 2.6),
                waves(30, 112, 15, c.grey),
                rect(48, 102, 58, 7, c.shade, 3.5),
              )
          : '',
      ) +
      touch(c, 252 + (1 - reach) * 70, 62 + (1 - reach) * 90, 0.74 * pressed)
    );
  },
});

const wifiSign = (c: Colours, x: number, y: number) => waves(x, y + 6, 19, c.blue);
const bleSign = (c: Colours, x: number, y: number) => bluetooth(x, y, 22, c.blue, 2.4);

// A device speaks with the cloud ---------------------------------------------------------------------------

const LINK = [240, 132] as const;

const ends = (c: Colours) =>
  centre(inverter(c), 44, 72, 1.2) +
  cloud(192, 96, 78, c.sky) +
  line('M180 74l12 -9l12 9M192 66v20', c.white, 4);

const contact = (sign: (c: Colours) => string, pale = true) => ({
  size: LINK,
  // A fixed 0.5 in place of a running time keeps the stream still. The signs sit at x 117, halfway
  // between 88 and 146, and come last to lie over it.
  draw: (c: Colours) =>
    ends(c) + stream(88, 72, 146, 72, 0.5, pale ? c.edge : c.green, pale ? c.edge : c.green, 3) + sign(c),
});

// Configuration --------------------------------------------------------------------------------------------

const trio = (c: Colours) =>
  centre(phone(c, 50, 92, waves(25, 58, 24, c.blue)), 34, 66) +
  centre(logger(c), 156, 66, 1.24) +
  line('M248 74V46M298 74V46', c.ink, 4) +
  rect(234, 70, 78, 32, c.edge, 8) +
  rect(235.5, 71.5, 75, 27, c.paper, 6.5) +
  [248, 257, 266].map((x) => circle(x, 85, 2.6, c.green)).join('') +
  rect(282, 82.5, 18, 5, c.shade, 2.5);

export const radio: Pictures = {
  config_wifi_signal_1: signal(1),
  config_wifi_signal_2: signal(2),
  config_wifi_signal_3: signal(3),
  config_wifi_signal_4: signal(4),
  config_wifi_signal: {
    size: METER,
    seconds: 2.4,
    // Shows 1, 2, 3 and 4 bars for a quarter of the round each, 0.6 seconds. A time of 0.5 gives
    // 3; the count stays within 4 while `time` is below 1.
    draw: (c, time) => waves(59, 84, 74, c.blue, c.shade, Math.floor(time * 4) + 1),
  },
  config_wifi_speed_1: speed(1),
  config_wifi_speed_2: speed(2),
  config_wifi_speed_3: speed(3),
  config_wifi_speed_4: speed(4),
  config_wifi_speed_5: speed(5),
  config_wifi_speed: {
    size: METER,
    seconds: 2.4,
    // The needle swings from 0.08 to 0.92 and back, with a small tremble of three periods. Both
    // waves complete whole periods, so the round closes smoothly, and their sum stays between 0.03
    // and 0.97, within the dial.
    draw: (c, time) =>
      dial(c, 0.5 - 0.42 * Math.cos(time * 2 * Math.PI) + 0.05 * Math.sin(time * 6 * Math.PI)),
  },
  device_config_network_failed: {
    size: [100, 100],
    // The factor 0.847 brings the dial's width of 118 down to just under 100. The failure sign
    // stays outside the group and keeps its own size.
    draw: (c) =>
      `<g transform="translate(0 4) scale(0.847)">${dial(c, 0.08, c.red)}</g>${failed(c, 80, 80, 14)}`,
  },

  device_config_wifi: { size: [24, 24], draw: (c) => waves(12, 19, 16.5, c.blue) },
  device_config_ble: { size: [24, 24], draw: (c) => bluetooth(12, 12, 20, c.blue, 2.2) },
  device_config_wifi_success: { size: [24, 24], only: 'light', draw: (c) => done(c, 12, 12, 10) },
  device_config_wifi_open_en: switchOn('wifi', wifiSign, true),
  device_config_wifi_open_zh: switchOn('wlan', wifiSign, true),
  device_config_ble_open_en: switchOn('bluetooth', bleSign, false),
  device_config_ble_open_zh: switchOn('bluetoothZh', bleSign, false),

  device_config_ing: {
    size: [320, 132],
    seconds: 1.8,
    // The second stream runs half a round ahead; the remainder wraps it, so 0.7 becomes 0.2.
    draw: (c, time) =>
      trio(c) +
      stream(72, 66, 124, 66, time, c.blue, c.sky) +
      stream(188, 66, 222, 66, (time + 0.5) % 1, c.blue, c.sky, 4),
  },
  device_config_failed: {
    size: [320, 132],
    // The sign takes the middle of the gap from 188 to 222, where the second stream runs while
    // configuring.
    draw: (c) => trio(c) + stream(72, 66, 124, 66, 0.5, c.edge, c.edge) + failed(c, 205, 66, 14),
  },
  device_ap_config_ing: {
    size: [200, 132],
    draw: (c) =>
      centre(phone(c, 54, 100, waves(27, 62, 26, c.blue)), 38, 66) +
      centre(logger(c), 164, 66, 1.34) +
      stream(78, 66, 130, 66, 0.5, c.blue, c.sky),
  },
  /** The second entry is empty, because the screen writes the name of the device's network there. */
  device_ap_connect_tips: {
    size: [326, 163],
    draw: (c) =>
      rect(0, 0, 326, 163, c.mist, 12) +
      rect(34, 14, 258, 170, c.ink, 20) +
      `${rect(39, 19, 248, 144, c.paper, 15)}` +
      waves(60, 44, 17, c.blue) +
      rect(82, 33, 52, 8, c.ink, 4) +
      toggle(c, 240, 28, 32, 1) +
      rect(46, 56, 234, 38, c.blue, 10) +
      rect(47.6, 57.6, 230.8, 34.8, c.paper, 8.5) +
      tick(62, 75, 15, c.blue, 2.8) +
      waves(262, 82, 16, c.blue) +
      [112, 138]
        .map((y, i) => rect(82, y - 4, [96, 70][i]!, 8, c.shade, 4) + waves(262, y + 6, 15, c.edge))
        .join(''),
  },

  ic_check_comm_ing: {
    size: LINK,
    seconds: 1.5,
    draw: (c, time) => ends(c) + stream(88, 72, 146, 72, time, c.blue, c.sky),
  },
  ic_check_comm_success: {
    size: LINK,
    seconds: 2.4,
    draw: (c, time) => {
      // During the first 0.7 of the round the ring grows from 15 to 30 while its opacity falls
      // from 0.4 to 0, then it stays invisible until the next round. The tick swells separately,
      // from 15 to 16.5 and back, within the first quarter.
      const pulse = during(time, 0, 0.7);
      return (
        ends(c) +
        stream(88, 72, 146, 72, 0.5, c.green, c.green, 3) +
        fade((1 - pulse) * 0.4, circle(117, 72, 15 + pulse * 15, c.green)) +
        done(c, 117, 72, 15 + 1.5 * Math.sin(during(time, 0, 0.25) * Math.PI))
      );
    },
  },
  ic_check_comm_complete: contact((c) => done(c, 117, 72, 15), false),
  ic_check_comm_error: contact((c) => failed(c, 117, 72, 15)),
  ic_check_comm_timeout: contact((c) => clock(c, 117, 72, 17)),
};
