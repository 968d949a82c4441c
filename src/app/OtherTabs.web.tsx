import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { i18nt } from '@/core/i18n';
import { isSiteThere, reload } from '@/core/phone/restart.web';
import { getToken, setGlobalToken } from '@/core/settings';
import { getWholeToken } from '@/core/tokens';
import { tryLater } from '@/net/reachability';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';

/** Starts the app anew. Without a network the browser would put an error page of its own in the app's place. */
function NewStart() {
  const [failures, setFailures] = useState(0);
  const start = useCallback(async () => {
    if (await isSiteThere()) reload();
    else setFailures((count) => count + 1);
  }, []);
  useEffect(() => {
    if (failures) return tryLater(failures - 1, start);
    void start();
  }, [failures, start]);

  if (!failures) return <DefaultPageLoading />;
  return <DefaultPageError tips={i18nt('request_status_500')} onRefresh={() => setFailures(0)} />;
}

/**
 * All tabs of a browser share one session. If it ends or begins in another one, this tab starts anew. Until then the
 * pages of the former account must be gone, as they would save what is on them in the next one's name.
 */
export function OtherTabs({ children }: { children: ReactNode }): ReactNode {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (isOver) return;
    const followSession = async () => {
      const token = await getWholeToken();
      if (token === getToken()) return;
      // First, so that no late answer to the former session ends the new one.
      setGlobalToken(token);
      setOver(true);
    };
    addEventListener('storage', followSession);
    // A frozen tab has missed what the others did.
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active') void followSession();
    });
    return () => {
      removeEventListener('storage', followSession);
      foreground.remove();
    };
  }, [isOver]);
  return isOver ? <NewStart /> : children;
}
