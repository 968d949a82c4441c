import type { Page } from '@playwright/test';
import { type Cloud, doubleTap, expect, openSignedIn, pull, tapUntil, tapWithin, test } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const period = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const chart = (page: Page) => page.getByRole('slider');
/** A series in the legend, with its value at the touched time. */
const series = (page: Page, name: string) => page.getByRole('switch', { name });
const previous = (page: Page) => button(page, 'Earlier');

async function openReport(page: Page, cloud: Cloud, house = { houseId: '1001', houseName: 'Lindenweg 12' }) {
  const stored = { default_house: JSON.stringify(house), IS_NEED_SHOW_FONT_SET_TIPS: 'false' };
  await page.addInitScript((values) => Object.assign(localStorage, values), stored);
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Report' }).tap();
}

/** Returns the charts requested since the last call, such as "1001 month 2026-12". */
async function asked(cloud: Cloud, seen: { count: number }) {
  const all = (await cloud.requests()).filter(({ path }) => /history\/power\/\d+\/stats/.test(path));
  const fresh = all.slice(seen.count);
  seen.count = all.length;
  return fresh.map(({ path, query }) => {
    const [, house, , type] = path.match(/(\d+)\/(stats)\/(\w+)/) ?? [];
    return [house, type, query['month'], query['day']].filter(Boolean).join(' ');
  });
}

test('a chart whose script gets lost comes later, and takes nothing else away', async ({ page, cloud }) => {
  await page.route('**/ChartView-*.js', (route) => route.abort());
  await openReport(page, cloud);
  await expect(series(page, 'Solar Power')).toBeVisible();
  await page.unroute('**/ChartView-*.js');
  await expect(chart(page)).toBeVisible();
});

test('a touch on the chart shows the values of that time', async ({ page, cloud }) => {
  await page.clock.setFixedTime('2026-06-22T18:00:00+02:00');
  await cloud.setClock(Date.parse('2026-06-22T18:00:00+02:00'));
  await openReport(page, cloud);
  await expect(page.getByText('2026/06/22')).toBeVisible();
  await expect(series(page, 'Solar Power')).toContainText(/[1-9]/);

  const newest = await series(page, 'Solar Power').innerText();
  await tapWithin(chart(page), 0.5);
  await expect(page.getByText(/^1[12]:\d\d$/).last()).toBeVisible();
  await expect(series(page, 'Solar Power')).not.toHaveText(newest, { useInnerText: true });
  const atNoon = await series(page, 'Solar Power').innerText();
  // Scrolling the page does not move the mark.
  const { x, y, height } = (await chart(page).boundingBox())!;
  const touch = await page.context().newCDPSession(page);
  for (const up of [0, 20, 40, 60, 80])
    await touch.send('Input.dispatchTouchEvent', {
      type: up ? 'touchMove' : 'touchStart',
      touchPoints: [{ x: x + 80, y: y + height / 2 - up }],
    });
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect(series(page, 'Solar Power')).toHaveText(atNoon, { useInnerText: true });
  await chart(page).press('ArrowRight');
  await expect(chart(page)).toHaveAttribute(
    'aria-valuetext',
    /^1[12]:\d\d, Solar Power .*kW, Consumption Power/,
  );
  await expect(series(page, 'Solar Power')).not.toHaveText(atNoon, { useInnerText: true });

  // A hidden series keeps its name, but leaves the chart.
  await series(page, 'Solar Power').tap();
  await expect(chart(page)).toHaveAccessibleName('Consumption Power');
  await expect(series(page, 'Solar Power')).toHaveText('Solar Power');
  await series(page, 'Consumption Power').tap();
  await expect(page.getByText('Select at least one parameter')).toBeVisible();
});

test('full screen shares period, date and choice; each chart is requested once', async ({ page, cloud }) => {
  await openReport(page, cloud);
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
  const seen = { count: 0 };
  expect(await asked(cloud, seen)).toHaveLength(1);

  await button(page, 'Full screen').tap();
  await period(page, 'Year').last().tap();
  await expect(series(page, 'Solar Production')).toBeVisible();
  await previous(page).last().tap();
  const choice = page.getByRole('checkbox', { name: 'Feed-in Amount' });
  await doubleTap(page, button(page, 'Parameter selection').last());
  await choice.tap();
  await page.keyboard.press('Escape');
  await expect(choice).toBeHidden();
  await tapUntil(button(page, 'Parameter selection').last(), choice);
  await choice.tap();
  await button(page, 'Confirm').tap();
  await expect(series(page, 'Feed-in Amount')).toBeVisible();
  expect(await asked(cloud, seen)).toEqual(['1001 year', '1001 year']);

  // The legend shows the values of the touched time.
  const month = page.getByText(/^2025\/\d\d$/);
  await expect(month).toBeHidden();
  await tapWithin(chart(page).last(), 0.5, 0.2);
  await expect(month).toBeVisible();

  await button(page, 'Exit full screen').tap();
  await expect(period(page, 'Year')).toHaveAttribute('aria-selected', 'true');
  await expect(series(page, 'Feed-in Amount')).toContainText(/\d/);
});

test('a failed report can be tried again, and never shows another house', async ({ page, cloud }) => {
  const house = '**/station/1001**';
  await page.route(house, (route) => route.fulfill({ status: 500, json: {} }));
  await openReport(page, cloud);
  await expect(button(page, 'Full screen')).toBeDisabled();
  await expect(button(page, 'Retry')).toBeVisible();
  await page.unroute(house);
  await cloud.plan({ path: '/maintain-s/history/power/1001/stats/day', status: 500, body: {} });
  await tapUntil(button(page, 'Retry'), page.getByText('2026/06/22'));
  // The chart recovers by itself.
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
  await expect(button(page, 'Retry')).toBeHidden();

  // People choose the second house before the first one has answered. That answer is ignored.
  const month = '/maintain-s/history/power/1001/stats/month';
  await cloud.plan({ path: month, delay: 60_000 });
  const dropped = page.waitForEvent('requestfailed', (request) => request.url().includes(month));
  await period(page, 'Month').tap();
  await page.getByRole('tab', { name: 'Home' }).tap();
  await button(page, /^Lindenweg 12/).tap();
  await page.getByRole('menuitem', { name: 'Wattle Creek' }).tap();
  await page.getByRole('tab', { name: 'Report' }).tap();
  await expect(period(page, 'Day')).toHaveAttribute('aria-selected', 'true');
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
  await dropped;
  await expect(series(page, 'Consumption Power')).toBeHidden();
});

test('while it loads, it has the cards of its own house, not of the one before', async ({ page, cloud }) => {
  await openReport(page, cloud, { houseId: '1002', houseName: 'Wattle Creek' });
  await expect(page.getByText('Daily production', { exact: true })).toBeVisible();
  await cloud.plan({ path: '/maintain-s/history/power/analysis/version/1001', delay: 60_000 });
  await page.getByRole('tab', { name: 'Home' }).tap();
  await button(page, /^Wattle Creek/).tap();
  await page.getByRole('menuitem', { name: 'Lindenweg 12' }).tap();
  await page.getByRole('tab', { name: 'Report' }).tap();
  await expect(page.getByText('Daily consumption', { exact: true })).toBeVisible();
});

test('an open report moves on to the next day, and to its newest values', async ({ page, cloud }) => {
  const evening = Date.parse('2026-06-22T23:30:00+02:00');
  await page.clock.install({ time: evening });
  await cloud.setClock(evening);
  await openReport(page, cloud);
  await expect(page.getByText('2026/06/22')).toBeVisible();
  await expect(button(page, 'Later')).toBeDisabled();
  await expect(page.getByText('23:25')).toBeVisible();

  // The mark follows the newest value, because nobody has moved it.
  await cloud.setClock(evening + 10 * 60_000);
  await page.clock.fastForward(6 * 60_000);
  await expect(page.getByText('23:35')).toBeVisible();
  await button(page, 'Full screen').tap();
  await cloud.setClock(evening + 20 * 60_000);
  await page.clock.fastForward(6 * 60_000);
  await expect(page.getByText('23:45').last()).toBeVisible();
  await button(page, 'Exit full screen').tap();

  // The phone sleeps overnight.
  const morning = Date.parse('2026-06-23T08:00:00+02:00');
  await period(page, 'Month').tap();
  await cloud.setClock(morning);
  await page.clock.fastForward(morning - evening - 12 * 60_000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await pull(page);
  await expect(period(page, 'Month')).toHaveAttribute('aria-selected', 'true');
  await period(page, 'Day').tap();
  await expect(page.getByText('2026/06/23')).toBeVisible();
  await expect(page.getByText('07:55')).toBeVisible();
});

test('a pull ends even if another visit to the tab has replaced it', async ({ page, cloud }) => {
  await openReport(page, cloud);
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
  let requests = 0;
  // The first answer never arrives, and then the network is lost.
  await page.route('**/station/1001/detail**', (route) => (requests++ ? route.abort() : undefined));
  await pull(page);
  await expect.poll(() => requests).toBe(1);
  await page.getByRole('tab', { name: 'Home' }).tap();
  await page.getByRole('tab', { name: 'Report' }).tap();
  await button(page, 'OK').tap();
  await expect(page.getByRole('progressbar')).not.toBeInViewport();
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
});

test('a house that was deleted meanwhile says so', async ({ page, cloud }) => {
  await openReport(page, cloud);
  await expect(series(page, 'Solar Power')).toContainText(/\d/);
  const refusal = { status: 403, body: { code: 'access_denied' }, times: 99 };
  await cloud.plan({ ...refusal, path: '/maintain-s/station/1001/detail' });
  await cloud.plan({ ...refusal, path: '/maintain-s/station/1001' });
  await pull(page);
  await expect(page.getByText('This home has been deleted').filter({ visible: true })).toBeVisible();
  await expect(page.getByRole('status')).toHaveCount(0);
  await expect(chart(page)).toBeHidden();
});

test.describe('with the phone in Los Angeles', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('a house in Sydney keeps its own days, even when clocks change', async ({ page, cloud }) => {
    const now = Date.parse('2026-04-05T22:00:00+10:00');
    await page.clock.setFixedTime(now);
    await cloud.setClock(now);
    await openReport(page, cloud, { houseId: '1002', houseName: 'Wattle Creek' });
    await expect(page.getByText('2026/04/05')).toBeVisible();
    await expect(button(page, 'Later')).toBeDisabled();
    // That day had 25 hours, so the axis ends at its end and not after 24 hours.
    await expect(page.getByText('24:00')).toBeVisible();
    await expect(page.getByText(/^2[12]:\d\d$/)).toBeVisible();

    for (const date of ['2026/04/04', '2026/04/03']) {
      await previous(page).tap();
      await expect(page.getByText(date)).toBeVisible();
    }
    await button(page, 'Later').tap();
    await period(page, 'Month').tap();
    await previous(page).tap();
    await expect(page.getByText('2026/03')).toBeVisible();
    await period(page, 'Day').tap();
    await expect(page.getByText('2026/04/04')).toBeVisible();
  });
});
