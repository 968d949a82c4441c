import { AppConfig } from '@/config/AppConfig';
import { changeLanguage } from '../i18n';
import {
  checkIsInChinaByLocationAndLanguage,
  getDefaultCurrencyByLocal,
  isLocationInChina,
  parseLocalByCountryCode,
  parseMapTypeByIsInChina,
} from './regions';
import {
  findPhoneAreaInfo,
  getCurrentPhonePrefixIndexWithLocation,
  getDefaultBusinessAreaCode,
} from './regions.unused';

afterEach(() => changeLanguage('en'));

test.each`
  local        | regionId     | inEnglish | inChinese
  ${2}         | ${'44'}      | ${false}  | ${false}
  ${1}         | ${'15'}      | ${true}   | ${true}
  ${undefined} | ${44}        | ${true}   | ${true}
  ${undefined} | ${'15'}      | ${false}  | ${false}
  ${undefined} | ${undefined} | ${false}  | ${true}
`('position $local and region $regionId lie in China: $inEnglish', async (row) => {
  expect(checkIsInChinaByLocationAndLanguage(row.local, row.regionId)).toBe(row.inEnglish);
  await changeLanguage('zh');
  expect(checkIsInChinaByLocationAndLanguage(row.local, row.regionId)).toBe(row.inChinese);
});

test('map and currency follow from place and language', async () => {
  expect([isLocationInChina(0), isLocationInChina(2)]).toEqual([true, false]);
  expect([parseLocalByCountryCode('cn'), parseLocalByCountryCode('DE')]).toEqual([1, 2]);
  expect([parseMapTypeByIsInChina(), parseMapTypeByIsInChina(false)]).toEqual([
    AppConfig.MAP.AMAP,
    AppConfig.MAP.MAPBOX,
  ]);
  expect(getDefaultBusinessAreaCode()).toMatchObject({ id: '44', code: 'CN', name: 'China' });
  await changeLanguage('de');
  expect(getDefaultCurrencyByLocal().displayName).toBe('CNY');
  await changeLanguage('zh');
  expect(getDefaultCurrencyByLocal().displayName).toBe('元');
});

test('finds the phone area of a country, or else the first one', () => {
  const areas = [
    { areaCode: 'CN', phonePrefix: '86' },
    { areaCode: 'DE', phonePrefix: '49' },
  ];
  expect(findPhoneAreaInfo(areas, 'DE')).toBe(areas[1]);
  expect(findPhoneAreaInfo(areas, 'FR')).toBe(areas[0]);
  expect([findPhoneAreaInfo([], 'CN'), findPhoneAreaInfo(areas, '')]).toEqual([undefined, undefined]);
});

test('the phone area follows from the country around a position', () => {
  const areas = [{ countryCode: 'CN' }, { countryCode: 'DE' }];
  const germany = { level: 1, code: 'DE' };
  const indexOf = (...regions: (typeof germany)[]) => getCurrentPhonePrefixIndexWithLocation(areas, regions);
  expect(indexOf({ level: 2, code: 'BE' }, germany)).toBe(1);
  expect([indexOf(), indexOf({ ...germany, code: 'FR' })]).toEqual([-1, -1]);
});
