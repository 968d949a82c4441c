import { Hono } from 'hono';
import sharp from 'sharp';
import { drawCode } from './labels';
import { page } from './pages';
import { stock } from './world/catalogue';
import { SHEET } from './world/drawings';
import { findHouse } from './world/houses';

const { width, height, columns, rows, grid, marks } = SHEET;

const place = async (text: string, x: number, y: number, size: number) =>
  (await drawCode(text, 'QRCode')).replace(
    /width="(\d+)" height="(\d+)"/,
    `x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" viewBox="0 0 $1 $2"`,
  );

/** A drawing with a label in each field that has a serial number. */
export async function drawSheet(serials: readonly (string | null)[]): Promise<Buffer> {
  const fields = Array.from({ length: columns * rows }, (_, i) => ({
    x: grid.x + (i % columns) * grid.width,
    y: grid.y + Math.floor(i / columns) * grid.height,
    sn: serials[i],
  }));
  const codes = await Promise.all([
    ...Object.entries(marks).map(([name, [x, y]]) => place(name, x, y, 120)),
    ...fields.flatMap(({ x, y, sn }) => (sn ? place(sn, x + grid.width / 2, y + grid.height / 2, 128) : [])),
  ]);
  const boxes = fields.map(
    ({ x, y }) =>
      `<rect x="${x + 6}" y="${y + 6}" width="${grid.width - 12}" height="${grid.height - 12}" rx="8" fill="none" stroke="#8f9dae" stroke-width="2"/>`,
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#fff"/>${boxes.join('')}${codes.join('')}</svg>`;
  return sharp(Buffer.from(svg)).jpeg({ quality: 92 }).toBuffer();
}

const optimizers = (houseId: string) =>
  (findHouse(houseId)?.devices ?? []).flatMap(({ type, sn }) => (type === 'OPTIMIZER' ? sn : []));
const stranger = () => findHouse('1001')!.devices[0]!.sn;
/** Still in its box. */
const NEW = stock.find(({ type }) => type === 'OPTIMIZER')!.sn;

/** One drawing for each possible answer of the service. */
const SHEETS: Record<string, { tells: string; serials(): (string | null)[] }> = {
  'roof-left': {
    tells: 'All of them are in the home "Wattle Creek"',
    serials: () => optimizers('1002').slice(0, 24),
  },
  'roof-right': {
    tells: 'The next ones of the same roof, around a skylight',
    serials: () => [...optimizers('1002').slice(24, 34), null, null, ...optimizers('1002').slice(34, 46)],
  },
  'one-new': { tells: 'One is in no home yet', serials: () => [...optimizers('1002').slice(50, 53), NEW] },
  'all-new': { tells: 'None is in a home yet', serials: () => [NEW] },
  'one-stranger': {
    tells: 'One device belongs to another home',
    serials: () => [...optimizers('1002').slice(50, 53), stranger()],
  },
  'all-strangers': { tells: 'All belong to another home', serials: () => [stranger()] },
  twice: {
    tells: 'The same label twice',
    serials: () => [60, 61, 60].map((i) => optimizers('1002')[i]!),
  },
  empty: { tells: 'No labels', serials: () => [] },
};

/** Drawings to photograph from the screen, or to save as pictures and choose in the app. */
export const sheets = new Hono()
  .get('/drawings', () =>
    page(
      'Drawings to photograph',
      `<h1>Drawings to photograph</h1><p>Hold a phone before them, or tap one to save it as a picture.</p>${Object.entries(
        SHEETS,
      )
        .map(
          ([name, { tells }]) =>
            `<h2>${tells}</h2><a href="/drawings/${name}.jpg" download><img src="/drawings/${name}.jpg" alt="${tells}" width="100%"></a>`,
        )
        .join('')}`,
    ),
  )
  .get('/drawings/:name{[a-z-]+\\.jpg}', async (c) => {
    const sheet = SHEETS[c.req.param('name').replace('.jpg', '')];
    if (!sheet) return c.notFound();
    const picture = await drawSheet(sheet.serials());
    return new Response(new Uint8Array(picture), { headers: { 'content-type': 'image/jpeg' } });
  });
