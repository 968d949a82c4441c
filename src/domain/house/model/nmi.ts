import { AppConfig } from '@/config/AppConfig';
import { RegexRules } from '@/config/patterns';
import type { TextKey } from '@/core/i18n';
import { isSame } from '@/core/values/json';

/** Australia, where every grid connection has a national metering identifier (NMI). */
const NATION_WITH_NMI = '15';
export const checkShouldShowNMI = (nationId: unknown): boolean =>
  AppConfig.IS_NEED_NMI && isSame(nationId, NATION_WITH_NMI);

/** Checks the last digit against the official checksum of the first ten characters. Case does not matter. */
function checkNMILastNum(nmi: string): boolean {
  const digits = [...nmi.toUpperCase().slice(0, 10)]
    .map((character, index) => character.charCodeAt(0) * (index % 2 ? 2 : 1))
    .join('');
  const sum = [...digits].reduce((total, digit) => total + Number(digit), 0);
  return nmi.slice(-1) === String((10 - (sum % 10)) % 10);
}

/** Returns the fault of an NMI, or null. It may be left empty. */
export function findNMIFault(nmi?: string | null): TextKey | null {
  if (!nmi) return null;
  if (!RegexRules.nmi.test(nmi)) return 'nmi_2';
  return nmi.length === 10 || checkNMILastNum(nmi) ? null : 'own_nmi_mistyped';
}
