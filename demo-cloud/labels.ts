import { readFileSync } from 'node:fs';
import { Hono } from 'hono';
import sharp from 'sharp';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { page } from './pages';
import { type Product, stock } from './world/catalogue';

const { buffer } = new Uint8Array(readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm')));
prepareZXingModule({ overrides: { wasmBinary: buffer } });

type Format = 'QRCode' | 'EAN13' | 'Code128';

/** Returns an SVG with the margin that readers need, and with the text below bar codes. */
export async function drawCode(text: string, format: Format): Promise<string> {
  const { svg, error } = await writeBarcode(text, { format, scale: 3, addHRT: true });
  if (error) throw new Error(error);
  return svg.slice(svg.indexOf('<svg'));
}

const draw = ({ sn, password }: Product, kind: string) => {
  if (kind === 'qr') return drawCode([sn, password ?? []].flat().join(), 'QRCode');
  return drawCode(sn, /^\d{13}$/.test(sn) ? 'EAN13' : 'Code128');
};

const FATES: Record<string, string> = {
  addedByOther: 'belongs to another home',
  wrongRegion: 'not meant for this region',
  humanCheck: 'wants to see a human',
  outOfRange: 'is out of range at first',
  silent: 'says nothing at first',
  wrongWifiPassword: 'refuses the first Wi-Fi password',
  failsAfterWifi: 'joins the Wi-Fi, but finds no cloud at first',
  keepsPhone: 'keeps the phone on its own Wi-Fi',
};
const tell = ({ type, objection, fate, password }: Product) =>
  [
    type === 'OPTIMIZER' && 'joins a home with others, and can replace one',
    objection && FATES[objection],
    fate && FATES[fate],
    password && `password ${password}`,
  ]
    .filter(Boolean)
    .join(', ') || 'is added at once';

const picture = (sn: string, kind: string) =>
  `<a href="/labels/${sn}/${kind}.png" download="${sn}-${kind}.png"><img src="/labels/${sn}/${kind}.png" alt="${sn}" height="130"></a>`;

/** Labels of new devices, to scan from the screen, or to save as pictures and open in the app. */
export const labels = new Hono()
  .get('/labels', () =>
    page(
      'Labels to scan',
      `<h1>Labels to scan</h1><p>Hold a phone before them, or tap one to save it as a picture.</p>${stock
        .map(
          (product) =>
            `<h2>${product.sn}</h2><p>${product.model}: ${tell(product)}</p>${picture(product.sn, 'qr')} ${picture(product.sn, 'bars')}`,
        )
        .join('')}`,
    ),
  )
  .get('/labels/:sn/:kind{(qr|bars)\\.png}', async (c) => {
    const product = stock.find(({ sn }) => sn === c.req.param('sn'));
    if (!product) return c.notFound();
    const svg = await draw(product, c.req.param('kind').replace('.png', ''));
    const png = await sharp(Buffer.from(svg), { density: 144 })
      .flatten({ background: '#fff' })
      .png()
      .toBuffer();
    return new Response(new Uint8Array(png), { headers: { 'content-type': 'image/png' } });
  });
