import { isSame } from '@/core/values/json';
import type { HouseRegion } from '@/domain/house/model/records';
import type { RegionInfo } from '@/domain/places/model';

/** Areas from the country down. Each one lies within the previous one. */
export type RegionChain = RegionInfo[];

/** The parent of all countries. */
export const WORLD = '0';

const isComplete = (chain: RegionChain) => chain.length === chain.at(-1)?.totalLevel;

/** Returns the area whose parts are listed: the last one, or its parent if it has no parts. */
export const findOfferedArea = (chain: RegionChain): RegionInfo['id'] =>
  (isComplete(chain) ? chain.at(-2) : chain.at(-1))?.id ?? WORLD;

/** Adds an area at its level and drops everything below it. Ignores an area that does not belong to the chain. */
export function addArea(chain: RegionChain, area: RegionInfo): RegionChain {
  const isCountry = !area.parentId || isSame(area.parentId, WORLD);
  const parent = chain.findIndex(({ id }) => isSame(id, area.parentId));
  return isCountry || parent >= 0 ? [...chain.slice(0, parent + 1), area] : chain;
}

export const isSameRegion = (a: RegionChain, b: RegionChain): boolean =>
  a.length === b.length && a.every(({ id }, level) => isSame(id, b[level]?.id));

/** Whether a chain is the region of a house. */
export function hasIds(
  chain: RegionChain,
  { nationId, level1, level2, level3, level4, level5 }: HouseRegion,
): boolean {
  const ids = [nationId, level1, level2, level3, level4, level5].filter(Boolean);
  return ids.length === chain.length && ids.every((id, level) => isSame(id, chain[level]?.id));
}

/** Long names continue on the next line after a slash. */
export const nameRegion = (chain: RegionChain): string => chain.map(({ name }) => name).join('/\u200b');
