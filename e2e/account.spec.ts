import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { type Cloud, expect, hold, openSignedIn, restart, tapUntil, test } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** What a hotel's network answers to everything. */
const SIGN_IN_PAGE = { contentType: 'text/html', body: '<!doctype html><h1>Welcome to the hotel</h1>' };

const fault = (page: Page, text?: string) => page.getByRole('alert').filter({ hasText: text });

async function openAccount(page: Page, cloud: Cloud, username?: string) {
  await openSignedIn(page, cloud, username);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await button(page, 'Profile').tap();
}
async function openProfile(page: Page, cloud: Cloud, username?: string) {
  await openAccount(page, cloud, username);
  await button(page, /Profile/).tap();
}

test('changes nickname and user name', async ({ page, cloud }) => {
  await openProfile(page, cloud);
  await button(page, /Nickname Clara Winter/).tap();
  await field(page, 'Nickname').fill('');
  await button(page, 'Save').tap();
  await expect(fault(page, 'User name should be nonnull')).toBeVisible();
  await field(page, 'Nickname').fill('Clara W.');
  await tapUntil(button(page, 'Save'), button(page, /Nickname Clara W\./));

  await button(page, /User Name demo/).tap();
  await field(page, 'User Name').fill('jonasberg');
  await button(page, 'Save').tap();
  await expect(fault(page)).toBeVisible();
  await expect(field(page, 'User Name')).toHaveValue('jonasberg');
  await field(page, 'User Name').fill('clara');
  await tapUntil(button(page, 'Save'), button(page, /User Name clara/));
});

test('changes the e-mail address with a code that was sent there', async ({ page, cloud }) => {
  await openProfile(page, cloud);
  await button(page, /Email demo@example.com/).tap();
  await expect(button(page, 'Send Code')).toBeDisabled();
  await field(page, 'Email').fill(' clara@example.com ');
  await button(page, 'Send Code').tap();
  await expect(button(page, /S Resend/)).toBeDisabled();

  await field(page, 'Verification Code').fill('00000x');
  await button(page, 'Save').tap();
  await expect(fault(page, 'Invalid verification code')).toBeVisible();

  // The countdown continues while the page is closed.
  await page.getByTestId('back').last().tap();
  await tapUntil(button(page, /Email demo@example.com/), button(page, /S Resend/));
  await expect(button(page, /S Resend/)).toBeDisabled();
  await field(page, 'Email').fill('clara@example.com');
  const [{ code }] = (await cloud.codes()) as [{ code: string }];
  await field(page, 'Verification Code').fill(`${code.slice(0, 3)} ${code.slice(3)}`);
  // The browser sends the change again, and the service refuses the code that it has used up.
  await cloud.plan({ path: '/user-s/acc/my/email/*', isCut: true });
  await button(page, 'Save').tap();
  await expect(button(page, /Email clara@example.com/)).toBeVisible();
});

test('changes the phone number to one with another prefix', async ({ page, cloud }) => {
  await openProfile(page, cloud);
  await button(page, /Phone Number \+86 13800000000/).tap();
  await button(page, 'DE +49').tap();
  await page.getByRole('menuitem', { name: /Austria/ }).tap();
  await field(page, 'Phone Number').fill('12345');
  await button(page, 'Send Code').tap();
  await expect(fault(page, 'Phone number is in an incorrect format')).toBeVisible();
  await field(page, 'Phone Number').fill('6641234567');
  await tapUntil(button(page, 'Send Code'), button(page, /S Resend/));
  // Test servers answer with the code, and test builds fill it in.
  await expect(field(page, 'Verification Code')).toHaveValue(/\d{6}/);
  await button(page, 'Save').tap();
  await expect(button(page, /Phone Number \+43 6641234567/)).toBeVisible();
});

async function signIn(page: Page, password: string) {
  await field(page, 'Email').fill('demo@example.com');
  await field(page, 'Password').fill(password);
  await page.getByRole('checkbox').tap();
  await button(page, 'Log In').tap();
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
}

async function changePassword(page: Page, password: string) {
  await field(page, 'Old password').fill('Demo1234');
  await field(page, 'New password').fill(password);
  await field(page, 'Confirm password').fill(password);
  await button(page, 'Save').tap();
}

test('changes the password to exactly what was typed, and signs out', async ({ page, cloud }) => {
  await openAccount(page, cloud);
  await button(page, 'Change password').tap();
  await button(page, 'Save').tap();
  await expect(fault(page, 'Old password should be nonnull.')).toBeVisible();
  await field(page, 'Old password').fill('Demo12345');
  await field(page, 'New password').fill(' new secret ');
  await field(page, 'Confirm password').fill(' new secret');
  await tapUntil(button(page, 'Save'), fault(page, 'Passwords do not match'));
  await field(page, 'Confirm password').fill(' new secret ');
  await tapUntil(button(page, 'Save'), fault(page, 'Incorrect old password'));
  await field(page, 'Old password').fill('Demo1234');
  await tapUntil(button(page, 'Save'), button(page, 'Log In'));
  await signIn(page, ' new secret ');
});

for (const [name, planned] of Object.entries({
  'whose answer got lost': { isLost: true },
  'that the browser has sent twice': { isCut: true },
}))
  test(`never takes one's own new password for somebody else's: one ${name}`, async ({ page, cloud }) => {
    await openAccount(page, cloud);
    await button(page, 'Change password').tap();
    await cloud.plan({ path: '/user-s/acc/my/password/*', ...planned });
    await page.route('**/acc/my/password/**', async (route) => {
      if ('isLost' in planned) await cloud.plan({ path: '/user-s/acc/org/login-user', isLost: true });
      await route.continue();
    });
    await changePassword(page, 'Autumn88');
    if ('isLost' in planned) {
      await expect(button(page, 'OK')).toBeVisible();
      await restart(page);
    }
    await expect(page.getByText('Your new password may already count')).toBeVisible();
    await expect(field(page, 'Password')).toBeVisible();
  });

test('denies no new password that may still arrive, and explains it once it has', async ({ page, cloud }) => {
  await openAccount(page, cloud);
  await button(page, 'Change password').tap();
  const sent = page.waitForRequest('**/acc/my/password/**');
  await page.route('**/acc/my/password/**', (route) => route.abort(), { times: 1 });
  await changePassword(page, 'Autumn88');
  const unknown = page.getByText('It may have worked anyway');
  await expect(unknown).toBeVisible();
  await button(page, 'OK').tap();
  await expect(unknown).toBeHidden();

  await cloud.plan({ path: '/user-s/acc/org/login-user', status: 503 });
  await tapUntil(button(page, 'Save'), unknown);
  await button(page, 'OK').tap();
  await expect(unknown).toBeHidden();

  // In the network of a hotel, no other message contradicts this one.
  await page.route('**/acc/my/password/**', (route) => route.fulfill(SIGN_IN_PAGE), { times: 1 });
  await tapUntil(button(page, 'Save'), unknown);
  expect(await page.getByText("The server can't be reached").count()).toBe(0);
  await button(page, 'OK').tap();

  await page.request.fetch(await sent);
  await tapUntil(button(page, 'Save'), page.getByText('Your new password may already count'));
  await signIn(page, 'Autumn88');
});

test("never takes somebody else's new password for one's own", async ({ page, cloud }) => {
  await openAccount(page, cloud);
  await button(page, 'Change password').tap();
  await cloud.plan({ path: '/user-s/acc/org/login-user', status: 401 });
  await changePassword(page, 'Autumn88');
  await expect(page.getByText('Your account has been changed. Please log in again.')).toBeVisible();
  await signIn(page, 'Demo1234');
});

test('says that the first new password counts if people have corrected it before its answer', async ({
  page,
  cloud,
}) => {
  await openAccount(page, cloud);
  await button(page, 'Change password').tap();
  const release = await hold(page, '**/acc/my/password/**');
  await changePassword(page, 'Autumn88');
  await button(page, 'Stop waiting').tap();
  await changePassword(page, 'Winter99');
  await release();
  await expect(page.getByText('log in with the password that you entered then')).toBeVisible();
  await signIn(page, 'Autumn88');
});

test('changes the picture to a small square', async ({ page, cloud }) => {
  await openProfile(page, cloud);
  const photo = await sharp({ create: { width: 1200, height: 900, channels: 3, background: 'teal' } })
    .jpeg()
    .toBuffer();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photo').tap();
  await page.getByRole('menuitem', { name: 'Choose from Album' }).tap();
  await (await chooser).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer: photo });

  const picture = page.locator('img[src*="/store-s/objects/"]').last();
  await expect(picture).toHaveJSProperty('naturalWidth', 400);
  await expect(picture).toHaveJSProperty('naturalHeight', 400);
});

test('requests the personal data by e-mail', async ({ page, cloud }) => {
  await openProfile(page, cloud);
  await button(page, 'Export My Profile').tap();
  await field(page, 'Email').fill('clara@');
  await expect(button(page, 'OK')).toBeDisabled();
  await field(page, 'Email').fill('clara@example.com');
  await cloud.plan({ path: '/user-s/acc/info/*', status: 500 });
  await button(page, 'OK').tap();
  await expect(page.getByRole('status')).toContainText("The server can't be reached right now");
  await tapUntil(button(page, 'OK'), page.getByRole('heading', { name: 'Application Submitted' }));
  await button(page, 'OK').tap();
  await expect(button(page, /Nickname/)).toBeVisible();
});

test('says that nothing was saved without a network or in that of a hotel, and keeps the input', async ({
  page,
  cloud,
  context,
}) => {
  await openProfile(page, cloud);
  await button(page, /Nickname/).tap();
  await field(page, 'Nickname').fill('Clara W.');
  await context.setOffline(true);
  await button(page, 'Save').tap();
  await button(page, 'OK').tap();
  await expect(field(page, 'Nickname')).toHaveValue('Clara W.');
  await context.setOffline(false);

  await page.route('**/acc/my/info', (route) => route.fulfill(SIGN_IN_PAGE), { times: 1 });
  await tapUntil(button(page, 'Save'), page.getByText("The server can't be reached"));
  await expect(field(page, 'Nickname')).toHaveValue('Clara W.');
  await tapUntil(button(page, 'Save'), button(page, /Nickname Clara W\./));
});

test('signs out, and the next user of the phone finds nothing of the first', async ({ page, cloud }) => {
  await openAccount(page, cloud);
  await expect(button(page, 'Clara Winter Profile')).toBeVisible();
  // Also works if the service does not answer.
  await cloud.plan({ path: '/oauth2-s/oauth/logout', status: 500, delay: 3000 });
  await button(page, 'Log Out').tap();
  await button(page, 'Exit').tap();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await field(page, 'Email').fill('new@example.com');
  await field(page, 'Password').fill('Demo1234');
  const before = await page.evaluate(() => JSON.stringify(localStorage));
  expect(before).not.toContain('secure.ACCESS_TOKEN');

  await page.getByRole('checkbox').tap();
  await button(page, 'Log In').tap();
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await button(page, 'Profile').tap();
  await expect(button(page, 'Jonas Berg Profile')).toBeVisible();
  await expect(page.getByText(/Clara|Lindenweg/)).toHaveCount(0);
  const after = await page.evaluate(() => JSON.stringify(localStorage));
  expect(after).not.toMatch(/Clara|Lindenweg|demo@example/);
});

test('signs out in all tabs of a browser', async ({ page, cloud, context }) => {
  await openAccount(page, cloud);
  const other = await context.newPage();
  await other.goto('/');
  const home = other.getByText('Daily Consumption');
  await expect(home).toBeVisible();
  // An answer to the former session would lead to the sign-in page, too.
  await other.route('**', (route) => route.fulfill({ status: 502 }));
  await button(page, 'Log Out').tap();
  await button(page, 'Exit').tap();
  // Also while the app cannot be loaded: what people save there would be sent in the next one's name.
  await expect(other.getByText("The server can't be reached right now")).toBeVisible();
  await expect(home).toHaveCount(0);
  await other.unroute('**');
  await tapUntil(button(other, 'Reload'), field(other, 'Password'));
});

test('an account with homes cannot be cancelled', async ({ page, cloud }) => {
  await openAccount(page, cloud);
  await button(page, 'Delete my account').tap();
  await expect(button(page, 'Confirm Cancellation')).toBeDisabled();
  await page.getByRole('checkbox').tap();
  await button(page, 'Confirm Cancellation').tap();
  await expect(page.getByRole('heading', { name: "Your account can't be cancelled yet" })).toBeVisible();
  await button(page, 'OK').tap();
  await expect(button(page, 'Log Out')).toBeVisible();
});

test('cancels an account with its password and a code', async ({ page, cloud }) => {
  await page.addInitScript(() => {
    if (self !== top || sessionStorage.getItem('isRemembered')) return;
    sessionStorage.setItem('isRemembered', 'yes');
    localStorage.setItem('login_info_account', '"new@example.com"');
    localStorage.setItem('IS_NEED_SHOW_SYSTEM_LAYOUT_GUIDEnew@example.com', 'false');
    localStorage.setItem('deviceFirmwareVersionShowList', '"[{\\"s\\":\\"2304170118\\",\\"v\\":[]}]"');
    localStorage.setItem('DEVICE_PARAM_20002_0_5411_1', '"{}"');
    localStorage.setItem('connectingDevices', '{"1790000101":1}');
    // New homes that still have to be protected.
    const houses = ['20002', '20001'].map((userId) => ({
      userId,
      name: `Home of ${userId}`,
      sentAt: Date.now(),
    }));
    localStorage.setItem('sentHouses', JSON.stringify(houses));
  });
  await openAccount(page, cloud, 'new@example.com');
  await button(page, 'Delete my account').tap();
  await page.getByRole('checkbox').tap();
  await button(page, 'Confirm Cancellation').tap();
  await button(page, 'Send').tap();
  await expect(field(page, 'Verification Code')).toHaveValue(/\d{6}/);
  // Without an answer it is unknown whether the password is right.
  await field(page, 'Password').fill('falsches Kennwort 密码');
  await cloud.plan({ path: '/user-s/acc/password/check/*', status: 500 });
  await button(page, 'Done').tap();
  await expect(page.getByRole('status')).toContainText("The server can't be reached right now");
  await expect(fault(page)).toBeHidden();
  await tapUntil(button(page, 'Done'), fault(page, 'The password is incorrect'));
  await field(page, 'Password').fill('Demo1234');
  await tapUntil(button(page, 'Done'), page.getByRole('heading', { name: 'Account cancelled successfully' }));
  const left = await page.evaluate(() => JSON.stringify(localStorage));
  expect(left).not.toMatch(
    /secure\.ACCESS_TOKEN|new@example\.com|2304170118|1790000101|_20002_|Home of 20002/,
  );
  expect(left).toContain('Home of 20001');
  await button(page, 'OK').tap();
  // The sign-in form has forgotten it, too.
  await expect(field(page, 'Email')).toHaveValue('');
});

test('asks for an address before it cancels an account that has none', async ({ page, cloud }) => {
  const userInfo = { id: '20002', username: 'jonasberg' };
  await cloud.plan({ path: '/user-s/acc/org/login-user', status: 200, body: { userInfo }, times: 9 });
  await openAccount(page, cloud, 'new@example.com');
  await button(page, 'Delete my account').tap();
  await page.getByRole('checkbox').tap();
  await button(page, 'Confirm Cancellation').tap();
  await expect(button(page, 'Send')).toBeDisabled();
  await button(page, 'Bind Email').tap();
  await expect(field(page, 'Email')).toBeVisible();
});
