import { isSame } from '../../../core/values/json';
import type { RegionInfo } from '../../../domain/places/model';

/** The chosen areas, each within the one before it; the first is a country. */
export type RegionChain = RegionInfo[];

/** What the region picker hands back. */
export interface ChosenRegion {
  region: RegionChain;
}

/** What holds the countries. */
export const WORLD = '0';

const isComplete = (chain: RegionChain) => chain.length === chain.at(-1)?.totalLevel;

/** The area whose parts are offered: those of the last one, or its neighbours where it has none. */
export const findOfferedArea = (chain: RegionChain): RegionInfo['id'] =>
  (isComplete(chain) ? chain.at(-2) : chain.at(-1))?.id ?? WORLD;

/** Puts an area in its place; what stood there and below it goes. One from elsewhere changes nothing. */
export function addArea(chain: RegionChain, area: RegionInfo): RegionChain {
  const isCountry = !area.parentId || isSame(area.parentId, WORLD);
  const parent = chain.findIndex(({ id }) => isSame(id, area.parentId));
  return isCountry || parent >= 0 ? [...chain.slice(0, parent + 1), area] : chain;
}

export const nameRegion = (chain: RegionChain): string => chain.map(({ name }) => name).join('/');
