import { areaText } from './data/areas';
import { countries } from './data/countries';

export interface Area {
  id: string;
  /** 0 above a country. */
  parentId: string | 0;
  /** Country code. Empty for areas within a country. */
  code: string;
  /** Names in the country's own language and in English. */
  names: [string, string];
  /** The country's own language, where its areas are known. */
  language?: string;
  /** 1 is a country. */
  level: number;
  /** Number of levels in this branch. */
  totalLevel: number;
  latitude: string;
  longitude: string;
  defaultTimezone: string;
  defaultCurrency: string;
}

/** The app knows these two countries by their ids. */
const KNOWN_IDS: Record<string, string> = { CN: '44', AU: '15' };

function createAreas(): Area[] {
  const areas = countries.map(
    ({ code, currency, timezone, latitude, longitude }, i): Area => ({
      id: KNOWN_IDS[code] ?? String(101 + i),
      parentId: 0,
      code,
      names: ['', ''],
      level: 1,
      totalLevel: 1,
      latitude,
      longitude,
      defaultTimezone: timezone,
      defaultCurrency: currency,
    }),
  );
  const branch: Area[] = [];
  const count = new Map<string, number>();
  for (const line of areaText.trim().split('\n')) {
    const level = line.search(/\S/) / 2 + 1;
    if (level === 1) {
      const [code, language] = line.split(' ');
      const country = areas.find((area) => area.code === code)!;
      country.language = language;
      branch[1] = country;
      continue;
    }
    const [, own = '', english = own, latitude = '', longitude = '', timezone] =
      line.trim().match(/^(.+?)(?:\|(.+?))? (-?[\d.]+) (-?[\d.]+)(?: (\S+))?$/) ?? [];
    const parent = branch[level - 1]!;
    const place = (count.get(parent.id) ?? 0) + 1;
    count.set(parent.id, place);
    const area: Area = {
      ...parent,
      id: parent.id + String(place).padStart(2, '0'),
      parentId: parent.id,
      code: '',
      names: [own, english],
      level,
      totalLevel: level,
      latitude,
      longitude,
      defaultTimezone: timezone ?? parent.defaultTimezone,
    };
    areas.push(area);
    branch[level] = area;
    for (const above of branch.slice(1, level)) above.totalLevel = Math.max(above.totalLevel, level);
  }
  return areas;
}

export const areas = createAreas();

export const findArea = (id: string | 0) => areas.find((area) => area.id === id);

/** The area and all areas around it, smallest first. */
export function withParents(area: Area | undefined): Area[] {
  return area ? [area, ...withParents(findArea(area.parentId))] : [];
}

const isLeaf = (area: Area) => area.level === area.totalLevel;

/** Returns the areas around a position, smallest first. They are those of the nearest known place. */
export function areasAt(latitude: number, longitude: number): Area[] {
  const distance = (area: Area) =>
    Math.hypot(
      Number(area.latitude) - latitude,
      (Number(area.longitude) - longitude) * Math.cos((latitude * Math.PI) / 180),
    );
  const nearest = areas.filter(isLeaf).reduce((a, b) => (distance(b) < distance(a) ? b : a));
  return withParents(nearest);
}

const countryNames = new Map<string, Intl.DisplayNames>();

export function areaName(area: Area, locale: string): string {
  if (area.level > 1) return area.names[withParents(area).at(-1)?.language === locale ? 0 : 1];
  const names = countryNames.get(locale) ?? new Intl.DisplayNames([locale], { type: 'region' });
  countryNames.set(locale, names);
  return names.of(area.code) ?? area.code;
}
