import type { ImageSourcePropType } from 'react-native';
import { UserInterfaceStyleType, useUserInterfaceStyle } from '../../core/theme';
import * as first from './firstAssets';

export type AssetKey = keyof typeof first.lightAssets | keyof typeof import('./moreAssets').lightAssets;
export type AssetMap = Record<AssetKey, ImageSourcePropType>;

type Table = Partial<Record<AssetKey, () => ImageSourcePropType>>;
/**
 * The pictures are drawn in `artwork/`, where their sizes stand too: the files hold three pixels for each
 * unit, so a view always says how large it shows one. `npm run artwork` writes the tables. Each picture is looked
 * up when it is first shown.
 */
const tables: Record<'light' | 'dark', Table> = {
  light: { ...first.lightAssets },
  dark: { ...first.darkAssets },
};
const lookUp = (table: Table) =>
  new Proxy(table, { get: (_, key) => table[key as AssetKey]?.() }) as unknown as AssetMap;
const light = lookUp(tables.light);
const dark = lookUp(tables.dark);

/** Adds all others, which no first screen has to wait for. */
export async function loadMoreAssets(): Promise<void> {
  const more = await import('./moreAssets');
  Object.assign(tables.light, more.lightAssets);
  Object.assign(tables.dark, more.darkAssets);
}

/** The pictures of the current style, by key. */
export function useAssets(): AssetMap {
  const { userInterfaceStyle } = useUserInterfaceStyle();
  return userInterfaceStyle === UserInterfaceStyleType.DARK ? dark : light;
}
