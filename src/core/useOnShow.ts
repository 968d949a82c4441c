import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AppState } from 'react-native';
import { AppConfig } from '../config/AppConfig';

/**
 * Loads what a screen shows whenever people come to it, from another screen or another app, and every few
 * minutes while they look at it. Nobody has asked for a load `byItself`, so its failure opens no dialog.
 */
export function useOnShow(load: (byItself: boolean) => unknown): void {
  useFocusEffect(
    useCallback(() => {
      load(false);
      const timer = setInterval(load, AppConfig.FETCH_INTERVAL_TIME, true);
      const foreground = AppState.addEventListener('change', (state) => {
        if (state === 'active') load(true);
      });
      return () => {
        clearInterval(timer);
        foreground.remove();
      };
    }, [load]),
  );
}
