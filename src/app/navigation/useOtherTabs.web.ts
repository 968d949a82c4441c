import { useEffect } from 'react';
import { AppState } from 'react-native';
import { reload } from '@/core/phone/restart.web';
import { getToken, setGlobalToken } from '@/core/settings';
import { getWholeToken } from '@/core/tokens';

async function followSession(): Promise<void> {
  const token = await getWholeToken();
  if (token === getToken()) return;
  // First, so that no late answer to the former session ends the new one.
  setGlobalToken(token);
  reload();
}

/**
 * All tabs of a browser share one session. If it ends or begins in another one, this tab starts anew: it would still
 * show the former account's home.
 */
export function useOtherTabs(): void {
  useEffect(() => {
    addEventListener('storage', followSession);
    // A frozen tab has missed what the others did.
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active') void followSession();
    });
    return () => {
      removeEventListener('storage', followSession);
      foreground.remove();
    };
  }, []);
}
