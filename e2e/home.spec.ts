import { AFTERNOON } from '../tools/afternoon.mjs';
import {
  type Cloud,
  expect,
  hold,
  openHouse,
  openSignedIn,
  pull,
  restart,
  tapSliding,
  tapUntil,
  test,
} from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const houseName = (page: Page) => page.getByRole('heading').first();
const connection = (page: Page) => page.getByRole('status');
const LIVE = /^Online/;
const LOST = /^Network connection failed/;
const DOWN = /^The server can't be reached/;

async function choose(page: Page, name: string) {
  const house = page.getByRole('menuitem', { name });
  await tapUntil(page.getByRole('button').filter({ has: houseName(page) }), house);
  await house.tap();
  await expect(houseName(page)).toHaveText(name);
}
const openLindenweg = (page: Page, cloud: Cloud) => openHouse(page, cloud, '1001', 'Lindenweg 12');

/** Newer than everything that the house reports during a test. */
const later = () => Math.floor(AFTERNOON / 1000) + 3600;
const pushPower = (cloud: Cloud, houseId: string, use_power: number) =>
  cloud.push(`S_${houseId}_fast`, { station_id: houseId, last_update_time: later(), use_power });
/** The house's own next record replaces a pushed one. */
const seePushed = (page: Page, cloud: Cloud, houseId: string, power: number, text: string) =>
  expect(async () => {
    await pushPower(cloud, houseId, power);
    await expect(page.getByText(text)).toBeVisible({ timeout: 1000 });
  }).toPass();

test('opens the first house, and follows every frame that is pushed', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await expect(houseName(page)).toHaveText('Lindenweg 12');
  await expect(connection(page)).toHaveText(LIVE);
  await seePushed(page, cloud, '1001', 4321, '4.32 kW');
  await cloud.push('S_1001_fast', { station_id: '1002', last_update_time: later() + 9, use_power: 8765 });
  await seePushed(page, cloud, '1001', 5432, '5.43 kW');
  await expect(page.getByText('8.76 kW')).toBeHidden();
});

test('receives values again after a long outage of the push service', async ({ page, cloud }) => {
  await page.clock.install({ time: AFTERNOON });
  let isAway = false;
  await page.routeWebSocket(/push/, (socket) => {
    if (isAway) void socket.close();
    else socket.connectToServer();
  });
  await openLindenweg(page, cloud);
  await seePushed(page, cloud, '1001', 4321, '4.32 kW');
  isAway = true;
  await cloud.drop();
  for (let minute = 0; minute < 5; minute++) await page.clock.fastForward(60_000);
  expect(await pushPower(cloud, '1001', 4321)).toEqual({ receivers: 0 });
  isAway = false;
  // The last attempt may only be failing now, and the next pause begins after it.
  await expect(async () => {
    await page.clock.fastForward(10_000);
    expect(await pushPower(cloud, '1001', 4321)).toEqual({ receivers: 1 });
  }).toPass();
  await seePushed(page, cloud, '1001', 5432, '5.43 kW');
});

test('says that the network is lost, keeps the known values, and recovers by itself', async ({
  page,
  cloud,
}) => {
  await openLindenweg(page, cloud);
  await expect(connection(page)).toHaveText(LIVE);
  await expect(page.getByText('Daily Production')).toBeVisible();
  await page.route('**/api/**', (route) => route.abort());
  await cloud.drop();
  await expect(connection(page)).toHaveText(LOST);
  await expect(page.getByText('Consumption', { exact: true })).toBeVisible();

  await restart(page);
  await page.getByRole('button', { name: 'OK' }).tap();
  await expect(connection(page)).toHaveText(LOST);
  await expect(page.getByText('Consumption', { exact: true })).toBeVisible();
  await expect(page.getByText('Daily Production')).toBeVisible();

  await page.unroute('**/api/**');
  await expect(connection(page)).toHaveText(LIVE);
});

test('does not blame the network while the service is down', async ({ page, cloud }) => {
  await page.route('**/fast/system/**', (route) => route.fulfill({ status: 503 }));
  await openLindenweg(page, cloud);
  await expect(connection(page)).toHaveText(DOWN);
});

test('has all its texts before those of other screens load', async ({ page, cloud }) => {
  await openLindenweg(page, cloud);
  await expect(page.getByText('Daily Production')).toBeVisible();
  await page.route('**/otherTexts-*', () => {});
  await restart(page);
  await expect(page.getByText('Daily Production')).toBeVisible();
});

test('shows older values without a network, and still opens the other tabs', async ({ page, cloud }) => {
  await page.clock.install({ time: AFTERNOON });
  const menu = page.waitForResponse(/MenuPage/);
  await openLindenweg(page, cloud);
  await expect(page.getByText(/\d\sEUR$/)).toBeVisible();
  await page.clock.fastForward(5000);
  await menu;
  await page.context().setOffline(true);
  await expect(connection(page)).toHaveText(/failed · \d\d:\d\d$/);
  await page.clock.fastForward('25:00:00');
  // Yesterday's sums do not belong to today.
  await expect(page.getByText(/\d\sEUR$/)).toBeHidden();
  await expect(connection(page)).toHaveText(/failed · 20\d\d/);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await expect(page.getByRole('button', { name: 'Report a problem' })).toBeVisible();
  // The chart draws itself once there are values.
  await page.getByRole('tab', { name: 'Report' }).tap();
  await page.context().setOffline(false);
  await expect(page.getByRole('slider')).toBeVisible();
});

test('asks again for a house that failed to load', async ({ page, cloud }) => {
  await page.clock.install({ time: AFTERNOON });
  await cloud.plan({ path: '/maintain-s/station/1001', status: 500 });
  await openLindenweg(page, cloud);
  await expect(connection(page)).toHaveText(LIVE);
  await expect(page.getByText('Daily Production')).toBeHidden();
  await page.clock.fastForward(30_000);
  await expect(page.getByText('Daily Production')).toBeVisible();
});

test('never shows values of the previous house, whichever answer comes first', async ({ page, cloud }) => {
  await openLindenweg(page, cloud);
  await expect(page.getByText('Daily Production')).toBeVisible();
  const answers: (() => Promise<void>)[] = [];
  await page.route(/maintain-s.*1002/, (route) => void answers.push(() => route.continue()));
  await choose(page, 'Wattle Creek');
  await expect(page.getByText('Consumption', { exact: true })).toBeHidden();
  await expect.poll(() => answers.length).toBeGreaterThan(2);

  await choose(page, 'Tea garden cabin');
  await expect(page.getByText('Generator')).toBeVisible();
  // Aborted requests cannot be answered.
  await Promise.allSettled(answers.map((answer) => answer()));
  await seePushed(page, cloud, '1003', 4321, '4.32 kW');
  await expect(houseName(page)).toHaveText('Tea garden cabin');
  await expect(page.getByText('Daily Discharging')).toBeVisible();
});

test('shows the energy even if everything around it fails to load', async ({ page, cloud }) => {
  const around = /flow-items|refresh|weather|searchArea|listCurrency/;
  const failed = new Set<string>();
  await page.route(around, (route) => {
    failed.add(around.exec(route.request().url())?.[0] ?? '');
    return route.fulfill({ status: 400, json: { code: 'PARAM_ERROR' } });
  });
  await openLindenweg(page, cloud);
  await expect.poll(() => failed.size).toBe(5);
  await expect(page.getByText('Daily Income')).toBeVisible();
  await expect(connection(page)).toHaveText(LIVE);
  await expect(page.getByText('Data Turbo Mode')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('the list of many houses begins with the current one, and goes on as people scroll', async ({
  page,
  cloud,
}) => {
  const names = Array.from({ length: 98 }, (_, i) => [`${i}`, `House ${i}`]);
  const data = [...names, ['1001', 'Lindenweg 12'], ['1004', 'Mill house']].map(([id, name]) => ({
    station: { id, name },
  }));
  await cloud.plan({ path: '*/station/v2/search', status: 200, body: { total: 100, data }, times: 9 });
  await openLindenweg(page, cloud);
  const houses = page.getByRole('menuitem');
  await tapUntil(page.getByRole('button').filter({ has: houseName(page) }), houses.first());
  await expect(houses.first()).toHaveText('Lindenweg 12');
  const last = houses.filter({ hasText: 'Mill house' });
  await expect(async () => {
    await houses.last().scrollIntoViewIfNeeded();
    await expect(last).toBeVisible({ timeout: 500 });
  }).toPass();
  await last.tap();
  await expect(houseName(page)).toHaveText('Mill house');
});

test('offers what somebody else has allowed or shared as soon as people come back', async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud, 'family@example.com');
  await expect(page.getByText('Daily Production')).toBeVisible();
  // Only guests have a relation to the house.
  await page.route(/station\/1001\?/, async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ json: { ...(await answer.json()), entityRel: null } });
  });
  const data = [{ station: { id: '1001' } }, { station: { id: '1004', name: 'Mill house' } }];
  await page.route('**/station/v2/search*', (route) => route.fulfill({ json: { total: 2, data } }));
  // Phones cut the connection of an app in the background.
  await page.route('**/fast/system/1001*', (route) => route.abort());
  await page.evaluate(() => dispatchEvent(new Event('offline')));
  await expect(connection(page)).toHaveText(LOST);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(async () => {
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Menu: Lindenweg 12' }).tap({ timeout: 2000 });
    await expect(page.getByRole('menuitem', { name: 'Add Device' })).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.keyboard.press('Escape');
  await choose(page, 'Mill house');
});

test.describe('has a view for', () => {
  test('a user without a house, until somebody shares one', async ({ page, cloud }) => {
    await openSignedIn(page, cloud, 'new@example.com');
    await expect(page.getByText('Start setting up my home')).toBeVisible();
    const shared = { data: [{ station: { id: '1001', name: 'Lindenweg 12' } }] };
    const answer = { path: '/maintain-s/operating/station/v2/search', status: 200, body: shared };
    await cloud.plan({ ...answer, delay: 1500, times: 9 });
    await pull(page);
    // People may pull again at once. The two searches must not cancel each other.
    await pull(page);
    await expect(houseName(page)).toHaveText('Lindenweg 12');
  });

  test('a house without devices, in the same place on all tabs', async ({ page, cloud }) => {
    await openHouse(page, cloud, '1004', 'Mill house');
    const start = page.getByRole('button', { name: 'Start' }).filter({ visible: true });
    await expect(start).toBeVisible();
    const place = await start.boundingBox();
    for (const tab of ['Device', 'Report']) {
      await page.getByRole('tab', { name: tab }).tap();
      await expect.poll(() => start.boundingBox()).toEqual(place);
    }
  });

  test('a house that was deleted, until another is chosen', async ({ page, cloud }) => {
    await cloud.plan({ path: '/maintain-s/operating/station/v2/search', status: 200, body: { data: [] } });
    await openHouse(page, cloud, '1009', 'Boat house', 'family@example.com');
    await expect(page.getByText('This home has been deleted')).toBeVisible();
    // Somebody shares the only other house.
    await pull(page);
    await choose(page, 'Lindenweg 12');
    await expect(page.getByText('Daily Consumption')).toBeVisible();
  });

  test('a house that is deleted while it shows', async ({ page, cloud }) => {
    await openLindenweg(page, cloud);
    await expect(page.getByText('Daily Production')).toBeVisible();
    await page.route(/maintain-s.*1001/, (route) =>
      route.fulfill({ status: 403, json: { code: 'access_denied' } }),
    );
    await cloud.drop();
    await expect(page.getByText('This home has been deleted')).toBeVisible();
    const entries = page.getByRole('menuitem');
    await tapUntil(page.getByRole('button', { name: 'Menu: Lindenweg 12' }), entries.first());
    await expect(entries).toHaveText(['Add Home']);
  });

  test('a house that was gone and is shared again, with its values', async ({ page, cloud }) => {
    await page.clock.install({ time: AFTERNOON });
    await openLindenweg(page, cloud);
    await expect(connection(page)).toHaveText(LIVE);
    await expect(page.getByText('Daily Production')).toBeVisible();
    // From now on, nothing that has failed is repeated.
    await page.clock.pauseAt(AFTERNOON + 50_000);
    await page.route(/maintain-s.*1001/, (route) =>
      route.fulfill({ status: 403, json: { code: 'access_denied' } }),
    );
    await page.evaluate(() => dispatchEvent(new Event('offline')));
    await expect(page.getByText('This home has been deleted')).toBeVisible();
    const asked = page.waitForRequest('**/fast/system/1001');
    const load = await hold(page, '**/fast/system/1001');
    await page.unroute(/maintain-s.*1001/);
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await asked;
    // Also before they come.
    await expect(connection(page)).toHaveText(LIVE);
    await load();
  });

  for (const [cause, text, status] of [
    ['the network is lost', LOST, 0],
    ['the service is down', DOWN, 503],
  ] as const)
    test(`a user whose houses failed to load because ${cause}`, async ({ page, cloud }) => {
      await page.route('**/api/**', (route) => (status ? route.fulfill({ status }) : route.abort()));
      await openSignedIn(page, cloud);
      await expect(page.getByText(text)).toBeVisible();
      // The page recovers by itself.
      await page.unroute('**/api/**');
      await expect(houseName(page)).toHaveText('Lindenweg 12');
    });
});

test('says once that texts can be larger', async ({ page, cloud }) => {
  await openLindenweg(page, cloud);
  await expect(page.getByText('Daily Production')).toBeVisible();
  await page.evaluate(() => localStorage.removeItem('IS_NEED_SHOW_FONT_SET_TIPS'));
  // It waits for announcements, and people may have gone on to another tab.
  const announce = await hold(page, '**/announcement/content**');
  await restart(page);
  await expect(page.getByText('Daily Production')).toBeVisible();
  await page.getByRole('tab', { name: 'Report' }).tap();
  await expect(page.getByRole('tab', { name: 'Report', selected: true })).toBeVisible();
  await announce();
  const leave = page.getByRole('button', { name: 'Not Needed Now', includeHidden: true });
  await expect(leave).toHaveCount(1);
  await leave.tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await restart(page);
  await expect(page.getByText('Daily Production')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('a pull ends even without a network', async ({ page, cloud }) => {
  await openLindenweg(page, cloud);
  await expect(page.getByText('Daily Production')).toBeVisible();
  const asked = page.waitForRequest('**/fast/system/1001');
  await pull(page);
  await asked;
  await expect(page.getByRole('progressbar')).not.toBeInViewport();
  await page.route('**/api/**', (route) => route.abort());
  await pull(page);
  await page.getByRole('button', { name: 'OK' }).tap();
  await expect(page.getByRole('progressbar')).not.toBeInViewport();
  await expect(connection(page)).toHaveText(LOST);
});

test.describe('turbo mode', () => {
  const launch = (page: Page) => page.getByRole('button', { name: 'Launch Now' });
  const START = { method: 'POST', path: '/maintain-s/station/1001/refresh/publish' };
  const openTurbo = async (page: Page, cloud: Cloud) => {
    await openLindenweg(page, cloud);
    await launch(page).tap();
  };

  test('explains itself at the first start, and shows that it is running', async ({ page, cloud }) => {
    await openTurbo(page, cloud);
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
    await expect(page.getByText('Activated for ~2 min.')).toBeVisible();
  });

  test('says why it is refused', async ({ page, cloud }) => {
    await openLindenweg(page, cloud);
    for (const [code, message] of [
      ['REFRESH_NOT_ONLINE', 'Devices must be online'],
      ['REFRESH_DEVICE_BUSY', 'Cannot launch Turbo Mode while'],
      ['REFRESH_USER_LIMIT', 'You have exceeded the daily limit'],
    ] as const) {
      await cloud.plan({ ...START, status: 412, body: { code } });
      await tapUntil(launch(page), page.getByText(message));
      await tapSliding(page.getByRole('button', { name: 'Close' }));
    }
    await cloud.plan({ ...START, status: 412, body: { code: 'ANYTHING_ELSE' } });
    await launch(page).tap();
    await expect(page.getByText('Launch failed')).toBeVisible();
    await expect(launch(page)).toBeVisible();
  });

  test('disappears where it is not supported', async ({ page, cloud }) => {
    await cloud.plan({ ...START, status: 412, body: { code: 'REFRESH_NOT_SUPPORT' } });
    await openTurbo(page, cloud);
    await expect(page.getByText('Data Turbo Mode')).toBeHidden();
    // It would ask people to try again.
    expect(await page.getByText('Launch failed').count()).toBe(0);
  });

  test('gives up after a minute', async ({ page, cloud }) => {
    await page.clock.install({ time: AFTERNOON });
    await openLindenweg(page, cloud);
    await expect(launch(page)).toBeVisible();
    await page.route('**/refresh/status', (route) => route.fulfill({ json: { status: 'STARTING' } }));
    await page.route('**/refresh/publish*', (route) => route.fulfill({ json: [] }));
    await launch(page).tap();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
    await expect(page.getByText('Launching...')).toBeVisible();
    await page.clock.fastForward(61_000);
    await expect(page.getByText('Launch failed')).toBeVisible();
    await expect(launch(page)).toBeVisible();
  });
});
