import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';

async function askToLeave(leave: () => void) {
  const question = { title: i18nt('tips'), message: i18nt('config_save_tips'), isDanger: true };
  if (await HudUtil.ask(question)) leave();
}

/**
 * Asks before a screen with unsaved input closes, by whichever way people leave it: its back button, the
 * back key, a swipe. `leave` then takes that way after all.
 */
export function useLeaveGuard(isUnsaved: boolean, ask: (leave: () => void) => void = askToLeave): void {
  const navigation = useNavigation();
  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // A session that ends closes all screens, and nobody is asked.
    if (action.type === 'RESET') leave();
    else ask(leave);
  });
}
