import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { findNMIFault } from './nmi';

/** The same check, with a toast for the fault. */
export function checkIsVaildNMI(nmi?: string | null): boolean {
  const fault = findNMIFault(nmi);
  if (fault) HudUtil.showToast(i18nt(fault));
  return !fault;
}
