/**
 * Draws the people and businesses of the demo cloud into `demo-cloud/pictures/`:
 * `node --import tsx artwork/demo.ts`.
 */
import { mkdir } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { colours } from './colours';
import { arc, area, circle, ellipse, line, rect } from './svg';

const c = colours.light;
/**
 * Side of the square drawings in their own units. `render` writes them 288 pixels wide, so one
 * unit becomes three pixels.
 */
const SIZE = 96;

/**
 * Colours and hair for one `portrait`. Face, neck, eyes and mouth are fixed there, so people
 * differ only by these values.
 */
interface Person {
  ground: string;
  skin: string;
  hair: string;
  shirt: string;
  /** Hair behind the head, and the part that frames the face. */
  back?: string;
  /**
   * Hair painted over the face, so its lower edge forms the hairline.
   */
  front: string;
  /**
   * Painted last, above eyes and mouth: glasses or a beard.
   */
  rest?: string;
}

/**
 * The hair paths are drawn to fit the face in `portrait`, an ellipse around 48 45 that reaches
 * from x 29 to 67. If the face moves, they have to be redrawn.
 */
const LONG = 'M24 46C22 20 36 12 48 12S74 20 72 46L76 76H20Z';
const BOB = 'M25 44C23 20 36 13 48 13S73 20 71 44V62C71 68 25 68 25 62Z';
const PARTED = 'M29 42C28 24 38 18 48 18S68 24 67 42C62 38 54 34 50 26C46 34 36 38 29 42Z';
const SHORT = 'M29 40C26 22 38 15 49 15S71 23 67 40C66 33 62 29 56 28C46 30 34 28 31 33Z';
const FRINGE = 'M28 42C27 23 38 17 48 17S69 23 68 42C64 33 60 32 48 32S32 33 28 42Z';
const CURLS = 'M27 46C14 38 20 20 31 19C34 9 46 7 52 11C64 6 76 16 74 25C82 34 76 44 69 46Z';

/**
 * Later parts cover earlier ones, so the order matters: the back hair lies under shirt and neck,
 * the face hides the top of the neck, and the front hair covers the forehead. The translucent
 * black shape is the shadow of the chin, and comes before the face so that it darkens only what
 * lies below.
 */
const portrait = ({ ground, skin, hair, shirt, back, front, rest = '' }: Person) =>
  [
    rect(0, 0, SIZE, SIZE, ground),
    back ? area(back, hair) : '',
    area('M10 96C10 78 28 72 48 72S86 78 86 96Z', shirt),
    area('M40 60H56V73C56 80 40 80 40 73Z', skin),
    area('M40 62C44 68 52 68 56 62V67C52 72 44 72 40 67Z', '#0000001A'),
    ellipse(48, 45, 19, 22, skin),
    area(front, hair),
    circle(41, 46, 1.9, c.ink),
    circle(55, 46, 1.9, c.ink),
    line('M42 56C45 59 51 59 54 56', c.ink, 1.8),
    rest,
  ].join('');

/**
 * Centred on the eyes of `portrait`. The bridge fills the gap between the rims: 41 + 5.5 = 46.5 to
 * 55 - 5.5 = 49.5.
 */
const glasses =
  arc(41, 46, 5.5, c.ink, 1.6) + arc(55, 46, 5.5, c.ink, 1.6) + line('M46.500 45H49.500', c.ink, 1.6);
/**
 * Its upper edge lies above the mouth, which it covers as `rest`. The colour repeats the hair of
 * the one person who wears it, so both change together.
 */
const beard = area(
  'M30 50C32 70 42 70 48 70S64 70 66 50C62 60 58 60 55 53C51 51 45 51 41 53C38 60 34 60 30 50Z',
  '#6B4A33',
);

const people: Record<string, Person> = {
  clara: { ground: c.sky, skin: '#F5CDB0', hair: '#8A4B2A', shirt: c.teal, back: LONG, front: PARTED },
  jonas: { ground: c.hill, skin: '#EFC3A0', hair: '#6B4A33', shirt: c.indigo, front: SHORT, rest: beard },
  emil: { ground: c.glow, skin: '#F7D3B8', hair: '#D9A441', shirt: c.green, front: FRINGE },
  lena: {
    ground: c.mist,
    skin: '#F3C8A8',
    hair: '#2E2A2B',
    shirt: c.orange,
    back: BOB,
    front: FRINGE,
    rest: glasses,
  },
  oliver: { ground: c.cloud, skin: '#A86E46', hair: '#231D1B', shirt: c.yellow, back: CURLS, front: SHORT },
  siyuan: { ground: c.hill, skin: '#F0C8A0', hair: '#1F1C1D', shirt: c.blue, front: SHORT, rest: glasses },
};

/**
 * Disc with eight rays, 45 degrees apart. With a radius of 17 around 48 48, the first ray runs
 * from 71 48 to 78 48.
 */
const sun = (x: number, y: number, r: number, fill: string) =>
  circle(x, y, r, fill) +
  Array.from({ length: 8 }, (_, i) => {
    const angle = (i * Math.PI) / 4;
    // Point on the current ray, `far` units from the centre of the disc.
    const at = (far: number) => `${x + far * Math.cos(angle)} ${y + far * Math.sin(angle)}`;
    return line(`M${at(r + 6)}L${at(r + 13)}`, fill, 5);
  }).join('');

/**
 * Each logo starts with a full square as its ground, because later shapes cover earlier ones. The
 * keys become file names, as those of `people` do.
 */
const logos: Record<string, string> = {
  havelland:
    rect(0, 0, SIZE, SIZE, c.indigo) +
    circle(48, 42, 17, c.yellow) +
    area('M0 62C24 48 42 70 96 52V96H0Z', c.green),
  spree:
    rect(0, 0, SIZE, SIZE, c.white) +
    [34, 50, 66]
      .map((y, i) =>
        line(
          `M16 ${y}C30 ${y - 12} 42 ${y + 12} 56 ${y}S74 ${y - 8} 80 ${y}`,
          [c.blue, c.teal, c.sky][i]!,
          8,
        ),
      )
      .join(''),
  southernCross:
    rect(0, 0, SIZE, SIZE, '#12325A') +
    [
      [48, 16, 6],
      [26, 42, 5],
      [70, 36, 5],
      [56, 54, 3.5],
      [46, 78, 7],
    ]
      .map(([x, y, r]) => circle(x!, y!, r!, c.white))
      .join(''),
  qingkong: rect(0, 0, SIZE, SIZE, c.blue) + sun(48, 48, 17, c.white),
  maerkisch:
    rect(0, 0, SIZE, SIZE, c.white) +
    area('M14 76L34 24H82L62 76Z', c.indigo) +
    line('M24 50H72M40 76L60 24', c.white, 4),
  harbour:
    rect(0, 0, SIZE, SIZE, c.teal) +
    area('M44 16V60H18Z', c.white) +
    area('M52 26V60H76Z', c.glow) +
    area('M14 68H82L72 82H24Z', c.white),
  huadong: rect(0, 0, SIZE, SIZE, c.red) + area('M54 12L24 54H44L40 84L72 40H52Z', c.white),
  quorvel: rect(0, 0, SIZE, SIZE, c.blue) + arc(46, 46, 24, c.white, 10) + line('M58 60L74 76', c.white, 10),
  brimwick:
    rect(0, 0, SIZE, SIZE, c.ink) + rect(22, 30, 48, 36, c.orange, 6) + rect(72, 40, 6, 16, c.orange, 2),
  buerger:
    rect(0, 0, SIZE, SIZE, c.hill) +
    area('M48 82C20 64 22 34 48 16C74 34 76 64 48 82Z', c.green) +
    line('M48 76V36M48 54L60 44M48 62L37 52', c.white, 4),
  coastal:
    rect(0, 0, SIZE, SIZE, c.glow) +
    circle(48, 46, 20, c.orange) +
    area('M0 54C16 46 32 62 48 54S80 46 96 54V96H0Z', c.teal),
};

async function render() {
  // Relative to this module, so the working directory doesn't matter. The slash at the end is
  // needed, as the file name is simply appended.
  const folder = fileURLToPath(new URL('../demo-cloud/pictures/', import.meta.url));
  await mkdir(folder, { recursive: true });
  // Both groups share one folder and one set of names: if a name occurred twice, the logo would
  // replace the portrait.
  const drawings = {
    ...Object.fromEntries(Object.entries(people).map(([name, person]) => [name, portrait(person)])),
    ...logos,
  };
  // One picture after the other. If one fails, the loop ends there, and the files written before
  // it stay.
  for (const [name, drawing] of Object.entries(drawings))
    await sharp(
      Buffer.from(
        `<svg xmlns="http://www.w3.org/2000/svg" width="288" height="288" viewBox="0 0 ${SIZE} ${SIZE}">${drawing}</svg>`,
      ),
    )
      .png({ palette: true, quality: 95, dither: 0, effort: 10 })
      .toFile(`${folder}${name}.png`);
}

render();
