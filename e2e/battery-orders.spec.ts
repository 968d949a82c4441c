import { expect, openHouse, restart, tapSliding, tapUntil, test } from './fixtures';

test('reports a refused order on any page, also after a restart', async ({ page, cloud }) => {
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
  await restart(page);
  const message = page.getByRole('alertdialog');
  await expect(message).toContainText(/Living room.*Back-up Electricity Settings.*Settings failed/s);
  await message.getByRole('button', { name: 'OK' }).tap();
  await expect(message).toBeHidden();
});

test('asks before a weekly plan replaces one that another phone has saved meanwhile', async ({
  page,
  cloud,
}) => {
  const UNIT = { houseId: '1003', deviceId: '300101' };
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await openHouse(page, cloud, UNIT.houseId, 'Tea garden cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate((unit) => navigationRef.navigate('MicroStorageCDSetPage', unit), UNIT);
  await button('Add schedule').tap();
  await page.getByRole('checkbox', { name: 'Tuesday' }).tap();
  await button('Add: Charge').tap();
  for (const end of ['Start time', 'End time']) {
    await button(end).tap();
    await tapSliding(button('Confirm'));
  }
  await button('Save').tap();

  // The other phone plans Friday.
  await page.evaluate(async ({ houseId, deviceId }) => {
    const details = [{ type: 'CHARGING', startTime: '01:00', endTime: '03:00', generationPower: '700' }];
    const strategy = { type: 'ELEC_COST', cutTopStrategyList: [{ dayOfWeek: 5, details }] };
    await fetch(`/api/oversea/maintain-s/station/${houseId}/ems/${deviceId}/strategy`, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        authorization: localStorage.getItem('secure.ACCESS_TOKEN') ?? '',
      },
      body: JSON.stringify({ type: 'ELEC_COST', mode: 'CUSTOM', strategy }),
    });
  }, UNIT);
  const question = page.getByRole('alertdialog');
  await tapUntil(button('Save'), question);
  await expect(question).toContainText('have changed since you opened them');
  await tapSliding(question.getByRole('button', { name: 'Cancel' }));
  await expect(page.getByText('Tuesday', { exact: true })).toBeVisible();
  await tapUntil(button('Save'), question);
  await tapSliding(question.getByRole('button', { name: 'OK' }));
  await expect(page.getByText("Here is today's charge and discharge schedule.")).toBeVisible();
  await tapSliding(button('Confirm'));
  await expect(page.getByText('Tuesday', { exact: true })).toBeHidden();
});
