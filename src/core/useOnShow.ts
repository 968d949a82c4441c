import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AppState } from 'react-native';
import { AppConfig } from '@/config/AppConfig';

/** The loads of the screen in front. */
const shown = new Set<(byItself: boolean) => unknown>();
/** Loads the screen in front again: something has changed that it may show. */
export function renewShown(): void {
  for (const load of shown) load(true);
}

/**
 * Loads the data of a screen whenever people open it or return to it, also from another app, and regularly while it is
 * in front. Loads `byItself` were not requested by the user, so their failures must not open a dialog.
 */
export function useOnShow(
  load: (byItself: boolean) => unknown,
  /** Milliseconds. */
  every: number = AppConfig.FETCH_INTERVAL_TIME,
): void {
  useFocusEffect(
    useCallback(() => {
      load(false);
      shown.add(load);
      let timer = setInterval(load, every, true);
      const foreground = AppState.addEventListener('change', (state) => {
        // On iPhones people may still look at the page, such as below a message of the system.
        if (state === 'inactive') return;
        // Phones make up for a missed turn as soon as people are back, and would load twice.
        clearInterval(timer);
        if (state !== 'active') return;
        timer = setInterval(load, every, true);
        load(true);
      });
      return () => {
        shown.delete(load);
        clearInterval(timer);
        foreground.remove();
      };
    }, [load, every]),
  );
}
