import { useCallback, useEffect, useRef } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { useOnShow } from '../../../core/useOnShow';

/** Runs every minute while the screen is open, also below others, and whenever people come back to it. */
export function useRegularly(run: () => void): void {
  const isOpened = useRef(false);
  useOnShow(
    useCallback(() => {
      if (isOpened.current) run();
      isOpened.current = true;
    }, [run]),
  );
  useEffect(() => {
    const timer = setInterval(run, AppConfig.FETCH_INTERVAL_TIME_DEVICE_HOME);
    return () => clearInterval(timer);
  }, [run]);
}
