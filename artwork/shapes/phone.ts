/** Parts of guides: phone, finger, switch, and the label on a device. */
import type { Colours } from '../colours';
import { area, circle, clip, line, move, rect, type Shape } from '../svg';

const roundRect = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** `content` is drawn on the display, whose upper left corner is at 4, 4. */
export const phone = (c: Colours, w: number, h: number, content = ''): Shape => ({
  w,
  h,
  svg:
    rect(0, 0, w, h, c.ink, 11) +
    rect(4, 4, w - 8, h - 8, c.paper, 7.5) +
    clip(roundRect(4, 4, w - 8, h - 8, 7.5), content) +
    rect(w / 2 - 7, 7, 14, 3.4, c.ink, 1.7),
});

/** Points up; the tip of the finger is at 19, 2. */
export const hand = (c: Colours): Shape => {
  const parts = (grow: number, fill: string) =>
    rect(14 - grow, 2 - grow, 10 + 2 * grow, 42 + 2 * grow, fill, 5 + grow) +
    rect(24 - grow, 20 - grow, 9.5 + 2 * grow, 26 + 2 * grow, fill, 4.7 + grow) +
    rect(33 - grow, 22 - grow, 9 + 2 * grow, 26 + 2 * grow, fill, 4.5 + grow) +
    rect(41.5 - grow, 25 - grow, 8.5 + 2 * grow, 24 + 2 * grow, fill, 4.2 + grow) +
    `<path d="M7 35L17 46" stroke="${fill}" stroke-width="${9 + 2 * grow}" stroke-linecap="round"/>` +
    rect(14 - grow, 34 - grow, 36 + 2 * grow, 28 + 2 * grow, fill, 11 + grow);
  return {
    w: 54,
    h: 66,
    svg: parts(1.8, c.ink) + parts(0, c.paper) + line('M24 26v9M33.3 28v8M41.8 30v7', c.edge, 1.6),
  };
};

/** A finger that touches x, y. */
export const touch = (c: Colours, x: number, y: number, scale = 0.7) =>
  move(x - 19 * scale, y - 2 * scale, `<g transform="scale(${scale})">${hand(c).svg}</g>`);

/** `on` runs from 0 to 1, like the knob. */
export const toggle = (c: Colours, x: number, y: number, w: number, on: number) => {
  const h = w * 0.58;
  return (
    rect(x, y, w, h, c.edge, h / 2) +
    `<g opacity="${on}">${rect(x, y, w, h, c.green, h / 2)}</g>` +
    circle(x + h / 2 + (w - h) * on, y + h / 2, h * 0.38, c.white)
  );
};

const MODULES = [
  '111010111',
  '101001101',
  '111011111',
  '000101010',
  '110110101',
  '011001011',
  '111010110',
  '101100101',
  '111011011',
];

export const qrCode = (x: number, y: number, size: number) => {
  const m = size / 9;
  const cells = MODULES.flatMap((row, j) =>
    [...row].map((cell, i) => (cell === '1' ? `M${x + i * m} ${y + j * m}h${m}v${m}h${-m}z` : '')),
  );
  return rect(x - m, y - m, size + 2 * m, size + 2 * m, '#FFFFFF', m * 0.8) + area(cells.join(''), '#25323F');
};

/** A device, and beside it an enlarged part of it: the one at `x`, `y`, in a lens of 264 by 165. */
export const lens = (c: Colours, device: string, x: number, y: number, detail: string) =>
  rect(0, 0, 264, 165, c.mist, 12) +
  device +
  area(`M${x} ${y - 7}L176 32V133L${x} ${y + 7}Z`, `${c.blue}1F`) +
  circle(196, 82, 54, c.blue) +
  circle(196, 82, 51.5, c.paper) +
  detail;

/** The corners of a scan frame. */
export const scanFrame = (x: number, y: number, size: number, stroke: string, width = 2.4) => {
  const q = size * 0.28;
  const e = x + size;
  const f = y + size;
  return line(
    `M${x} ${y + q}V${y}H${x + q}M${e - q} ${y}H${e}V${y + q}M${e} ${f - q}V${f}H${e - q}M${x + q} ${f}H${x}V${f - q}`,
    stroke,
    width,
  );
};

/** The code on a device as the camera sees it, centred at x, y. */
export const codeMark = (c: Colours, x: number, y: number, size: number) =>
  qrCode(x - size / 2, y - size / 2, size) +
  scanFrame(x - size * 0.86, y - size * 0.86, size * 1.72, c.blue, Math.max(1.8, size * 0.12));
