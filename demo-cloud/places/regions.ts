import { housesOf } from '../account/relations';
import { filled, maybe, number, record, text } from '../check';
import { now } from '../clock';
import { locales } from '../languages';
import { type DataCenter, refuse, route } from '../route';
import { findHouse } from '../world/houses';
import { type Area, areaName, areas, areasAt, findArea } from './areas';
import { countries } from './data/countries';

const lan = record({ lan: maybe(text) });

function toRecord(area: Area | undefined, locale: string) {
  if (!area) return refuse(400, 'resource_not_exist_or_deleted');
  const { names, language, ...fields } = area;
  return { ...fields, name: areaName(area, locale) };
}

const byName = (locale: string) => (a: { name: string }, b: { name: string }) =>
  a.name.localeCompare(b.name, locale);

const listOf = (wanted: (area: Area) => boolean, locale: string) =>
  areas
    .filter(wanted)
    .map((area) => toRecord(area, locale))
    .sort(byName(locale));

const phonePrefixes = ({ locale }: { locale: string }) =>
  listOf((area) => area.level === 1, locale).map(({ code, name }) => ({
    countryCode: code,
    countryName: name,
    phonePrefix: countries.find((country) => country.code === code)?.phonePrefix,
    nationalFlagPath: '',
  }));

function zoneRecord(zone: string, locale: string) {
  const part = (timeZoneName: 'longOffset' | 'shortGeneric') =>
    new Intl.DateTimeFormat(locale, { timeZone: zone, timeZoneName })
      .formatToParts(now())
      .find(({ type }) => type === 'timeZoneName')?.value ?? '';
  const offset = part('longOffset').replace(/^\D+/, (sign) => sign.slice(-1)) || '+00:00';
  const city = zone === 'PRC' ? 'Beijing' : zone.split('/').at(-1)!.replaceAll('_', ' ');
  const place = locale === 'zh' ? part('shortGeneric') : city;
  return { code: zone, displayName: `(GMT${offset}) ${place}`, symbol: offset };
}

const minutes = (offset: string) => {
  const [hours = 0, rest = 0] = offset.split(':').map(Number);
  return hours * 60 + (offset.startsWith('-') ? -rest : rest);
};

/** Short, because it follows amounts. */
function currencyRecord(code: string, locale: string) {
  const names = new Intl.DisplayNames([locale], { type: 'currency' });
  const chinese = code === 'CNY' ? '元' : names.of(code);
  const format = new Intl.NumberFormat(locale, {
    style: 'currency',
    currency: code,
    currencyDisplay: 'narrowSymbol',
  });
  const symbol = format.formatToParts(0).find(({ type }) => type === 'currency')?.value;
  return { code, displayName: locale === 'zh' ? chinese : code, symbol };
}

const homeCountry = ({ dataCenter }: { dataCenter: DataCenter }) => (dataCenter === 'china' ? 'CN' : 'DE');

const distinct = (values: string[]) => [...new Set(values)].sort();

export const regions = [
  route(
    'GET',
    '/region-s/area/searchAreaCountryList',
    { isOpen: true, query: record({ lan: maybe(text), keyword: maybe(text) }) },
    ({ locale, query: { keyword = '' } }) => {
      const wanted = keyword.trim().toLowerCase();
      return listOf((area) => area.level === 1, locale)
        .map((country) => ({
          ...country,
          lan: Object.fromEntries(locales.map((each) => [each, areaName(findArea(country.id)!, each)])),
        }))
        .filter(({ name, lan }) => `${name}\n${lan['en']}`.toLowerCase().includes(wanted));
    },
  ),
  route(
    'GET',
    '/region-s/area/searchAreaListByLevel/:level',
    { isOpen: true, query: lan },
    ({ params, locale }) => listOf((area) => area.level === Number(params.level), locale),
  ),
  route('GET', '/region-s/area/searchAreaListByPid/:id', { isOpen: true, query: lan }, ({ params, locale }) =>
    listOf((area) => String(area.parentId) === params.id, locale),
  ),
  route(
    'GET',
    '/weather-s/area/user/station/area/list/:id',
    { query: lan },
    ({ account, params, locale }) => {
      const inhabited = housesOf(account.id).flatMap(({ houseId }) => {
        const { nationId, level1, level2 } = findHouse(houseId)?.region ?? {};
        return [nationId, level1, level2];
      });
      return listOf((area) => String(area.parentId) === params.id && inhabited.includes(area.id), locale);
    },
  ),
  route('GET', '/region-s/area/searchAreaById/:id', { isOpen: true, query: lan }, ({ params, locale }) =>
    toRecord(findArea(params.id), locale),
  ),
  route(
    'GET',
    '/region-s/area/searchAreaTimezoneById/:id',
    { isOpen: true, query: lan },
    ({ params, locale }) => toRecord(findArea(params.id), locale),
  ),
  route(
    'GET',
    '/region-s/area/searchAreaDetailsByLatlon',
    { isOpen: true, query: record({ latitude: number, longitude: number, lan: maybe(text) }) },
    ({ query, locale }) => areasAt(query.latitude, query.longitude).map((area) => toRecord(area, locale)),
  ),
  route('GET', '/region-s/dict/listCurrency', { isOpen: true, query: lan }, ({ locale }) =>
    distinct(countries.map(({ currency }) => currency)).map((code) => currencyRecord(code, locale)),
  ),
  route('GET', '/region-s/dict/listTimezone', { isOpen: true, query: lan }, ({ locale }) =>
    distinct(areas.map(({ defaultTimezone }) => defaultTimezone))
      .map((zone) => zoneRecord(zone, locale))
      .sort((a, b) => minutes(a.symbol) - minutes(b.symbol)),
  ),
  route('GET', '/region-s/dict/listPhonePrefix', { isOpen: true, query: lan }, phonePrefixes),
  route('GET', '/region-s/dict/listPhonePrefix/v2', { isOpen: true, query: lan }, phonePrefixes),
  // The caller is on this machine, so its network address says nothing. Each data centre returns its own
  // country.
  route('GET', '/region-s/ip/getCountryCode', { isOpen: true }, (call) => ({
    code: homeCountry(call),
  })),
  route(
    'GET',
    '/region-s/ip/searchCountryCode',
    { isOpen: true, query: record({ ip: filled }) },
    homeCountry,
  ),
];
