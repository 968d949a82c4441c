import type { Locator, Page } from '@playwright/test';
import { type Cloud, doubleTap, expect, openHouse, tapUntil, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/** Grey: places without a device. */
const freePlaces = (page: Page) => page.locator('div[style*="rgb(189, 191, 195)"]');

/** Touches the canvas itself, whatever is drawn on top. */
async function touch(page: Page, place: Locator) {
  await expect(place).toBeVisible();
  const { x, y, width, height } = (await place.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}

interface Way {
  right?: number;
  down?: number;
  /** Milliseconds that the finger rests before it moves. */
  hold?: number;
  end?: 'touchEnd' | 'touchCancel';
}

/** Swipes with one finger from the middle of a place. */
async function swipe(page: Page, place: Locator, { right = 0, down = 0, hold = 0, end = 'touchEnd' }: Way) {
  await expect(place).toBeVisible();
  const box = (await place.boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  const finger = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', part?: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: part === undefined ? [] : [{ x: x + right * part, y: y + down * part }],
    });
  await send('touchStart', 0);
  await page.waitForTimeout(hold);
  for (let step = 1; step <= 8; step += 1) await send('touchMove', step / 8);
  // Otherwise the plan would slide on, and the next touch would only stop it.
  await page.waitForTimeout(100);
  await send(end);
}
/** Longer than a finger has to rest, so that a slow machine keeps up. */
const HOLD = 1200;

async function openLayout(page: Page, cloud: Cloud) {
  await openHouse(page, cloud, '1001', 'Lindenweg 12');
  await button(page, 'Menu: Lindenweg 12').tap();
  await page.getByText('System Layout', { exact: true }).tap();
}

async function add(page: Page, what: string) {
  await button(page, 'Add').tap();
  await page.getByRole('menuitem', { name: what, exact: true }).tap();
}

async function bind(page: Page, sn: string, row: RegExp) {
  await button(page, 'Bind').tap();
  const field = page.getByPlaceholder('Enter device SN');
  await field.fill(sn);
  await field.press('Enter');
  const device = page.getByRole('radio', { name: row });
  await device.tap();
  // Tapping it again changes nothing.
  await device.tap();
  await expect(device).toBeChecked();
  await button(page, 'OK').tap();
}

/** Returns the body of the last save of this kind. */
async function findSent(cloud: Cloud, kind: 'physical' | 'electric', houseId = '1001') {
  const path = `/maintain-s/station/layout/${kind}/info/${houseId}`;
  const sent = (await cloud.requests()).filter((each) => each.method === 'POST' && each.path.endsWith(path));
  return { count: sent.length, body: sent.at(-1)?.body };
}

test('draws a roof by hand, saves it despite a failure, and shows it again as it was drawn', async ({
  page,
  cloud,
}) => {
  test.slow();
  await openLayout(page, cloud);
  await page.getByText('Manually create').tap();
  await button(page, 'Skip').tap();

  await add(page, 'Component');
  await page.getByPlaceholder('Please enter the number of rows').fill('1');
  await page.getByPlaceholder('Please enter the number of columns').fill('2');
  await button(page, 'Tilt angle +1°').tap();
  await button(page, 'Save').tap();
  await expect(freePlaces(page)).toHaveCount(2);
  await touch(page, freePlaces(page).first());
  await bind(page, '2405220731', /^PV2/);
  await expect(page.getByText(/^0731/)).toHaveCount(1);

  await add(page, 'Micro inverter');
  await bind(page, '0731', /Garage/);
  await button(page, 'Electrical connection').tap();
  await touch(page, page.getByText(/^0731$/));
  await touch(page, page.getByText(/^0731\s*PV2$/));

  await cloud.plan({
    method: 'POST',
    path: '/maintain-s/station/layout/electric/info/1001',
    status: 500,
  });
  await button(page, 'Save').tap();
  await expect(page.getByText('the electrical connections have not')).toBeVisible();
  await button(page, 'Retry').tap();
  await expect(page.getByText('Save successful')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();

  const plan = await findSent(cloud, 'physical');
  expect(plan.count).toBe(1);
  const groups = [
    {
      id: null,
      groupType: 'MODULE',
      rowNum: 1,
      columnNum: 2,
      installationTiltAngle: 1,
      physicalLayoutItemList: [{ deviceId: 1001022, bindFlag: 1 }, { bindFlag: 0 }],
    },
    { groupType: 'PARENT', physicalLayoutItemList: [{ deviceId: 100102, deviceType: 'MICRO_INVERTER' }] },
  ];
  expect(plan.body).toMatchObject({ deviceLayoutGroupSaveList: groups });
  const wiring = await findSent(cloud, 'electric');
  const wire = { parentPhysicalLayoutItemId: expect.any(Number), physicalLayoutItemId: expect.any(Number) };
  expect(wiring.body).toMatchObject({ electricLayoutGroupItemSaveList: [[wire]] });

  // The stored plan is the drawn one, and leaving it unchanged needs no confirmation.
  await expect(page.getByText(/^0731\s*PV2$/)).toBeVisible();
  await button(page, 'Back').tap();
  await page.getByRole('button', { name: 'Edit layout' }).tap();
  await touch(page, page.getByText(/^0731\s*PV2$/));
  await button(page, 'Edit').tap();
  await expect(page.getByText('1°', { exact: true })).toBeVisible();
  await button(page, 'Back').last().tap();

  // Unsaved edits are only discarded after a confirmation.
  await button(page, 'Delete').tap();
  await button(page, 'OK').tap();
  await expect(page.getByText(/^0731\s*PV2$/)).toBeHidden();
  await button(page, 'Back').last().tap();
  await expect(page.getByText('Unsaved changes, confirm to discard?')).toBeVisible();
  await tapUntil(button(page, 'OK'), page.getByRole('button', { name: 'Edit layout' }));
});

test('swipes move the view; only a selected group that a finger holds moves by itself', async ({
  page,
  cloud,
}) => {
  await openHouse(page, cloud, '1002', 'Wattle Creek');
  await button(page, 'Menu: Wattle Creek').tap();
  await page.getByText('System Layout', { exact: true }).tap();
  await page.getByRole('button', { name: 'Edit layout' }).tap();
  await button(page, 'Skip').tap();
  const module = (name: string) => page.getByText(new RegExp(`^0011\\s*${name}$`));
  const hint = page.getByText('To move it, hold it and drag.');
  const findWay = async () => {
    const [one, other] = [
      await module('PV47').boundingBox(),
      await page.getByText('0011', { exact: true }).boundingBox(),
    ];
    return [one!.x - other!.x, one!.y - other!.y].map(Math.round);
  };
  const drawn = await findWay();

  // A selected module keeps its group in place, however long the finger rests.
  await touch(page, module('PV47'));
  await expect(hint).toBeVisible();
  await touch(page, module('PV47'));
  await expect(hint).toBeHidden();
  await swipe(page, module('PV47'), { down: -60 });
  await swipe(page, module('PV47'), { down: 60, hold: HOLD });
  await expect.poll(findWay).toEqual(drawn);

  // A call interrupts the finger while it carries the group.
  await touch(page, module('PV47'));
  await expect(hint).toBeVisible();
  await swipe(page, module('PV47'), { right: 90, hold: HOLD, end: 'touchCancel' });
  await expect.poll(findWay).toEqual(drawn);
  await expect(button(page, 'Save')).toBeDisabled();

  await swipe(page, module('PV47'), { right: 90, hold: HOLD });
  await expect(button(page, 'Save')).toBeEnabled();
  expect(await findWay()).not.toEqual(drawn);

  // The view moves on to what is left, and stays there.
  await button(page, 'Delete').tap();
  await button(page, 'OK').tap();
  await button(page, 'Save').tap();
  await expect(page.getByText('Save successful')).toBeVisible();
  await expect(page.getByText(/^001[23]\s*PV\d+$/).first()).toBeInViewport();
});

test('the second half of a double tap does nothing to what has come under the finger', async ({
  page,
  cloud,
}) => {
  await openLayout(page, cloud);
  await page.getByText('Manually create').tap();
  await button(page, 'Skip').tap();
  await doubleTap(page, button(page, 'Add'));
  await page.getByRole('menuitem', { name: 'Micro inverter', exact: true }).tap();
  await button(page, 'Bind').tap();
  await page.getByRole('radio', { name: /Garage/ }).tap();
  // "Bind" lies below this button.
  await doubleTap(page, button(page, 'OK'));
  await button(page, 'Delete').tap();
  await expect(page.getByText('Confirm to delete?')).toBeVisible();
});

test('a plan that is saved late shows on the roof, and nobody is asked to discard it', async ({
  page,
  cloud,
}) => {
  await openLayout(page, cloud);
  await page.getByText('Auto-create').tap();
  await button(page, 'Edit').tap();
  await button(page, 'Skip').tap();
  const path = '/maintain-s/station/layout/physical/info/1001';
  await cloud.plan({ method: 'POST', path, delay: 12_000 });
  await button(page, 'Save').tap();
  await button(page, 'Stop waiting').tap();
  await button(page, 'Back').last().tap();
  await expect(page.getByText('Manually create')).toBeVisible();
  await expect(button(page, 'Edit layout')).toBeVisible();
});

test('never opens half a plan, because saving it would delete the rest', async ({ page, cloud }) => {
  await cloud.plan({ path: '/maintain-s/station/layout/electric/info/1001', status: 500 });
  await openLayout(page, cloud);
  await page.getByText('Manually create').tap();
  await button(page, 'Reload').tap();
  await button(page, 'Skip').tap();
  await expect(button(page, 'Add')).toBeVisible();
});

test('creates a plan by itself, and stores it once however slow and unreliable the network is', async ({
  page,
  cloud,
}) => {
  test.slow();
  const path = '/maintain-s/station/layout';
  const remove = async (place: RegExp) => {
    await touch(page, page.getByText(place));
    await button(page, 'Delete').tap();
    await button(page, 'OK').tap();
    await expect(page.getByText(place)).toBeHidden();
  };
  await cloud.plan({ path: `${path}/device/relation/1001`, status: 500 });
  await openLayout(page, cloud);
  await page.getByText('Auto-create').tap();
  await button(page, 'Reload').tap();
  await button(page, 'Edit').tap();
  await button(page, 'Skip').tap();
  // The plan is not stored yet.
  await expect(button(page, 'Save')).toBeEnabled();
  await button(page, 'Back').last().tap();
  await expect(page.getByText('Unsaved changes, confirm to discard?')).toBeVisible();
  await button(page, 'Cancel').tap();
  await remove(/^0731\s*PV1$/);

  // A label stays on its module when the module moves.
  const module = page.getByText(/^0731\s*PV2$/);
  await touch(page, module);
  await swipe(page, module, { down: 160, hold: HOLD });
  await touch(page, module);
  await expect(button(page, 'Bind')).toBeEnabled();

  // People who stop waiting can continue drawing, and lose nothing of it.
  await cloud.plan({ method: 'POST', path: `${path}/physical/info/1001`, delay: 12_000 });
  await button(page, 'Save').tap();
  await button(page, 'Stop waiting').tap();
  await remove(/^0118$/);
  await expect(page.getByText('Your earlier request has gone through after all')).toBeVisible();
  await expect(page.getByText(/^0118$/)).toBeHidden();

  // A lost answer is looked up.
  await cloud.plan({ method: 'POST', path: `${path}/physical/info/1001`, isLost: true });
  await button(page, 'Save').tap();
  await expect(page.getByText('Save successful')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(page.getByText(/^0731\s*PV2$/)).toBeVisible();
  await expect(page.getByText(/^0118$/)).toBeHidden();
  const { count, body } = await findSent(cloud, 'physical');
  expect(count).toBe(2);
  const group = { id: expect.any(Number) };
  expect(body).toMatchObject({ deviceLayoutGroupSaveList: [group, group] });
});

test('assigns devices that the drawings have missed, and replaces the stored plan only when asked to', async ({
  page,
  cloud,
}) => {
  test.slow();
  const place = { id: 0, target: null, deviceType: 'OPTIMIZER', yaxisIndex: 1 };
  const known = { isPlace: true, isBound: true, deviceId: 301002, deviceSn: '34100215838' };
  const group = {
    groupType: 'MODULE',
    installationDirection: 'VERTICAL',
    installationAzimuthAngle: 0,
    installationTiltAngle: 0,
    rowNum: 1,
    columnNum: 2,
    xaxisIndex: 0,
    yaxisIndex: 0,
    physicalLayoutItemInfoList: [
      { ...place, ...known, xaxisIndex: 1 },
      { ...place, isPlace: false, isBound: false, deviceId: null, deviceSn: null, xaxisIndex: 2 },
    ],
  };
  const layout = { id: 0, lastModifiedDate: null, deviceLayoutGroupInfoList: [group] };
  await openHouse(page, cloud, '1002', 'Wattle Creek');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate((params) => navigationRef.navigate('SystemLayoutPreviewByPic', params), {
    plantId: '1002',
    layout,
  });
  await page.getByRole('link', { name: 'Click here' }).tap();
  await expect(button(page, 'Save')).toBeEnabled();
  const gap = page.getByText('+', { exact: true });
  await swipe(page, gap, { down: 90, hold: HOLD });
  await touch(page, gap);
  const module = (name: RegExp) => page.getByRole('radio', { name });
  await module(/^PV5\b/)
    .first()
    .tap();
  await expect(module(/34100215838/)).toHaveCount(0);
  await button(page, 'OK').tap();
  await expect(page.getByText(/^0011\s*PV5$/)).toBeVisible();
  await button(page, 'Back').last().tap();
  await expect(page.getByText('Unsaved changes, confirm to discard?')).toBeVisible();
  await button(page, 'Cancel').tap();

  await button(page, 'Save').tap();
  await expect(page.getByText('Overwrite?')).toBeVisible();
  await button(page, 'Cancel').last().tap();
  expect((await findSent(cloud, 'physical', '1002')).count).toBe(0);
  // Whoever has not waited confirms what was sent, not what the drawings have shown.
  const path = '/maintain-s/station/layout/physical/info/1002';
  await cloud.plan({ method: 'POST', path, delay: 12_000 });
  await tapUntil(button(page, 'Save'), button(page, 'OK'));
  await button(page, 'OK').tap();
  await button(page, 'Stop waiting').tap();
  await button(page, 'Back').last().tap();
  await button(page, 'Confirm').tap();
  await expect(page.getByRole('button', { name: 'Edit layout' })).toBeVisible();
  const physicalLayoutItemList = [{ deviceId: 301002 }, { deviceId: 301005 }];
  expect((await findSent(cloud, 'physical', '1002')).body).toMatchObject({
    id: 7001,
    deviceLayoutGroupSaveList: [{ id: null, xaxisIndex: 0, yaxisIndex: 0, physicalLayoutItemList }],
  });
});
