/** Guides: where to find a part of a device, and what to hold next to it. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { codeMark, lens, phone, qrCode, scanFrame } from '../shapes/phone';
import { cloud } from '../shapes/scenery';
import { bluetooth, stream, waves } from '../shapes/signs';
import { centre, circle, line, move, rect, type Shape } from '../svg';

/**
 * A function instead of a finished shape, since the colours are known only when a picture is
 * drawn. Its `w` and `h` must match the drawing, because centring relies on them.
 */
type Device = (c: Colours) => Shape;

/** The sticker with serial number, code and password. Highlights the password, which the user needs. */
const sticker = (c: Colours, framed: 'code' | 'password'): Shape => ({
  w: 92,
  h: 50,
  svg:
    rect(0, 0, 92, 50, '#B9C6D5', 5) +
    rect(1.2, 1.2, 89.6, 47.6, '#FFFFFF', 4) +
    qrCode(9, 11, 28) +
    rect(48, 11, 34, 4.5, '#25323F', 2) +
    rect(48, 19.5, 22, 3.5, '#B9C6D5', 1.7) +
    [0, 1, 2, 3, 4].map((i) => circle(53.5 + i * 6, 34, 1.8, '#25323F')).join('') +
    (framed === 'code'
      ? scanFrame(5, 7, 36, c.blue, 2.2)
      : `<rect x="46" y="27.5" width="38" height="13" rx="4" fill="none" stroke="${c.blue}" stroke-width="2.2"/>`),
});

/** A device with its label, enlarged beside it. `x` and `y` are the label's position in the device's own units. */
const labelAt = (draw: Device, x: number, y: number, scale = 1.85): Picture => ({
  size: [264, 165],
  draw: (c) => {
    const shape = draw(c);
    // Upper left corner of the device once it is scaled and centred on 74 82. It has to use the
    // same centre and scale as the `centre` call below, or the label drifts off the device.
    const [left, top] = [74 - (shape.w * scale) / 2, 82 - (shape.h * scale) / 2];
    // The label's position in the picture. For a device 40 wide at scale 1.85, `left` is 74 - 37 =
    // 37, and a label at x 15 lands on 37 + 27.75 = 64.75.
    const [lx, ly] = [left + x * scale, top + y * scale];
    // The small label on the device, 20 by 14 around that position. It is not scaled with the
    // device, so it has the same size in each of these pictures.
    const spot =
      rect(lx - 10, ly - 7, 20, 14, '#FFFFFF', 2) +
      qrCode(lx - 7.5, ly - 4.5, 9) +
      rect(lx + 3.5, ly - 3.5, 4.5, 7, '#B9C6D5', 1) +
      `<rect x="${lx - 10}" y="${ly - 7}" width="20" height="14" rx="2.5" fill="none" stroke="${c.blue}" stroke-width="2"/>`;
    // The large sticker is 92 * 0.96, about 88 wide, and spans x 152 to 240 in the right part of
    // the picture.
    return lens(c, centre(shape, 74, 82, scale), lx, ly, spot + centre(sticker(c, 'code'), 196, 82, 0.96));
  },
});

/** A device as one end of a connection. */
const partner = (draw: Device): Picture => ({ size: [96, 96], draw: (c) => centre(draw(c), 48, 48, 1.25) });

/** A device whose signal the phone receives. */
const heard = (draw: Device): Picture => ({
  size: [72, 72],
  // The device sits low and to the left, which leaves the upper right corner to the waves. They
  // are turned around their own origin first and moved afterwards; the other way round, the turn
  // would shift them as well.
  draw: (c) =>
    centre(draw(c), 30, 42, 0.84) + move(60, 17, `<g transform="rotate(45)">${waves(0, 4, 16, c.blue)}</g>`),
});

/** Position of the code on five kinds of devices. */
const code = (draw: Device, x: number, y: number): Picture => ({
  size: [64, 64],
  // Here `x` and `y` count in the picture's 64 units, unlike in `labelAt`. The gateway, 66 wide at
  // 0.92, starts at 32 - 30.36 = 1.64, so its code at x 37 sits about 38 units into the device.
  draw: (c) => centre(draw(c), 32, 32, 0.92) + codeMark(c, x, y, 15),
});

/**
 * The usual logger with a blank field painted over its front, to make room for a code. Size and
 * outline stay the same. The field's middle is x 15, which `deviceQrLogger` gives as the position
 * of its label.
 */
const rodLogger: Device = (c) => {
  const { w, h, svg } = device.logger(c);
  return { w, h, svg: svg + rect(7, 20, 16, 42, c.paper) };
};

/** A logger for the fuse box, with an antenna. */
const railLogger: Device = (c) => ({
  w: 60,
  h: 66,
  svg:
    line('M50 16V3', c.ink, 4.5) +
    rect(0, 22, 60, 38, c.edge, 4) +
    device.body(c, 5, 14, 50, 52, 5) +
    rect(10, 19, 40, 7, c.shade, 2) +
    [17, 26, 35, 44].map((x) => circle(x, 22.5, 2, c.edge)).join('') +
    circle(45, 34, 2.4, c.green) +
    circle(45, 42, 2.4, c.blue),
});

/**
 * The antennas come first, so the body, which starts at y 16, hides their lower ends. The three
 * lights share one column at y 28, 37 and 46; the first two are green and the last is off.
 */
const gateway: Device = (c) => ({
  w: 66,
  h: 62,
  svg:
    line('M12 20V3M54 20V3', c.ink, 5) +
    device.body(c, 0, 16, 66, 46, 8) +
    [11, 11, 11].map((x, i) => circle(x, 28 + i * 9, 2.5, i < 2 ? c.green : c.edge)).join(''),
});

/**
 * The connectors start at y 56 and the body, drawn after them, ends at 60, so they seem to come
 * out from behind it. The arrow ends at x 36, short of the bar at 43.
 */
const limiter: Device = (c) => ({
  w: 56,
  h: 66,
  svg:
    [12, 28, 44].map((x) => rect(x - 4, 56, 8, 10, c.ink, 2)).join('') +
    device.body(c, 0, 0, 56, 60, 6) +
    line('M14 12h22m-6 -5l6 5l-6 5', c.orange, 3) +
    line('M43 6v12', c.orange, 3),
});

/**
 * The front stays empty below the display, which ends at y 20. The code goes there, at about y 44
 * in the meter's own units.
 */
const plainMeter: Device = (c) => ({
  w: 54,
  h: 66,
  svg:
    device.body(c, 0, 0, 54, 66, 7) +
    rect(8, 7, 38, 13, c.screen, 3) +
    line('M14 11v5M19.5 11v5M25 11v5', c.cyan, 2) +
    rect(32, 11, 9, 5, c.cyan, 1.5),
});

/**
 * The micro storage with a plus badge at its lower right. `w` and `h` are set here and not taken
 * from the inner shape, so they have to be adapted if that one changes its size.
 */
const storageDevice: Device = (c) => ({
  w: 68,
  h: 66,
  svg: `<g transform="translate(0 2)">${device.microStorage(c).svg}</g>${circle(56, 55, 13, c.blue)}${line('M56 49v12M50 55h12', c.white, 3)}`,
});

/**
 * Disc and sign grow with the width: at 70 the disc has a radius of 19.6, at 48 one of 13.44. Only
 * the height of the phone can change without affecting them.
 */
const phoneWithApp = (c: Colours, w: number, h: number) =>
  phone(
    c,
    w,
    h,
    circle(w / 2, h / 2, w * 0.28, c.mist) + bluetooth(w / 2, h / 2, w * 0.38, c.blue, w * 0.045),
  );

/** A stick logger lying flat, with its label up. */
const lyingLogger = (c: Colours) =>
  rect(0, 22, 16, 26, c.grey, 3) +
  rect(12, 15, 18, 40, c.ink, 5) +
  line('M17 22v26M21.5 22v26M26 22v26', c.grey, 1.4) +
  device.body(c, 28, 6, 118, 58, 14) +
  [20, 34, 48].map((y, i) => circle(42, y, 3.2, [c.green, c.blue, c.edge][i]!)).join('');

/**
 * Apart from the line and the bolt at its top, the front is empty, so that the guides can put a
 * code or a sticker on it.
 */
const wallBox = (c: Colours): Shape => ({
  w: 66,
  h: 84,
  svg: device.body(c, 0, 0, 66, 84, 10) + line('M10 12h46', c.teal, 4) + device.bolt(53, 21, 11, c.teal),
});

/**
 * The keys are file names. `socket()` and `railMeter(…)` are calls that return a drawing function,
 * so their options are fixed here, while the colours follow when the picture is drawn.
 */
export const guides: Pictures = {
  ic_guide_logger: {
    size: [120, 120],
    // The code mark is added after the device, so that it lies on top. Its position counts in the
    // picture's units and does not follow the device's scale.
    draw: (c) => centre(device.logger(c), 60, 60, 1.6) + codeMark(c, 60, 96, 17),
  },
  ic_guide_battery: {
    size: [120, 120],
    draw: (c) => centre(wallBox(c), 60, 60, 1.25) + codeMark(c, 60, 74, 30),
  },
  ic_guide_logger_outer: {
    size: [216, 84],
    // `lyingLogger` is a plain string without a size, so it is placed by its corner and not by its
    // middle. Its body starts at y 7 + 6 = 13 and is 58 high, which puts its middle at 42, the
    // height of the code.
    draw: (c) =>
      move(14, 7, lyingLogger(c)) +
      codeMark(c, 116, 42, 29) +
      centre(phone(c, 34, 62, scanFrame(8, 20, 18, c.blue, 2)), 190, 42),
  },
  ic_guide_logger_inner: {
    size: [108, 100],
    draw: (c) => centre(wallBox(c), 54, 50, 1.1) + codeMark(c, 54, 58, 28),
  },
  device_add_guide_outer: {
    size: [198, 103],
    only: 'light',
    // The moved body spans x 38 to 156, so the sticker around x 104 lies within it, and the waves
    // start beyond its right end.
    draw: (c) =>
      move(10, 16, lyingLogger(c)) +
      centre(sticker(c, 'password'), 104, 50, 0.82) +
      waves(182, 60, 20, c.blue),
  },
  device_add_guide_inner: {
    size: [198, 103],
    only: 'light',
    // The paper rectangle clears the front of the micro inverter for the sticker. It is inside the
    // scaled group, so its numbers are in the device's units: its middle, 35, ends up at 6 + 35 *
    // 1.35 = 53.25, close to the sticker's 52.
    draw: (c) =>
      move(
        6,
        20,
        `<g transform="scale(1.35)">${device.microInverter(c).svg}${rect(8, 13, 54, 21, c.paper)}</g>`,
      ) +
      centre(sticker(c, 'password'), 52, 50, 0.62) +
      centre(wallBox(c), 152, 51, 1.12) +
      centre(sticker(c, 'password'), 152, 60, 0.66),
  },
  ic_local_mode_tips: {
    size: [275, 275],
    // The red line comes after the cloud and crosses it out, while the stream links device and
    // phone directly. The picture is still, so the stream gets a fixed time of 0.5.
    draw: (c) =>
      circle(137, 148, 112, c.mist) +
      cloud(137, 76, 84, c.cloud) +
      line('M106 86L170 26', c.red, 6) +
      centre(device.inverter(c), 74, 168, 1.7) +
      centre(phoneWithApp(c, 70, 132), 212, 166) +
      stream(130, 168, 166, 168, 0.5, c.blue, c.sky, 4),
  },

  ic_qr_code_collect_rod: code(rodLogger, 32, 42),
  ic_qr_code_collect_rail: code(railLogger, 29, 44),
  ic_qr_code_rf_gateway: code(gateway, 37, 40),
  ic_qr_code_anti_backflow_box: code(limiter, 32, 40),
  ic_qr_code_smart_meter: code(plainMeter, 32, 42),

  deviceQrLogger: labelAt(rodLogger, 15, 44),
  deviceQrMicroStorage: labelAt(device.microStorage, 50, 49, 1.6),
  deviceQrBrimwickSocket: labelAt(device.partnerSocket, 28, 56, 1.8),
  deviceQrBrimwickMeter: labelAt(device.railMeter(3, 'green'), 29, 41, 1.9),
  deviceQrQuorvelSocket: labelAt(device.socket(), 30, 56, 1.8),
  deviceQrQuorvelMeter: labelAt(device.railMeter(1), 17, 41, 1.95),
  deviceQrQuorvelMeterReader: labelAt(device.meterReader, 28, 9, 1.75),

  deviceConnectIng: {
    size: [96, 96],
    seconds: 1.5,
    // Only the stream receives `time`, so the sign above it stands still while the dots make their
    // round.
    draw: (c, time) => bluetooth(48, 30, 28, c.blue, 2.8) + stream(16, 62, 80, 62, time, c.blue, c.sky),
  },
  deviceConnectPhone: { size: [96, 96], draw: (c) => centre(phoneWithApp(c, 48, 88), 48, 48) },
  deviceConnectLogger: partner(device.logger),
  deviceConnectBrimwickMs: partner(device.microStorage),
  deviceConnectBrimwickSocket: partner(device.partnerSocket),
  deviceConnectBrimwickMeter: partner(device.railMeter(3, 'green')),
  deviceConnectBrimwickMsDevice: partner(storageDevice),
  deviceConnectQuorvelSocket: partner(device.socket()),
  deviceConnectQuorvelMeter1: partner(device.railMeter(1)),
  deviceConnectQuorvelMeter3: partner(device.railMeter(3)),
  deviceConnectQuorvelMeterReader: partner(device.meterReader),
  deviceConnectOtherDevice: partner(device.anyDevice),

  deviceNearbyLogger: heard(device.logger),
  deviceNearbyBrimwickMs: heard(device.microStorage),
  deviceNearbyBrimwickSocket: heard(device.partnerSocket),
  deviceNearbyBrimwickMeter: heard(device.railMeter(3, 'green')),
  deviceNearbyQuorvelSocket: heard(device.socket()),
  deviceNearbyQuorvelMeter1: heard(device.railMeter(1)),
  deviceNearbyQuorvelMeter3: heard(device.railMeter(3)),
  deviceNearbyQuorvelMeterReader: heard(device.meterReader),
  deviceNearbyOtherDevice: heard(device.anyDevice),

  ic_meter_config_right: {
    size: [21, 15],
    draw: (c) => line('M2 7.5H18M12.5 2L18.5 7.5L12.5 13', c.blue, 2.6),
  },
  ic_meter_config_left: {
    size: [21, 15],
    // Mirror image of the right arrow: each x is 21 minus the one there, so the tip at 18.5
    // becomes 2.5. Change both together.
    draw: (c) => line('M19 7.5H3M8.5 2L2.5 7.5L8.5 13', c.blue, 2.6),
  },
  ic_meter_config_line: {
    size: [170, 17],
    // The dashes are painted over the pale line and have its width, so they look like coloured
    // sections of it.
    draw: (c) =>
      line('M4 8.5H160', c.sky, 3) +
      line('M157 3.5L164 8.5L157 13.5', c.blue, 3) +
      [40, 80, 120].map((x) => line(`M${x} 8.5h12`, c.blue, 3)).join(''),
  },
};
