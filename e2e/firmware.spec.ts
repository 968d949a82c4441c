import { expect, openSignedIn, test } from './fixtures';

test('upgrades a device on the page of the service, which then closes', async ({ page, cloud }) => {
  await openSignedIn(page, cloud);
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate(() =>
    navigationRef.navigate('DeviceFirmwareUpgradePage', { deviceInfo: { deviceId: 100101 } }),
  );
  const service = page.frameLocator('iframe');
  await expect(service.getByText('New: 2.12.0')).toBeVisible();
  await service.getByRole('button', { name: 'Update now' }).tap();
  await expect(service.getByText('Updating.')).toBeVisible();
  await service.getByRole('button', { name: 'Done' }).tap();
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
});
