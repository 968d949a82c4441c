import type { DateComponent } from '@/core/values/dates';
import { toNewHouseBody } from './editing/newHouse';
import { transformHousePushedInfo, transformHouseRealtimeInfo } from './live/transforms';
import {
  transformBusinessList,
  transformHouseMemberList,
  transformOmProviderListMergeByType,
} from './people/transforms';
import { transformCurrentWeatherData, transformHouseCityDataByCode } from './place/transforms';
import { transformTariffTemplate } from './prices/transforms';

test('weather needs a picture, and a known one for its name', () => {
  expect(transformCurrentWeatherData({ temp: 20 })).toBeNull();
  const { weather, temp, tempMin, sunrise } = transformCurrentWeatherData({
    weatherPic: 'hail',
    temp: 20,
    sunrise: '06:12',
  })!;
  expect([weather, temp.toString(), tempMin.getValue(), sunrise]).toEqual([null, '20℃', '--', null]);
});

test('finds a country by its exact code', () => {
  const countries = [{ code: 'DE', name: 'Germany' }, { name: 'Nowhere' }];
  const names = ['DE', 'de', ''].map((code) => transformHouseCityDataByCode(countries, code).cityName);
  expect(names).toEqual(['Germany', null, null]);
});

test('groups the businesses that maintain a house, without operators', () => {
  const cards = [5, 2, 1, 3, 4, 1, '1', 9].map((orgCategory, id) => ({
    id,
    orgCategory,
    isSelfCreate: id % 2,
  }));
  const { installerList, retailerList, ...rest } = transformOmProviderListMergeByType(cards);
  expect(installerList.map(({ id }) => id)).toEqual([2, 5]);
  expect(retailerList[0]).toMatchObject({ id: 3, createDate: '--', isDeleteEnable: true, type: { key: 3 } });
  expect(Object.values(rest).map(({ length }) => length)).toEqual([1, 1]);
  expect(transformOmProviderListMergeByType({}).investorList).toEqual([]);
});

test('the newest member comes first; all others keep their order', () => {
  const data = [5, 9, 7, 9].map((relatedTime, id) => ({ relatedTime, userInfoDto: { userInfo: { id } } }));
  expect(transformHouseMemberList({ data }).map(({ id }) => id)).toEqual([1, 3, 2, 0]);
  expect(transformHouseMemberList({})).toEqual([]);
});

test('a business without a relation has none', () => {
  const org = { id: 1 };
  const rows = transformBusinessList({
    data: [
      { org, entityRel: { id: 4, roleId: 5 } },
      { org, entityRel: {} },
    ],
  });
  expect(rows.map(({ entityRel }) => entityRel)).toEqual([{ id: 4, roleId: 5 }, null]);
});

test('uses the last of several tariffs for buying', () => {
  expect(transformTariffTemplate(null)).toEqual({});
  const { sell, buy } = transformTariffTemplate([
    { priceType: 3, templateId: 1, chargeType: '2' },
    { priceType: '3', templateId: 2, chargeType: 3, templateSource: '2' },
    { priceType: 1, templateId: 3 },
  ]);
  expect([sell, buy?.id, buy?.chargeType.code, buy?.templateSource.key]).toEqual([null, 2, '3', '2']);
});

test('a live record contains everything that was measured, even 0', () => {
  for (const lastUpdateTime of [0, -1e20, 1e20])
    expect(transformHouseRealtimeInfo({ lastUpdateTime, usePower: 5 })).toEqual({ usePower: 5 });
  expect(
    transformHouseRealtimeInfo({ generationPower: 0, usePower: null, gridPower: '', wireStatus: 'STATIC' }),
  ).toEqual({
    generationPower: 0,
    wireStatus: 'STATIC',
  });
});

test('a pushed record only counts for its own house', () => {
  const frame = {
    station_id: 1001,
    generation_power: 1500,
    generation: 4.2,
    battery_soc: 80,
    battery_status: 'CHARGE',
    last_update_time: 1719783000,
    fast_refresh_status: false,
  };
  const info = {
    generationPower: 1500,
    generationValue: 4.2,
    batterySoc: 80,
    batteryStatus: 'CHARGE',
    lastUpdateTime: 1719783000,
    isFastRefresh: false,
  };
  expect(transformHousePushedInfo(frame, '1001')).toEqual(info);
  expect(transformHousePushedInfo(JSON.stringify(frame), 1001)).toEqual(info);
  for (const [data, houseId] of [
    [frame, 1002],
    [frame, null],
    ['{"station_id":1001,', 1001],
    [{}, null],
  ] as const)
    expect(transformHousePushedInfo(data, houseId)).toBeNull();
});

test('a new house has the time zone of its second level, or else of its country, and starts on the current day there', () => {
  const nation = { id: 15, name: 'Australia', timezone: 'Australia/Sydney' };
  const state = { id: 1508, name: 'Western Australia', timezone: 'Australia/Perth' };
  const answers = { powerMode: 'GRID', solarMode: 'ONLY_SALE' };
  const create = (region: (typeof nation)[], productionDate?: DateComponent) =>
    toNewHouseBody(
      { name: 'Home', address: 'Here 1', position: null, region, productionDate, ...answers },
      new Date('2025-01-15T20:00:00Z'),
    );
  expect(create([nation, state])).toMatchObject({
    finance: { currency: 'EUR' },
    station: {
      region: { nationId: 15, level1: 1508, level2: null, level5: null, timezone: 'Australia/Perth' },
      // Already the next day in Perth.
      startOperatingTime: '2025-01-15T16:00:00.000Z',
      installedCapacity: '1',
      nmi: '',
      hasBattery: null,
    },
  });
  expect(create([nation], { year: 2021, month: 3, day: 4 }).station).toMatchObject({
    region: { level1: null, timezone: 'Australia/Sydney' },
    startOperatingTime: '2021-03-03T13:00:00.000Z',
  });
});
