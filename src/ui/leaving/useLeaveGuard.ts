import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';

async function askToLeave(leave: () => void) {
  const question = { title: i18nt('tips'), message: i18nt('config_save_tips'), isDanger: true };
  if (await HudUtil.ask(question)) leave();
}

/**
 * Asks before a screen with unsaved input closes, whether by its back button, the back key or a swipe. Call
 * `leave` to close it anyway.
 */
export function useLeaveGuard(isUnsaved: boolean, ask: (leave: () => void) => void = askToLeave): void {
  const navigation = useNavigation();
  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // When the session ends, all screens close without a question.
    if (action.type === 'RESET') leave();
    else ask(leave);
  });
}
