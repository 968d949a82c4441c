import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { currentRouteNameRef } from '@/core/navigation/navigation';
import { EXIT_ROUTES } from './routerHooks';

export function useBackKey(): void {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!EXIT_ROUTES.includes(currentRouteNameRef.current)) return false;
      BackHandler.exitApp();
      return true;
    });
    return () => subscription.remove();
  }, []);
}
