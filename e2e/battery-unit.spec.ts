import { AFTERNOON } from '../tools/afternoon.mjs';
import { type Cloud, expect, openHouse, test } from './fixtures';

const UNIT = {
  deviceId: 300101,
  deviceSn: 'GX4T28000417',
  deviceName: 'Living room',
  deviceType: 'MICRO_STORAGE_IN_ONE',
  brand: 131,
  gatewayId: 300105,
  gatewaySn: '1789304499',
  parentId: 300105,
};

/** Lets the unit push a value. */
const send = (cloud: Cloud, field: object) => {
  const collectionTime = AFTERNOON / 1000 + 60;
  const realStatus = { collectionTime, data: [{ fieldList: [field] }] };
  return cloud.push('D_300101', { deviceId: UNIT.deviceId, collectionTime, realStatus });
};

test('shows what a battery unit does, follows it, and changes its reserve', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1003', 'Tea cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();

  await cloud.plan({ path: '*/device/v2/detail', status: 500 });
  await page.evaluate(
    (device) => navigationRef.navigate('DeviceHomeMicroStoragePage', { deviceId: device.deviceId, device }),
    UNIT,
  );
  await page.getByRole('button', { name: 'Reload' }).tap();
  await expect(page.getByText('Self-consumed Priority')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).tap();

  await expect(async () => {
    await send(cloud, { storageName: '6002', value: '41' });
    await expect(page.getByText(/^41\s%$/)).toBeVisible({ timeout: 1000 });
  }).toPass();

  await page.getByRole('button', { name: /Daily Output/ }).tap();
  await expect(page.getByRole('tab', { name: 'Week' })).toHaveAttribute('aria-selected', 'true');
  await page.evaluate(() => navigationRef.goBack());

  await page.getByRole('button', { name: 'Settings' }).tap();
  await page.getByRole('button', { name: /Back-up Electricity Settings/ }).tap();
  await page.getByRole('slider').press('ArrowRight');
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByText(/^6\s%$/).filter({ visible: true })).toBeVisible();
});

test('offers no changes to settings that could not be read', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1003', 'Tea cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();

  // The reserve cannot be changed before it is known.
  await cloud.plan({ path: '*/device/v2/detail', status: 500, times: 9 });
  await page.evaluate(
    (device) => navigationRef.navigate('MicroStorageSettingPage', { ...device, houseId: '1003' }),
    UNIT,
  );
  await expect(page.getByText('Could not be updated')).toBeVisible();
  await expect(page.getByRole('button', { name: /Back-up Electricity Settings\s*--/ })).toBeDisabled();
  await cloud.reset();
  await page.evaluate(() => navigationRef.goBack());

  // Unlinked devices disappear from the diagram.
  await page.evaluate(
    (device) => navigationRef.navigate('DeviceHomeMicroStoragePage', { deviceId: device.deviceId, device }),
    UNIT,
  );
  await expect(page.getByText('Smart Plug')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await cloud.plan({ path: '*/device-comm-info', status: 200, body: { data: [] }, times: 9 });
  await page.getByRole('button', { name: 'Settings' }).tap();
  await expect(page.getByText('Associated devices')).toBeVisible();
  await page.evaluate(() => navigationRef.goBack());
  await expect(page.getByText('Smart Plug')).toBeHidden();

  // An unknown gateway cannot be set up.
  await expect(async () => {
    await send(cloud, { storageName: '619', value: '', orgValue: '1001' });
    await expect(page.getByText('Network Settings')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await cloud.plan({ path: '*/config/open/device/*', status: 500, times: 9 });
  await page.getByText('Network Settings').tap();
  await expect(page.getByRole('status')).toContainText("server can't be reached");
  expect(await page.evaluate(() => navigationRef.getCurrentRoute()?.name)).toBe('DeviceHomeMicroStoragePage');
});

test('sends nothing for users without rights, and opens no settings for them', async ({ page, cloud }) => {
  await openHouse(page, cloud, '1003', 'Tea cabin', 'installer@example.com');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate(
    (device) => navigationRef.navigate('DeviceHomeMicroStoragePage', { deviceId: device.deviceId, device }),
    UNIT,
  );
  await expect(page.getByText('Self-consumed Priority')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Settings' })).toHaveCount(0);

  const params = { ...UNIT, houseId: '1003', deviceInfo: UNIT };
  for (const name of ['MicroStorageSettingPage', 'DeviceNetworkSettingsPage', 'MeterConfigPage']) {
    await page.evaluate(([to, given]) => navigationRef.navigate(to, given), [name, params] as const);
    await expect(page.getByText(/^Permission has not been granted/).filter({ visible: true })).toBeVisible();
    await page.evaluate(() => navigationRef.goBack());
  }
  const sent = (await cloud.requests()).filter(({ method, path }) => method !== 'GET' && /300101/.test(path));
  expect(sent).toEqual([]);
});
