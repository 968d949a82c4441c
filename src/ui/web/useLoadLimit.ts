import { useCallback, useEffect, useRef } from 'react';
import { AppConfig } from '../../config/AppConfig';

/** Reports a failure if the page does not load in time. Call the returned function once it has loaded. */
export function useLoadLimit(onFailed?: () => void): () => void {
  const latest = useRef(onFailed);
  latest.current = onFailed;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = useCallback(() => clearTimeout(timer.current), []);
  useEffect(() => {
    timer.current = setTimeout(() => latest.current?.(), AppConfig.FETCH_TIMEOUT);
    return end;
  }, [end]);
  return end;
}
