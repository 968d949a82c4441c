import { expect, openHouse, openSignedIn, preparePhone, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first();

test('a person sees a shared house, may do what their role allows, and loses it again', async ({
  page,
  cloud,
  browser,
}, { project }) => {
  // Two phones.
  test.slow();
  const guest = await (await browser.newContext({ ...project.use, baseURL: cloud.address })).newPage();
  await preparePhone(guest);
  await openSignedIn(guest, cloud, 'new@example.com');
  await expect(button(guest, 'Start')).toBeVisible();

  await openSignedIn(page, cloud);
  await tab(page, 'Menu').tap();
  await cloud.plan({ path: '*/queryRelated/*', status: 500, times: 2 });
  await button(page, 'Sharing').tap();
  await button(page, 'Reload').tap();
  await expect(shown(page, 'Havelland Solartechnik GmbH')).toBeVisible();
  await button(page, 'Invite member: Home member').tap();
  await button(page, 'Confirm').tap();
  // The owner of the house can already see it.
  await page.getByPlaceholder('Email/Phone number').fill('demo@example.com');
  await tapUntil(button(page, 'Search'), shown(page, 'Added'));
  await page.getByPlaceholder('Email/Phone number').fill('new@example.com ');
  const invite = button(page, 'Invite member: jonasberg');
  await tapUntil(button(page, 'Search'), invite);
  await cloud.plan({ path: '*/addRelated/user', status: 500 });
  await tapUntil(invite, shown(page, 'The home is not shared yet'));
  await button(page, 'OK').tap();
  await tapUntil(invite, shown(page, 'Added successfully'));
  await button(page, 'OK').tap();
  await expect(shown(page, 'Jonas Berg')).toBeVisible();
  const paths = (await cloud.requests()).map(({ path }) => path);
  expect(paths.filter((path) => path.endsWith('/entity-rel/target-personal'))).toHaveLength(1);

  // The guest comes back to the app.
  await guest.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(shown(guest, 'Lindenweg 12')).toBeVisible();
  await tab(guest, 'Menu').tap();
  await button(guest, 'Sharing').tap();
  await expect(shown(guest, 'Clara Winter')).toBeVisible();
  await expect(button(guest, /^(Menu|Invite member)/)).toHaveCount(0);
  await guest.evaluate(() => navigationRef.navigate('OperationMaintenancePage'));
  await expect(shown(guest, 'Quorvel Energy Technology')).toBeVisible();
  await expect(button(guest, /^(Edit|Delete)/)).toHaveCount(0);
  await guest.getByTestId('back').last().tap();
  await guest.getByTestId('back').last().tap();
  await button(guest, 'Home settings').tap();
  await button(guest, 'Home Information: Lindenweg 12').tap();
  await expect(shown(guest, 'Lindenweg 12, 12107 Berlin')).toBeVisible();
  await expect(button(guest, /^Home Address/)).toHaveCount(0);

  await button(page, 'Menu: Jonas Berg').tap();
  await page.getByRole('menuitem', { name: 'Remove' }).tap();
  await button(page, 'Delete').tap();
  await expect(shown(page, 'Jonas Berg')).toBeHidden();

  await guest.getByTestId('back').last().tap();
  await expect(shown(guest, 'Lindenweg 12')).toBeHidden();
  await guest.getByTestId('back').last().tap();
  await tab(guest, 'Home').tap();
  await expect(guest.getByRole('alertdialog')).toContainText('no longer shared with you');
  await button(guest, 'OK').tap();
  await expect(button(guest, 'Start')).toBeVisible();
});

test('people decide which role somebody has in all their homes', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1003', 'Tea garden cabin');
  await tab(page, 'Menu').tap();
  await button(page, 'Sharing').tap();
  await button(page, 'Invite member: Home member').tap();
  await page.getByRole('radio', { name: /^Administrator/ }).press('Space');
  await button(page, 'Confirm').tap();
  await page.getByPlaceholder('Email/Phone number').fill('family＠example.com');
  await button(page, 'Search').tap();
  const question = page.getByRole('alertdialog');
  await cloud.plan({ path: '*/1001/queryRelated/users', status: 500 });
  await button(page, 'Invite member: emilwinter').tap();
  await expect(question).toContainText('Other homes could not be checked');
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await tapUntil(button(page, 'Invite member: emilwinter'), question);
  await expect(question).toContainText('emilwinter has the role “Member” in other homes');
  await expect(question).toContainText('Lindenweg 12');
  await question.getByRole('button', { name: 'Member' }).tap();
  await expect(shown(page, 'Added successfully')).toBeVisible();
  const calls = (await cloud.requests()).filter(({ method }) => method === 'POST').map(({ path }) => path);
  expect(calls).toContain('/maintain-s/station/addRelated/user');
  expect(calls.filter((path) => path.includes('/entity-rel/'))).toEqual([]);
});

test('the next house replaces a deleted one', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await tab(page, 'Menu').tap();
  await button(page, 'Home settings').tap();
  await button(page, 'Delete: Lindenweg 12').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Confirm' }).tap();
  await expect(page.getByRole('status')).toHaveText('Deletion Successful');
  await expect(shown(page, 'Lindenweg 12')).toBeHidden();
  await page.getByTestId('back').last().tap();
  await tab(page, 'Home').tap();
  await expect(shown(page, 'Mill house')).toBeVisible();
});

test('a house whose deletion got no answer leaves the list as soon as the network is back', async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud);
  await tab(page, 'Menu').tap();
  await button(page, 'Home settings').tap();
  await expect(shown(page, 'Mill house')).toBeVisible();
  let isCut = false;
  await page.route('**/maintain-s/**', async (route) => {
    if (route.request().method() === 'DELETE') {
      await route.fetch();
      isCut = true;
    }
    await (isCut ? route.abort() : route.continue());
  });
  await button(page, 'Delete: Mill house').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Confirm' }).tap();
  await expect(page.getByRole('alertdialog')).toContainText('before you try again');
  await button(page, 'OK').tap();
  await expect(shown(page, 'Could not be updated')).toBeVisible();
  isCut = false;
  // A slow machine may be at one of the longer pauses already.
  await expect(shown(page, 'Mill house')).toBeHidden({ timeout: 40_000 });
});

test('saving a price keeps what others have changed', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await expect(shown(page, 'Lindenweg 12')).toBeVisible();
  await page.evaluate(() =>
    navigationRef.navigate('FamilyInformationPage', {
      houseId: '1001',
      permission: { isEditHouseEnable: true },
    }),
  );
  await button(page, /^Electricity Revenue per kWh:/).tap();
  await page.getByRole('textbox', { name: 'Value' }).fill('.3');
  await button(page, /^Currency/).tap();
  await button(page, 'GBP').tap();
  await expect(page.getByRole('textbox', { name: 'Value' })).toHaveValue('0.3');
  await button(page, 'Save').tap();
  await expect(shown(page, '0.3 GBP')).toBeVisible();
  const saved = (await cloud.requests()).find(
    ({ path, method }) => method === 'POST' && /station\/1001$/.test(path),
  );
  expect(saved?.body).toMatchObject({
    finance: { mergeElectricPrice: '0.3', currency: 'GBP' },
    station: { name: 'Lindenweg 12' },
  });
});
