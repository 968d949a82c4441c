import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AppState } from 'react-native';
import { AppConfig } from '../config/AppConfig';

/**
 * Loads the data of a screen whenever people open it or return to it, also from another app, and every few
 * minutes while it is in front. Loads `byItself` were not requested by the user, so their failures must not
 * open a dialog.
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
