import { type Cloud, expect, hold, type openSignedIn, restart, tapSliding, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

const paths = async (cloud: Cloud) =>
  (await cloud.requests()).map(({ path }) => path.replace(/^\/[\w]+-s\//, ''));

/** The first start, up to the sign-in form. */
async function openLogin(page: Page) {
  await page.goto('/');
  await tapSliding(button(page, 'Agree and Continue'));
  await button(page, 'OK').tap();
  await chooseGermany(page);
  await expect(field(page, 'Password')).toBeVisible();
}

async function chooseGermany(page: Page) {
  await expect(button(page, 'Albania')).toBeVisible();
  await page.getByPlaceholder('Search').fill('germ');
  await expect(button(page, 'Albania')).toBeHidden();
  await button(page, 'Germany').tap();
}

async function signIn(page: Page, account = 'demo@example.com', password = 'Demo1234') {
  await field(page, 'Email').fill(account);
  await field(page, 'Password').fill(password);
  const agreement = page.getByRole('checkbox');
  if (!(await agreement.isChecked())) await agreement.tap();
  await field(page, 'Password').press('Enter');
}

/** The tip about larger texts was already shown on Home. */
test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    if (self === top) localStorage.setItem('IS_NEED_SHOW_FONT_SET_TIPS', 'false');
  }),
);

test('leads from the first start to a signed-in home', async ({ page, cloud }) => {
  await page.goto('/');
  // The terms cannot be skipped.
  await tapSliding(button(page, 'Disagree'));
  await tapSliding(page.getByRole('dialog').getByRole('button', { name: 'OK' }));
  await tapSliding(button(page, 'Agree and Continue'));
  await button(page, 'OK').tap();
  await chooseGermany(page);

  await expect(button(page, /Country\/Region Germany/)).toBeVisible();
  await field(page, 'Email').fill('demo@example');
  await field(page, 'Email').press('Tab');
  await expect(field(page, 'Password')).toBeFocused();
  await field(page, 'Password').fill('Demo1234');
  await expect(page.getByRole('alert')).toHaveText('Email is in an incorrect format');
  await field(page, 'Email').fill('demo@example.com');
  await button(page, 'Log in').tap();
  await tapSliding(button(page, 'I have read and agree'));
  await expect(tab(page, 'Home')).toBeVisible();

  const sent = await paths(cloud);
  const [, ...together] = sent
    .slice(sent.indexOf('oauth/token'))
    .filter((path) => !/app\/upgrade|language/.test(path));
  expect(together.slice(0, 3).sort()).toEqual([
    'acc/my/config',
    'acc/org/login-user',
    'acc/user/privacy-policy-read-status/yes',
  ]);
  expect(together[3]).toBe('operating/station/v2/search');
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Demo1234');
});

test('registers a new account', async ({ page, cloud }) => {
  await openLogin(page);
  await button(page, /Register/).tap();
  await field(page, 'Email Address').fill(' anna@example.org');
  await button(page, 'Next').tap();
  await tapSliding(button(page, 'I have read and agree'));
  await expect(page.getByRole('checkbox')).toBeChecked();
  await field(page, 'Email Address').press('Enter');

  const code = field(page, 'Verification Code');
  await expect(code).toBeFocused();
  await page.keyboard.type('000000');
  await expect(page.getByRole('alert')).toHaveText('Invalid verification code');
  // Backspace works in full boxes, and a code may contain spaces and full-width digits.
  await expect(code).toBeFocused();
  for (let box = 0; box < 6; box++) await page.keyboard.press('Backspace');
  const [sent] = (await cloud.codes()) as [{ to: string; code: string }];
  expect(sent.to).toBe('anna@example.org');
  const digits = sent.code.replace(/\d/g, (digit) => '０１２３４５６７８９'[Number(digit)]!);
  await page.keyboard.insertText(`${digits.slice(0, 3)} ${digits.slice(3)}`);

  await field(page, 'Please enter a password').fill('123456');
  await button(page, 'Register').tap();
  await expect(page.getByRole('alert')).toContainText('too simple');
  await field(page, 'Please enter a password').fill(' Sunny 77 ');
  await field(page, 'Please enter a password').press('Enter');
  await expect(page.getByRole('heading', { name: /Registered successfully/ })).toBeVisible();
  await button(page, 'Add Later').tap();
  await expect(tab(page, 'Home')).toBeVisible();

  // The password is sent as typed, including spaces.
  await page.evaluate(() => localStorage.removeItem('secure.ACCESS_TOKEN'));
  await restart(page);
  await expect(field(page, 'Email')).toHaveValue('anna@example.org');
  await signIn(page, 'anna@example.org', ' Sunny 77 ');
  await expect(tab(page, 'Home')).toBeVisible();
});

/** From the sign-in form to the last step of a registration. */
async function openPasswordStep(page: Page, cloud: Cloud) {
  await button(page, /Register/).tap();
  await field(page, 'Email Address').fill('anna@example.org');
  await page.getByRole('checkbox').tap();
  await button(page, 'Next').tap();
  await expect(field(page, 'Verification Code')).toBeFocused();
  const [sent] = (await cloud.codes()) as [{ code: string }];
  await page.keyboard.insertText(sent.code);
  await field(page, 'Please enter a password').fill('Sunny 77');
}

const LATE = { delay: 12_000 };
test.describe('whoever has an account gets in, although', () => {
  for (const [name, planned] of Object.entries({
    'the sign-in fails': { path: '/oauth2-s/oauth/token', status: 500 },
    'the sign-in is late': { path: '/oauth2-s/oauth/token', ...LATE },
    'the consent cannot be stored': { path: '/user-s/acc/user/privacy-policy-read-status/yes', status: 500 },
    'the new session is refused': { path: '/user-s/acc/my/config', status: 401 },
    'the settings are late': { path: '/user-s/acc/my/config', ...LATE },
    'the connection breaks': { path: '/user-s/acc/org/login-user', isLost: true },
    'the homes cannot be loaded': { path: '*/station/v2/search', status: 503 },
    'they have gone back meanwhile': { path: '/user-s/acc/register', ...LATE },
  }))
    test(name, async ({ page, cloud }) => {
      await openLogin(page);
      await openPasswordStep(page, cloud);
      await cloud.plan(planned);
      await button(page, 'Register').tap();
      if ('delay' in planned) await button(page, 'Stop waiting').tap();
      if (name.includes('gone back')) {
        await button(page, 'Back').tap();
        await expect(field(page, 'Email Address')).toBeVisible();
        await button(page, 'Back').last().tap();
        await expect(page.getByText('gone through after all')).toBeVisible();
      }
      if ('isLost' in planned) await button(page, 'OK').tap();
      await expect(field(page, 'Email')).toHaveValue('anna@example.org');
      await signIn(page, 'anna@example.org', 'Sunny 77');
      await expect(tab(page, 'Home')).toBeVisible();
    });
});

test('says that the first password of a new account counts if people have corrected it before its answer', async ({
  page,
  cloud,
}) => {
  await openLogin(page);
  await openPasswordStep(page, cloud);
  const release = await hold(page, '**/acc/register');
  await button(page, 'Register').tap();
  await button(page, 'Stop waiting').tap();
  await field(page, 'Please enter a password').fill('Rainy 88');
  await button(page, 'Register').tap();
  await release();
  await expect(page.getByText('log in with the password that you entered then')).toBeVisible();
  await expect(field(page, 'Email')).toHaveValue('anna@example.org');
  await signIn(page, 'anna@example.org', 'Sunny 77');
  await expect(tab(page, 'Home')).toBeVisible();
});

/** From the sign-in form to the last step of a recovery. */
async function openRecovery(page: Page) {
  await button(page, 'Forgot your password?').tap();
  await field(page, 'Email').fill('demo@example.com');
  await button(page, 'Send Code').tap();
  await expect(button(page, /S Resend/)).toBeDisabled();
  await expect(field(page, 'Email Verification Code')).toHaveValue(/\d{6}/);
  await button(page, 'Next').tap();
}

async function recover(page: Page, password: string, repetition = password) {
  await field(page, 'Enter the new password').fill(password);
  await field(page, 'Confirm password').fill(repetition);
  await button(page, 'Save').tap();
}

test('says that the first recovered password counts if people have begun again before its answer', async ({
  page,
}) => {
  await openLogin(page);
  await openRecovery(page);
  const release = await hold(page, '**/acc/my/password/**');
  await recover(page, 'Autumn88');
  await button(page, 'Stop waiting').tap();
  await page.getByTestId('back').last().tap();
  await button(page, 'Next').tap();
  await recover(page, 'Winter99');
  await release();
  await expect(page.getByText('log in with the password that you entered then')).toBeVisible();
  await button(page, 'Log in').tap();
  await expect(field(page, 'Email')).toHaveValue('demo@example.com');
  await signIn(page, 'demo@example.com', 'Autumn88');
  await expect(tab(page, 'Home')).toBeVisible();
});

test('recovers a lost password, also if the code runs out first and an answer gets lost', async ({
  page,
  cloud,
}) => {
  await openLogin(page);
  await openRecovery(page);
  const planned = { path: '/user-s/acc/my/password/*' };
  await cloud.plan({ ...planned, status: 412, body: { code: 'CAPTCHA_EXPIRE' } });
  await recover(page, 'Autumn88');
  await expect(page.getByText('Your verification code is no longer valid')).toBeVisible();
  await tapUntil(button(page, 'Next'), field(page, 'Enter the new password'));

  await recover(page, 'Autumn88', 'Autumn8');
  await expect(page.getByRole('alert')).toHaveText('Passwords do not match');
  await cloud.plan({ ...planned, isLost: true });
  await field(page, 'Confirm password').fill('Autumn88');
  await field(page, 'Confirm password').press('Enter');
  await expect(page.getByText('it may have worked: try to log in first')).toBeVisible();
  await tapUntil(page.getByTestId('back').last(), button(page, 'Forgot your password?'));

  await signIn(page);
  await expect(page.getByRole('alert')).toBeVisible();
  await signIn(page, 'demo@example.com', 'Autumn88');
  await expect(tab(page, 'Home')).toBeVisible();
  const tokens = await page.evaluate(() => localStorage.getItem('secure.ACCESS_TOKEN_TEMP'));
  expect(tokens).toBeNull();
  expect((await paths(cloud)).filter((path) => path === 'oauth/token')).toHaveLength(4);
});

test.describe('the human check before a code', () => {
  const captcha = { path: '/user-s/acc/user/email/*', status: 429, body: { code: 'CAPTCHA_TOO_FREQUENTLY' } };
  const askForCode = async (page: Page) => {
    await openLogin(page);
    await button(page, 'Forgot your password?').tap();
    await field(page, 'Email').fill('demo@example.com');
    await button(page, 'Send Code').tap();
  };

  test('sends the request once more with its result', async ({ page, cloud }) => {
    await cloud.plan(captcha);
    await askForCode(page);
    await tapSliding(button(page, 'Click the button to verify'));
    await expect(button(page, /S Resend/)).toBeVisible();
    const asked = (await cloud.requests()).filter(({ path }) => path.endsWith('/captcha'));
    expect(asked.map(({ body }) => (body as { googleResponse: string }).googleResponse.slice(0, 2))).toEqual([
      '',
      '0c',
    ]);
  });

  test('is a slider where nobody knows whether Google answers', async ({ page, cloud }) => {
    await cloud.plan({ path: '/region-s/ip/getCountryCode', status: 500, times: 9 });
    await cloud.plan(captcha);
    await askForCode(page);
    const knob = page.frameLocator('iframe').getByRole('button', { name: 'Slide to verify' });
    await expect(knob).toBeVisible();
    await expect(async () => {
      const { x, y } = (await knob.boundingBox())!;
      await page.mouse.move(x + 9, y + 9);
      await page.mouse.down();
      await page.mouse.move(x + 400, y + 9, { steps: 5 });
      await page.mouse.up();
      await expect(button(page, /S Resend/)).toBeVisible({ timeout: 3000 });
    }).toPass();
  });

  test('opens only once, even if the service asks again', async ({ page, cloud }) => {
    await cloud.plan({ ...captcha, times: 2 });
    await askForCode(page);
    await tapSliding(button(page, 'Click the button to verify'));
    await page.getByText('Operation is too frequent').waitFor();
    await expect(button(page, 'Send Code')).toBeEnabled();
    await expect(field(page, 'Email')).toHaveValue('demo@example.com');
  });
});

test('requires a human check after three wrong passwords, and another one for each attempt', async ({
  page,
  cloud,
}) => {
  await openLogin(page);
  for (const password of ['wrong-1', 'wrong-2', 'wrong-3']) {
    await signIn(page, 'demo@example.com', password);
    await expect(page.getByRole('alert')).toBeVisible();
  }
  await signIn(page);
  await expect(button(page, 'Log in')).toBeDisabled();
  await cloud.plan({ path: '/user-s/acc/my/config', status: 500 });
  for (const result of [button(page, 'Click the button to verify'), tab(page, 'Home')]) {
    await button(page, 'Click the button to verify').tap();
    await expect(button(page, 'Verification successful')).toBeVisible();
    await button(page, 'Log in').tap();
    await expect(result).toBeVisible();
  }
});

test('keeps the form if the network is lost or a later step fails', async ({ page, cloud, context }) => {
  await openLogin(page);
  await context.setOffline(true);
  await signIn(page);
  await expect(page.getByText('The current network environment is unstable')).toBeVisible();
  await button(page, 'OK').tap();
  await context.setOffline(false);

  await cloud.plan({ path: '/user-s/acc/user/privacy-policy-read-status/yes', status: 500 });
  await field(page, 'Password').press('Enter');
  await page.getByText("The server can't be reached").waitFor();
  await expect(field(page, 'Password')).toHaveValue('Demo1234');
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => /TOKEN/.test(key)))).toEqual([]);
  await button(page, 'Log in').tap();
  await expect(tab(page, 'Home')).toBeVisible();
});
