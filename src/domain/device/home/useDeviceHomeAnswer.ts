import { useCallback, useEffect, useRef, useState } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { useOnShow } from '../../../core/useOnShow';
import type { Result } from '../../../store/effects';
import type { Asker } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';

/** Runs every minute while the screen is mounted, and whenever it comes back to the front. */
function useRegularly(run: () => void): void {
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

/**
 * The main answer of a device's home, kept fresh while the screen is open. Pass `revision` on to the screen's
 * other questions, so that they reload with it.
 */
export function useDeviceHomeAnswer<Data>(
  question: string | null,
  get: (ask: Asker) => Promise<Result<Data> | null>,
) {
  const [revision, setRevision] = useState(0);
  const answer = useAnswer(question, get, { isKept: true });
  const { retry, refresh, renew } = answer;
  const loadRest = useCallback(() => setRevision((count) => count + 1), []);
  useRegularly(
    useCallback(() => {
      renew();
      loadRest();
    }, [renew, loadRest]),
  );
  return {
    ...answer,
    revision,
    reload() {
      retry();
      loadRest();
    },
    refresh() {
      refresh();
      loadRest();
    },
  };
}
