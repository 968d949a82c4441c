import { AFTERNOON } from '../tools/afternoon.mjs';
import { expect, openHouse, test } from './fixtures';

const UNIT = {
  deviceId: 300101,
  deviceSn: 'GX4T28000417',
  deviceName: 'Living room',
  deviceType: 'MICRO_STORAGE_IN_ONE',
  brand: 131,
  gatewayId: 300105,
  parentId: 300105,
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

  const level = { storageName: '6002', value: '41' };
  const realStatus = { collectionTime: AFTERNOON / 1000 + 60, data: [{ fieldList: [level] }] };
  await expect(async () => {
    await cloud.push('D_300101', {
      deviceId: UNIT.deviceId,
      collectionTime: realStatus.collectionTime,
      realStatus,
    });
    await expect(page.getByText(/^41\s%$/)).toBeVisible({ timeout: 1000 });
  }).toPass();

  await page.getByRole('button', { name: 'Settings' }).tap();
  await page.getByRole('button', { name: /Back-up Electricity Settings/ }).tap();
  await page.getByRole('slider').press('ArrowRight');
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByText(/^6\s%$/).filter({ visible: true })).toBeVisible();
});
