import { expect, openHouse, test } from './fixtures';

test('tells of a refused order wherever people are by then, also after a restart', async ({
  page,
  cloud,
}) => {
  await openHouse(page, cloud, '1003', 'Tea garden cabin');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await page.getByRole('button', { name: /Living room.*GX4T28000417/ }).tap();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await page.getByRole('button', { name: 'Settings' }).tap();
  await page.getByRole('button', { name: /Back-up Electricity Settings/ }).tap();
  await page.getByRole('slider').press('ArrowRight');
  await cloud.refuse(1);
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByText(/^6\s%$/).filter({ visible: true })).toBeVisible();
  await page.reload();
  const message = page.getByRole('alertdialog');
  await expect(message).toContainText(/Living room.*Back-up Electricity Settings.*Settings failed/s);
  await message.getByRole('button', { name: 'OK' }).tap();
  await expect(message).toBeHidden();
});
