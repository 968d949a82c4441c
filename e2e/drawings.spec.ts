import type { Page } from '@playwright/test';
import { drawSheet } from '../demo-cloud/sheets';
import { expect, openHouse, tapSliding, tapUntil, test } from './fixtures';

/** On the first three ports of one inverter. */
const SERIALS = ['3410017919', '34100215838', '34100323757'];
const UPLOAD = '**/store-s/v2/uploadObject';

/** Holds a drawing before the camera. */
const holdBeforeCamera = (page: Page, drawing: Buffer) =>
  page.evaluate(
    async (source) => {
      const sheet = Object.assign(new Image(), { src: source });
      await sheet.decode();
      const { width, height } = sheet;
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const draw = () => canvas.getContext('2d')!.drawImage(sheet, 0, 0);
      draw();
      navigator.mediaDevices.getUserMedia = async () => {
        setInterval(draw, 300);
        return canvas.captureStream();
      };
    },
    `data:image/jpeg;base64,${drawing.toString('base64')}`,
  );

test('creates a plan from a photographed drawing, despite a failing network and an existing plan', async ({
  page,
  cloud,
}) => {
  test.slow();
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openHouse(page, cloud, '1002', 'Wattle Creek');
  await button('Menu: Wattle Creek').tap();
  await page.context().grantPermissions(['camera']);
  await holdBeforeCamera(page, await drawSheet(SERIALS));
  await page.getByText('System Layout', { exact: true }).tap();
  await button('Scan layout template').tap();
  await button('Go to add').tap();
  const preview = button('Preview system layout');
  await expect(preview).toBeDisabled();

  await page.route(UPLOAD, (request) => request.abort());
  await button('No. 5 Page').tap();
  await tapSliding(page.getByRole('menuitem', { name: 'Take Photo' }));
  await tapUntil(button('Take a photo'), page.getByText('Drawing upload failed'));
  await expect(page.getByText('Drawing upload failed, please check network connection')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  await page.unroute(UPLOAD);
  // On a weak line people stop waiting, and get their photo all the same.
  await cloud.plan({ path: '/maintain-s/station/layout/photo/recognition/1002', delay: 10_000 });
  await tapSliding(button('Retry'));
  await button('Stop waiting').tap();
  await expect(button('Delete: No. 5 Page')).toBeVisible();
  // The photo itself is several times as large.
  const upload = (await cloud.requests()).find(({ path }) => path.endsWith('uploadObject'));
  expect(Number(upload?.headers['content-length'])).toBeLessThan(150_000);

  await preview.tap();
  for (const port of [1, 2, 3]) await expect(page.getByText(new RegExp(`^0011\\s*PV${port}$`))).toBeVisible();
  const findSaved = async () =>
    (await cloud.requests()).filter(
      ({ method, path }) => method === 'POST' && path.endsWith('/layout/physical/info/1002'),
    );
  await button('Confirm').tap();
  await expect(page.getByText('System layout information already exists')).toBeVisible();
  expect(await findSaved()).toEqual([]);
  await tapSliding(button('OK'));

  await expect(button('Scan layout template')).toBeVisible();
  const saved = await findSaved();
  const places = SERIALS.map(() => ({ bindFlag: 1, deviceId: expect.any(Number) }));
  expect(saved).toHaveLength(1);
  expect(saved[0]!.body).toMatchObject({ deviceLayoutGroupSaveList: [{ physicalLayoutItemList: places }] });
});
