/** The plan of the roof: its buttons, its paper template, and changing an optimizer. */
import type { Colours } from '../colours';
import type { Picture, Pictures } from '../picture';
import * as device from '../shapes/devices';
import { type Word, write } from '../shapes/lettering';
import { phone, qrCode, scanFrame, touch } from '../shapes/phone';
import { cloud } from '../shapes/scenery';
import { done, failed } from '../shapes/signs';
import { missing } from '../shapes/things';
import { arc, area, centre, circle, line, rect, type Shape, turn } from '../svg';

/** A round button over the plan. */
const button = (sign: (c: Colours) => string): Picture => ({
  size: [40, 40],
  // The lower disc is 0.6 larger and 0.6 further down, so both touch at the top, at y 2, and a rim
  // of 1.2 shows at the bottom. It makes the button look raised.
  draw: (c) => circle(20, 20.6, 18.6, c.edge) + circle(20, 20, 18, c.card) + sign(c),
});

/**
 * A device as a choice in the plan, scaled by 0.56 to fit the same 40 by 40 square as the buttons.
 */
const choice = (draw: (c: Colours) => Shape): Picture => ({
  size: [40, 40],
  only: 'dark',
  draw: (c) => centre(draw(c), 20, 20, 0.56),
});

/**
 * State of a box on the template: `code` is white with a code in it, `black` is filled dark, and
 * `empty` stays white.
 */
type Box = 'code' | 'black' | 'empty';

/** The printed template: a box for each panel and a mark in each corner. */
const template = (boxes: Box[], title?: Word): Shape => ({
  w: 132,
  h: 104,
  svg:
    rect(0, 0, 132, 104, '#B9C6D5', 3) +
    rect(1.2, 1.2, 129.6, 101.6, '#FFFFFF', 2) +
    [
      [7, 7],
      [116, 7],
      [7, 88],
      [116, 88],
    ]
      .map(([x, y]) => rect(x!, y!, 9, 9, '#25323F') + rect(x! + 2.5, y! + 2.5, 4, 4, '#FFFFFF'))
      .join('') +
    (title ? write(title, 27, 15.5, 9, '#25323F') : rect(27, 9, 36, 5, '#B9C6D5', 2)) +
    boxes
      .map((box, i) => {
        // Four boxes in a row, from left to right: box 5 is in column 1 of row 1, at 22 + 23 = 45
        // and 24 + 32 = 56. The sheet has room for eight, as a third row would start at y 88 and
        // run over its lower edge.
        const [x, y] = [22 + (i % 4) * 23, 24 + Math.floor(i / 4) * 32];
        return (
          rect(x, y, 19, 27, '#8F9DAE', 2) +
          rect(x + 1.2, y + 1.2, 16.6, 24.6, box === 'black' ? '#25323F' : '#FFFFFF', 1) +
          (box === 'code' ? qrCode(x + 4.5, y + 8.5, 10) : '')
        );
      })
      .join(''),
});

/**
 * A sheet as it looks after use, with seven boxes done and the last one left. `scanFailed` and the
 * second guide share it, so they show the same sheet.
 */
const FILLED: Box[] = ['code', 'code', 'black', 'code', 'code', 'code', 'code', 'empty'];

/**
 * One step of the instructions, on a rounded background that fills the whole picture. The steps
 * differ only in what is drawn on it.
 */
const guide = (draw: (c: Colours) => string): Picture => ({
  size: [343, 162],
  only: 'dark',
  draw: (c) => rect(0, 0, 343, 162, c.mist, 12) + draw(c),
});

/** The same sheet, photographed badly or well. */
const scanFailed = (title: Word): Picture => ({
  size: [286, 217],
  draw: (c) => {
    // Built once and placed twice, so the bad and the good photo differ only in position, size and
    // angle.
    const sheet = template(FILLED, title);
    // A dark phone with its display inset by 5 at the sides and 6 at the top. `content` is painted
    // on top and is not cut off at the display's edge.
    const view = (x: number, content: string) =>
      rect(x, 10, 134, 172, c.ink, 14) + rect(x + 5, 16, 124, 160, c.screen, 9) + content;
    // Rings around the four corner marks of the sheet. The numbers are the marks' middles in the
    // template's units, such as 7 + 4.5 = 11.5, so they have to follow any change there. `x` and
    // `y` are the upper left corner of the scaled sheet.
    const corners = (x: number, y: number, scale: number, stroke: string) =>
      [
        [11.5, 11.5],
        [120.5, 11.5],
        [11.5, 92.5],
        [120.5, 92.5],
      ]
        .map(([dx, dy]) => arc(x + dx! * scale, y + dy! * scale, 9, stroke, 2.4))
        .join('');
    // The left sheet is turned and too large for the display, so it is added after its empty phone
    // and clipped to the display's rectangle, which repeats the numbers of `view(4, …)`. The right
    // one fits without a clip. For its rings, 55.4 and 43.7 are half of 132 and 104 times 0.84; a
    // new scale changes them too.
    return (
      view(4, '') +
      `<clipPath id="lens"><rect x="9" y="16" width="124" height="160" rx="9"/></clipPath><g clip-path="url(#lens)">${turn(-9, 70, 96, centre(sheet, 26, 104, 1.25))}</g>` +
      view(148, centre(sheet, 215, 96, 0.84) + corners(215 - 55.4, 96 - 43.7, 0.84, c.green)) +
      failed(c, 71, 196, 15) +
      done(c, 215, 196, 15)
    );
  },
});

/** `colour` is that of its sign. Without it there is no sign. */
const optimizerBox = (c: Colours, colour?: string): Shape => ({
  w: 58,
  h: 62,
  svg:
    line('M12 36v10M20 36v10M38 36v10M46 36v10', c.ink, 3.4) +
    [9, 17, 35, 43].map((x) => rect(x, 44, 6, 15, c.ink, 2)).join('') +
    device.body(c, 0, 0, 58, 40, 7) +
    (colour
      ? rect(8, 9, 42, 15, c.shade, 3) +
        line('M16 16.5h8M34 16.5h8M38 12.5v8', colour, 2.6) +
        circle(29, 30, 2.4, colour)
      : ''),
});

/**
 * Both guides and the failed scan draw their sheets with `template`, so a change there shows in
 * all of them. Its fixed hex colours keep the paper white in the dark set as well.
 */
export const layout: Pictures = {
  systemLayoutEdit: button(
    (c) =>
      area('M13 27L14.3 21.5L24.5 11.3a2 2 0 0 1 2.8 0l1.4 1.4a2 2 0 0 1 0 2.8L18.5 25.7Z', c.blue) +
      line('M22 13.8L26.2 18', c.card, 1.6),
  ),
  systemLayoutPic: button(
    (c) =>
      line(
        'M11.5 15V12.5a1.5 1.5 0 0 1 1.5 -1.5H15.5M24.5 11H27a1.5 1.5 0 0 1 1.5 1.5V15M28.5 25V27.5a1.5 1.5 0 0 1 -1.5 1.5H24.5M15.5 29H13a1.5 1.5 0 0 1 -1.5 -1.5V25',
        c.blue,
        2.2,
      ) +
      [0, 1]
        .map(
          (i) =>
            rect(15, 15 + i * 5.5, 4.4, 4.4, c.blue, 0.8) + rect(20.6, 15 + i * 5.5, 4.4, 4.4, c.blue, 0.8),
        )
        .join(''),
  ),
  systemLayoutReset: button(
    (c) =>
      arc(20, 20, 7, c.blue, 2.4) +
      circle(20, 20, 2.6, c.blue) +
      line('M20 9.5V12.5M20 27.5V30.5M9.5 20H12.5M27.5 20H30.5', c.blue, 2.4),
  ),
  systemLayoutComponent: choice(device.panel),
  systemLayoutInverter: choice(device.inverter),
  systemLayoutMicroInverter: choice(device.microInverter),

  /** The sticker moves from the optimizer into the box of its panel. */
  systemLayoutGuide1: guide(
    (c) =>
      centre(optimizerBox(c), 78, 84, 1.6) +
      missing(c, 62, 50, 32, 32, 4) +
      centre(template(['code', 'code', 'black', 'empty', 'code', 'empty', 'empty', 'empty']), 244, 81, 1.24) +
      line('M96 46C140 -6 262 -4 285 42', c.blue, 3) +
      line('M274.5 37L285.5 43L289.5 31', c.blue, 3) +
      turn(-6, 287, 64, qrCode(278.5, 55.5, 17)) +
      touch(c, 292, 76, 0.8),
  ),
  /** The whole sheet is photographed and sent. */
  systemLayoutGuide2: guide(
    (c) =>
      centre(template(FILLED), 82, 81, 1.04) +
      centre(
        phone(
          c,
          78,
          138,
          rect(0, 0, 78, 138, c.screen) +
            centre(template(FILLED), 39, 64, 0.46) +
            scanFrame(8, 33, 62, c.cyan, 2.2) +
            circle(39, 118, 8, c.white) +
            arc(39, 118, 10.5, c.white, 1.4),
        ),
        204,
        81,
      ) +
      cloud(302, 95, 60, c.blue) +
      line('M298 82V64m-7.5 7.5l7.5 -7.5l7.5 7.5', c.white, 3.4) +
      [0, 1, 2].map((i) => circle(249 + i * 6.5, 81, 1.9, c.blue)).join(''),
  ),

  drawings_scan_failed_en: scanFailed('layout'),
  drawings_scan_failed_zh: scanFailed('layoutZh'),

  /** The old optimizer leaves the string of panels, and the new one takes its place. */
  changeOptimizerImg: {
    size: [311, 190],
    // The panels are 58 apart, at 161, 219 and 277. Cable, dashed place and new optimizer are all
    // centred on 219, below the middle one, and have to move with it. The old optimizer is the
    // same shape in grey and faded, and the arrow leads from it into the gap.
    draw: (c) =>
      rect(0, 0, 311, 190, c.mist, 12) +
      [0, 1, 2].map((i) => centre(device.panel(c), 161 + i * 58, 52, 1)).join('') +
      line('M219 84V102', c.ink, 3.4) +
      missing(c, 178, 99, 82, 80, 10) +
      centre(optimizerBox(c, c.green), 219, 141, 1.16) +
      done(c, 258, 102, 12) +
      `<g opacity="0.6">${centre(optimizerBox(c, c.grey), 72, 141, 1.16)}</g>` +
      failed(c, 108, 112, 12) +
      line('M126 141H160m-9 -9l9 9l-9 9', c.blue, 4),
  },

  progress_dot: {
    size: [20, 20],
    // The lowest disc is slightly larger and further down, which leaves a thin rim below the white
    // one, as on the buttons.
    draw: (c) => circle(10, 10.5, 9.4, c.edge) + circle(10, 10, 9, c.white) + circle(10, 10, 5, c.blue),
  },
  fillTriangle: { size: [12, 7], draw: (c) => area('M0 0H12L7 6.2a1.3 1.3 0 0 1 -2 0Z', c.card) },
  downArrow: { size: [10, 6], draw: (c) => line('M1.2 1.2L5 4.8L8.8 1.2', c.grey, 1.6) },
  digAngle: {
    size: [18, 18],
    // The arc is centred on the corner where both lines meet. The slope rises 11 over 12.5, about
    // 41 degrees above the base line, and 90 - 41 gives the 49 where the arc starts. A different
    // slope needs a different number.
    draw: (c) =>
      line('M2 15.5H16.5', c.grey, 1.6) +
      line('M2 15.5L14.5 4.5', c.blue, 2.6) +
      arc(2, 15.5, 8, c.grey, 1.5, 49, 90),
  },
  picAzimuth: {
    size: [18, 18],
    // The two halves of the needle share the edge at y 9, the middle of the circle, and only the
    // upper one is blue, so it shows the direction.
    draw: (c) =>
      arc(9, 9, 7.6, c.grey, 1.5) + area('M9 2.8L11.6 9H6.4Z', c.blue) + area('M9 15.2L11.6 9H6.4Z', c.edge),
  },
};
