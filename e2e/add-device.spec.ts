import { writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { drawCode } from '../demo-cloud/labels';
import { expect, openHouse, test } from './fixtures';

const film = join(tmpdir(), `label-${process.pid}.mjpeg`);
test.use({
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: [
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1, EXCLUDE localhost',
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  },
});
const drawLabel = async (sn: string) =>
  sharp(Buffer.from(await drawCode(sn, 'QRCode')))
    .resize(300)
    .png()
    .toBuffer();
test.beforeAll(async () => {
  const label = await drawLabel('1790000303');
  const wall = { width: 1280, height: 720, channels: 3 as const, background: '#70757c' };
  writeFileSync(
    film,
    await sharp({ create: wall })
      .composite([{ input: label }])
      .jpeg()
      .toBuffer(),
  );
});

test('a label starts one action, a photo works as well, and the right password adds a device', async ({
  page,
  cloud,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openHouse(page, cloud, '1004', 'Mill house');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button('Start').tap();
  // On weak networks the decoder gets lost. Browsers try twice at once.
  await page.route('**/*.wasm', (route) => route.abort(), { times: 2 });
  await button('Scan the QR Code').tap();
  await expect(page.getByText('This device has been added to another home')).toBeVisible();
  await button('Close').tap();

  const choosePhoto = async (text: string) => {
    const album = page.waitForEvent('filechooser');
    await button('Open Photos').tap();
    const photo = { name: 'label.png', mimeType: 'image/png', buffer: await drawLabel(text) };
    await (await album).setFiles(photo);
  };
  await choosePhoto('WIFI:T:WPA;S:Winter-Home;P:Secret47;;');
  const refusal = page.getByText('Invalid serial number');
  await expect(refusal).toBeVisible();
  expect(JSON.stringify(await cloud.requests())).not.toContain('Secret47');
  // Buttons ignore a second tap that follows at once.
  await expect(refusal).toBeHidden();
  await choosePhoto('1790000404');
  await expect(page.getByText('not available in the current area')).toBeVisible();
  await button('Close').tap();

  await button('Enter SN').tap();
  await page.getByRole('textbox').fill(' １７９００００２０２ ');
  await button('Add Device').tap();
  const dialog = page.getByRole('alertdialog');
  await dialog.getByRole('textbox').fill('Wrong123');
  await button('Confirm').tap();
  await expect(dialog).toContainText('authentication failed');
  await dialog.getByRole('textbox').fill('Sunny123');
  await button('Confirm').tap();
  await expect(page.getByText('Device added successfully!')).toBeVisible();

  const checks = (await cloud.requests()).filter(({ path }) => path.includes('/gateway/post/'));
  expect(checks.map(({ path }) => path.split('/').at(-1))).toEqual([
    '1790000303',
    '1790000404',
    '1790000202',
  ]);
});
