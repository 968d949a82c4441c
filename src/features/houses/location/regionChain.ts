import { isSame } from '../../../core/values/json';
import type { RegionInfo } from '../../../domain/places/model';

/** From the country down, each area within the one before it. */
export type RegionChain = RegionInfo[];

/** The parent of all countries. */
export const WORLD = '0';

const isComplete = (chain: RegionChain) => chain.length === chain.at(-1)?.totalLevel;

/** The area whose parts are listed: the last one or, if that has none, its parent. */
export const findOfferedArea = (chain: RegionChain): RegionInfo['id'] =>
  (isComplete(chain) ? chain.at(-2) : chain.at(-1))?.id ?? WORLD;

/** Puts an area in its place and drops what was below. An area from elsewhere changes nothing. */
export function addArea(chain: RegionChain, area: RegionInfo): RegionChain {
  const isCountry = !area.parentId || isSame(area.parentId, WORLD);
  const parent = chain.findIndex(({ id }) => isSame(id, area.parentId));
  return isCountry || parent >= 0 ? [...chain.slice(0, parent + 1), area] : chain;
}

export const isSameRegion = (a: RegionChain, b: RegionChain): boolean =>
  a.length === b.length && a.every(({ id }, level) => isSame(id, b[level]?.id));

export const nameRegion = (chain: RegionChain): string => chain.map(({ name }) => name).join('/');
