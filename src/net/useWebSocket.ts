import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { PushSession } from './PushSession';

/** The push session of a screen that shows live values. It opens and closes it; it ends with the screen. */
export function useWebSocket() {
  const [session] = useState(() => new PushSession((next) => setState(next)));
  const [state, setState] = useState(session.state);

  useEffect(() => {
    let isForeground = AppState.currentState !== 'background';
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'inactive') return;
      const isNow = appState === 'active';
      if (isNow !== isForeground) session.setForeground(isNow);
      isForeground = isNow;
    });
    return () => {
      subscription.remove();
      session.close();
    };
  }, [session]);

  return {
    ...state,
    initializeWebSocket: session.open,
    closeWebSocket: session.close,
    subscribeMessage: session.subscribe,
    unsubscribeMessage: session.unsubscribe,
  };
}
