import {
  type Cloud,
  expect,
  openHouse,
  type openSignedIn,
  pull,
  tapSliding,
  tapUntil,
  test,
} from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const group = (page: Page, name: string) => button(page, new RegExp(`^${name}\\b`));
const toast = (page: Page) => page.getByRole('status');
const openTab = (page: Page) => page.getByRole('tab', { name: 'Device' }).tap();

async function openDevices(page: Page, cloud: Cloud, houseId = '1001', username?: string) {
  await openHouse(page, cloud, houseId, 'My house', username);
  await openTab(page);
}
async function operate(page: Page, device: string, operation: string) {
  await button(page, `Menu: ${device}`).tap();
  await page.getByRole('menuitem', { name: operation }).tap();
}

test('shows the devices by type, the first ones open, and which of them need attention', async ({
  page,
  cloud,
}) => {
  await openDevices(page, cloud);
  await expect(page.getByText('Roof south')).toBeVisible();
  await expect(page.getByText('SN: 2304170118')).toBeVisible();
  await expect(group(page, 'Microinverter')).toContainText('Alarm');
  await expect(group(page, 'Smart Plug')).toContainText('Offline');
  await expect(group(page, 'Smart Switch')).toContainText('New');
  await expect(page.getByText('Garage')).toBeHidden();

  await group(page, 'Microinverter').tap();
  await group(page, 'Inverter').tap();
  await expect(page.getByText('Garage')).toBeVisible();
  await expect(page.getByText('Roof south')).toBeHidden();
  // Returning to the tab reloads the list and keeps the groups as they are.
  await page.getByRole('tab', { name: 'Menu' }).tap();
  const renewed = page.waitForResponse('**/NoDeviceType/1001/device-list**');
  await openTab(page);
  await renewed;
  await expect(page.getByText('Garage')).toBeVisible();
  await expect(page.getByText('Roof south')).toBeHidden();
});

test('brings a group into view that opens at the lower edge', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await expect(group(page, 'Logger')).toBeInViewport();
  await group(page, 'Logger').tap();
  await expect(page.getByText('Meter cabinet')).toBeInViewport({ ratio: 1 });
});

test('scrolls through hundreds of devices', async ({ page, cloud }) => {
  await openDevices(page, cloud, '1002');
  await group(page, 'Power Optimizer').tap();
  await expect(page.getByText('Press house north 01')).toBeVisible();
  const last = page.getByText('Machine shed 65');
  await page.getByText('Press house north 01').hover();
  // Rows are only drawn when people scroll near them.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(last).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  // The name of the group stays visible, so that people can close it.
  await group(page, 'Power Optimizer').tap();
  await expect(last).toBeHidden();
});

test('renames a device, but not to a blank name', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await operate(page, 'Roof south', 'Edit');
  const name = page.getByRole('textbox', { name: 'Device Name' });
  await expect(name).toHaveValue('Roof south');
  await name.fill('   ');
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('alert')).toBeVisible();
  await name.fill(' South side ');
  await name.press('Enter');
  await expect(toast(page)).toHaveText('Edit successful');
  await expect(button(page, 'Menu: South side')).toBeVisible();
});

test('lists everything that is deleted together with a device', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await operate(page, 'Roof south', 'Delete Device');
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Devices: 10');
  for (const device of ['Roof south', 'Cellar', 'Hallway', 'Study'])
    await expect(question).toContainText(device);
  await button(page, 'Cancel').tap();
  // The browser then sends it again.
  await cloud.plan({ method: 'DELETE', path: '/maintain-s/power/system/1001/device', isCut: true });
  await operate(page, 'Roof south', 'Delete Device');
  await button(page, 'Confirm').tap();
  await expect(toast(page)).toHaveText('Done');
  await group(page, 'Logger').tap();
  await operate(page, 'Meter cabinet', 'Delete Device');
  await expect(question).toContainText('Devices: 2');
  await button(page, 'Confirm').tap();
  // Home knows that there are no devices, too.
  const nothing = page.getByText('Add the first device in your home').filter({ visible: true });
  await expect(nothing).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).tap();
  await expect(nothing).toBeVisible();
});

test('unlinks a socket from its unit and deletes it alone', async ({ page, cloud }) => {
  await openDevices(page, cloud, '1003');
  await group(page, 'Smart Plug').tap();
  await operate(page, 'Fridge', 'Delete Device');
  await expect(page.getByRole('alertdialog')).not.toContainText('Devices:');
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('alertdialog')).toContainText('remove its connection');
  await tapSliding(button(page, 'Cancel'));
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await operate(page, 'Fridge', 'Delete Device');
  await button(page, 'Confirm').tap();
  // The second question opens while the first one is closing.
  await expect(page.getByRole('alertdialog')).toContainText('remove its connection');
  await tapSliding(button(page, 'Confirm'));
  await expect(page.getByText('Fridge')).toBeHidden();
  await expect(page.getByText('Terrace lights')).toBeVisible();
  await expect(page.getByText('Living room', { exact: true })).toBeVisible();
});

test('a socket that another phone has deleted leaves the list with the next attempt', async ({
  page,
  cloud,
}) => {
  await openDevices(page, cloud, '1003');
  await group(page, 'Smart Plug').tap();
  await expect(page.getByText('Terrace lights')).toBeVisible();
  const status = await page.evaluate(async () => {
    const answer = await fetch('/api/oversea/maintain-s/power/system/hearthLoom/1003/device', {
      method: 'DELETE',
      headers: {
        Authorization: localStorage.getItem('secure.ACCESS_TOKEN') ?? '',
        'Content-Type': 'application/json',
      },
      body: '300103',
    });
    return answer.status;
  });
  expect(status).toBe(200);
  await operate(page, 'Terrace lights', 'Delete Device');
  await button(page, 'Confirm').tap();
  await expect(toast(page)).toHaveText('Done');
  await expect(page.getByText('Terrace lights')).toBeHidden();
});

test('says if a device could not be renamed or deleted', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await cloud.plan({ path: '/maintain-s/power/system/1001/*', status: 500, times: 2 });
  await operate(page, 'Roof south', 'Edit');
  await page.getByRole('textbox').fill('East');
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('alertdialog')).toContainText('Edit failed');
  await button(page, 'OK').tap();
  await operate(page, 'Roof south', 'Delete Device');
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('alertdialog')).toContainText('Unbind failed');
  await button(page, 'OK').tap();
  await expect(page.getByText('Roof south', { exact: true })).toBeVisible();

  // Without a network one dialog is enough, though the list cannot be loaded either.
  await page.route('**/api/**', (route) => route.abort());
  await operate(page, 'Roof south', 'Edit');
  await page.getByRole('textbox').fill('East');
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('alertdialog')).toContainText('The connection was lost');
  await button(page, 'OK').tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('opens the remote control of a device', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await operate(page, 'Roof south', 'Remote Control');
  const control = page.frameLocator('iframe');
  await expect(control.getByText('Roof south')).toBeVisible();
  // Screen readers read it aloud.
  await expect(page.locator('iframe')).not.toHaveAttribute('title', /token/);
  await control.getByRole('button', { name: 'Back' }).tap();
  await expect(button(page, 'Menu: Roof south')).toBeVisible();
});

test('offers no actions to users without rights', async ({ page, cloud }) => {
  await openDevices(page, cloud, '1001', 'family@example.com');
  await expect(page.getByText('Roof south')).toBeVisible();
  await expect(button(page, /^Menu:/)).toHaveCount(0);
});

test('never shows devices of the previous house, whichever answer comes first', async ({ page, cloud }) => {
  await openDevices(page, cloud);
  await expect(page.getByText('Roof south')).toBeVisible();
  const held: (() => Promise<void>)[] = [];
  await page.route('**/NoDeviceType/1001/device-list**', (route) => void held.push(() => route.continue()));
  await pull(page);
  await expect.poll(() => held.length).toBe(1);

  await page.getByRole('tab', { name: 'Home' }).tap();
  await button(page, /^Lindenweg 12/).tap();
  await page.getByRole('menuitem', { name: 'Tea garden cabin' }).tap();
  await openTab(page);
  await expect(page.getByText('Living room', { exact: true })).toBeVisible();
  const late = page.waitForResponse('**/NoDeviceType/1001/device-list**');
  await held[0]?.();
  await (await late).finished();
  await pull(page);
  await expect(page.getByRole('progressbar')).not.toBeInViewport();
  await expect(page.getByText('Living room', { exact: true })).toBeVisible();
  await expect(page.getByText('Roof south')).toBeHidden();
});

test('shows the age of its values without a network, ends each pull, and recovers by itself', async ({
  page,
  cloud,
}) => {
  await openDevices(page, cloud);
  await expect(page.getByText('Roof south')).toBeVisible();
  await page.route('**/api/**', (route) => route.abort());
  for (const isFirst of [true, false]) {
    await pull(page);
    // One alert is enough.
    if (isFirst) await button(page, 'OK').tap();
    await expect(page.getByRole('progressbar')).not.toBeInViewport();
    await expect(page.getByText('Roof south')).toBeVisible();
  }
  await expect(page.getByText(/^Could not be updated.*2026/)).toBeVisible();
  const inverter = button(page, /Roof south.*SN/);
  await expect(inverter).not.toContainText('Online');
  await page.unroute('**/api/**');
  await expect(inverter).toContainText('Online');
});

test('does not take a failed list for an empty one', async ({ page, cloud }) => {
  await page.route('**/device-list**', (route) => route.abort());
  await openDevices(page, cloud);
  await button(page, 'OK').tap();
  await expect(page.getByText('Content request failed')).toBeVisible();
  await page.unroute('**/device-list**');
  await tapUntil(button(page, 'Reload'), page.getByText('Roof south'));
});
