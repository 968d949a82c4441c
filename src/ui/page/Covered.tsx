import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { createShared } from '@/core/shared';
import { useBackKeyGuard } from '../leaving/useBackKeyGuard';
import { useIsScreenShown } from '../leaving/useIsScreenShown';
import { useDoubleTapGuard } from '../overlays/DoubleTapGuard';

const covers = createShared(0);

/**
 * Blocks the screens below and the back key while something covers them, and closes the keyboard. Does nothing
 * while another screen is in front.
 */
export function useCover(isVisible: boolean, onBackKey?: () => void): void {
  const isActive = useIsScreenShown() && isVisible;
  useBackKeyGuard(isActive, onBackKey);
  useDoubleTapGuard(isActive);
  // An open keyboard would lie over the cover. Close it before a field of the cover takes the focus. Browsers move
  // the focus by themselves.
  useLayoutEffect(() => {
    if (isActive && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isActive]);
  useEffect(() => {
    if (!isActive) return;
    covers.set(covers.get() + 1);
    return () => covers.set(covers.get() - 1);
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

export const useIsCovered = (): boolean => covers.useValue() > 0;

/** Wraps the screens. While something covers them, screen readers and keyboards cannot reach them. */
export function Covered({ children }: { children: ReactNode }) {
  const isCovered = useIsCovered();
  const view = useRef<View>(null);
  useEffect(() => {
    if (isCovered && Platform.OS === 'web') return holdKeyboardBack(view.current as unknown as HTMLElement);
  }, [isCovered]);
  return (
    // `collapsable` keeps phones from taking all screens apart whenever something opens or closes above them.
    <View ref={view} aria-hidden={isCovered} collapsable={false} style={styles.screens}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
