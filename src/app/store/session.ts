import type { Store } from '@reduxjs/toolkit';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import {
  currentRouteNameRef,
  popToAndPushActionByRoot,
  whenNavigationReady,
} from '../../core/navigation/navigation';
import { logoutClearInfo } from '../../domain/account/session/signOut';
import { connectClient, getNetToken } from '../../net/client';
import { addApiLog } from '../../store/debugSlice';

/** Connects the HTTP client, which lies lower, to the store and the sign-in screen. */
export function connectSession(store: Store): void {
  let isEnding = false;

  connectClient({
    exchange: (log) => void store.dispatch(addApiLog(log)),

    /** Many requests may come back with the same refusal, some long after a new sign-in: one reaction to all. */
    async refusedToken(token) {
      if (token !== (await getNetToken()) || isEnding) return;
      isEnding = true;
      await logoutClearInfo(store.dispatch);
      isEnding = false;
      HudUtil.dismissQuestions();
      // A sign-in that has failed half-way: the form stays.
      if (currentRouteNameRef.current === 'LoginPage') return HudUtil.showToast(i18nt('request_status_500'));
      // The first answers may come before the first screen.
      whenNavigationReady(() => {
        HudUtil.showToastLong(i18nt('relogin_tips_1'));
        popToAndPushActionByRoot('Root', 'LoginPage');
      });
    },
  });
}
