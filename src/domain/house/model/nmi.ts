import { AppConfig } from '../../../config/AppConfig';
import { RegexRules } from '../../../config/patterns';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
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

/** May be left out; says what is wrong. */
export function checkIsVaildNMI(nmi?: string | null): boolean {
  if (!nmi) return true;
  const isWellFormed = RegexRules.nmi.test(nmi);
  if (isWellFormed && (nmi.length === 10 || checkNMILastNum(nmi))) return true;
  HudUtil.showToast(i18nt(isWellFormed ? 'own_nmi_mistyped' : 'nmi_2'));
  return false;
}
