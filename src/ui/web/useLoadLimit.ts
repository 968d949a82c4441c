import { useCallback, useEffect, useRef } from 'react';
import { AppConfig } from '../../config/AppConfig';

/** A page that never answers has failed, too. The returned function says that it has come. */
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
