import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { withFailureTold } from '@/net/client';
import type { RootState } from '@/store/state';
import { startApp } from '../../../demo-cloud/testApp';
import { fetchProtocolDetail } from './consent/api.unused';
import { watchDeviceEffect } from './effects';
import { getMonitorDeviceTypeList, getPlantDeviceTypeList } from './list/api.unused';
import { markConnecting } from './list/connecting';
import * as search from './list/deviceSearch.unused';
import { checkPlantHasMeterUnconfigured } from './meter/api.unused';
import { DeviceType } from './model/deviceTypes';

let app: Awaited<ReturnType<typeof startApp>>;
const toasts: unknown[] = [];
const alerts: unknown[] = [];

beforeAll(async () => {
  watchDeviceEffect();
  app = await startApp();
  await app.enter('demo@example.com');
  hudRef.current = {
    startLoading() {},
    stopLoading() {},
    showToast: (text: unknown) => toasts.push(text),
    showNetAlert: (alert: unknown) => alerts.push(alert),
  } as unknown as Hud;
});
afterAll(() => app.close());
beforeEach(() => {
  for (const list of [toasts, alerts]) list.length = 0;
  app.takeRequests();
});
const takePaths = () => app.takeRequests().map(({ path }) => path);

// Devices of the demo cloud: an inverter, a logger and a meter, and a battery unit with its own meter.
const [HOUSE, INVERTER, LOGGER, METER] = [1001, 100101, 100105, 100104];
const [CABIN, UNIT, CABIN_METER, CABIN_LOGGER] = [1003, 300101, 300104, 300105];
const GATEWAYS = [{ deviceId: LOGGER }, { deviceId: 100112 }];
const day = { year: 2026, month: 3, day: 14, timezone: 'Europe/Berlin' };
const unit = { deviceId: UNIT, houseId: CABIN };
const document = { deviceTypeKey: 'MICRO_STORAGE_IN_ONE', deviceSn: 'GX4T28000417', houseId: CABIN };
const some = expect.anything();
const any = expect.objectContaining;
const page = (...ids: number[]) => ({
  data: expect.arrayContaining(ids.map((deviceId) => any({ deviceId }))),
});

test.each([
  [EffectActions.REQUEST_DEVICE_HOME_INFO, { houseId: HOUSE, deviceId: INVERTER }, { serverTime: some }],
  [
    EffectActions.REQUEST_DEVICE_HOME_INFO,
    { houseId: HOUSE, deviceId: METER, deviceType: 5 },
    { featureData: expect.stringContaining('Pt1') },
  ],
  [EffectActions.REQUEST_DEVICE_DETAIL_INFO, { houseId: HOUSE, deviceId: INVERTER }, { type: 'INVERTER' }],
  [EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2, unit, { realStatus: { data: some } }],
  [
    EffectActions.REQUEST_BATCH_DEVICE_DETAIL_LIST,
    { houseId: CABIN, deviceIds: [UNIT, CABIN_METER] },
    [{ type: 'MICRO_STORAGE_IN_ONE' }, { type: 'METER' }],
  ],
  [EffectActions.REQUEST_DEVICE_COMM_INFO, { deviceId: LOGGER }, { parentDevice: { deviceId: LOGGER } }],
  [
    EffectActions.REQUEST_DEVICE_MORE_INFO,
    { deviceId: INVERTER, productKey: '0_5411_1', gatewaySn: '1789304417' },
    { deviceCodeInfo: { supportControl: true }, deviceConfigInfo: { model: 'LSW-5' } },
  ],
  [EffectActions.REQUEST_DEVICE_QUICK_REFRESH_STATUS, { deviceId: INVERTER }, { status: some }],
  [
    EffectActions.REQUEST_CHECK_DEVICE_CONTROL,
    { deviceId: INVERTER, productKey: '0_5411_1' },
    { supportControl: true },
  ],
  [
    EffectActions.REQUEST_CHECK_DEVICE_LIST_CONTROL,
    { deviceIdList: [INVERTER, METER], productIdList: ['0_5411_1'] },
    { [INVERTER]: true, [METER]: false },
  ],
  [
    EffectActions.REQUEST_CHECK_DEVICE_LIST_CONTROL,
    { productIdList: ['0_5411_1', '0_1805_18'] },
    { '0_5411_1': true, '0_1805_18': false },
  ],
  [
    EffectActions.REQUEST_CHECK_DEVICE_LIST_CONTROL,
    { devicePrductIdList: [INVERTER, METER] },
    { [INVERTER]: true, [METER]: false },
  ],
  [EffectActions.REQUEST_DEVICE_ORIGINAL_INFO, { deviceId: INVERTER }, { data: { APo_t1: some } }],
  [
    EffectActions.REQUEST_MODULE_LIST_4_MICRO_INVERTER,
    { houseId: HOUSE, deviceId: 100102 },
    [{ deviceType: 16 }, { deviceType: 16 }],
  ],
  [
    EffectActions.REQUEST_DEVICE_LIST_FAST_SIMPLE,
    { houseId: HOUSE },
    expect.arrayContaining([any({ deviceId: INVERTER }), any({ deviceId: METER })]),
  ],
  [EffectActions.REQUEST_DEVICE_LIST_FAST_SIMPLE, { houseId: HOUSE, deviceType: 18 }, GATEWAYS],
  [EffectActions.REQUEST_CHECK_DEVICE_SN, { deviceSn: '1790001212' }, true],
  [
    EffectActions.REQUEST_CHECK_DEVICE_VALID_BY_SN,
    { deviceSn: '1790001212', deviceType: 18, deviceBrand: 131, deviceModel: 'LSG-3' },
    false,
  ],
  [
    EffectActions.REQUEST_CHECK_DEVICE_VALID_BY_SN,
    { deviceSn: '1790001212', deviceType: 18, deviceBrand: 1, deviceModel: 'LSG-3' },
    true,
  ],
  [EffectActions.REQUEST_DEVICE_BRAND_LIST, { name: 'brim' }, [{ id: 131 }]],
  [EffectActions.REQUEST_EDIT_DEVICE_NAME, { houseId: HOUSE, deviceId: INVERTER, name: 'East' }, some],
  [EffectActions.REQUEST_GET_DEVICE_INFO_HL, { deviceSn: 'ZN4200099001' }, [{ brandId: 131 }]],
  [
    EffectActions.REQUEST_DEVICE_CONFIG_INFO,
    { deviceSn: '1789304417', childDeviceSn: '1789304417' },
    { communicationMode: '1,2', autoDiscoveryInfo: some, childAutoDiscoveryInfo: some },
  ],
  [EffectActions.REQUEST_CHECK_DEVICE_PASSWORD, { deviceSn: '1790000202', devicePassword: 'Sunny123' }, true],
  [
    EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE,
    { deviceSn: '1790000404', latitude: 52.5, longitude: 13.4 },
    { isSupportInArea: false },
  ],
  [EffectActions.REQUEST_DEVICE_SERVER_TIMESTAMP, {}, expect.any(Number)],
  [EffectActions.REQUEST_DEVICE_LAST_FRAME, { deviceSnList: ['1789304417'] }, [{ timestamp: some }]],
  [
    EffectActions.REQUEST_METER_CONFIG_INFO,
    { houseId: HOUSE, deviceId: METER },
    { ctType: { count: 3 }, configuration: some },
  ],
  [EffectActions.REQUEST_METER_CONFIGURED_INFO, { houseId: HOUSE, deviceId: METER }, { isCofigured: true }],
  [EffectActions.REQUEST_METER_CONFIGURED_STATE, { houseId: HOUSE, deviceId: METER }, { isConfiged: true }],
  [
    EffectActions.REQUEST_BATCH_METER_CONFIGURED_INFO,
    { houseId: HOUSE, deviceIds: [METER] },
    [{ deviceId: METER, ct1: some }],
  ],
  [EffectActions.REQUEST_DEVICE_LINKED_INFO, { deviceIdList: [UNIT] }, { data: [{ commList: some }] }],
  [
    EffectActions.REQUEST_DEVICE_PARTS_CONFIG,
    { ...unit, productId: '28_4848_48' },
    { isOn: expect.any(Boolean) },
  ],
  [
    EffectActions.REQUEST_DEVICE_MODEL_BRAND_INFO,
    { deviceSn: 'GX4T28000417' },
    { deviceBrand: 131, deviceType: DeviceType.MICRO_STORAGE_IN_ONE },
  ],
  [
    EffectActions.REQUEST_DEVICE_FLOW_INFO,
    { deviceSn: '1789304417', deviceId: LOGGER },
    { residualFlow: some },
  ],
  [EffectActions.REQUEST_DEVICE_PROTOCOL_AGREE_RESULT, document, { isAgreed: expect.any(Boolean) }],
  [EffectActions.REQUEST_DEVICE_PROTOCOL_LIST, { ...document, colorMode: '1' }, [{ title: some }]],
  [EffectActions.REQUEST_DEVICE_AGREE_PROTOCOL, { ...document, protocolIdList: [1] }, some],
  [EffectActions.REQUEST_DEVICE_REVOKE_PROTOCOL, { ...document, protocolIdList: [1] }, some],
  [
    EffectActions.REQUEST_DEVICE_CHART_PARAM_LIST,
    { deviceId: INVERTER, productId: '0_5411_1' },
    expect.arrayContaining([any({ storageName: 'APo_t1', unit: 'W' })]),
  ],
  [
    EffectActions.REQUEST_DEVICE_HOME_CHART,
    {
      ...day,
      deviceId: INVERTER,
      period: PeriodType.Day,
      parameterList: [{ key: 'APo_t1' }],
      parameterKeyList: ['APo_t1', 'Et_ge0'],
    },
    { APo_t1: { max: some } },
  ],
  [
    EffectActions.REQUEST_DEVICE_CHART,
    { ...day, deviceId: INVERTER, period: PeriodType.Day, parameterKeyList: ['APo_t1', 'Et_ge0'] },
    { APo_t1: some, Et_ge0: some },
  ],
  ...[PeriodType.Week, PeriodType.Month, PeriodType.Year, PeriodType.Total].map(
    (period) =>
      [
        EffectActions.REQUEST_DEVICE_CHART,
        { ...day, deviceId: INVERTER, period, parameterKeyList: ['generation'] },
        { generation: { datas: expect.arrayContaining([any({ y: some })]) } },
      ] as const,
  ),
  [
    EffectActions.REQUEST_MS_DEVICE_CHART,
    { ...day, deviceId: UNIT, period: PeriodType.Day, parameterList: ['6002'] },
    { 6002: { datas: some } },
  ],
  ...[PeriodType.Week, PeriodType.Month, PeriodType.Year].map(
    (period) =>
      [
        EffectActions.REQUEST_MICRO_STORAGE_CHART,
        { ...day, ...unit, period, parameterList: ['1502'], incomeParameterList: ['income'] },
        { other: some, income: { unit: 'CNY' } },
      ] as const,
  ),
  [
    EffectActions.REQUEST_DEVICE_FIRMWARE_VERSION,
    { deviceIdList: [UNIT, CABIN_LOGGER, null] },
    { [UNIT]: some, [CABIN_LOGGER]: some },
  ],
  [EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE_STATE, { deviceId: UNIT }, { state: some }],
  [EffectActions.REQUEST_DEVICE_MULTI_FIRMWARE_UPGRADE_STATE, { deviceIdList: [UNIT] }, { [UNIT]: some }],
  [EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE, { deviceId: UNIT, categoryId: 1, versionId: 1 }, some],
] as const)('%s %j', async (type, payload, data) => {
  const answer = await app.ask(type, payload as never);
  expect(app.takeRequests().flatMap(({ path, problem }) => (problem ? [`${path}: ${problem}`] : []))).toEqual(
    [],
  );
  expect(answer).toMatchObject({ isSuccess: true, data });
});

test.each([
  ['types in a house', () => getPlantDeviceTypeList({ houseId: HOUSE }), expect.arrayContaining([1, 5, 18])],
  ['types in all houses', () => getMonitorDeviceTypeList(), expect.arrayContaining([1, 48])],
  [
    'inverters of a house',
    () => search.getPlantInverterList({ houseId: HOUSE, deviceStatus: 1 }),
    page(INVERTER),
  ],
  ['meters by number', () => search.getPlantMeterList({ houseId: HOUSE, keyword: 'none' }), { total: 0 }],
  ['loggers of a house', () => search.getPlantLoggerList({ houseId: HOUSE }), page(LOGGER)],
  ['meters of all houses', () => search.getMonitorDeviceList({ deviceType: 5 }), page(METER, CABIN_METER)],
  [
    'what a search in a house finds',
    () => search.getAllPlantDeviceList({ houseId: CABIN, deviceType: 48, size: 5 }),
    page(UNIT),
  ],
  [
    'all about a device',
    () => search.getPlantDeviceDetail({ houseId: HOUSE, deviceId: INVERTER }),
    { deviceId: INVERTER, type: 'INVERTER' },
  ],
  ['gateways', () => search.getPlantGatewayList({ houseId: HOUSE }), GATEWAYS],
  [
    'what hangs on what',
    () => search.getPlantDeviceStructure({ houseId: HOUSE }),
    expect.arrayContaining([any({ deviceId: LOGGER, childList: expect.arrayContaining([some]) })]),
  ],
  [
    'what reports through a gateway',
    () => search.getDeviceListInGateway({ gatewaySn: '1789304417' }),
    page(INVERTER),
  ],
  [
    'that devices have joined',
    () => search.addChildDevice2Plant({ houseId: HOUSE, subDeviceIds: [INVERTER] }),
    some,
  ],
  [
    'what an agreement says',
    () => fetchProtocolDetail({ protocolId: 601, sceneCode: 'DEVICE_AUTH' }),
    { content: expect.stringContaining('measured values') },
  ],
  ['that all meters are set up', () => checkPlantHasMeterUnconfigured({ houseId: HOUSE }), false],
])('tells %s', async (_, ask, data) => {
  expect(await ask()).toMatchObject({ isSuccess: true, data });
});

test.each([
  EffectActions.REQUEST_CHECK_DEVICE_LIST_CONTROL,
  EffectActions.REQUEST_CHECK_DEVICE_SN,
  EffectActions.REQUEST_CHECK_DEVICE_VALID_BY_SN,
] as const)('%s asks nothing about no device', async (type) => {
  expect(await app.ask(type, {})).toMatchObject({ isSuccess: false });
  expect(takePaths()).toEqual([]);
});

test('lists all devices even if their rights and models are unknown', async () => {
  const ask = () => app.ask(EffectActions.REQUEST_DEVICE_LIST, { houseId: HOUSE, needControlInfo: true });
  const complete = await ask();
  expect(complete).toMatchObject({
    data: {
      deviceList: expect.arrayContaining([
        any({ deviceId: INVERTER, model: 'H10-3P', supportControl: true }),
      ]),
    },
  });
  app.plan('*/check-auth', { status: 500 });
  app.plan('*/batch-device', { status: 200, body: '<html>' });
  const bare = await ask();
  expect(bare).toMatchObject({ isSuccess: true, data: { supportControlInfo: null } });
  expect(bare.isSuccess && bare.data.deviceModelInfo).toEqual({});
  const countOf = (answer: typeof bare) => answer.isSuccess && answer.data.deviceList.length;
  expect(countOf(bare)).toBe(countOf(complete));

  app.takeRequests();
  expect(await app.ask(EffectActions.REQUEST_DEVICE_LIST, { houseId: null })).toMatchObject({
    isSuccess: false,
  });
  expect(takePaths()).toEqual([]);
});

test('shows a device without the time of the service, and says if the network has failed', async () => {
  const ask = () => app.ask(EffectActions.REQUEST_DEVICE_HOME_INFO, { houseId: HOUSE, deviceId: INVERTER });
  app.plan('*/current-timestamp', { status: 500 });
  expect(await ask()).toMatchObject({ isSuccess: true, data: { serverTime: null } });
  app.plan('*/v3/detail', { status: 500 });
  expect(await ask()).toMatchObject({ isSuccess: false });
  expect(alerts).toEqual([]);
});

const add = '*/power/system/*/v2/gateway';
const check = '*/device/gateway/post/*';
test.each([
  ['known to another user', '1790000303', {}, {}, { addedByOther: true }],
  ['already here', '1789304417', {}, {}, { existedInPlant: true }],
  ['unknown', '1234567890', {}, {}, { deviceNotExist: true }],
  ['no serial number', 'x', {}, {}, { deviceSnInvalid: true }],
  ['with a password', '1790000202', {}, {}, { needCheckPassword: true }],
  ['with a wrong password', '1790000202', { devicePassword: 'x' }, {}, { needCheckPassword: true }],
  ['for humans', '1790000505', {}, {}, { needCheckAwsc: true }],
  ['from elsewhere', '1790000404', {}, {}, { notSupportInArea: true }],
  [
    'with a secret',
    'A',
    { isCheckDeviceCanAdd: false },
    { [add]: 'SECRET_ERROR' },
    { needCheckPassword: true },
  ],
  [
    'unknown at last',
    'A',
    { isCheckDeviceCanAdd: false },
    { [add]: 'BIND_GATEWAY_FAILED1' },
    { deviceNotExist: true },
  ],
  ['without a letter or digit', '..', {}, {}, { deviceSnInvalid: true }],
  ['whose label is forged', 'A/../B', {}, {}, { deviceSnInvalid: true }],
  ['without a serial number', '', {}, {}, { deviceSnInvalid: true }],
])('refuses a device %s once, without a toast', async (_, deviceSn, rest, refusals, objection) => {
  for (const [path, code] of Object.entries(refusals)) app.plan(path, { status: 412, body: { code } });
  const answer = await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2, {
    houseId: HOUSE,
    deviceSn,
    ...rest,
  });
  expect(answer).toEqual({ isSuccess: false, data: { deviceSn, deviceId: null, ...objection } });
  expect(toasts).toEqual([]);
});

test.each([
  ['device', 1, check, { status: 500 }],
  ['password', 2, '*/certification/verify', { status: 500 }],
  // Nothing can have been added, and only the last one has to do with people's network.
  ['device', 1, check, { status: 504 }],
  ['password', 2, '*/certification/verify', { isLost: true }],
])('a failed check of the %s refuses the device without naming a reason', async (_, requests, path, plan) => {
  app.plan(path, plan);
  const device = { houseId: HOUSE, deviceSn: '1790000202', devicePassword: 'Sunny123' };
  const answer = await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2, {
    ...device,
    ...withFailureTold,
  });
  expect(answer).toEqual({ isSuccess: false, data: { deviceSn: device.deviceSn, deviceId: null } });
  expect([toasts.length, alerts.length]).toEqual('isLost' in plan ? [0, 1] : [1, 0]);
  expect(takePaths()).toHaveLength(requests);
});

test('a device whose password is proven cannot have been added either if its check got lost', async () => {
  app.plan('*/device/gateway/*', { isLost: true });
  const device = { houseId: HOUSE, deviceSn: '1790000202' };
  const answer = await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, device);
  expect(answer).toEqual({ isSuccess: false, data: { deviceSn: device.deviceSn, deviceId: null } });
});

test('adds a device with its password, and removes it', async () => {
  const device = {
    houseId: HOUSE,
    deviceSn: '1790000202',
    devicePassword: 'Sunny123',
    childDeviceType: DeviceType.COLLECTOR,
  };
  expect(await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2, device)).toMatchObject({
    isSuccess: true,
    data: { deviceSn: '1790000202', deviceId: null, devicePassword: 'Sunny123' },
  });
  const sent = app.takeRequests();
  expect(sent.map(({ problem }) => problem)).toEqual([undefined, undefined, undefined]);
  expect(sent.at(-1)).toMatchObject({ query: { deviceType: '18' }, body: { secret: 'Sunny123' } });

  const added = { houseId: HOUSE, deviceSn: '1790000101' };
  expect(await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, added)).toMatchObject({ isSuccess: true });
  expect(await app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, added)).toMatchObject({
    isSuccess: false,
    data: { existedInPlant: true },
  });
  app.takeRequests();
  const removal = { houseId: CABIN, deviceIds: [CABIN_METER, UNIT], isUseHL: true };
  expect(await app.ask(EffectActions.REQUEST_DELETE_DEVICE_FROM_HOUSE, removal)).toMatchObject({
    isSuccess: true,
  });
  expect(app.takeRequests()).toMatchObject([{ body: CABIN_METER }]);
});

test.each([EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2] as const)(
  '%s succeeds if the browser has sent it twice',
  async (type) => {
    const deviceSn = '1789304417';
    // It was free before the first of the two.
    app.plan('*/device/gateway/*', { status: 200, body: { existed: false, addedByOther: false } });
    const answer = await app.ask(type, { houseId: HOUSE, deviceSn });
    expect(answer).toMatchObject({ isSuccess: true, data: { deviceSn } });
  },
);

test('a device is connecting after its set-up, but not for ever, nor when it is added anew', async () => {
  const device = { houseId: HOUSE, deviceSn: '1790000707' };
  const add = () => app.ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2, device);
  const setUp = () =>
    markConnecting(device.deviceSn)(
      jest.fn(),
      () => ({ device: { deviceList: [] } }) as unknown as RootState,
    );
  const find = async () => {
    const answer = await app.ask(EffectActions.REQUEST_DEVICE_LIST, { houseId: HOUSE });
    const devices = answer.isSuccess ? answer.data.deviceList : [];
    return devices.find(({ deviceSn }) => deviceSn === device.deviceSn);
  };
  await add();
  const added = await find();
  expect(added?.hasNoNetwork).toBe(true);
  await setUp();
  expect((await find())?.hasNoNetwork).toBe(false);

  const removal = { houseId: HOUSE, deviceIds: [added?.deviceId as number] };
  await app.ask(EffectActions.REQUEST_DELETE_DEVICE_FROM_HOUSE, removal);
  await add();
  expect((await find())?.hasNoNetwork).toBe(true);

  await setUp();
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * 60 * 60_000);
  expect((await find())?.hasNoNetwork).toBe(true);
  now.mockRestore();
});

test.each([
  ['a failed request', { status: 500 }],
  ['a system of another kind', { status: 200, body: { type: 'FOUR_PHASE' } }],
])('never shows factory settings for a configuration behind %s', async (_, answer) => {
  const meter = { houseId: HOUSE, deviceId: METER };
  for (const type of [
    EffectActions.REQUEST_METER_CONFIG_INFO,
    EffectActions.REQUEST_METER_CONFIGURED_INFO,
    EffectActions.REQUEST_METER_CONFIGURED_STATE,
  ]) {
    app.plan('*/meter/*/config', answer);
    expect(await app.ask(type, meter)).toMatchObject({ isSuccess: false });
  }
  app.plan('*/meter/*/config', { status: 200, body: {} });
  expect(await app.ask(EffectActions.REQUEST_METER_CONFIG_INFO, meter)).toMatchObject({ isSuccess: true });
});

test('never saves a configuration without its system', async () => {
  const upload = { houseId: HOUSE, deviceId: METER, systemType: '', ctDataList: [] };
  expect(await app.ask(EffectActions.REQUEST_UPDATE_METER_CONFIG_INFO, upload)).toMatchObject({
    isSuccess: false,
  });
  expect(takePaths()).toEqual([]);
});

test('the chart of a unit fails if both parts are missing', async () => {
  const span = {
    ...unit,
    year: 2024,
    month: 2,
    day: 26,
    period: PeriodType.Week,
    incomeParameterList: ['income'],
  };
  const ask = () => app.ask(EffectActions.REQUEST_MICRO_STORAGE_CHART, span);
  app.plan('*/analysis/device', { status: 500 });
  expect(await ask()).toMatchObject({ isSuccess: true, data: { other: some, income: null } });
  const [chart] = app.takeRequests().filter(({ query }) => query['startDay']);
  // A week has seven days, even in a leap year.
  expect(chart?.query).toMatchObject({ startDay: '2024/02/26', endDay: '2024/03/03' });
  app.plan('*/analysis/device', { status: 500 });
  app.plan('*/day-statistics', { status: 500 });
  expect(await ask()).toMatchObject({ isSuccess: false });
});

test('the day of a unit works without its sums, but not without its curves', async () => {
  const day = { ...unit, year: 2024, month: 2, day: 29, period: PeriodType.Day };
  const ask = () =>
    app.ask(EffectActions.REQUEST_MS_DEVICE_CHART, { ...day, parameterList: ['1500'], daySumList: ['acop'] });
  expect(await ask()).toMatchObject({ isSuccess: true, data: { 1500: some, acop: some } });
  const [sums] = app.takeRequests().filter(({ query }) => query['startDay']);
  expect(sums?.query).toMatchObject({ startDay: '2024/02/29', endDay: '2024/02/29' });
  app.plan('*/day-statistics', { status: 500 });
  const answer = await ask();
  expect(answer.isSuccess && Object.keys(answer.data)).toEqual(['1500']);
  app.plan('*/stats/day', { status: 500 });
  expect(await ask()).toMatchObject({ isSuccess: false });
});

test('returns the firmware of the devices that answer, and fails if none does', async () => {
  const ask = (deviceIdList: number[]) =>
    app.ask(EffectActions.REQUEST_DEVICE_FIRMWARE_VERSION, { deviceIdList });
  app.plan('*/list/ota', { status: 500, times: 3 });
  expect(await ask([UNIT, CABIN_LOGGER])).toMatchObject({ isSuccess: false });
  const answer = await ask([INVERTER, LOGGER]);
  expect(answer.isSuccess && Object.keys(answer.data)).toHaveLength(1);
  expect(await ask([])).toEqual({ isSuccess: true, data: {} });
});

test('asks for a new consent only if the documents have changed', async () => {
  const ask = () => app.ask(EffectActions.REQUEST_DEVICE_PROTOCOL_AGREE_RESULT, document);
  const path = '*/auth-agreement';
  app.plan(path, { status: 412, body: { code: 'VERSION_HAS_UPGRADED' } });
  expect(await ask()).toEqual({ isSuccess: true, data: { isAgreed: false } });
  expect(toasts).toEqual([]);
  app.plan(path, { status: 500 });
  expect(await ask()).toEqual({ isSuccess: true, data: { isAgreed: true } });

  app.plan('*/revoke-auth', { status: 412, body: { code: 'NOT_CURRENT_USER' } });
  const revocation = { ...document, protocolIdList: [1] };
  expect(await app.ask(EffectActions.REQUEST_DEVICE_REVOKE_PROTOCOL, revocation)).toEqual({
    isSuccess: false,
    data: { isWrongUser: true },
  });
  expect(toasts).toEqual([]);
});

test('only a clear no prevents a device from being set up in an area', async () => {
  const ask = (latitude: number | string) =>
    app.ask(EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE, { deviceSn: 'A', latitude, longitude: 13 });
  const isAllowed = { isSuccess: true, data: { isSupportInArea: true } };
  expect(await ask('')).toEqual(isAllowed);
  expect(takePaths()).toEqual([]);
  app.plan('*/available-zone-check', { status: 500 });
  expect(await ask(52)).toEqual(isAllowed);
});
