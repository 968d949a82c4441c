import { useCallback, useEffect, useRef } from 'react';
import { AppConfig } from '@/config/AppConfig';

/** Reports a failure if the page does not load in time. Call `end` once it has loaded, and `begin` to load it again. */
export function useLoadLimit(onFailed?: () => void) {
  const latest = useRef(onFailed);
  latest.current = onFailed;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = useCallback(() => clearTimeout(timer.current), []);
  const begin = useCallback(() => {
    end();
    timer.current = setTimeout(() => latest.current?.(), AppConfig.FETCH_TIMEOUT);
  }, [end]);
  useEffect(() => {
    begin();
    return end;
  }, [begin, end]);
  return { begin, end };
}
