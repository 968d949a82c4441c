import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { sentPages } from '@/store/waits';

async function askToLeave(leave: () => void) {
  const question = { title: i18nt('tips'), message: i18nt('config_save_tips'), isDanger: true };
  if (await HudUtil.ask(question)) leave();
}

/**
 * Asks before a screen with unsaved input closes, whether by its back button, the back key or a swipe. Call
 * `leave` to close it anyway. `unsaved` is true or the input itself, another object after each change: nobody is
 * asked about input whose save goes on without them.
 */
export function useLeaveGuard(unsaved: unknown, ask: (leave: () => void) => void = askToLeave): void {
  const navigation = useNavigation();
  const page = useRoute().key;
  const entered = useRef(unsaved);
  if (unsaved && unsaved !== entered.current) {
    entered.current = unsaved;
    sentPages.delete(page);
  }
  usePreventRemove(Boolean(unsaved), ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // When the session ends, all screens close without a question.
    if (action.type === 'RESET' || (unsaved !== true && sentPages.has(page))) leave();
    else ask(leave);
  });
}
