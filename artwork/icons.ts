/** Draws the app's icons for phones and browsers into `public/` and `artwork/icons/`. */
import { mkdir } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { colours } from './colours';
import { mark } from './shapes/brand';
import { centre, rect } from './svg';

const c = colours.light;
const root = fileURLToPath(new URL('..', import.meta.url));

const draw = (content: string) =>
  sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="1024" height="1024" viewBox="0 0 96 96">${content}</svg>`,
    ),
  ).png({ palette: true });

const sign = (scale: number, ring = c.white, spark = c.yellow) => centre(mark(ring, spark), 48, 48, scale);
const ground = rect(0, 0, 96, 96, c.blue);

export async function drawIcons() {
  await mkdir(`${root}artwork/icons`, { recursive: true });
  await draw(ground + sign(0.95)).toFile(`${root}artwork/icons/icon.png`);
  // Android cuts the icon to its own shape, so the sign stays in the middle.
  await draw(sign(0.66)).toFile(`${root}artwork/icons/adaptive.png`);
  // Shown alone on white while the app loads.
  await draw(sign(1.5, c.blue)).toFile(`${root}artwork/icons/splash.png`);
  // Android only uses the outline and colours it itself.
  await draw(sign(1.3, c.white, c.white))
    .resize(96)
    .toFile(`${root}artwork/icons/notification.png`);
  await draw(rect(0, 0, 96, 96, c.blue, 22) + sign(0.95))
    .resize(64)
    .toFile(`${root}public/icon.png`);
}
