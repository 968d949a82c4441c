import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import { findCrash } from '@/core/testing/mutate';
import type { Result } from '@/store/effects';
import { startApp } from '../../../demo-cloud/testApp';
import { type HouseChange, saveHouse } from './editing/saveHouse';
import { watchHouseEffect } from './effects';
import * as live from './live/transforms';
import { HouseMemberRoleType } from './model/roles';
import { readNetworkingInfo, readTopology } from './networking/transforms';
import * as people from './people/transforms';
import * as places from './place/transforms';
import * as unusedPlaces from './place/transforms.unused';
import { transformTariffTemplate } from './prices/transforms';
import { transformHouseBasicInfo, transformHouseDetailInfo, transformHouseList } from './reading/transforms';

let app: Awaited<ReturnType<typeof startApp>>;
const showToast = jest.fn();

beforeAll(async () => {
  watchHouseEffect();
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(async () => {
  await app.call('POST', '/_demo/reset');
  await app.enter('demo@example.com');
  hudRef.current = { showToast } as unknown as Hud;
  showToast.mockClear();
  app.takeRequests();
});

/** Returns the requests to the service without their prefix, or the reason for a refusal. */
const takeCalls = () =>
  app
    .takeRequests()
    .map(({ method, path, problem }) => problem ?? `${method} ${path.replace('/maintain-s', '')}`);
const dataOf = <Data>(answer: Result<Data>): Data => {
  if (!answer.isSuccess) throw new Error(`Failed: ${JSON.stringify([answer.data, takeCalls()])}`);
  return answer.data;
};

const berlin = { houseId: '1001' };
const shanghai = { houseId: '1003' };

test.each([
  [EffectActions.REQUEST_HOUSE_LIST, {}, { total: 4, list: expect.arrayContaining([]) }],
  [
    EffectActions.REQUEST_HOUSE_INFO,
    shanghai,
    { gridType: { key: 'PV_BTR_USE' }, powerByGridAnswer: { key: 'OFF_GRID' } },
  ],
  [
    EffectActions.REQUEST_HOUSE_DETAIL_INFO,
    berlin,
    { priceInfo: { currency: 'EUR' }, createdBy: 'Clara Winter' },
  ],
  [
    EffectActions.REQUEST_HOUSE_BUSINESS_LIST,
    { keyword: 'installer@example.com' },
    [{ id: '30001' }, { id: '30004' }],
  ],
  [EffectActions.REQUEST_HOUSE_CITY, { cityId: 44 }, { cityName: 'China', timezone: 'PRC' }],
  [EffectActions.REQUEST_HOUSE_CITY_4_CODE, { cityCode: 'DE' }, { cityName: 'Germany' }],
  [EffectActions.REQUEST_WEATHER, { latitude: 52.5, longitude: 0 }, { temp: { unit: '℃' } }],
  [EffectActions.REQUEST_HOUSE_REALTIME_DATE, berlin, { usePower: expect.any(Number) }],
  [EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, berlin, { generationTotal: expect.any(Number) }],
  [
    EffectActions.REQUEST_HOUSE_OTHER_FLOW_INFO,
    berlin,
    expect.arrayContaining([expect.objectContaining({ displayType: 'UPS' })]),
  ],
  [EffectActions.REQUEST_HOUSE_QUICK_REFRESH_STATE, berlin, { status: 'NOT_START' }],
  [EffectActions.REQUEST_START_QUICK_REFRESH, berlin, [{ status: 'SUCCESS' }]],
  [
    EffectActions.REQUEST_HOUSE_MEMBER_LIST,
    berlin,
    [{ name: 'Emil Winter', role: HouseMemberRoleType.MEMBER }],
  ],
  [EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST, berlin, [{ role: { apiRoleId: 5 } }]],
  [EffectActions.REQUEST_HOUSE_BUSINESS_LIST, { keyword: 'spree' }, [{ name: 'Spree Energie Service' }]],
  [EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST, berlin, { installerList: [{ isDeviceAuthed: true }] }],
  [EffectActions.REQUEST_HOUSE_ELE_PRICE_TEMPLATE, berlin, { buy: { chargeType: { code: '2' } } }],
  [EffectActions.REQUEST_IS_CAN_DYNAMIC_ELECTRICITY, berlin, true],
  [EffectActions.REQUEST_PLANT_COLLECTOR_NETWORKING_INFO, { plantId: 1002 }, { stationLayoutUseScene: 3 }],
] as const)('%s', async (type, payload, data) => {
  const answer = await app.ask(type, payload as never);
  expect(takeCalls().filter((call) => !/^(GET|POST) /.test(call))).toEqual([]);
  expect(answer).toMatchObject({ isSuccess: true, data });
});

test.each([
  [EffectActions.REQUEST_HOUSE_CITY, { cityId: '' }],
  [EffectActions.REQUEST_WEATHER, { latitude: 52.5, longitude: null }],
  [EffectActions.REQUEST_DELETE_HOUSE, { houseId: null }],
  [EffectActions.REQUEST_DELETE_HOUSE_MEMBER, berlin],
  [EffectActions.REQUEST_ADD_HOUSE_MEMBER, { ...berlin, roleType: HouseMemberRoleType.MEMBER }],
  [EffectActions.REQUEST_DEL_OM_BUSINESS, {}],
  [EffectActions.REQUEST_PLANT_COLLECTOR_NETWORKING_INFO, {}],
] as const)('%s without an id that it needs fails, and nothing is sent', async (type, payload) => {
  const answer = await app.ask(type, payload as never);
  expect([answer.isSuccess, takeCalls()]).toEqual([false, []]);
});

test.each([
  ['is lost', { isLost: true }],
  ['comes from a gateway', { status: 504 }],
])('a quick mode whose answer %s may run all the same', async (_name, planned) => {
  app.plan('*/refresh/publish', planned);
  const answer = await app.ask(EffectActions.REQUEST_START_QUICK_REFRESH, berlin);
  expect(answer).toMatchObject({ isSuccess: false, isLost: true });
});

test('merges both live records, and prefers the quick one where it has values', async () => {
  const ask = () => app.ask(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, berlin);
  const slow = { status: 200, body: { generationPower: 500, usePower: 300 } };
  app.plan('*/operating/system/1001', slow);
  app.plan('*/fast/system/1001', { status: 200, body: { generationPower: 0, usePower: null } });
  expect(dataOf(await ask())).toEqual({ generationPower: 0, usePower: 300 });
  app.plan('*/operating/system/1001', slow);
  app.plan('*/fast/system/1001', { status: 500 });
  expect(dataOf(await ask())).toEqual(slow.body);
  app.plan('*/operating/system/1001', { status: 500 });
  expect((await ask()).isSuccess).toBe(false);
});

test('a house is created, changed part by part, and deleted', async () => {
  const region = [{ id: 15, name: 'Australia', timezone: 'Australia/Sydney' }];
  const place = { address: 'Here 1', position: null, region };
  const answers = { powerMode: 'GRID', solarMode: 'ONLY_SALE', batteryMode: '0' };
  const { houseId } = dataOf(
    await app.ask(EffectActions.REQUEST_ADD_HOUSE, { name: 'New', ...place, ...answers }),
  );
  dataOf(await app.ask(EffectActions.REQUEST_UPDATE_HOUSE_AUTH, { houseId }));
  dataOf(
    await app.ask(EffectActions.REQUEST_UPDATE_HOUSE_ANSWER, {
      houseId,
      powerMode: 'OFF_GRID',
      solarMode: 'NO',
    }),
  );

  // Two pages that were opened at the same time must not undo each other's changes.
  await saveHouse(app.take, houseId, { station: { name: 'Renamed' } });
  await saveHouse(app.take, houseId, { finance: { mergeElectricPrice: '0.08' } });
  // @ts-expect-error The compiler refuses a field that no house has, and so does the demo cloud.
  const misspelt: HouseChange = { station: { nmae: 'Renamed again' } };
  await expect(saveHouse(app.take, houseId, misspelt)).rejects.toThrow('own_not_saved');
  const detail = () => app.ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, { houseId }).then(dataOf);
  expect(await detail()).toMatchObject({
    name: 'Renamed',
    latitude: null,
    priceInfo: { priceOrigin: '0.08' },
    timezone: 'Australia/Sydney',
    powerByGridAnswer: { key: 'OFF_GRID' },
    solarUsageAnswer: { key: 'NO' },
    equippedWithBatteryAnswer: null,
  });
  expect(dataOf(await app.ask(EffectActions.REQUEST_HOUSE_INFO, { houseId })).authOpen).toBe(true);

  dataOf(await app.ask(EffectActions.REQUEST_DELETE_HOUSE, { houseId }));
  expect(dataOf(await app.ask(EffectActions.REQUEST_HOUSE_LIST, {})).total).toBe(4);
  await expect(saveHouse(app.take, houseId, {})).rejects.toThrow('own_house_gone');
});

test('a new member gets a role first, then the house; a known one keeps theirs', async () => {
  const add = (payload: object) =>
    app.ask(EffectActions.REQUEST_ADD_HOUSE_MEMBER, {
      ...shanghai,
      memberId: 20003,
      roleType: HouseMemberRoleType.ADMIN,
      ...payload,
    });
  app.plan('*/target-personal', { status: 200, body: {} });
  expect([(await add({})).isSuccess, takeCalls().length]).toEqual([false, 1]);

  dataOf(await add({ entityId: 70001 }));
  expect(takeCalls()).toEqual(['POST /station/addRelated/user']);
  const members = dataOf(await app.ask(EffectActions.REQUEST_HOUSE_MEMBER_LIST, shanghai));
  expect(members).toMatchObject([{ id: '20003', role: HouseMemberRoleType.MEMBER, entityId: '70001' }]);
  dataOf(await app.ask(EffectActions.REQUEST_DELETE_HOUSE_MEMBER, { ...shanghai, entityId: 70001 }));
  expect(dataOf(await app.ask(EffectActions.REQUEST_HOUSE_MEMBER_LIST, shanghai))).toEqual([]);
});

test('a business gets a card, a role, the house and its devices, and loses them again', async () => {
  const card = {
    ...shanghai,
    id: dataOf(await app.ask(EffectActions.REQUEST_ADD_OM_BUSINESS, { ...shanghai, businessId: 30004 })),
  };
  const entityId = dataOf(await app.ask(EffectActions.REQUEST_SET_BUSINESS_ROLE, { businessId: 30004 }));
  dataOf(await app.ask(EffectActions.REQUEST_ADD_BUSINESS_RELATION, { ...shanghai, entityId }));
  dataOf(await app.ask(EffectActions.REQUEST_AUTH_DEVICE_TO_BUSINESS, { ...card, entityId, isAuth: true }));
  const installers = async () =>
    dataOf(await app.ask(EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST, shanghai)).installerList;
  expect(await installers()).toMatchObject([
    { orgId: '30004', entityId, isDeviceAuthed: true, isDeleteEnable: true },
  ]);

  const roleType = HouseMemberRoleType.CREATOR;
  dataOf(await app.ask(EffectActions.REQUEST_MODIFY_RELATED_BUSINESSES_ROLE, { entityId, roleType }));
  const related = await app.ask(EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST, shanghai);
  expect(dataOf(related)).toMatchObject([{ role: { apiRoleId: 4 } }]);

  // Browsers repeat a request whose connection is cut.
  for (const _ of ['first', 'repeated']) {
    dataOf(await app.ask(EffectActions.REQUEST_DELTE_BUSINESS_RELATION, { ...shanghai, entityId }));
    dataOf(await app.ask(EffectActions.REQUEST_DEL_OM_BUSINESS, card));
  }
  expect(await installers()).toEqual([]);
});

test('someone with a shared house has the rights of their role, and gives it back instead of deleting it', async () => {
  await app.enter('family@example.com');
  const [house] = dataOf(await app.ask(EffectActions.REQUEST_HOUSE_LIST, {})).list;
  expect(house).toMatchObject({
    houseId: '1001',
    permission: {
      isDeviceListVisible: true,
      isEditHouseEnable: false,
      isDeleteHouseEnable: false,
      isFromUser: true,
    },
  });
  takeCalls();
  dataOf(await app.ask(EffectActions.REQUEST_DELETE_HOUSE, { ...berlin, businessId: house!.entityRel!.id }));
  expect(takeCalls()).toEqual(['DELETE /station/1001/deleteRelated/business/70001']);
});

test.each([
  ['ends when all are there', 3, [[1, 2], [3]], [1, 2, 3]],
  ['has each house once, though others add some meanwhile', 4, [[1, 2], [2, 3], []], [1, 2, 3]],
  ['ends if the service repeats a page', 9, [[1], [1]], [1]],
  ['goes on without a total', undefined, [[1], [2], []], [1, 2]],
])('the list of houses %s', async (_case, total, pages, ids) => {
  for (const page of pages) {
    const data = page.map((id) => ({ station: { id } }));
    // Services may leave out empty lists.
    const body = total && !page.length ? { total } : { total, data };
    app.plan('*/station/v2/search', { status: 200, body });
  }
  const { list } = dataOf(await app.ask(EffectActions.REQUEST_HOUSE_LIST, {}));
  expect(list.map(({ houseId }) => houseId)).toEqual(ids);
  expect(app.takeRequests().map(({ query }) => Number(query['page']))).toEqual(pages.map((_, i) => i + 1));
});

test('the list of houses fails with its second page', async () => {
  app.plan('*/station/v2/search', { status: 200, body: { total: 2, data: [{ station: { id: 1 } }] } });
  app.plan('*/station/v2/search', { status: 500 });
  expect((await app.ask(EffectActions.REQUEST_HOUSE_LIST, {})).isSuccess).toBe(false);
});

test('no answer of the service can break a record', async () => {
  const readers: [path: string, read: (answer: unknown) => unknown][] = [
    ['/station/1001', transformHouseBasicInfo],
    ['/station/1001/detail', transformHouseDetailInfo],
    ['/operating/system/1001', live.transformHouseRealtimeInfo],
    ['/fast/system/1001/flow-items', live.transformHouseFlowItems],
    ['/station/1001/queryRelated/users?page=1&size=9', people.transformHouseMemberList],
    ['/station/1001/queryRelated/businesses?page=1&size=9', people.transformHouseRelatedBusinessList],
    ['/stationOrgRel/getList/1001?isSelf=1', people.transformOmProviderListMergeByType],
    ['/station/getInUseTemplate/1001', transformTariffTemplate],
    ['/fast/1001/collector/networkingInfo', readNetworkingInfo],
    ['/fast/1001/device-communication/topology?deviceType=COLLECTOR', readTopology],
  ];
  const fetchAnswer = async (method: string, path: string, body?: unknown) => {
    const answer = await app.call(method, path, body);
    expect([path, answer.status]).toEqual([path, 200]);
    return answer.body;
  };
  const answers = await Promise.all(
    readers.map(async ([path, read]) => [read, await fetchAnswer('GET', `/maintain-s${path}`)] as const),
  );
  const order = 'order.direction=ASC&order.property=name';
  const search = `/maintain-s/operating/station/v2/search?page=1&size=9&${order}`;
  const houses = await fetchAnswer('POST', search, { powerTypeList: ['PV'] });
  const weather = await fetchAnswer('GET', '/weather-s/weather/now/lonlat?latitude=52&longitude=13');
  const areas = await fetchAnswer('GET', '/region-s/area/searchAreaCountryList?lan=en');
  const pushed = {
    station_id: 1,
    generation_power: 1,
    generation: 2,
    last_update_time: 3,
    wire_status: 'STATIC',
  };
  for (const [read, answer] of [
    ...answers,
    [transformHouseList, houses],
    [places.transformCurrentWeatherData, weather],
    [unusedPlaces.transformWeatherData, { weatherList: [weather, {}] }],
    [places.transformHouseCityData, areas[0]],
    [(list: unknown) => places.transformHouseCityDataByCode(list, 'DE'), areas.slice(0, 3)],
    [
      people.transformBusinessList,
      { data: [{ org: { id: 1, name: 'A' }, entityRel: { id: 2, roleId: 5 } }] },
    ],
    [(frame: unknown) => live.transformHousePushedInfo(frame, 1), pushed],
    [live.transformQuickRefreshResults, [{ status: 'ERROR' }]],
  ] as const) {
    expect(findCrash(read, answer)).toBeNull();
  }
});
