import { AppConfig } from '../../../config/AppConfig';
import { RegexRules } from '../../../config/patterns';
import { HudUtil } from '../../../core/hud';
import { i18nt, type TextKey } from '../../../core/i18n';
import { isSame } from '../../../core/values/json';

/** Australia, where each connection to the grid has a national metering identifier. */
const NATION_WITH_NMI = '15';
export const checkShouldShowNMI = (nationId: unknown): boolean =>
  AppConfig.IS_NEED_NMI && isSame(nationId, NATION_WITH_NMI);

/** The published check digit of the first ten characters: capitals count, whatever was typed. */
function checkNMILastNum(nmi: string): boolean {
  const digits = [...nmi.toUpperCase().slice(0, 10)]
    .map((character, index) => character.charCodeAt(0) * (index % 2 ? 2 : 1))
    .join('');
  const sum = [...digits].reduce((total, digit) => total + Number(digit), 0);
  return nmi.slice(-1) === String((10 - (sum % 10)) % 10);
}

/** What is wrong; nothing is when it is left out. */
export function findNMIFault(nmi?: string | null): TextKey | null {
  if (!nmi) return null;
  if (!RegexRules.nmi.test(nmi)) return 'nmi_2';
  return nmi.length === 10 || checkNMILastNum(nmi) ? null : 'own_nmi_mistyped';
}

// ---- Called by nothing yet ----

/** The same, said in passing. */
export function checkIsVaildNMI(nmi?: string | null): boolean {
  const fault = findNMIFault(nmi);
  if (fault) HudUtil.showToast(i18nt(fault));
  return !fault;
}
