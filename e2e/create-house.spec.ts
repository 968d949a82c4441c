import { type Cloud, expect, openSignedIn, restart, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const answer = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const back = (page: Page) => page.getByTestId('back').last();

async function openWizard(page: Page, cloud: Cloud) {
  await openSignedIn(page, cloud, 'new@example.com');
  await button(page, 'Start').tap();
  await expect(field(page, 'Home Name')).toBeVisible();
}
/** Fills in everything between the name of a home and its creation. */
async function fillPlace(page: Page) {
  await field(page, 'Home address').fill('Lindenhof 1');
  await button(page, /^Location/).tap();
  for (const area of ['Germany', 'Bavaria', 'Munich']) await button(page, area).tap();
  await button(page, 'Save').tap();
  await button(page, 'Add').tap();
  await answer(page, 'Off-grid').tap();
  await button(page, 'Next').tap();
  await answer(page, 'No solar panels installed').tap();
}
/** Returns the houses that the service was asked to create. */
async function takeHouses(cloud: Cloud) {
  const requests = await cloud.requests();
  return requests.filter(({ method, path }) => method === 'POST' && path === '/maintain-s/station');
}

test("creates a home at the phone's position, moved on the map, and repeats only the protection that failed", async ({
  page,
  cloud,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 48.1374, longitude: 11.5755 });
  await openWizard(page, cloud);
  await expect(button(page, 'Location: Germany/Bavaria/Munich')).toBeVisible();
  await field(page, 'Home Name').fill('Lindenhof');

  await button(page, "Select the home's location").first().tap();
  const map = page.frameLocator('iframe').last();
  // The map reports its address a moment after the tap. An address typed meanwhile stays.
  await cloud.plan({ path: '*/geocoding/*', delay: 1000 });
  const found = page.waitForResponse('**/geocoding/**');
  await map.locator('canvas').tap({ position: { x: 40, y: 60 } });
  await field(page, 'Please enter the address').fill('Lindenhof 1');
  await found;
  // The region of the new place is looked up until it is found.
  await cloud.plan({ path: '*/searchAreaDetailsByLatlon', status: 500 });
  await button(page, 'Confirm').tap();
  await expect(field(page, 'Home address')).toHaveValue('Lindenhof 1');
  await expect(button(page, 'Location: Germany/Bavaria/Munich')).toBeVisible();
  await button(page, 'Add').tap();

  await answer(page, 'Powered by Grid').tap();
  await button(page, 'Next').tap();
  // The answer adds a field below the others, which small phones do not show by themselves.
  await page.setViewportSize({ width: 360, height: 640 });
  await answer(page, 'Yes, only for feed-in to the grid').tap();
  await expect(field(page, 'PV Capacity')).toBeInViewport({ ratio: 1 });
  await field(page, 'PV Capacity').fill(',5');
  await back(page).tap();
  await back(page).tap();
  await expect(field(page, 'Home Name')).toHaveValue('Lindenhof');
  await button(page, 'Add').tap();
  await expect(answer(page, 'Powered by Grid')).toBeChecked();
  await button(page, 'Next').tap();
  await expect(field(page, 'PV Capacity')).toHaveValue('0,5');

  await cloud.plan({ path: '*/auth/config', status: 500 });
  await button(page, 'Done').tap();
  await button(page, 'Retry').tap();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await expect(page.getByText('Lindenhof', { exact: true })).toBeVisible();

  const [created, ...others] = await takeHouses(cloud);
  expect(others).toEqual([]);
  expect(created?.body).toMatchObject({
    finance: { currency: 'EUR' },
    station: {
      location: { address: 'Lindenhof 1' },
      region: { timezone: 'Europe/Berlin' },
      installedCapacity: '0.5',
      gridInterconnectionType: 'DISTRIBUTED_FULLY',
    },
  });
});

test("takes the phone's position once people allow it, though they have refused it at first", async ({
  page,
  cloud,
  context,
}) => {
  await openWizard(page, cloud);
  const hint = page.getByText('Location services are disabled');
  await expect(hint).toBeVisible();
  await context.setGeolocation({ latitude: 48.1374, longitude: 11.5755 });
  await context.grantPermissions(['geolocation']);
  await expect(button(page, 'Location: Germany/Bavaria/Munich')).toBeVisible();
  await expect(hint).toBeHidden();
});

test('creates a home in Australia with its meter, its capacity and its first day', async ({
  page,
  cloud,
}) => {
  await openWizard(page, cloud);
  await button(page, 'Add').tap();
  await expect(page.getByRole('alert')).toHaveCount(3);
  await field(page, 'Home Name').fill('Wattle Creek');
  await field(page, 'Home address').fill('12 Wattle Creek Road');
  await button(page, /^Location/).tap();
  for (const area of ['Australia', 'New South Wales', 'Sydney']) await button(page, area).tap();
  await button(page, 'Save').tap();
  await button(page, 'Add').tap();
  // Whoever only looks at the map has not placed the home there.
  await button(page, 'Modify').tap();
  await button(page, 'OK').tap();
  await expect(field(page, 'NMI')).toBeVisible();
  await back(page).tap();
  await button(page, /^Location/).tap();
  for (const area of ['Australia ›', 'Western Australia', 'Perth']) await button(page, area).tap();
  await button(page, 'Save').tap();
  await expect(button(page, 'Location: Australia/Western Australia/Perth')).toBeVisible();
  await button(page, 'Add').tap();

  await field(page, 'NMI').fill('20019857327');
  await field(page, 'PV Installed Capacity').fill('6');
  await button(page, 'Next').tap();
  await expect(page.getByText('This NMI contains a typing error.')).toBeVisible();
  await button(page, 'Confirm').tap();
  await expect(field(page, 'NMI')).toBeFocused();
  await field(page, 'NMI').fill('20019857328');
  await tapUntil(button(page, 'Next'), button(page, 'Go fill in (recommended)'));
  await button(page, 'Go fill in (recommended)').tap();
  await expect(field(page, 'PV Installed Capacity')).toBeFocused();
  await field(page, 'PV Installed Capacity').fill('6.6');
  await tapUntil(button(page, 'Next'), answer(page, 'Off-grid'));

  await answer(page, 'Off-grid').tap();
  await button(page, 'Next').tap();
  await answer(page, 'Yes, only for self-consumption').tap();
  await button(page, 'Next').tap();
  await expect(page.getByRole('radio')).toHaveCount(1);
  await answer(page, 'Yes').tap();
  await button(page, 'Done').tap();
  await expect(page.getByText('Wattle Creek', { exact: true })).toBeVisible();

  const [created] = await takeHouses(cloud);
  expect(created?.body).toMatchObject({
    finance: { currency: 'AUD' },
    station: {
      nmi: '20019857328',
      installedCapacity: '6.6',
      gridInterconnectionType: 'PV_BTR_USE',
      region: { nationId: '15', timezone: 'Australia/Perth' },
      location: { lat: -31.95, lng: 115.86 },
      // The first minute of 22 June there.
      startOperatingTime: '2026-06-21T16:00:00.000Z',
    },
  });
});

test('a corrected address keeps region, time zone and the changes of others', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  // The names of some areas fail to load.
  await cloud.plan({ path: '*/searchAreaById/*', status: 500, times: 2 });
  await page.evaluate(() =>
    navigationRef.navigate('EditHouseAddressPage', {
      houseId: '1001',
      permission: { isEditHouseEnable: true },
      // The record before somebody else renamed the house.
      originData: {
        station: { name: 'Old', location: { address: 'Old 1' }, region: { nationId: '1', level1: '2' } },
      },
    }),
  );
  await field(page, 'Home address').fill('Lindenweg 12a');
  await button(page, 'Save').tap();
  await expect(page.getByRole('status')).toHaveText('Modified successfully');

  const saved = (await cloud.requests()).find(
    ({ path, method }) => method === 'POST' && /station\/1001$/.test(path),
  );
  expect(saved?.body).toMatchObject({
    station: {
      name: 'Lindenweg 12',
      location: { address: 'Lindenweg 12a', lat: 52.4318 },
      region: { level2: expect.any(String), timezone: 'Europe/Berlin' },
    },
  });
});

test('a home whose answer got lost is not created twice, and shows what was sent', async ({
  page,
  cloud,
}) => {
  await openWizard(page, cloud);
  await field(page, 'Home Name').fill('Lindenhof');
  await fillPlace(page);
  await page.route(
    '**/maintain-s/station',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, 'Done').tap();
  await button(page, 'OK').tap();
  await back(page).tap();
  await back(page).tap();
  await field(page, 'Home address').fill('Lindenhof 2');
  await button(page, 'Add').tap();
  await button(page, 'Next').tap();
  await button(page, 'Done').tap();
  await expect(page.getByText('Your home was already created')).toBeVisible();
  await button(page, 'OK').tap();
  await expect(button(page, /^Home Address/)).toContainText('Lindenhof 1');
  expect(await takeHouses(cloud)).toHaveLength(1);
});

test('tells of a home that the browser has created twice, and protects both', async ({ page, cloud }) => {
  await openWizard(page, cloud);
  await field(page, 'Home Name').fill('Lindenhof');
  await fillPlace(page);
  await cloud.plan({ path: '/maintain-s/station', method: 'POST', isCut: true });
  await button(page, 'Done').tap();
  await expect(page.getByText('Your home “Lindenhof” has been created twice')).toBeVisible();
  expect(await takeHouses(cloud)).toHaveLength(2);
  const findProtected = async () =>
    new Set((await cloud.requests()).flatMap(({ path }) => /(\d+)\/auth\/config/.exec(path)?.[1] ?? []));
  await expect.poll(findProtected).toHaveProperty('size', 2);
});

test('protects a home even if the app was closed before the service had answered', async ({
  page,
  cloud,
}) => {
  await openWizard(page, cloud);
  await field(page, 'Home Name').fill('Lindenhof');
  await fillPlace(page);
  await cloud.plan({ path: '/maintain-s/station', method: 'POST', delay: 2000 });
  await button(page, 'Done').tap();
  // The request must have arrived, because closing the app cancels it.
  await expect.poll(async () => (await takeHouses(cloud))[0]?.body).toBeTruthy();
  const isProtected = page.waitForRequest('**/auth/config*');
  await restart(page);
  await isProtected;
  await expect(page.getByText('Lindenhof', { exact: true })).toBeVisible();
  expect(await takeHouses(cloud)).toHaveLength(1);
});

test('goes on protecting a home after its owner has tried in vain, too, but not once they open it', async ({
  page,
  cloud,
}) => {
  await openWizard(page, cloud);
  await field(page, 'Home Name').fill('Lindenhof');
  await fillPlace(page);
  await page.route('**/auth/config*', (route) => route.fulfill({ status: 500 }));
  await button(page, 'Done').tap();
  await button(page, 'Later').tap();
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await button(page, /^Sharing/).tap();
  const protection = page.getByRole('switch');
  await expect(protection).not.toBeChecked();
  await protection.tap();
  await button(page, 'OK').tap();
  await page.unroute('**/auth/config*');
  const isProtected = page.waitForResponse('**/auth/config*');
  await back(page).tap();
  await isProtected;
  await button(page, /^Sharing/).tap();
  await expect(protection).toBeChecked();
  await tapUntil(protection, page.getByText('Any merchant that knows'));
  await back(page).tap();
  await restart(page);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await button(page, /^Sharing/).tap();
  await expect(protection).not.toBeChecked();
});
