import { AFTERNOON } from '../tools/afternoon.mjs';
import { expect, openHouse, tapSliding, tapUntil, test } from './fixtures';

const SOCKET = { deviceId: 300102, deviceSn: 'ZN4200031975', deviceType: 'SOCKET', brand: 131 };
const UNIT = { title: 'Cabin unit', deviceId: 300101, deviceSn: 'GX4T28000417' };

test('shows the consumption of a socket, and says so if it failed to load', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1003', 'Tea cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate((socket) => navigationRef.navigate('SmartSocketChartPage', socket), SOCKET);
  await expect(page.getByText('Load Power')).toBeVisible();
  // Earlier screens stay in the page, hidden.
  const shown = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
  await expect(shown(/^\d+\sWh$/)).toBeVisible();

  await cloud.plan({ path: '*/stats/month', status: 500 });
  await page.getByRole('tab', { name: 'Month' }).tap();
  await tapUntil(page.getByRole('button', { name: 'Retry' }), shown(/^[\d.]+\skWh$/));
});

test('shows a socket as switched once it has reported so, and says if it refuses', async ({
  page,
  cloud,
}) => {
  // Some networks let no live values through.
  await page.routeWebSocket(/push/, (socket) => void socket.close());
  // Opening the page orders the quick mode, which the socket carries out first.
  await cloud.silence(1, 2);
  await openHouse(page, cloud, '1003', 'Tea cabin');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await page.getByText('Smart Plug').filter({ visible: true }).tap();
  await page.getByText('Fridge').filter({ visible: true }).tap();
  const button = (name: string) => page.getByRole('switch', { name, exact: true });
  await button('On').tap();
  await expect(button('Turning Off')).toBeVisible();
  await expect(button('Off')).toBeVisible({ timeout: 20_000 });

  // Another phone renames it.
  const status = await page.evaluate(async () => {
    const Authorization = localStorage.getItem('secure.ACCESS_TOKEN') ?? '';
    const headers = { Authorization, 'Content-Type': 'application/json' };
    const body = JSON.stringify({ name: 'Lamp' });
    const address = '/api/oversea/maintain-s/power/system/1003/device/300102';
    return (await fetch(address, { method: 'POST', headers, body })).status;
  });
  expect(status).toBe(200);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByRole('heading', { name: 'Lamp' })).toBeVisible();
  await cloud.refuse(1);
  await button('Off').tap();
  await expect(page.getByRole('alertdialog')).toHaveText(/^Lamp.*Settings failed/);
  await tapSliding(page.getByRole('button', { name: 'OK' }));
  await expect(button('Off')).toBeVisible();
});

test('upgrades the firmware once the order is accepted, and finds the order again', async ({
  page,
  cloud,
}) => {
  test.slow();
  await openHouse(page, cloud, '1003', 'Tea cabin');
  const open = (deviceList: object[]) =>
    page.evaluate((list) => navigationRef.navigate('DeviceVersionPage', { deviceList: list }), deviceList);
  const update = page.getByRole('button', { name: 'Update' });
  const isRunning = page.getByText(/^Downloading/).filter({ visible: true });
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await open([UNIT]);

  await cloud.plan({ path: '*/upgrade/ota/send', status: 500 });
  await update.tap();
  await expect(update).toBeEnabled();
  await expect(isRunning).toBeHidden();

  // The device refuses an update. That says nothing about the next order, which gets lost before it begins.
  await cloud.refuse(1);
  await update.tap();
  await expect(isRunning).toBeVisible();
  await cloud.setClock(AFTERNOON + 60_000);
  await expect(page.getByText('Update Failed')).toBeVisible();
  await tapSliding(page.getByRole('button', { name: 'Confirm' }));
  await cloud.plan({ path: '*/upgrade/ota/send', status: 504 });
  await tapUntil(update, page.getByText('The connection was lost'));
  await tapSliding(page.getByRole('button', { name: 'OK' }));
  await expect(update).toBeEnabled();

  await update.tap();
  await expect(isRunning).toBeVisible();
  await page.evaluate(() => navigationRef.goBack());
  await open([UNIT]);
  await expect(isRunning).toBeVisible();
  await cloud.setClock(AFTERNOON + 3 * 60_000);
  await expect(page.getByText('Update Completed')).toBeVisible({ timeout: 15_000 });
});
