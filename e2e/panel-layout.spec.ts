import type { Page } from '@playwright/test';
import { type Cloud, expect, openHouse, restart, tapSliding, tapUntil, tapWithin, test } from './fixtures';

/** A fig tree stands between the afternoon sun and one string of the winery. */
const SUNNY = Date.parse('2026-12-09T15:05:00+11:00');
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** The upper end of the colour scale. */
const best = (page: Page, text: RegExp) => page.getByText(text).first();

async function openRoof(page: Page, cloud: Cloud) {
  await page.clock.setFixedTime(SUNNY);
  await cloud.setClock(SUNNY);
  await openHouse(page, cloud, '1002', 'Wattle Creek');
  await button(page, 'Menu: Wattle Creek').tap();
  await page.getByText('System Layout', { exact: true }).tap();
}

/** Moves two fingers apart. */
async function spread(page: Page, { x, y }: { x: number; y: number }) {
  const touch = await page.context().newCDPSession(page);
  for (const apart of [60, 75, 90, 105, 120]) {
    const touchPoints = [-1, 1].map((side) => ({ x: x + (side * apart) / 2, y, id: side + 1 }));
    await touch.send('Input.dispatchTouchEvent', {
      type: apart === 60 ? 'touchStart' : 'touchMove',
      touchPoints,
    });
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('shows which modules are in the shade, and when', async ({ page, cloud }) => {
  test.slow();
  await openRoof(page, cloud);
  await expect(best(page, /^3\d\dW$/)).toBeVisible();
  // Zoomed out, there is no space for values.
  const shaded = page.getByText(/^13\d$/);
  await expect(shaded).toHaveCount(0);
  await spread(page, { x: 150, y: 580 });
  await expect(shaded.first()).toBeVisible();

  await shaded.first().tap();
  await expect(page.getByText(/^Inverter \(2408260013\)-PV\d+$/)).toBeVisible();
  await expect(page.getByText('Outputting')).toBeVisible();

  // The card shows the values of the chosen time. Live values only belong to the current one.
  await tapWithin(page.getByRole('slider'), 0.35);
  await expect(page.getByText('Outputting')).toBeHidden();
  await expect(page.getByText(/^Inverter \(2408260013\)-PV\d+$/)).toBeVisible();
  await expect(shaded).toHaveCount(0);

  await button(page, 'Production Power').tap();
  await page.getByRole('menuitem', { name: 'Production Amount' }).tap();
  await expect(best(page, /^\dkWh$/)).toBeVisible();

  // The values of another day must not stay those of today, not even after a failure.
  await cloud.plan({ path: '/maintain-s/station/layout/device/day/1002', status: 502 });
  await tapWithin(page.getByRole('slider'), 0.1);
  await expect(best(page, /^\dkWh$/)).toBeHidden();
  await expect(best(page, /^\dkWh$/)).toBeVisible();

  await cloud.plan({ path: '/maintain-s/history/power/1002/stats/month', status: 500 });
  await button(page, 'Earlier').tap();
  await expect(page.getByText('Content request failed')).toBeVisible();
  await expect(best(page, /^\dkWh$/)).toBeHidden();
  await button(page, 'Retry').tap();
  await expect(best(page, /^\dkWh$/)).toBeVisible();
});

test('loads a plan again after a failure, and new values when people come back', async ({ page, cloud }) => {
  await cloud.plan({ path: '/maintain-s/station/layout/physical/info/1002', status: 500 });
  const path = '/maintain-s/fast/1002/collector/networkingInfo';
  await cloud.plan({ path, status: 500 });
  // The optimizers have not joined yet.
  await cloud.plan({ path, status: 200, body: { collectorDeviceInfoDtoList: [{ networkingJoin: 0 }] } });
  // Not every network lets pushed values through.
  await page.routeWebSocket(/push/, (socket) => void socket.close());
  await openRoof(page, cloud);
  await button(page, 'Reload').tap();
  await expect(best(page, /^3\d\dW$/)).toBeVisible();
  const hasAsked = async () => (await cloud.requests()).filter((sent) => sent.path.endsWith(path)).length > 1;
  await expect.poll(hasAsked).toBe(true);

  // People return after three hours.
  await cloud.setClock(SUNNY + 3 * 3_600_000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(best(page, /^1?\d\dW$/)).toBeVisible();
  await expect(button(page, 'Scan layout template')).toBeVisible();
  const tomorrow = SUNNY + 24 * 3_600_000;
  await page.clock.setFixedTime(tomorrow);
  await cloud.setClock(tomorrow);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('2026/12/10')).toBeVisible();
  // Past days start at noon: in their last light all modules look the same.
  await button(page, 'Earlier').tap();
  await expect(best(page, /^[2-5]\d\dW$/)).toBeVisible();
});

/** Chooses a neighbour in place of an optimizer, up to the last question. */
async function chooseNeighbour(page: Page, name = '(Press house north 02)', next = 'Confirm') {
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate((device) => navigationRef.navigate('OpChangePage', { device }), {
    deviceSn: '3410017919',
    gatewayId: 200301,
  });
  await button(page, 'Replacement complete, next step').tap();
  const neighbour = page.getByText(name);
  await tapUntil(page.getByText('Please select', { exact: true }), neighbour);
  await tapSliding(neighbour);
  await tapUntil(button(page, 'Next'), button(page, next));
  return { neighbour, path: '/maintain-s/power/system/1002/optimizer/add' };
}
async function replaceOptimizer(page: Page, cloud: Cloud) {
  await openHouse(page, cloud, '1002', 'Wattle Creek');
  return chooseNeighbour(page);
}

test('returns to the last step of a replaced optimizer after a restart, until people have decided', async ({
  page,
  cloud,
}) => {
  test.slow();
  const { neighbour, path } = await replaceOptimizer(page, cloud);
  // Whoever has not waited for a refusal can correct the choice.
  await cloud.plan({ method: 'POST', path, delay: 10_000, status: 412 });
  await tapSliding(button(page, 'Confirm'));
  await button(page, 'Stop waiting').tap();
  await tapSliding(button(page, 'OK'));
  await tapUntil(button(page, /^New Optimizer SN/), neighbour);
  await tapSliding(neighbour);
  await tapUntil(button(page, 'Next'), button(page, 'Confirm'));
  await cloud.plan({ method: 'POST', path, isLost: true });
  await tapSliding(button(page, 'Confirm'));
  await expect.poll(async () => (await cloud.requests()).some((sent) => sent.path.endsWith(path))).toBe(true);

  // The app is closed before the answer comes.
  await restart(page);
  await expect(page.getByText('SN: 3410017919')).toBeVisible();
  await button(page, 'Migrate to new device').tap();
  await expect(page.getByText('Settings successful.')).toBeVisible();
  // Closing it now brings nobody back.
  expect(await page.evaluate(() => Object.keys(localStorage).join())).not.toContain('REPLACED');
  await tapSliding(button(page, 'OK'));
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
});

test('returns to it also if a replacement goes through after people have left', async ({ page, cloud }) => {
  const { path } = await replaceOptimizer(page, cloud);
  await cloud.plan({ method: 'POST', path, status: 502 });
  const sent = page.waitForRequest(`**${path}*`);
  await tapSliding(button(page, 'Confirm'));
  await tapSliding(button(page, 'OK'));
  await tapUntil(button(page, 'Back'), page.getByRole('tab', { name: 'Device' }));
  // A refusal of the second attempt says nothing about the first one.
  await cloud.plan({ method: 'POST', path, status: 412 });
  await chooseNeighbour(page);
  await tapSliding(button(page, 'Confirm'));
  await tapSliding(button(page, 'OK'));
  await tapUntil(button(page, 'Back'), page.getByRole('tab', { name: 'Device' }));

  expect((await page.request.fetch(await sent)).ok()).toBe(true);
  await restart(page);
  await expect(button(page, 'Migrate to new device')).toBeVisible();
});

test('lets people leave without a network, and tells whoever comes back for another one that it has gone through', async ({
  page,
  cloud,
}) => {
  const { path } = await replaceOptimizer(page, cloud);
  const list = '**/device-list?deviceType=OPTIMIZER';
  await page.route(list, (request) => request.abort());
  await cloud.plan({ method: 'POST', path, isLost: true });
  await tapSliding(button(page, 'Confirm'));
  await tapSliding(button(page, 'OK'));
  await tapUntil(button(page, 'Back'), page.getByRole('tab', { name: 'Device' }));

  await page.unroute(list);
  await chooseNeighbour(page, '(Press house north 03)', 'Migrate to new device');
  // The history must not go to the one that they have chosen now.
  await expect(page.getByText('SN: 34100215838')).toBeVisible();
});
