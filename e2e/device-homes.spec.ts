import { AFTERNOON } from '../tools/afternoon.mjs';
import { type Cloud, expect, openHouse, type openSignedIn, restart, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** Earlier screens stay in the page, hidden. */
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name });

async function openInverter(page: Page, cloud: Cloud) {
  await openHouse(page, cloud, '1001', 'My house');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button(page, /Roof south.*SN/).tap();
}

test('leads from a device to its values and their history, and remembers both choices', async ({
  page,
  cloud,
}) => {
  await openInverter(page, cloud);
  // An offer without an answer comes again.
  await button(page, 'Ignore').waitFor();
  await restart(page);
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button(page, /Roof south.*SN/).tap();
  await button(page, 'Ignore').tap();
  await expect(shown(page, 'Daily Production')).toBeVisible();
  await button(page, 'More device information').tap();
  await button(page, 'Electricity').tap();
  await expect(page.getByText('PV2', { exact: true })).toBeVisible();

  await button(page, 'Historical').tap();
  await button(page, 'Parameter selection').tap();
  await checkbox(page, 'DC voltage PV1').tap();
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('switch', { name: 'DC voltage PV1' })).toBeVisible();

  await restart(page);
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button(page, /Roof south.*SN/).tap();
  await expect(button(page, 'Firmware Update')).toBeVisible();
  await expect(button(page, 'Ignore')).toBeHidden();
  await button(page, 'More device information').tap();
  await button(page, 'Historical').tap();
  await expect(page.getByRole('switch', { name: 'DC voltage PV1' })).toBeVisible();
});

test('shows no value of an offline device as a present one', async ({ page, cloud }) => {
  await cloud.disconnect(100104);
  await cloud.disconnect(100111);
  await openHouse(page, cloud, '1001', 'My house');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button(page, /^Meter/).tap();
  const since = page.getByText(/^Offline · Last updated 2026/).filter({ visible: true });
  await button(page, /Fuse box.*SN/).tap();
  await expect(since).toBeVisible();
  await button(page, 'Back').tap();
  await button(page, /House connection.*SN/).tap();
  await expect(since).toBeVisible();
  await expect(shown(page, '--').first()).toBeVisible();
  await expect(shown(page, 'Exported')).toBeHidden();

  // It is back: people do not wait for the next regular load, even if it reports faster than the service answers.
  await cloud.connect(100111);
  await cloud.plan({ path: '*/device/v2/detail', delay: 2000, times: 99 });
  await expect(async () => {
    await cloud.push('D_100111', { deviceId: 100111 });
    await expect(shown(page, 'Exported').first()).toBeVisible({ timeout: 200 });
  }).toPass();
});

test('an open page says when its device goes offline and when it is back', async ({ page, cloud }) => {
  await page.clock.install({ time: AFTERNOON });
  await openInverter(page, cloud);
  await button(page, 'Ignore').tap();
  await expect(shown(page, 'Daily Production')).toBeVisible();
  const offline = page.getByText(/^Offline · Last updated/).filter({ visible: true });
  const watch = async () => {
    await cloud.disconnect(100101);
    await page.clock.fastForward(60_000);
    await expect(offline).toBeVisible();
    await cloud.connect(100101);
  };
  await watch();
  // People return from another app.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(offline).toBeHidden();
  const online = page.getByRole('img', { name: 'Online' });
  await expect(online).toBeVisible();

  await button(page, 'More device information').tap();
  await expect(button(page, 'Historical')).toBeVisible();
  await watch();
  await page.clock.fastForward(60_000);
  await expect(offline).toBeHidden();

  // A bad line moves nothing under the finger. Everybody sees how old the values are.
  const place = await button(page, 'Electricity').boundingBox();
  await page.route('**/api/**', (route) => route.abort());
  await page.clock.fastForward(60_000);
  const age = page.getByText(/^Could not be updated · Last updated/).filter({ visible: true });
  await expect(age).toBeInViewport();
  expect(await button(page, 'Electricity').boundingBox()).toEqual(place);

  await button(page, 'Back').tap();
  await expect(age).toBeInViewport();
  await expect(online).toBeHidden();
});

test('rows stay in their places while answers load', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1001', 'My house');
  await page.getByRole('tab', { name: 'Device' }).tap();
  const inverter = button(page, /Roof south.*SN/);
  await expect(inverter).toBeVisible();
  await cloud.plan({ path: '*', delay: 700, times: 20 });
  await inverter.tap();
  const row = button(page, 'More device information');
  const place = await row.boundingBox();
  await button(page, 'Ignore').tap();
  await expect(button(page, 'Launch Now')).toBeVisible();
  expect((await row.boundingBox())?.y).toBe(place?.y);
});

test('shows live values in the quick mode until the device ends it', async ({ page, cloud }) => {
  await openInverter(page, cloud);
  await button(page, 'Ignore').tap();
  await button(page, 'Launch Now').tap();
  await expect(page.getByText('Key Instantaneous Data')).toBeVisible();
  // The connection recovers by itself, and receives the device's values again.
  await cloud.drop();
  await cloud.setClock(AFTERNOON + 3 * 60_000);
  await expect(button(page, 'Launch Now')).toBeVisible();
  await expect(shown(page, 'Daily Production')).toBeVisible();
});

test('says that a device could not be read, and shows everything again after an outage', async ({
  page,
  cloud,
}) => {
  await openHouse(page, cloud, '1001', 'My house');
  await page.getByRole('tab', { name: 'Device' }).tap();
  const inverter = button(page, /Roof south.*SN/);
  await inverter.waitFor();
  await page.route('**/api/**', (route) => route.fulfill({ status: 503, json: {} }));
  await inverter.tap();
  await expect(button(page, 'Reload')).toBeVisible();
  await expect(button(page, 'More device information')).toBeVisible();
  await page.unroute('**/api/**');
  await button(page, 'Ignore').tap();
  await expect(shown(page, 'Daily Production')).toBeVisible();
  for (const way of ['Launch Now', 'Remote Control', 'Firmware Update'])
    await expect(button(page, way)).toBeVisible();
});
