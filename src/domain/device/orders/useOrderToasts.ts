import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { StrategyType } from '../model/orders';
import type { OrderProgress } from './followOrder';

/** Several screens on the stack may follow the same order. */
const told = new WeakSet<object>();

/**
 * Tells how an order ended once the screen is in front: every refusal, and the successes named in `codes`. The
 * quick mode also starts by itself, so even its refusal is told only where it is named.
 */
export function useOrderToasts({ ended }: OrderProgress, codes: readonly string[]): void {
  const isShown = useIsFocused();
  useEffect(() => {
    if (!ended || !isShown || told.has(ended)) return;
    told.add(ended);
    const { code, isSuccess } = ended;
    const isTold = codes.includes(code) || (!isSuccess && code !== StrategyType.QUICK_REFRESH.key);
    if (isTold) HudUtil.showToast(i18nt(isSuccess ? 'set_success' : 'set_failed'));
  }, [ended, isShown, codes]);
}
