import type { Store } from '@reduxjs/toolkit';
import { HudUtil } from '../core/hud';
import { i18nt } from '../core/i18n';
import { currentRouteNameRef, popToAndPushActionByRoot, whenNavigationReady } from '../core/navigation';
import { clearToken } from '../core/tokens';
import { dropPush } from '../features/account/pushRegistration';
import { connectClient, getNetToken } from '../net/client';
import { addApiLog } from '../store/debugSlice';
import { endSession } from '../store/state';

/** Connects the HTTP client, which lies lower, to the store and the sign-in screen. */
export function connectSession(store: Store): void {
  let refused: string | null = null;

  connectClient({
    exchange: (log) => void store.dispatch(addApiLog(log)),

    /** Many requests may come back with the same refusal, some long after a new sign-in: one reaction each. */
    async refusedToken(token) {
      if (token !== (await getNetToken()) || token === refused) return;
      refused = token;
      void dropPush().catch(() => {});
      await clearToken().catch(() => {});
      store.dispatch(endSession());
      if (currentRouteNameRef.current === 'LoginPage') return;
      // The first answers may come before the first screen.
      whenNavigationReady(() => {
        HudUtil.showToastLong(i18nt('relogin_tips_1'));
        popToAndPushActionByRoot('Root', 'LoginPage');
      });
    },
  });
}
