import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import { changeLanguage } from '@/core/i18n';
import { connectClient } from '@/net/client';
import { startApp } from '../../demo-cloud/testApp';
import { fetchGeeTestEnable, requestAdList } from './cloud/appApi.unused';
import { watchCloudEffect } from './cloud/effects';
import { testOutsideHostIsOk } from './cloud/reachability';
import { findImageType, nameImage } from './cloud/uploadApi';
import { transformCurrentWeatherData } from './house/place/transforms';
import { transformWeatherData } from './house/place/transforms.unused';
import { watchPlacesEffect } from './places/effects';
import * as region from './places/regionApi.unused';
import { toSortedAreas } from './places/transforms';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchCloudEffect();
  watchPlacesEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());
beforeEach(() => void app.takeRequests());

const named = (name: string) => expect.arrayContaining([expect.objectContaining({ name })]);
const anything = expect.anything();

test.each([
  [EffectActions.REQUEST_DATA_CENTER_LIST, { keyword: 'germ' }, [expect.objectContaining({ code: 'DE' })]],
  [
    EffectActions.REQUEST_PHONE_AREA_CODES,
    {},
    expect.arrayContaining([expect.objectContaining({ areaCode: 'CN', phonePrefix: '86' })]),
  ],
  [EffectActions.REQUEST_COUNTRY_AREA_LIST, {}, named('China')],
  [
    EffectActions.REQUEST_CURRENCY_LIST,
    {},
    expect.arrayContaining([expect.objectContaining({ code: 'EUR' })]),
  ],
  [
    EffectActions.REQUEST_TIME_ZONE_LIST,
    {},
    expect.arrayContaining([expect.objectContaining({ code: 'Europe/Berlin' })]),
  ],
  [EffectActions.REQUEST_CURRENT_REGION_INFO, {}, { code: 'DE', isInChina: false }],
  [EffectActions.REQUEST_BASE_CONFIG_INFO, {}, { phone_registration: 'on' }],
  [EffectActions.REQUEST_CHECK_SLIDE_VERIFY, {}, { isUsingAwsc: false }],
  [EffectActions.REQUEST_DEVICE_SIM_STATUS, { deviceSn: 'A1' }, { sn: 'A1' }],
  [EffectActions.REQUEST_BATCH_DEVICE_RECHARGE_STATUS, { deviceSnList: ['A1'] }, [{ sn: 'A1' }]],
  [
    EffectActions.REQUEST_SYSTEM_DOCUMENT,
    {},
    [
      { scene: 'wifiAP', link: anything },
      { scene: 'bluetoothManual', link: anything },
    ],
  ],
  [EffectActions.REQUEST_SEND_APP_VERSION, {}, {}],
  [EffectActions.REQUEST_POST_LOG_POINT, { scene: 'home', time: 1, logPoint: {} }, {}],
  [
    EffectActions.REQUEST_LOCATION_ADDRESS,
    { latitude: 52.52, longitude: 13.4, isInChina: false },
    { address: expect.stringContaining('Berlin') },
  ],
  [
    EffectActions.REQUEST_LOCATION_ADDRESS,
    { latitude: 31.23, longitude: 121.47, isInChina: true },
    { address: expect.stringContaining('Shanghai') },
  ],
  [
    EffectActions.REQUEST_SEARCH_LOCATION,
    { keywords: 'München', isInChina: false },
    [{ center: [anything, anything], name: anything, fullAddress: anything }],
  ],
  [EffectActions.REQUEST_UPLOAD_IMAGE, { path: 'data:image/png;base64,iVBORw0KGgo=' }, { url: anything }],
] as const)('%s', async (type, payload, data) => {
  const answer = await app.ask(type, payload as never);
  expect(app.takeRequests().filter(({ problem }) => problem)).toEqual([]);
  expect(answer).toMatchObject({ isSuccess: true, data });
});

test('returns the country of an address, and the weather forecast', async () => {
  expect(await region.getCountryCodeByIp({ ip: '192.0.2.1' })).toMatchObject({
    isSuccess: true,
    data: 'DE',
  });
  const forecast = await region.fetchWeatherForecastInfo({
    regionNationId: 44,
    dataTransformer: transformWeatherData,
  });
  const day = { tempMax: anything, weather: anything };
  expect(forecast).toMatchObject({ isSuccess: true, data: Array(7).fill(day) });
  expect(app.takeRequests().filter(({ problem }) => problem)).toEqual([]);
});

test('requests the levels of a region without gaps, and returns those before the first failure', async () => {
  const ask = (regionIds: object) => app.ask(EffectActions.REQUEST_REGION_INFO, { regionIds });
  expect(await ask({ level1: 4401 })).toMatchObject({ isSuccess: true, data: [] });
  expect(app.takeRequests()).toEqual([]);
  expect(await ask({ nationId: 44, level1: 'none', level2: 44, level4: 44 })).toMatchObject({
    data: [{ name: 'China' }],
  });
  expect(app.takeRequests().map(({ path }) => path.split('/').at(-1))).toEqual(['44', 'none', '44']);
});

test('sorts places in the language of the app, not of the phone', async () => {
  await changeLanguage('zh');
  const places = toSortedAreas(['中国', '丹麦', '阿根廷'].map((name) => ({ id: name, name })));
  await changeLanguage('en');
  expect(places.map(({ name }) => name)).toEqual(['阿根廷', '丹麦', '中国']);
});

test('sends no request without its ids', async () => {
  const answers = [
    await app.ask(EffectActions.REQUEST_REGION_LEVEL, { latitude: '52.5', longitude: null }),
    await app.ask(EffectActions.REQUEST_DEVICE_SIM_STATUS, {}),
    await app.ask(EffectActions.REQUEST_BATCH_DEVICE_RECHARGE_STATUS, {}),
  ];
  expect(answers.map(({ isSuccess }) => isSuccess)).toEqual([false, false, false]);
  expect(app.takeRequests()).toEqual([]);
});

const march = { year: 2026, month: 3, regionNationId: 0, timezone: 'Europe/Berlin' };
const berlin = { latitude: 52.5, longitude: 13.4 };
test.each([
  ['no puzzle', () => fetchGeeTestEnable(), false],
  ['no advertisement', () => requestAdList(), []],
  ['the address of the phone', () => region.queryDeviceIp(), '127.0.0.1'],
  [
    'the weather of this minute',
    () => region.fetchWeatherInfoByLatLon({ ...berlin, dataTransformer: transformCurrentWeatherData }),
    { weather: anything },
  ],
  ['countries with houses', () => region.fetchPlantAreaListByParentId({ regionId: 0 }), named('Germany')],
  [
    'the hours of a day',
    () => region.getWeatherRecord4Day({ ...march, day: 14 }),
    { weatherList: { length: 24 } },
  ],
  ['the days of a month', () => region.getWeatherRecord4Month(march), { weatherList: { length: 31 } }],
])('answers with %s', async (_, ask, data) => {
  const countries = await region.fetchPlantAreaListByParentId({ regionId: 0 });
  march.regionNationId = (countries.data as { id: number }[])[0]!.id;
  expect(await ask()).toMatchObject({ isSuccess: true, data });
});

test('the internet counts as reachable when the page answers, and not the disk', async () => {
  expect(await testOutsideHostIsOk()).toBe(true);
  const { headers } = app.takeRequests().at(-1)!;
  expect(headers).toMatchObject({ 'cache-control': 'no-store', pragma: 'no-cache' });
  for (const [status, isOk, body] of [
    [403, true, '{}'],
    [503, false, '{}'],
    [200, false, '<html>Sign in to the Wi-Fi of this hotel</html>'],
  ] as const) {
    app.plan('/region-s/ip/getCountryCode', { status, body });
    expect(await testOutsideHostIsOk()).toBe(isOk);
  }
});

test('uploads the logs of a Wi-Fi set-up without passwords, but with their result codes', async () => {
  const logs = [
    {
      sn: 'A1',
      code: -3,
      wifiPwd: 'p1',
      steps: ['ssid=home,password=a b;retry', '{"psk":"c\\"d","code":7}'],
    },
  ];
  const upload = (list: unknown[]) => app.ask(EffectActions.REQUEST_UPLOAD_DEVICE_CONFIG_LOG, { logs: list });
  expect(await upload([])).toMatchObject({ isSuccess: false });
  expect(await upload(logs)).toMatchObject({ isSuccess: true });
  expect(app.takeRequests().map(({ body }) => body)).toEqual([
    [
      {
        sn: 'A1',
        code: -3,
        wifiPwd: '***',
        steps: ['ssid=home,password=***', '{"psk":"***","code":7}'],
      },
    ],
  ]);
});

test.each([
  [EffectActions.REQUEST_CHECK_SLIDE_VERIFY, '*slide-verify*', 403],
  [EffectActions.REQUEST_POST_LOG_POINT, '/log-s/*', 401],
  [EffectActions.REQUEST_LOCATION_ADDRESS, '/amap/*', 401],
] as const)('%s fails without a toast and without an end of the session', async (type, path, status) => {
  const [showToast, refusedToken] = [jest.fn(), jest.fn()];
  hudRef.current = { showToast, startLoading() {}, stopLoading() {} } as unknown as Hud;
  connectClient({ refusedToken });
  app.plan(path, { status, body: { code: 'x' } });
  expect(await app.ask(type, { latitude: 31.2, longitude: 121.5 } as never)).toMatchObject({
    isSuccess: false,
  });
  expect([showToast, refusedToken].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test.each([
  ['file:///a/b.png', undefined, 'b.png', 'image/png'],
  ['file:///a/b', 'c.PNG', 'c.PNG', 'image/png'],
  ['file:///a/b.gif', '.png', 'b.gif', 'image/gif'],
  ['file:///a/', '', expect.stringMatching(/^\d+\.jpg$/), 'image/jpeg'],
  ['blob:http://localhost/1-2', '', expect.stringMatching(/^\d+\.jpg$/), 'image/jpeg'],
])('a picture at %s called %s', (path, fileName, name, type) => {
  expect(nameImage(path, fileName)).toEqual(name);
  expect(findImageType(nameImage(path, fileName))).toBe(type);
});
