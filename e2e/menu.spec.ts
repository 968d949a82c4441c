import sharp from 'sharp';
import { expo } from '../app.json';
import { type Cloud, expect, hold, openSignedIn, restart, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const back = (page: Page) => page.getByTestId('back').last();

async function openMenu(page: Page, cloud: Cloud) {
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Menu' }).tap();
}
const saves = async (cloud: Cloud) =>
  (await cloud.requests()).filter(({ method, path }) => method === 'POST' && path.endsWith('/acc/my/config'));

test('display settings apply everywhere once the service has stored them', async ({ page, cloud }) => {
  await openMenu(page, cloud);
  const title = page.getByRole('heading', { name: 'Menu' });
  const getSize = () => title.evaluate((text) => Number.parseFloat(getComputedStyle(text).fontSize));
  const usualSize = await getSize();

  await button(page, /^Display/).tap();
  for (const name of ['Fahrenheit(℉)', 'DD.MM.YYYY', '12-Hour Clock', '99,99']) await radio(page, name).tap();
  await expect(page.getByText(/^\d\d\.\d\d\.20\d\d \d\d:\d\d [AP]M$/)).toBeVisible();
  await button(page, /Font Size/).tap();
  await page.getByRole('slider').press('ArrowRight');
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', 'Large');
  await back(page).tap();
  await expect(button(page, 'Font Size Large')).toBeVisible();

  await cloud.plan({ method: 'POST', path: '/user-s/acc/my/config', status: 403, body: {} });
  await button(page, 'Save').tap();
  await expect(page.getByText('Your change could not be saved')).toBeVisible();
  await button(page, 'OK').tap();
  await expect(radio(page, 'DD.MM.YYYY')).toBeChecked();
  expect(await page.evaluate(() => localStorage.getItem('IS_NEED_SHOW_FONT_SET_TIPS'))).toBe('false');

  await tapUntil(button(page, 'Save'), page.getByRole('tab', { name: 'Home', selected: true }));
  expect((await saves(cloud)).at(-1)?.body).toMatchObject({
    tempUnit: 2,
    dateType: 3,
    decimalType: 2,
    timeType: 1,
    fontType: 3,
  });
  for (const shown of [/\d\d:\d\d [AP]M/, /^\d+℉$/, /^\d+,\d+\sEUR$/])
    await expect(page.getByText(shown)).toBeVisible();
  await page.getByRole('tab', { name: 'Report' }).tap();
  await expect(page.getByText(/^\d\d\.\d\d\.20\d\d$/)).toBeVisible();
  const chart = page.getByRole('slider');
  await chart.focus();
  await expect(chart).toHaveAttribute('aria-valuetext', /^\d+:\d\d [AP]M, Solar Power \d,\d+kW/);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await expect(title).toBeVisible();
  expect(await getSize()).toBeGreaterThan(usualSize);
});

test('display settings that are saved late apply to no open page, but to all after a restart', async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud);
  const report = page.getByRole('tab', { name: 'Report' });
  const showsFormats = async (date: RegExp, time: RegExp) => {
    await report.tap();
    await expect(page.getByText(date)).toBeVisible();
    await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', time);
    await expect(page.getByText(time).first()).toBeVisible();
  };
  const former = [/^20\d\d\/\d\d\/\d\d$/, /^\d\d:\d\d(,|$)/] as const;
  await showsFormats(...former);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await button(page, /^Display/).tap();
  for (const name of ['DD.MM.YYYY', '12-Hour Clock']) await radio(page, name).tap();
  await cloud.plan({ method: 'POST', path: '/user-s/acc/my/config', delay: 15_000 });
  await button(page, 'Save').tap();
  await button(page, 'Stop waiting').tap();
  await expect(page.getByText('apply after a restart')).toBeVisible({ timeout: 30_000 });
  await button(page, 'Cancel').tap();

  // The former format is a change now.
  await radio(page, 'YYYY/MM/DD').tap();
  await back(page).tap();
  await button(page, 'Exit Directly').tap();
  await showsFormats(...former);
  await restart(page);
  await showsFormats(/^\d\d\.\d\d\.20\d\d$/, /^\d+(:\d\d)? [AP]M(,|$)/);
});

test('asks before changes are lost, and discards them if people agree', async ({ page, cloud }) => {
  await openMenu(page, cloud);
  await button(page, /^Display/).tap();
  await radio(page, 'Fahrenheit(℉)').tap();
  await back(page).tap();
  await button(page, 'Exit Directly').tap();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();

  await button(page, /^Display/).tap();
  await expect(radio(page, 'Celsius(℃)')).toBeChecked();
  await radio(page, 'Fahrenheit(℉)').tap();
  await radio(page, 'Celsius(℃)').tap();
  await back(page).tap();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();
  expect(await saves(cloud)).toEqual([]);
});

test("the browser's back key goes one step back, as on a phone", async ({ page, cloud }) => {
  await openMenu(page, cloud);
  await button(page, /Language and region/).tap();
  await button(page, /^Language/).tap();
  await expect(page.getByRole('menuitem', { name: 'English' })).toBeVisible();
  // Content that is still sliding in ignores keys.
  await expect(async () => {
    await page.goBack();
    await expect(page.getByRole('menuitem')).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await back(page).tap();

  await button(page, /^Display/).tap();
  await radio(page, 'Fahrenheit(℉)').tap();
  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(radio(page, 'Fahrenheit(℉)')).toBeChecked();
  await page.goBack();
  await button(page, 'Exit Directly').tap();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await expect.poll(() => page.evaluate(() => history.state?.steps ?? 0)).toBe(0);
});

test('switches to another language, and back to that of the phone', async ({ page, cloud }) => {
  await openMenu(page, cloud);
  await button(page, /Language and region/).tap();
  await button(page, 'Language System Language').tap();
  await page.getByRole('menuitem', { name: '简体中文' }).tap();
  await page.getByRole('tab', { name: '菜单' }).tap();
  await button(page, /简体中文/).tap();
  await button(page, /简体中文/)
    .last()
    .tap();
  await page.getByRole('menuitem').first().tap();
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  const getLanguages = async () =>
    (await cloud.requests()).flatMap(({ path }) => /my\/language\/(\w+)/.exec(path)?.[1] ?? []);
  await expect.poll(getLanguages).toEqual(['en', 'zh', 'en']);
});

test('a full phone keeps its language and text size, and says so', async ({ page, cloud }) => {
  await openMenu(page, cloud);
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('There is no room', 'QuotaExceededError');
    };
  });
  const readThatItFailed = async () => {
    await expect(page.getByText('Your change could not be saved')).toBeVisible();
    await button(page, 'OK').tap();
  };
  await button(page, /Language and region/).tap();
  await button(page, 'Language System Language').tap();
  await page.getByRole('menuitem', { name: 'Deutsch' }).tap();
  await readThatItFailed();
  await back(page).tap();

  await button(page, /^Display/).tap();
  await radio(page, 'DD.MM.YYYY').tap();
  await button(page, /Font Size/).tap();
  await page.getByRole('slider').press('ArrowRight');
  await back(page).tap();
  await button(page, 'Save').tap();
  await readThatItFailed();
  await expect(button(page, 'Font Size Large')).toBeVisible();
});

test('reports a problem with pictures', async ({ page, cloud }) => {
  test.slow();
  await openMenu(page, cloud);
  await button(page, 'Report a problem').tap();
  const submit = button(page, 'Submit');
  const text = page.getByRole('textbox');
  await text.fill('dark');
  await expect(submit).toBeDisabled();
  await text.fill('dark ');
  await expect(submit).toBeEnabled();

  const photo = await sharp({ create: { width: 1600, height: 800, channels: 3, background: 'teal' } })
    .jpeg()
    .toBuffer();
  // Buttons ignore a second tap within half a second.
  const addPicture = () =>
    expect(async () => {
      const chooser = page.waitForEvent('filechooser', { timeout: 1000 });
      await button(page, 'Choose from Album').tap();
      await (await chooser).setFiles({ name: 'roof.jpg', mimeType: 'image/jpeg', buffer: photo });
    }).toPass();
  const pictures = page.locator('img[src*="/store-s/objects/"]');
  await cloud.plan({ path: '/store-s/v2/uploadObject', status: 500 });
  await addPicture();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(pictures).toHaveCount(0);
  for (const count of [1, 2]) {
    await addPicture();
    await expect(pictures).toHaveCount(count);
  }
  await expect(pictures.last()).toHaveJSProperty('naturalWidth', 1000);
  await button(page, 'Delete').nth(1).tap();
  await expect(pictures).toHaveCount(1);

  await cloud.plan({ path: '/user-s/acc/feedback', status: 500 });
  await submit.tap();
  await expect(page.getByText('Your feedback submission failed, please try again!')).toBeVisible();
  await button(page, 'OK').tap();
  await tapUntil(submit, page.getByText('Your feedback has been successfully submitted!'));
  const address = await pictures.first().getAttribute('src');
  await button(page, 'OK').tap();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();
  const findSent = async () =>
    (await cloud.requests()).findLast(({ path }) => path.endsWith('/acc/feedback'))?.body;
  expect(await findSent()).toMatchObject({ des: 'dark ', image: address, appLan: 'en' });

  // On a weak line, people wait neither for a picture nor for the report that needs it.
  await button(page, 'Report a problem').tap();
  await text.fill('still dark');
  const release = await hold(page, '**/uploadObject');
  await addPicture();
  await button(page, 'Stop waiting').tap();
  await submit.tap();
  await button(page, 'Stop waiting').tap();
  await back(page).tap();
  await expect(page.getByRole('heading', { name: 'Menu' })).toBeVisible();
  await release();
  await expect(page.getByText('Your earlier request has gone through after all')).toBeVisible();
  expect(await findSent()).toMatchObject({ des: 'still dark', image: address });
});

test('reads the permissions again when the user comes back', async ({ page, cloud, context }) => {
  await openMenu(page, cloud);
  await button(page, /^About/).tap();
  await button(page, 'System Permissions').tap();
  await expect(page.getByText('No system permission to allow QUORVEL Smart access')).toBeVisible();
  await context.grantPermissions(['geolocation']);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('Location', { exact: true })).toBeVisible();
});

test('developer tools show requests without their secrets', async ({ page, cloud }) => {
  await openMenu(page, cloud);
  await button(page, '接口调用记录').tap();
  await button(page, /G \/user-s\/acc\/org\/login-user 200/)
    .first()
    .tap();
  await expect(page.getByText('Clara Winter', { exact: true }).last()).toBeVisible();
});

test('test builds let people choose the servers before they sign in', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.setItem('dataCenterKey', '"FOREIGN_1"');
    localStorage.setItem('agreed_protocol', '["en"]');
  });
  await page.goto('/');
  await button(page, 'API').tap();
  await expect(radio(page, '生产环境')).toBeChecked();
  await radio(page, '压测环境').tap();
  await button(page, '确定').tap();
  await expect(button(page, 'Log In')).toBeVisible();
  await button(page, 'API').tap();
  await expect(radio(page, '压测环境')).toBeChecked();
});

test('a release has no developer tools', async ({ page, cloud }) => {
  await page.route('**/', async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ response: answer, body: (await answer.text()).replace("'test'", "'demo'") });
  });
  await openMenu(page, cloud);
  await button(page, /^About/).tap();
  await expect(page.getByText(`Current Version: V${expo.version}`)).toBeVisible();
  await expect(page.getByText(/构建信息/)).toHaveCount(0);
  await back(page).tap();
  await expect(button(page, 'Report a problem')).toBeVisible();
  await expect(button(page, /开发者|接口/)).toHaveCount(0);
});
