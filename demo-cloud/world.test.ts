import { once } from 'node:events';
import { WebSocket } from 'ws';
import { type Cloud, startCloud } from './testClient';
import { DEVICE_TYPES } from './world/deviceTypes';

/** Noon of a June day in Berlin. */
const NOON = Date.UTC(2026, 5, 21, 10);

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloud();
});
afterAll(() => cloud.close());
beforeEach(async () => {
  await cloud.call('POST', '/_demo/reset');
  await setClock(NOON);
  await cloud.signIn('demo');
});

const setClock = (now: number) => cloud.call('POST', '/_demo/clock', { now });
const get = async (path: string) => {
  const { status, body } = await cloud.call('GET', path);
  expect([path, status]).toEqual([path, 200]);
  return body;
};
const post = (path: string, body: object) => cloud.call('POST', path, body);
const devicesOf = (house: string) =>
  get(`/maintain-s/fast/device/NoDeviceType/${house}/device-list?isNeedVirtualDevice=true`);
const detailOf = async (deviceId: number, siteId: string) =>
  (
    await post('/device-s/device/v2/detail', {
      deviceId,
      siteId,
      language: 'en',
      needRealTimeDataFlag: true,
    })
  ).body;
type Row = Record<string, number>;
const sum = (rows: Row[], key: string) => rows.reduce((total, row) => total + row[key]!, 0);

test('the houses have every kind of device, one of them 300, and include a new, a faulty and a silent one', async () => {
  const search =
    '/maintain-s/operating/station/v2/search?page=1&size=1000&order.direction=ASC&order.property=name';
  const { data } = (await post(search, { powerTypeList: ['PV'] })).body;
  const lists: Row[][] = await Promise.all(
    data.map(({ station }: { station: { id: string } }) => devicesOf(station.id)),
  );
  const devices = lists.flat();
  const types = new Set(devices.map((device) => device['deviceType']));
  expect([...types].sort()).toEqual(Object.values<number>(DEVICE_TYPES).sort());
  expect(lists.map((list) => list.filter((each) => each['deviceType'] !== 16).length)).toContain(300);
  expect(devices.filter((each) => each['newDevice'])).toHaveLength(1);
  expect([...new Set(devices.map((device) => device['deviceStatus']))].sort()).toEqual([1, 2, 3]);
});

test.each(['1001', '1002', '1003'])('all answers about house %s agree', async (house) => {
  const chart = (period: string) => get(`/maintain-s/history/power/${house}/stats/${period}`);
  const live = await get(`/maintain-s/fast/system/${house}`);
  const day = await chart('day?year=2026&month=06&day=21');
  const month = await chart('month?year=2026&month=06');
  const year = await chart('year?year=2026');
  const total = await chart('total?startYear=2000&endYear=2026');

  const flows = (...names: string[]) => names.reduce((watts, name) => watts + (live[`${name}Power`] ?? 0), 0);
  expect(flows('generation', 'dynamoGen', 'buy', 'discharge')).toBe(flows('use', 'grid', 'charge'));

  const { mergeElectricPrice } = (await get(`/maintain-s/station/${house}/detail`)).finance;
  for (const key of ['generationValue', 'incomeValue', ...('useValue' in live ? ['useValue'] : [])]) {
    expect(Math.abs(day[key] - live[key])).toBeLessThan(0.6);
    expect(month.records.at(-1)[key]).toBe(day[key]);
    expect(year.records.at(-1)[key]).toBe(month[key]);
    expect(total.records.at(-1)[key]).toBe(year[key]);
    expect(sum(month.records, key)).toBeCloseTo(month[key], 0);
    expect(sum(total.records, key)).toBeCloseTo(total[key], 0);
  }
  expect(sum(day.stationStatisticPowerList, 'generationPower') / 12_000).toBeCloseTo(day.generationValue, 1);
  expect(total.incomeValue).toBeCloseTo(total.generationValue * mergeElectricPrice, 1);
  expect((await get(`/maintain-s/operating/system/${house}`)).generationTotal).toBe(total.generationValue);
  const saved = await post('/maintain-s/operating/station/generation/energy-saved', { systemId: house });
  expect(saved.body.incomeTotal).toBe(total.incomeValue);

  const producers = (await devicesOf(house)).filter((each: Row) => [1, 15, 46].includes(each['deviceType']!));
  if (producers.length) {
    expect(sum(producers, 'generationPower')).toBe(live.generationPower);
    expect(sum(producers, 'generation')).toBeCloseTo(live.generationValue, 1);
  }
});

test('a family member sees the house but cannot change it; strangers see none', async () => {
  const devices = await devicesOf('1001');
  await cloud.signIn('family@example.com');
  const { entityRel, roleCode } = await get('/maintain-s/station/1001');
  expect(entityRel).toMatchObject({ sourceEntityType: 2 });
  expect(roleCode).toContainEqual({ code: 'OP/A5', isOn: 0 });
  expect(await devicesOf('1001')).toEqual(devices);
  const refused = { status: 403, body: { code: 'AU_NO_OPERATION_PERMISSION' } };
  const rename = { name: 'Mine' };
  expect(await post('/maintain-s/power/system/1001/device/100101', rename)).toEqual(refused);
  expect(await cloud.call('DELETE', '/maintain-s/power/system/1001/device', [100101])).toEqual(refused);
  expect(await cloud.call('DELETE', '/maintain-s/station', ['1001'])).toEqual(refused);
  const gone = { status: 403, body: { code: 'access_denied' } };
  expect(await cloud.call('GET', '/maintain-s/station/1002')).toEqual(gone);
  expect(await cloud.call('GET', '/maintain-s/fast/system/1002')).toEqual(gone);
});

test('a socket switches after a delay, or refuses or stays silent when told to', async () => {
  const task = {
    name: 'switch',
    deviceId: 300102,
    releaseTimeType: 0,
    orderContentType: 1,
    sceneOrderRule: 15,
    orderParams: JSON.stringify({ v: 1, functionCode: 'SWITCH' }),
    timeoutSec: 5,
  };
  const press = () => post('/batch-s/order-timing-task/save', { tasks: [task] });
  type Fields = { fieldList: { storageName: string; orgValue: string }[] }[];
  const read = (data: Fields, code: string) =>
    data.flatMap(({ fieldList }) => fieldList).find(({ storageName }) => storageName === code)?.orgValue;

  await cloud.call('POST', '/_demo/refusals', { next: 1 });
  await press();
  await setClock(NOON + 10_000);
  let detail = await detailOf(300102, '1003');
  expect(detail.realStatus).toMatchObject({ functionCode: 'SWITCH', executeStatus: 500 });
  expect(read(detail.realStatus.data, '7133')).toBe('1000');

  await press();
  await setClock(NOON + 10_000);
  detail = await detailOf(300102, '1003');
  expect(detail.desireStatus.functionCode).toBe('SWITCH');
  expect(read(detail.desireStatus.data, '7133')).toBe('1001');
  expect(read(detail.realStatus.data, '7133')).toBe('1000');

  await setClock(NOON + 20_000);
  detail = await detailOf(300102, '1003');
  expect(detail.desireStatus).toBeUndefined();
  expect(detail.realStatus).toMatchObject({ functionCode: 'SWITCH', executeStatus: 666 });
  expect([read(detail.realStatus.data, '7133'), read(detail.realStatus.data, '24002')]).toEqual([
    '1001',
    '0',
  ]);

  await cloud.call('POST', '/_demo/silences', { next: 1 });
  await press();
  await setClock(NOON + 3_600_000);
  detail = await detailOf(300102, '1003');
  expect(detail.desireStatus.functionCode).toBe('SWITCH');
  expect(read(detail.realStatus.data, '7133')).toBe('1001');
});

test('an alarm shows in the figures of its device while it lasts', async () => {
  const readInputs = async () => {
    const { realStatus } = await detailOf(100102, '1001');
    const fields: { storageName: string; orgValue: string }[] = realStatus.data.flatMap(
      ({ fieldList }: { fieldList: object[] }) => fieldList,
    );
    return ['DP1', 'DP2'].map(
      (code) => Number(fields.find(({ storageName }) => storageName === code)?.orgValue) > 0,
    );
  };
  expect(await readInputs()).toEqual([true, true]);
  await cloud.call('POST', '/_demo/alarms', { deviceId: '100102' });
  expect(await readInputs()).toEqual([true, false]);
  await cloud.call('POST', '/_demo/alarms/end', { deviceId: '100102' });
  expect(await readInputs()).toEqual([true, true]);
});

const add = (sn: string, secret = '') =>
  post('/maintain-s/power/system/1004/v2/gateway?deviceType=18&brand=1', {
    registerItems: [{ autoDiscovery: true, sn, subDeviceIds: [], modelId: '' }],
    secret,
  });

test('a logger starts the reports of an empty house, and takes its devices along when it is removed', async () => {
  const findings = async (sn: string) =>
    (await post(`/maintain-s/operating/station/1004/device/gateway/post/${sn}`, {})).body;
  expect(await findings('1790000999')).toMatchObject({ codeMsg: 'failed1' });
  expect(await findings('no serial')).toMatchObject({ codeMsg: 'failed2' });
  expect(await findings('1790000202')).toMatchObject({ codeMsg: 'failed3' });
  expect(await findings('2304170118')).toMatchObject({ addedByOther: true });
  expect(await findings('1790000505')).toEqual({ code: 'CAPTCHA_TOO_FREQUENTLY' });

  expect((await add('1790000202', 'wrong')).body).toEqual({ code: 'SECRET_ERROR' });
  expect((await add('1790000404')).body).toEqual({ code: 'SN_OR_REGION_VALIDATE_ERROR' });
  expect(await get('/maintain-s/fast/system/1004')).toEqual({});
  expect((await add('1790000101')).body).toEqual(['1790000101']);
  expect(await get('/maintain-s/fast/system/1004')).toEqual({});
  await cloud.call('POST', '/_demo/phone', { second: 1 });
  await cloud.call('POST', '/_demo/phone/online/1790000101');
  await setClock(NOON + 60_000);
  expect((await get('/maintain-s/fast/system/1004')).generationPower).toBeGreaterThan(500);
  const [logger, ...behind] = await devicesOf('1004');
  expect(behind).toHaveLength(2);
  await cloud.call('DELETE', '/maintain-s/power/system/1004/device', [logger.deviceId]);
  expect(await devicesOf('1004')).toEqual([]);
});

test('a battery unit comes online with the gateway that is built into it', async () => {
  await add('GX4T28099003', 'Sunny123');
  const [unit, ...others] = await devicesOf('1004');
  expect([unit.deviceStatus, unit.gatewaySn, others]).toEqual([0, '2801909003', []]);
  await cloud.call('POST', '/_demo/phone/online/2801909003');
  expect((await devicesOf('1004'))[0].deviceStatus).toBe(1);
  await cloud.call('DELETE', '/maintain-s/power/system/1004/device', [unit.gatewayId]);
  expect(await devicesOf('1004')).toEqual([]);
});

test('houses and devices push the same values as they answer', async () => {
  const socket = new WebSocket(`ws://127.0.0.1:${cloud.port}/api/oversea/push`);
  await once(socket, 'open');
  const next = async () => JSON.parse(String((await once(socket, 'message'))[0]));
  const send = (reqCode: string, param: object) => socket.send(JSON.stringify({ reqCode, param }));
  send('auth', { token: cloud.token() });
  await next();
  send('batch_subscribe', { subscribeIds: ['S_1001_fast'] });
  await next();
  const { bizCode, data } = await next();
  expect(bizCode).toBe('station');
  const live = await get('/maintain-s/fast/system/1001');
  expect(data).toMatchObject({
    station_id: '1001',
    generation_power: live.generationPower,
    battery_soc: live.batterySoc,
    fast_refresh_status: false,
  });
  send('batch_unsubscribe', { subscribeIds: ['S_1001_fast'] });
  await next();
  send('batch_subscribe', { subscribeIds: ['D_100101'] });
  await next();
  const device = JSON.parse((await next()).data);
  expect(device).toMatchObject({ deviceId: 100101, realStatus: { refreshStatus: false } });
  socket.close();
});
