import { useCallback, useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { getElapsed } from '@/core/clock';
import { useOnShow } from '@/core/useOnShow';
import type { Result } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

/** Milliseconds. The state that the service knows may lag behind the device's reports. */
const OUTDATED_PAUSE = 10_000;

/**
 * The main answer of a device's page, read again whenever people return to the page and every minute while it is in
 * front. Pass `revision` on to the page's other questions, so that they reload with it.
 */
export function useDeviceHomeAnswer<Data>(
  question: string | null,
  get: (ask: Asker) => Promise<Result<Data> | null>,
) {
  const [revision, setRevision] = useState(0);
  const [outdated, setOutdated] = useState<Data>();
  const answer = useAnswer(question, get, { isKept: true, revision: outdated });
  const { data, retry, refresh, renew } = answer;
  const markedAt = useRef(0);
  const loadRest = useCallback(() => setRevision((count) => count + 1), []);
  const isOpened = useRef(false);
  useOnShow(
    useCallback(() => {
      if (isOpened.current) {
        renew();
        loadRest();
      }
      isOpened.current = true;
    }, [renew, loadRest]),
    AppConfig.FETCH_INTERVAL_TIME_DEVICE_HOME,
  );
  return {
    ...answer,
    revision,
    /** Reads an outdated answer again: once, and later only now and then, however often the device reports. */
    markOutdated() {
      if (getElapsed(markedAt.current) < OUTDATED_PAUSE) return;
      markedAt.current = Date.now();
      setOutdated(data);
    },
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
