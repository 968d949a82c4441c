import { useCallback, useEffect, useRef } from 'react';
import { AppConfig } from '@/config/AppConfig';

/**
 * Reports a failure if the page stands still for too long. Call `goOn` when more of it has come, `end` once it has
 * loaded, and `begin` to load it again.
 */
export function useLoadLimit(onFailed?: () => void) {
  const latest = useRef(onFailed);
  latest.current = onFailed;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
  }, []);
  const begin = useCallback(() => {
    end();
    timer.current = setTimeout(() => {
      end();
      latest.current?.();
    }, AppConfig.FETCH_TIMEOUT);
  }, [end]);
  const goOn = useCallback(() => {
    if (timer.current) begin();
  }, [begin]);
  useEffect(() => {
    begin();
    return end;
  }, [begin, end]);
  return { begin, goOn, end };
}
