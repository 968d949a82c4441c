import type { ImageSourcePropType } from 'react-native';
import { UserInterfaceStyleType, useUserInterfaceStyle } from '@/core/theme';
import * as first from './firstAssets';

export type AssetKey = keyof typeof first.lightAssets | keyof typeof import('./moreAssets').lightAssets;
export type AssetMap = Record<AssetKey, ImageSourcePropType>;

type Table = Partial<Record<AssetKey, () => ImageSourcePropType>>;
/**
 * Pictures from `artwork/`, where their sizes are defined too. The files have three pixels per unit, so views
 * must set a size. `npm run artwork` writes the tables. Each picture is loaded when it is first shown.
 */
const tables: Record<'light' | 'dark', Table> = {
  light: { ...first.lightAssets },
  dark: { ...first.darkAssets },
};
const lookUp = (table: Table) =>
  new Proxy(table, { get: (_, key) => table[key as AssetKey]?.() }) as unknown as AssetMap;
const light = lookUp(tables.light);
const dark = lookUp(tables.dark);

/** Adds all other pictures, which no first screen needs. */
export async function loadMoreAssets(): Promise<void> {
  const more = await import('./moreAssets');
  Object.assign(tables.light, more.lightAssets);
  Object.assign(tables.dark, more.darkAssets);
}

/** Returns the pictures of the current theme, by key. */
export function useAssets(): AssetMap {
  const { userInterfaceStyle } = useUserInterfaceStyle();
  return userInterfaceStyle === UserInterfaceStyleType.DARK ? dark : light;
}
