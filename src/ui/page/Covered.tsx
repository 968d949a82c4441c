import { type ReactNode, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useBackKeyGuard } from '../leaving/useBackKeyGuard';
import { useIsScreenShown } from '../leaving/useIsScreenShown';

let covers = 0;
const listeners = new Set<() => void>();
function update(change: 1 | -1) {
  covers += change;
  for (const listener of listeners) listener();
}
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * Blocks the screens below and the back key while something covers them, and closes the keyboard. Does nothing
 * while another screen is in front.
 */
export function useCover(isVisible: boolean, onBackKey?: () => void): void {
  const isActive = useIsScreenShown() && isVisible;
  useBackKeyGuard(isActive, onBackKey);
  // An open keyboard would lie over the cover. Close it before a field of the cover takes the focus. Browsers move
  // the focus by themselves.
  useLayoutEffect(() => {
    if (isActive && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isActive]);
  useEffect(() => {
    if (!isActive) return;
    update(1);
    return () => update(-1);
  }, [isActive]);
}

/** Browsers would move the focus to the page below a dialog, and forget where it was. */
function holdKeyboardBack(element: HTMLElement) {
  const former = document.activeElement as HTMLElement | null;
  element.inert = true;
  return () => {
    element.inert = false;
    if (former && element.contains(former) && former.tagName !== 'INPUT')
      former.focus({ preventScroll: true });
  };
}

export const useIsCovered = (): boolean => useSyncExternalStore(subscribe, () => covers > 0);

/** Wraps the screens. While something covers them, screen readers and keyboards cannot reach them. */
export function Covered({ children }: { children: ReactNode }) {
  const isCovered = useIsCovered();
  const view = useRef<View>(null);
  useEffect(() => {
    if (isCovered && Platform.OS === 'web') return holdKeyboardBack(view.current as unknown as HTMLElement);
  }, [isCovered]);
  return (
    <View ref={view} aria-hidden={isCovered} style={styles.screens}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
