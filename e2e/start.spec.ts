import { expect, openSignedIn, restart, tapSliding, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const home = (page: Page) => page.getByRole('tab', { name: 'Home' });
const login = (page: Page) => page.getByRole('textbox', { name: 'Password' });

test('lets a returning user in at once, even if no service answers', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await expect(page.getByRole('heading', { name: 'Lindenweg 12' })).toBeVisible();
  const alert = page.getByRole('alertdialog').getByRole('button', { name: 'OK' });
  await page.addLocatorHandler(alert, () => tapSliding(alert));
  await page.route('**/api/**', (route) => route.abort());
  await restart(page);
  await expect(home(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await expect(button(page, 'Profile')).toBeVisible();
  await page.unroute('**/api/**');
  await restart(page);
  await expect(page.getByText('Lindenweg 12').first()).toBeVisible();
});

test('never opens a screen before its texts', async ({ page, cloud }) => {
  await page.route('**/otherTexts-*', (route) => route.abort());
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Device' }).tap();
  await expect(page.getByText('Network connection failed. Check')).toBeVisible();
  await page.unroute('**/otherTexts-*');
  await button(page, 'Reload').tap();
  await expect(page.getByRole('heading', { name: 'Device management' })).toBeVisible();
});

test('loads everything if the code that late screens share gets lost after theirs has come', async ({
  page,
  cloud,
}) => {
  const theirs = page.waitForResponse('**/lazyRequests-*');
  const lose = async (route: { abort(): Promise<void> }) => {
    await theirs;
    await route.abort();
  };
  await page.route('**/__common-*', lose, { times: 1 });
  await openSignedIn(page, cloud);
  await expect(page.getByText('Daily Production')).toBeVisible();
});

test('asks before it restarts for a newer version, which has other scripts', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await page.route('**/AboutPage-*', (route) => route.fulfill({ status: 404 }));
  await button(page, /^About/).tap();
  await button(page, 'Reload').tap();
  await expect(page.getByText('New version found')).toBeVisible();
  await button(page, 'Later').tap();
  await tapUntil(button(page, 'Reload'), button(page, 'Update now'));
  await button(page, 'Update now').tap();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});

test('returns to the sign-in screen once if the token is refused', async ({ page, cloud }) => {
  await cloud.plan({ path: '/user-s/*', status: 401, times: 9 });
  const reason = page.getByText('Please log in again').waitFor();
  await openSignedIn(page, cloud);
  await reason;
  await expect(login(page)).toBeVisible();
  await expect(home(page)).toBeHidden();
  await expect(page.getByRole('status')).toBeHidden();
  await login(page).fill('typed after the refusal');
  await expect(login(page)).toHaveValue('typed after the refusal');
});

test('shows the start dialogs one at a time, each only when it is due', async ({ page, cloud }) => {
  const version = {
    id: '7',
    upgradeType: 'NORMAL_UPGRADE',
    appNoticeContentList: [{ language: 'en', content: 'Quicker charts.' }],
    downloadLink: 'example.com/app',
  };
  const newest = { path: '/announcement-s/app/upgrade/latest-version', status: 200 };
  const user = { id: '20002', phoneNumber: '1512345678', countryCode: '49' };
  await cloud.plan({ path: '/user-s/acc/org/login-user', status: 200, body: { userInfo: user }, times: 2 });
  await cloud.plan({ path: '/user-s/acc/user/privacy-policy-read-status', status: 200, body: false });
  await cloud.plan({ ...newest, body: version, times: 2 });
  await cloud.setClock(Date.parse('2026-06-02T12:00Z'));
  await openSignedIn(page, cloud, 'new@example.com');

  const isShown = (name: string) => expect(page.getByRole('heading', { name })).toBeVisible();
  await isShown('Welcome to Quorvel Smart');
  await tapSliding(button(page, 'Agree and Continue'));
  await isShown('Plan your battery by the hour');
  await tapSliding(button(page, 'Got it'));
  await isShown('New version found');
  const upgrade = page.getByRole('dialog').filter({ hasText: 'New version found' });
  await tapSliding(upgrade.getByRole('button', { name: 'Close' }));
  await isShown('System Alert');
  await tapSliding(button(page, 'Next Reminder'));
  await expect(page.getByRole('heading', { name: 'System Alert' })).toBeHidden();

  // All of them have been seen today. Only a forced upgrade comes back.
  await restart(page);
  await expect(home(page)).toBeVisible();
  await expect
    .poll(async () => (await cloud.requests()).filter(({ path }) => path === newest.path).length)
    .toBe(2);
  await expect(page.getByRole('dialog')).toBeHidden();
  await cloud.plan({ ...newest, body: { ...version, upgradeType: 'FORCE_UPGRADE' } });
  await restart(page);
  await isShown('Please update the software');
  const download = page.context().waitForEvent('request', (request) => request.url().endsWith('.com/app'));
  await button(page, 'Update now').tap();
  expect((await download).url()).toBe('https://example.com/app');
});

test('refusing new terms ends the session, and they are shown again', async ({ page, cloud }) => {
  await cloud.plan({ path: '/user-s/acc/user/privacy-policy-read-status', status: 200, body: false });
  await openSignedIn(page, cloud);
  await tapSliding(button(page, 'Disagree'));
  await page.evaluate(() => localStorage.removeItem('agreed_protocol'));
  await tapSliding(button(page, 'Exit'));
  await expect(page.getByPlaceholder('Password')).toBeAttached();
  await expect(button(page, 'Agree and Continue')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('secure.ACCESS_TOKEN'))).toBeNull();
  await tapSliding(button(page, 'Agree and Continue'));
  await expect(page.getByRole('checkbox')).toBeChecked();
});

test('shows the terms at the first start, and continues', async ({ page }) => {
  await page.goto('/');
  const agree = button(page, 'Agree and Continue');
  const link = (name: string) => page.getByRole('link', { name }).first();
  const read = async (open: Promise<unknown>, goBack: () => Promise<unknown>) => {
    await open;
    await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
    await expect(agree).toBeHidden();
    await goBack();
    await expect(agree).toBeVisible();
  };
  await read(link('Terms of Service').tap(), () => button(page, 'Back').tap());
  await read(link('Privacy Policy').press('Enter'), () => page.goBack());
  await tapSliding(agree);
  await button(page, 'OK').tap();
  await expect(button(page, 'Albania')).toBeVisible();
});

test('continues the first start when the network is back', async ({ page, context }) => {
  await page.goto('/');
  await tapSliding(button(page, 'Agree and Continue'));
  await context.setOffline(true);
  await button(page, 'OK').tap();
  await expect(page.getByText('Network connection failed')).toBeVisible();
  await context.setOffline(false);
  await button(page, 'Reload').tap();
  await expect(button(page, 'Albania')).toBeVisible();

  await context.setOffline(true);
  await page.getByPlaceholder('Search').fill('germ');
  await expect(page.getByText('Content request failed')).toBeVisible();
  await context.setOffline(false);
  await button(page, 'Reload').tap();
  await expect(button(page, 'Germany')).toBeVisible();
});

test('begins also where the network blocks the data centre in China', async ({ page }) => {
  await page.route('**/api/china/**', (route) => route.abort());
  await page.goto('/');
  await tapSliding(button(page, 'Agree and Continue'));
  await button(page, 'OK').tap();
  await button(page, 'Germany').tap();
  await expect(button(page, 'Log in')).toBeVisible();
});

test('fills the screen even if the phone was held sideways at the start', async ({ page }) => {
  const text = page.getByText('Agree and Continue', { exact: true });
  await page.goto('/');
  const fontSize = await text.evaluate((element) => getComputedStyle(element).fontSize);
  await page.setViewportSize({ width: 844, height: 390 });
  await restart(page);
  await text.waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(text).toHaveCSS('font-size', fontSize);
});

test.describe('on a computer', () => {
  const size = { width: 1280, height: 800 };
  test.use({ viewport: size, screen: size, isMobile: false, hasTouch: false });

  test('scroll bars take no room from the phone that surrounds the app', async ({ page, cloud }) => {
    await openSignedIn(page, cloud);
    const phone = page.frameLocator('.phone');
    await expect(phone.getByText('Daily Consumption')).toBeVisible();
    const findBars = (body: HTMLElement) =>
      [...body.querySelectorAll<HTMLElement>('*')]
        .filter((element) => element.scrollHeight > element.clientHeight)
        .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
        .map((element) => element.offsetWidth - element.clientWidth);
    expect([...new Set(await phone.locator('body').evaluate(findBars))]).toEqual([0]);
  });
});
