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

/** The device in the form that push notifications have. */
const GARAGE = { deviceId: 100102, deviceName: '', deviceSn: '', deviceType: '' };
const LOGGER = { deviceId: 100105, deviceName: 'Hallway', deviceSn: '1789304417', deviceType: 18 };

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const cards = (page: Page) => button(page, 'Expand');
const openScreen = (page: Page, name: string, params = {}) =>
  page.evaluate(([route, given]) => navigationRef.navigate(route, given), [name, params] as const);
async function open(page: Page, cloud: Cloud, screen = 'DeviceAlarmMonitorPage', houseId = '1001') {
  await openHouse(page, cloud, houseId, 'My house');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await openScreen(page, screen);
}

test('shows what is wrong, since when and what helps, by status, level and device', async ({
  page,
  cloud,
}) => {
  await open(page, cloud);
  await expect(page.getByText('Garage (2405220731)')).toBeVisible();
  await expect(page.getByText('Look whether anything lies on the module.')).toBeVisible();
  await expect(page.getByText('Not Yet Recovered')).toBeVisible();

  await button(page, 'All Levels').tap();
  await page.getByRole('radio', { name: 'Warning' }).tap();
  await expect(page.getByText('No results found')).toBeVisible();
  await expect(page.getByText('No Current Exceptions')).toBeHidden();

  await page.getByRole('tab', { name: 'Historical' }).tap();
  const allLevels = page.getByRole('radio', { name: 'All Levels' });
  await tapUntil(button(page, 'Warning'), allLevels);
  await allLevels.tap();
  await button(page, 'All Devices').tap();
  await button(page, 'Logger').tap();
  await page.getByRole('radio', { name: 'Meter cabinet' }).tap();
  await expect(button(page, 'Meter cabinet (2802206113)')).toBeVisible();
  await expect(page.getByText('Weak connection').first()).toBeVisible();
  await expect(page.getByText('Garage')).toBeHidden();
});

test('loads page by page, and repeats one that failed', async ({ page, cloud }) => {
  await open(page, cloud, 'DeviceAlarmMonitorPage', '1002');
  await page.getByRole('tab', { name: 'Historical' }).tap();
  await expect(cards(page).first()).toBeVisible();
  await cloud.plan({ path: '*/station/alert', status: 500 });
  const failure = button(page, 'Content request failed');
  await page.mouse.move(190, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(failure).toBeVisible({ timeout: 100 });
  }).toPass();
  await failure.tap();
  await expect(failure).toBeHidden();
  const pages = (await cloud.requests())
    .filter(({ path, body }) => path.endsWith('/station/alert') && (body as { status: number }).status === 0)
    .map(({ query }) => query['page']);
  expect(pages.slice(0, 3)).toEqual(['1', '2', '2']);
});

test('does not take a failed list for an empty one', async ({ page, cloud }) => {
  await cloud.plan({ path: '*/station/alert', status: 500 });
  await open(page, cloud);
  await expect(page.getByText('Content request failed')).toBeVisible();
  await button(page, 'Reload').tap();
  await expect(page.getByText('Garage (2405220731)')).toBeVisible();
  await cloud.plan({ path: '*/station/alert', status: 500 });
  await pull(page);
  await expect(page.getByRole('status')).toHaveText(/Content request failed/);
  await expect(page.getByText('Garage (2405220731)')).toBeVisible();
});

test('a push notification opens the right device at the start, and the next one shows its own', async ({
  page,
  cloud,
}) => {
  await page.addInitScript((garage) => {
    const soon = setInterval(() => {
      if (!globalThis.navigationRef?.isReady()) return;
      clearInterval(soon);
      navigationRef.navigate('DeviceAlarmMonitorPage', garage);
    });
  }, GARAGE);
  await openHouse(page, cloud, '1001', 'My house');
  await expect(button(page, 'Garage (2405220731)')).toBeVisible();
  await expect(page.getByText('Input 2 without power')).toBeVisible();

  await page.getByRole('tab', { name: 'All' }).tap();
  await openScreen(page, 'DeviceAlarmMonitorPage', LOGGER);
  await expect(button(page, 'Hallway (1789304417)')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Current' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Input 2 without power')).toBeHidden();
});

test('an answer that comes late changes nothing', async ({ page, cloud }) => {
  await open(page, cloud);
  await expect(page.getByText('Garage (2405220731)')).toBeVisible();
  const held: (() => Promise<void>)[] = [];
  await page.route('**/station/alert**', (route) => void held.push(() => route.continue()));
  await page.getByRole('tab', { name: 'All' }).tap();
  await expect.poll(() => held.length).toBe(1);
  await button(page, 'All Devices').tap();
  await button(page, 'Logger').tap();
  await page.getByRole('radio', { name: 'Meter cabinet' }).tap();
  await expect(page.getByText('Weak connection').first()).toBeVisible();
  await held[0]?.().catch(() => {});
  await expect(page.getByText('Garage (2405220731)')).toBeHidden();
});

test("stores the user's choices about notifications", async ({ page, cloud }) => {
  const open = () => openScreen(page, 'AlarmNotifySettingsPage');
  const level = (name: string) => page.getByRole('switch', { name });
  await cloud.plan({ path: '/message-s/rule/channel-config', status: 500 });
  await openHouse(page, cloud, '1001', 'My house');
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  await open();
  await button(page, 'Reload').tap();

  await level('Prompt Alarms').tap();
  await page.getByRole('radio', { name: 'Continue for 10 Minutes' }).tap();
  await cloud.plan({ method: 'PUT', path: '/message-s/rule/default-rule', status: 500 });
  await button(page, 'Save').tap();
  await expect(page.getByText('Your change could not be saved')).toBeVisible();
  await tapSliding(button(page, 'OK'));
  await tapSliding(button(page, 'Save'));
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();

  await open();
  await expect(level('Prompt Alarms')).toHaveAttribute('aria-checked', 'true');
  await expect(page.getByRole('radio', { name: 'Continue for 10 Minutes' })).toHaveAttribute(
    'aria-checked',
    'true',
  );
  await level('Receive App').tap();
  await expect(level('Prompt Alarms')).toBeHidden();
});
