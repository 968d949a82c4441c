import { useEffect, useRef } from 'react';
import { guardBackKey } from './guardBackKey';
import { useIsScreenShown } from './useIsScreenShown';

/** Intercepts the back key while something covers the screen and the screen is in front. */
export function useBackKeyGuard(isWanted: boolean, onBackKey?: () => void): void {
  const isActive = useIsScreenShown() && isWanted;
  const latest = useRef(onBackKey);
  latest.current = onBackKey;
  useEffect(() => (isActive ? guardBackKey(latest) : undefined), [isActive]);
}
