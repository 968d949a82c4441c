import { type Cloud, expect, openHouse, type openSignedIn, restart, tapUntil, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const phone = (page: Page) => page.frameLocator('iframe[title=Phone]');
/** Makes the devices faster, so that the test does not wait for them. */
const setPhone = (cloud: Cloud, change: object) =>
  fetch(`${cloud.address}/_demo/phone`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ second: 100, ...change }),
  });

async function agree(page: Page) {
  await button(page, 'Set Up').tap();
  await button(page, 'I have read and agree').tap();
}

/** Adds a logger to a house without other devices, as after its purchase. */
async function addLogger(page: Page, cloud: Cloud, sn: string) {
  await openHouse(page, cloud, '1004', 'Mill house');
  await expect(page.getByText('Add the first device in your home')).toBeVisible();
  await register(page, sn);
}
/** As on another phone. */
async function register(page: Page, sn: string) {
  const status = await page.evaluate(async (serial) => {
    const answer = await fetch('/api/oversea/maintain-s/power/system/1004/v2/gateway', {
      method: 'POST',
      headers: {
        Authorization: localStorage.getItem('secure.ACCESS_TOKEN') ?? '',
        'Content-Type': 'application/json',
      },
      body: JSON.stringify({
        registerItems: [{ autoDiscovery: true, sn: serial, subDeviceIds: [], modelId: '' }],
        secret: '',
      }),
    });
    return answer.status;
  }, sn);
  expect(status).toBe(200);
}

test('connects a logger over its own Wi-Fi, and the house starts to report', async ({ page, cloud }) => {
  await setPhone(cloud, {});
  await addLogger(page, cloud, '1790000101');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await page.getByText('No network yet').last().tap();
  await button(page, 'Set Up').tap();

  // The set-up needs the Wi-Fi's password. The consent stays given.
  await expect(page.getByText('Winter-Home')).toBeVisible();
  await agree(page);
  await expect(page.getByRole('alert')).toHaveText('Please enter a password');
  await page.getByRole('textbox').fill('long enough');
  await tapUntil(button(page, 'Set Up'), page.getByText('AP_1790000101'));
  // There is no internet behind the device's own Wi-Fi.
  await page.route('**/api/**', (route) => route.abort());
  await button(page, 'Connect').tap();
  await phone(page).getByLabel('AP_1790000101').tap();
  await phone(page).getByRole('button', { name: 'Back to the app' }).tap();
  await expect(page.getByText('Configuration successful.')).toBeVisible();
  await button(page, 'Confirm').tap();
  await button(page, 'OK').tap();
  await expect(page.getByText('Connecting')).toBeVisible();

  await page.unroute('**/api/**');
  await expect(page.getByText('Roof')).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).tap();
  await expect(page.getByText(/^Online · /)).toBeVisible();
  const getConsents = async () =>
    (await cloud.requests())
      .filter(({ path }) => path.endsWith('/agreement/add-auth'))
      .map(({ body }) => body);
  const consent = expect.objectContaining({ objectKey: '1790000101', agreementIds: [601] });
  await expect.poll(getConsents).toEqual([consent]);
});

test('offers another set-up while a device is connecting, and none is once it was removed', async ({
  page,
  cloud,
}) => {
  const sn = '1790000808';
  await addLogger(page, cloud, sn);
  await page.evaluate(
    (serial) => localStorage.setItem('connectingDevices', JSON.stringify({ [serial]: Date.now() })),
    sn,
  );
  await restart(page);
  await page.getByRole('tab', { name: 'Device' }).tap();
  await page.getByText('Connecting').tap();
  await expect(button(page, 'Set Up')).toBeVisible();
  await expect(page.getByText('Health')).toBeHidden();

  await button(page, 'Back').tap();
  await button(page, 'Menu: Logger').tap();
  await page.getByRole('menuitem', { name: 'Delete Device' }).tap();
  await button(page, 'Confirm').tap();
  await expect(page.getByText('Add the first device in your home').last()).toBeVisible();
  await register(page, sn);
  await restart(page);
  await expect(page.getByText('No network yet')).toBeVisible();
});

test("returns to an interrupted set-up, and reminds people to leave the device's Wi-Fi", async ({
  page,
  cloud,
}) => {
  await setPhone(cloud, {});
  await addLogger(page, cloud, '1790001010');
  await restart(page);
  // Home has nothing else to show yet.
  await expect(page.getByText('No network yet')).toBeVisible();
  await button(page, 'Set Up').tap();
  await page.getByRole('textbox').fill('long enough');
  await agree(page);
  await button(page, 'Connect').tap();
  await phone(page).getByLabel('AP_1790001010').tap();
  await phone(page).getByRole('button', { name: 'Back to the app' }).tap();
  await expect(page.getByText('Network setup failed.')).toBeVisible();
  await button(page, 'Back').last().tap();
  await expect(page.getByRole('textbox')).toHaveValue('long enough');
  await button(page, 'Back').tap();
  await expect(page.getByText("currently connected to the device's Wi-Fi")).toBeVisible();
  await button(page, 'Switch').tap();
  await phone(page).getByLabel('Winter-Home').tap();
  await phone(page).getByRole('button', { name: 'Back to the app' }).tap();
  await button(page, 'Back').tap();
  await expect(page.getByText('No network yet')).toBeVisible();

  // Reading the label again also leads to the set-up.
  await page.evaluate(() => {
    const deviceInfo = { deviceType: 'COLLECTOR', houseId: '1004' };
    navigationRef.navigate('InputSnPage', { deviceInfo });
  });
  await page.getByRole('textbox').fill('1790001010');
  await button(page, 'Add Device').tap();
  await button(page, 'Network Settings').tap();
  await expect(page.getByText('Winter-Home')).toBeVisible();
});

/** Opens the set-up of a device that has just been added. */
async function openSetUp(page: Page, cloud: Cloud, deviceSn: string, configInfo: object) {
  await openHouse(page, cloud, '1001', 'Lindenweg 12');
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  const deviceInfo = { deviceSn, deviceType: 'COLLECTOR', deviceBrand: { type: 1 }, houseId: '1001' };
  await page.evaluate((params) => navigationRef.navigate('DeviceConfigWifiPage', params), {
    deviceInfo,
    configInfo,
  });
}
const BLUETOOTH = { networkingConfig: 4, wifiFrequency: 2 };

test('says what the phone lacks, and what was wrong with the Wi-Fi', async ({ page, cloud }) => {
  await setPhone(cloud, {});
  await openSetUp(page, cloud, '1790000707', BLUETOOTH);
  await expect(page.getByText('Turn on Bluetooth')).toBeVisible();
  await button(page, 'Go to Settings').tap();
  await phone(page).getByLabel('Bluetooth').tap();
  await phone(page).getByRole('button', { name: 'Back to the app' }).tap();
  await expect(page.getByText('Bluetooth is ON')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await page.getByRole('textbox').fill('mistyped');
  await agree(page);
  await expect(page.getByText('Incorrect Wi-Fi password')).toBeVisible();
  await button(page, 'Set up WiFi again').tap();
  await expect(page.getByRole('textbox')).toHaveValue('mistyped');
  await page.getByRole('textbox').fill('long enough');
  await button(page, 'Set Up').tap();
  await expect(page.getByText('Configuration successful')).toBeVisible();
});

test("asks for the device's password until it is right", async ({ page, cloud }) => {
  await setPhone(cloud, { isBluetoothOn: true });
  await openSetUp(page, cloud, '1790000202', { ...BLUETOOTH, extend1: 1 });
  await page.getByRole('textbox').fill('long enough');
  await agree(page);
  const dialog = page.getByRole('alertdialog');
  await dialog.getByRole('textbox').fill('Wrong123');
  await button(page, 'Confirm').tap();
  await expect(dialog).toContainText('Authentication fails');
  await expect(dialog.getByRole('textbox')).toHaveValue('Wrong123');
  await dialog.getByRole('textbox').fill('Sunny123');
  await button(page, 'Confirm').tap();
  await expect(page.getByText('Configuration successful')).toBeVisible();
});

test('a device that the native screen could not connect has no network, and no consent', async ({
  page,
  cloud,
}) => {
  await setPhone(cloud, {});
  await addLogger(page, cloud, '1790001212');
  await page.getByRole('tab', { name: 'Device' }).tap();
  for (const end of ['Let it fail', 'Bring it online']) {
    await page.getByText('No network yet').last().tap();
    // The next page has a button of the same name.
    await tapUntil(button(page, 'Set Up'), page.getByText('Text tutorial'));
    await agree(page);
    await phone(page).getByRole('button', { name: end }).tap();
  }
  const getConsents = async () =>
    (await cloud.requests()).filter(({ path }) => path.endsWith('/agreement/add-auth'));
  await expect.poll(getConsents).toHaveLength(1);
});

test('every wait can be ended, and no password is stored', async ({ page, cloud }) => {
  await setPhone(cloud, { isBluetoothOn: true });
  await page.clock.install();
  await openSetUp(page, cloud, '1790000808', BLUETOOTH);
  await page.getByRole('textbox').fill('secret Wi-Fi');
  await agree(page);
  await expect(page.getByText('Configuring, please wait')).toBeVisible();
  await page.clock.fastForward('01:01');
  await button(page, 'Stop waiting').tap();
  await expect(page.getByText('Setup timed out.')).toBeVisible();
  await button(page, 'Retry').tap();
  await expect(page.getByText('Configuration successful')).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  expect(kept).not.toContain('secret Wi-Fi');
  expect(JSON.stringify(await cloud.requests())).not.toContain('secret Wi-Fi');
});
