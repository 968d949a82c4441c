import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { isSiteThere, reload } from '@/core/phone/restart.web';
import { getToken, setGlobalToken } from '@/core/settings';
import { getWholeToken } from '@/core/tokens';
import { tryLater } from '@/net/reachability';

/** Without a network the browser would put an error page of its own in the app's place. */
async function startAnew(attempts = 0): Promise<void> {
  if (await isSiteThere()) reload();
  else tryLater(attempts, () => void startAnew(attempts + 1));
}

/**
 * All tabs of a browser share one session. If it ends or begins in another one, this tab starts anew. Returns true until
 * then: pages of the former account must be gone, as they would save what is on them in the next one's name.
 */
export function useOtherTabs(isStarted: boolean): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isStarted || isOver) return;
    const followSession = async () => {
      const token = await getWholeToken();
      if (token === getToken()) return;
      // First, so that no late answer to the former session ends the new one.
      setGlobalToken(token);
      setOver(true);
      void startAnew();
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
  }, [isStarted, isOver]);
  return isOver;
}
