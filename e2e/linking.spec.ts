import { AFTERNOON } from '../tools/afternoon.mjs';
import { type Cloud, expect, openHouse, type openSignedIn, preparePhone, tapSliding, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];

const HOUSE = '1003';
const UNIT = {
  deviceId: 300101,
  deviceSn: 'GX4T28000417',
  deviceName: 'Living room',
  deviceType: 'MICRO_STORAGE_IN_ONE',
  brand: 131,
  gatewayId: 300105,
  parentId: 300105,
};
const [FRIDGE, LIGHTS, METER] = ['ZN4200031975', 'ZN4200031982', 'TRQ100056120'];
const RELATIONS = '*/device-comm-info';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

async function open(page: Page, cloud: Cloud, screen: string, params: object) {
  await openHouse(page, cloud, HOUSE, 'Tea garden cabin');
  await expect(page.getByRole('tab', { name: 'Device' })).toBeVisible();
  await page.evaluate(([name, asked]) => navigationRef.navigate(name, asked), [screen, params] as const);
}

/** Returns the lists of devices that the unit has received. */
async function findLinkLists(cloud: Cloud): Promise<string[][]> {
  const requests = await cloud.requests();
  const tasks = requests
    .filter(({ path }) => path.endsWith('/order-timing-task/save'))
    .flatMap(({ body }) => (body as { tasks: { sceneOrderRule: number; orderParams: string }[] }).tasks);
  return tasks
    .filter(({ sceneOrderRule }) => sceneOrderRule === 29)
    .map(({ orderParams }) => JSON.parse(orderParams).deviceList.map(({ sn }: { sn: string }) => sn));
}

test("unlinks one plug from a unit, only once the unit's other devices are known, and links it again", async ({
  page,
  cloud,
}) => {
  await open(page, cloud, 'MicroStorageSettingPage', { ...UNIT, houseId: HOUSE });
  await expect(page.getByText(METER)).toBeVisible();
  await cloud.plan({ path: RELATIONS, status: 500 });
  await button(page, 'Associated devices: Settings').tap();
  await button(page, 'Retry').first().waitFor();
  await expect(button(page, 'Next step')).toBeDisabled();
  await button(page, 'Retry').first().tap();

  await button(page, 'Remove').first().tap();
  await button(page, 'Next step').tap();
  await expect(page.getByText('Setup completed')).toBeVisible({ timeout: 20_000 });
  await page.getByTestId('back').last().tap();
  await button(page, 'Associate Device').tap();
  await button(page, 'Next step').tap();
  await expect(page.getByText('Setup completed')).toBeVisible({ timeout: 20_000 });
  expect(await findLinkLists(cloud)).toEqual([
    [LIGHTS, METER],
    [LIGHTS, METER, FRIDGE],
  ]);
  await button(page, 'Later').tap();
  await expect(page.getByText('Are the Home Energy Hub load power settings adjusted?')).toBeVisible();
});

test('two phones that change a unit at the same time both have their way', async ({ page, cloud, browser }, {
  project,
}) => {
  test.slow();
  const other = await (await browser.newContext({ ...project.use, baseURL: cloud.address })).newPage();
  await preparePhone(other);
  const phones = [page, other];
  for (const [i, phone] of phones.entries()) {
    await open(phone, cloud, 'DeviceLinkPreparePage', { parentDeviceInfo: UNIT });
    await button(phone, 'Remove').nth(i).tap();
  }
  for (const [i, phone] of phones.entries()) {
    await button(phone, 'Next step').tap();
    await expect.poll(() => findLinkLists(cloud)).toHaveLength(i + 1);
  }
  for (const phone of phones)
    await expect(phone.getByText('Setup completed')).toBeVisible({ timeout: 40_000 });
  expect((await findLinkLists(cloud)).at(-1)).toEqual([METER]);
  const told = (await cloud.requests()).findLast(({ path }) => path.endsWith('/device-comm-info/fix'));
  expect(told?.body).toMatchObject({ deviceList: [{ sn: METER }] });
});

test('a new unit takes a plug from another one only after a question', async ({ page, cloud }) => {
  await open(page, cloud, 'MicroStorageSettingPage', { ...UNIT, houseId: HOUSE });
  const unit = await page.evaluate(async () => {
    const call = async (method: string, path: string, body?: object) => {
      const Authorization = localStorage.getItem('secure.ACCESS_TOKEN') ?? '';
      const headers = { Authorization, 'Content-Type': 'application/json' };
      const answer = await fetch(`/api/oversea/maintain-s/${path}`, {
        method,
        headers,
        body: JSON.stringify(body),
      });
      return answer.json();
    };
    const registerItems = [{ autoDiscovery: true, sn: 'GX4T28099003', subDeviceIds: [], modelId: '' }];
    await call('POST', 'power/system/1003/v2/gateway', { registerItems, secret: 'Sunny123' });
    const devices = await call('GET', 'fast/device/NoDeviceType/1003/device-list?isNeedVirtualDevice=true');
    return devices.find(({ deviceSn }: { deviceSn: string }) => deviceSn === 'GX4T28099003');
  });
  await page.evaluate(
    (parentDeviceInfo) => navigationRef.navigate('DeviceLinkPreparePage', { parentDeviceInfo }),
    unit,
  );
  await button(page, 'Associate Device').first().tap({ timeout: 20_000 });
  await button(page, 'Next step').tap();
  await tapSliding(button(page, 'Remove').last());
  await expect(page.getByText('Association has been removed')).toBeVisible({ timeout: 20_000 });
  expect(await findLinkLists(cloud)).toEqual([[LIGHTS, METER]]);
  await tapSliding(button(page, 'OK'));
  await button(page, 'Next step').tap();
  await expect(page.getByText('Setup completed')).toBeVisible({ timeout: 20_000 });
  expect(await findLinkLists(cloud)).toEqual([[LIGHTS, METER], [FRIDGE]]);
});

test('says that the unit is offline, and that a search ends when people leave it', async ({
  page,
  cloud,
}) => {
  await cloud.disconnect(UNIT.deviceId);
  const childDeviceInfo = { deviceSn: FRIDGE, deviceType: 'SOCKET' };
  await open(page, cloud, 'DeviceLinkPreparePage', { childDeviceInfo });
  await page.getByRole('radio', { name: /Living room/ }).tap();
  await button(page, 'Next step').tap();
  await expect(page.getByText('Living room: Offline')).toBeVisible({ timeout: 20_000 });
  await page.getByTestId('back').last().tap();
  await button(page, 'Next step').tap();
  await expect(page.getByText('Configuring...')).toBeVisible();
  await page.getByTestId('back').last().tap();
  await expect(page.getByText('Your earlier request did not go through')).toBeVisible();
});

test('says after hours without an answer that nobody knows, and sends nothing again', async ({
  page,
  cloud,
}) => {
  await page.clock.install({ time: AFTERNOON });
  await open(page, cloud, 'DeviceLinkPreparePage', { parentDeviceInfo: UNIT });
  await button(page, 'Remove').first().tap();
  await cloud.plan({ path: '*/order-timing-task/get-by-ids', status: 200, body: [], times: 99 });
  await button(page, 'Next step').tap();
  await expect.poll(() => findLinkLists(cloud)).toHaveLength(1);
  await page.clock.fastForward('03:00:00');
  await expect(async () => {
    await page.clock.fastForward(20_000);
    await expect(page.getByText('It may have worked anyway')).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(await findLinkLists(cloud)).toHaveLength(1);
});

test('links a plug to a full unit in place of another one', async ({ page, cloud }) => {
  const commList = Array.from({ length: 10 }, (_, i) => ({
    deviceId: 400000 + i,
    deviceName: 'SOCKET',
    sn: `PLUG${i}`,
    productId: '28_F00C4_52',
  }));
  const body = { data: [{ id: UNIT.deviceId, commList }] };
  await cloud.plan({ path: RELATIONS, status: 200, body, times: 9 });
  // The device was just set up, so only its serial number is known.
  const childDeviceInfo = { deviceSn: FRIDGE, deviceType: 'SOCKET' };
  await open(page, cloud, 'DeviceLinkPreparePage', { childDeviceInfo });
  await page.getByRole('radio', { name: /Living room/ }).tap();
  await button(page, 'Next step').tap();
  await expect(button(page, 'Replace')).toBeDisabled();
  await page.getByRole('radio', { name: /PLUG3/ }).tap();
  await tapSliding(button(page, 'Replace'));
  const staying = commList.map(({ sn }) => sn).filter((sn) => sn !== 'PLUG3');
  await expect.poll(() => findLinkLists(cloud), { timeout: 30_000 }).toEqual([[...staying, FRIDGE]]);
});
