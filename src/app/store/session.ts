import type { Store } from '@reduxjs/toolkit';
import { dismissDialogs } from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import {
  currentRouteNameRef,
  popToAndPushActionByRoot,
  whenNavigationReady,
} from '@/core/navigation/navigation';
import {
  askForAnotherCode,
  explainSessionEnd,
  leaveCancelledAccount,
  logoutClearInfo,
} from '@/domain/account/session/signOut';
import { connectClient, getNetToken } from '@/net/client';
import { addApiLog } from '@/store/debugSlice';

const SIGNING_IN = ['LoginPage', 'RegisterPasswordPage'];

/** Lets the HTTP client write the API log and end the session. */
export function connectSession(store: Store): void {
  /** Whose end is being explained. This never finishes if people sign out meanwhile, so later tokens do not wait for it. */
  let ending: string | undefined;

  connectClient({
    exchange: (log) => void store.dispatch(addApiLog(log)),

    /** Many requests may report the same refused token, some long after a new sign-in. Reacts to it once. */
    async refusedToken(token) {
      if (token !== (await getNetToken()) || token === ending) return;
      if (askForAnotherCode()) return;
      ending = token;
      const { text, cancelledId } = await explainSessionEnd();
      if (cancelledId) await leaveCancelledAccount(store.dispatch, cancelledId);
      else await logoutClearInfo(store.dispatch);
      ending = undefined;
      HudUtil.dismissQuestions();
      dismissDialogs();
      // A sign-in failed half-way: its page goes on by itself.
      if (SIGNING_IN.includes(currentRouteNameRef.current))
        return HudUtil.showToast(i18nt('request_status_500'));
      // The first answers may arrive before there is a screen.
      whenNavigationReady(() => {
        HudUtil.showToastLong(text);
        popToAndPushActionByRoot('Root', 'LoginPage');
      });
    },
  });
}
