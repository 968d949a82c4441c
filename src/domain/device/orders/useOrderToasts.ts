import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { StrategyType } from '../model/orders';
import type { OrderProgress } from './followOrder';

/** Several screens that lie above each other follow the same order. */
const told = new WeakSet<object>();

/**
 * Tells people how an order has ended, once they look at the screen: of every refusal, and of success where the
 * screen names the order. The quick mode starts by itself as well, so it is told only where it is named.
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
