import { useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * Asks before a screen with unsaved input closes, by whichever way people leave it: its back button, the
 * back key, a swipe. `leave` then takes that way after all.
 */
export function useLeaveGuard(isUnsaved: boolean, ask: (leave: () => void) => void): void {
  const navigation = useNavigation();
  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // A session that ends closes all screens, and nobody is asked.
    if (action.type === 'RESET') leave();
    else ask(leave);
  });
}
