import { useEffect, useRef } from 'react';
import { guardBackKey } from './guardBackKey';
import { useIsScreenShown } from './useIsScreenShown';

/** Keeps the back key from the screen beneath while something covers it, and only as long as that is in front. */
export function useBackKeyGuard(isWanted: boolean, onBackKey?: () => void): void {
  const isActive = useIsScreenShown() && isWanted;
  const latest = useRef(onBackKey);
  latest.current = onBackKey;
  useEffect(() => (isActive ? guardBackKey(latest) : undefined), [isActive]);
}
