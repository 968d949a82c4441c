import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Keeps Android's back key from the screen beneath while something covers it. */
export function useBackKeyGuard(isActive: boolean, onBackKey?: () => void): void {
  const latest = useRef(onBackKey);
  latest.current = onBackKey;
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current?.();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
}
