/**
 * Draws all pictures of the app into `src/resources/`, where `useAssets` finds them by name: `npm run artwork`,
 * which is `node --import tsx artwork/render.ts`. With words (`npm run artwork -- weather flow`) it only draws
 * the files whose name contains one of them. `build/artwork.html` then shows all pictures side by side.
 */
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { type Colours, colours } from './colours';
import { encodeGif } from './gif';
import { drawIcons } from './icons';
import type { Picture } from './picture';
import { pictures } from './pictures';
import { contactSheet } from './sheet';
import { getFile, writeTables } from './tables';

/**
 * Pixels per unit on the screen. Phones and browsers scale down the same file, because the browser build does
 * not find `@3x` files.
 */
const DENSITY = 3;
const FRAME_MS = 60;

const root = fileURLToPath(new URL('..', import.meta.url));

const styles = {
  light: { folder: 'assets', colours: colours.light, card: [255, 255, 255] },
  dark: { folder: 'assets_dark', colours: colours.dark, card: [43, 43, 43] },
} as const;

const paint = ({ size: [width, height], draw }: Picture, c: Colours, time = 0) =>
  sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width * DENSITY}" height="${height * DENSITY}" ` +
        `viewBox="0 0 ${width} ${height}">${draw(c, time)}</svg>`,
    ),
  );

const still = (picture: Picture, c: Colours) =>
  paint(picture, c).png({ palette: true, quality: 95, dither: 0, effort: 10 }).toBuffer();

async function moving(picture: Picture, seconds: number, c: Colours, card: readonly number[]) {
  const count = Math.round((seconds * 1000) / FRAME_MS);
  const frames = await Promise.all(
    Array.from({ length: count }, (_, i) =>
      paint(picture, c, i / count)
        .ensureAlpha()
        .raw()
        .toBuffer(),
    ),
  );
  const [width, height] = picture.size;
  return encodeGif(frames, width * DENSITY, height * DENSITY, FRAME_MS, card);
}

async function render(words: string[]) {
  const isChosen = (name: string) => !words.length || words.some((word) => name.includes(word));
  let bytes = 0;
  let files = 0;
  for (const [style, { folder, colours: c, card }] of Object.entries(styles)) {
    const target = `${root}src/resources/${folder}/`;
    await mkdir(target, { recursive: true });
    const stale = new Set(await readdir(target));
    for (const [name, picture] of Object.entries(pictures)) {
      if (picture.only && picture.only !== style) continue;
      const file = getFile(name, picture);
      stale.delete(file);
      if (!isChosen(name)) continue;
      const tones = picture.only ? colours.both : c;
      const data = picture.seconds
        ? await moving(picture, picture.seconds, tones, card)
        : await still(picture, tones);
      await writeFile(target + file, data);
      bytes += data.length;
      files += 1;
    }
    for (const file of stale) await rm(target + file);
  }
  await writeTables(`${root}src/ui/pictures/`);
  await drawIcons();
  await mkdir(`${root}build`, { recursive: true });
  await writeFile(`${root}build/artwork.html`, contactSheet('../src/resources/'));
  console.log(`${files} files, ${(bytes / 1024).toFixed(0)} kB; see build/artwork.html`);
}

render(process.argv.slice(2));
