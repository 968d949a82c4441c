import type { UserArea } from '@/core/dataCenter';
import { getCurrentLanguage } from '@/core/i18n';
import { useAppSelector } from '@/store/hooks';

/** Returns the name in the user's language, else in English, else as it was when chosen. */
function getAreaName(area: UserArea | null): string | null {
  if (!area) return null;
  return area.lan?.[getCurrentLanguage()] ?? area.lan?.['en'] ?? area.name ?? null;
}

/** The chosen country and its data centre. */
export function useDataCenter() {
  const { key, userArea } = useAppSelector(({ dataCenter }) => dataCenter);
  return { dcKey: key, dcUserArea: userArea, dataCenterName: getAreaName(userArea) };
}
