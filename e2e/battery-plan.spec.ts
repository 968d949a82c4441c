import { AFTERNOON } from '../tools/afternoon.mjs';
import { type Cloud, expect, openHouse, type openSignedIn, tapSliding, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const UNIT = { houseId: '1003', deviceId: '300101' };
const HOUR = 3_600_000;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function openUnit(page: Page, cloud: Cloud) {
  await openHouse(page, cloud, UNIT.houseId, 'Tea garden cabin');
  await page.getByRole('tab', { name: 'Device' }).tap();
  await button(page, /Living room.*GX4T28000417/).tap();
  // It offers a new firmware.
  await tapSliding(button(page, 'Cancel'));
}

/** Returns the unit's own report. */
const askUnit = (page: Page) =>
  page.evaluate(async ({ houseId, deviceId }) => {
    const answer = await fetch('/api/oversea/device-s/device/detail', {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        authorization: localStorage.getItem('secure.ACCESS_TOKEN') ?? '',
      },
      body: JSON.stringify({ deviceId, siteId: houseId, language: 'en', needRealTimeDataFlag: 'true' }),
    });
    const { realStatus } = await answer.json();
    const fields = realStatus.data.flatMap((category: { fieldList: object[] }) => category.fieldList);
    const battery = fields.find((field: { storageName: string }) => field.storageName === '6001');
    return `${realStatus.functionCode} ${realStatus.executeStatus} ${battery?.orgValue}`;
  }, UNIT);

test('plans a day on the phone, and the battery follows it on that day', async ({ page, cloud }) => {
  // A saved week without any task is no plan to follow.
  await cloud.plan({ path: '*/last-strategy', status: 200, body: { mode: 'CUSTOM' } });
  await openUnit(page, cloud);
  await button(page, 'Self-consumed Priority').tap();
  await page.getByRole('radio', { name: 'Charge/Discharge Schedule' }).tap();
  await button(page, 'Save').tap();
  await button(page, 'Add schedule').tap();
  await page.getByRole('checkbox', { name: 'Tuesday' }).tap();
  await button(page, 'Add: Charge').tap();
  // The wheels start at the current hour, and an hour later.
  for (const end of ['Start time', 'End time']) {
    await button(page, end).tap();
    await tapSliding(button(page, 'Confirm'));
  }
  await expect(button(page, 'Charge 15:00 - 16:00')).toBeVisible();
  await button(page, 'Save').tap();
  await expect(page.getByText('Tuesday', { exact: true })).toBeVisible();
  await button(page, 'Edit').tap();
  await page.getByRole('checkbox', { name: 'Wednesday' }).tap();
  await button(page, 'Save').tap();
  await expect(page.getByText('Tuesday, Wednesday')).toBeVisible();
  await button(page, 'Save').tap();
  await expect(page.getByText("Here is today's charge and discharge schedule.")).toBeVisible();
  await tapSliding(button(page, 'Confirm'));
  await expect(button(page, 'Charge/Discharge Schedule')).toBeVisible();

  await expect.poll(() => askUnit(page), { timeout: 20_000 }).toMatch(/^ELEC_COST 666/);
  // On Tuesday at the cabin the battery is idle at half past two and charges an hour later.
  await cloud.setClock(AFTERNOON + 17.5 * HOUR);
  expect(await askUnit(page)).toMatch(/1000$/);
  await cloud.setClock(AFTERNOON + 18.5 * HOUR);
  expect(await askUnit(page)).toMatch(/1001$/);
});

test('prevents planning while the stored week could not be read', async ({ page, cloud }) => {
  await cloud.plan({ method: 'GET', path: '*/ems/300101/strategy*', status: 500 });
  await openHouse(page, cloud, UNIT.houseId, 'Tea garden cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate((unit) => navigationRef.navigate('MicroStorageCDSetPage', unit), UNIT);
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(button(page, 'Add schedule')).toBeHidden();
  await button(page, 'Reload').tap();
  await expect(button(page, 'Add schedule')).toBeVisible();
  await button(page, 'Save').tap();
  await expect(page.getByText('Please add at least one schedule.')).toBeVisible();
});

test('offers no way to control the output whose data could not be read', async ({ page, cloud }) => {
  await openHouse(page, cloud, UNIT.houseId, 'Tea garden cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await cloud.plan({ path: '*/device-comm-info', status: 500 });
  await page.evaluate((unit) => navigationRef.navigate('MicroStorageACOutputPowerPage', unit), UNIT);
  const byMeter = page.getByRole('radio', { name: 'Based on Linked Meter' });
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(byMeter).toBeDisabled();
  await button(page, 'Retry').tap();
  await expect(byMeter).toBeEnabled();

  await cloud.plan({ method: 'GET', path: '*/ems/300101/strategy*', status: 500 });
  await page.getByRole('button', { name: 'Settings', exact: true }).tap();
  await expect(button(page, 'Next')).toBeDisabled();
  await button(page, 'Reload').tap();
  await button(page, 'Next').tap();
  await expect(page.getByText('Here is the estimated electricity demand for your home.')).toBeVisible();
});

test('leaves the portable mode once the unit reports that its knob was turned', async ({ page, cloud }) => {
  await cloud.turnKnob(UNIT.deviceId, true);
  await openUnit(page, cloud);
  await button(page, 'Outdoor Portable').tap();
  await page.getByRole('radio', { name: 'Self-consumed Priority' }).tap();
  await button(page, 'Save').tap();
  await button(page, 'Next').tap();
  await expect(page.getByText('Please ensure the knob operation is completed.')).toBeVisible();
  // Without an answer nobody knows about the knob.
  await cloud.plan({ path: '*/device/v2/detail', status: 500 });
  await tapSliding(button(page, 'Refresh'));
  await expect(page.getByRole('status')).toHaveText('Content request failed, please try again!');
  await cloud.turnKnob(UNIT.deviceId, false);
  await button(page, 'Next').tap();
  await expect(button(page, 'Self-consumed Priority')).toBeVisible();
  await expect.poll(() => askUnit(page), { timeout: 20_000 }).toMatch(/^PERSONAL_USE 666/);
});
