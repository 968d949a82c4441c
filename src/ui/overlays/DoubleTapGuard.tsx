import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useFrontPage } from '@/core/navigation/useFrontPage';

/** Milliseconds between the touches of a double tap. People who go back twice are hardly slower. */
export const DOUBLE_TAP = 350;
/** A walking person's two taps may be this far apart. */
const REACH = 64;

/** How often something else has come under the finger. */
let changes = 0;

/** For what opens above a page: a double tap that opens, replaces or closes it does nothing more. */
export const useDoubleTapGuard = (shown: unknown): void =>
  useLayoutEffect(() => {
    if (!shown) return;
    changes += 1;
    return () => {
      changes += 1;
    };
  }, [shown]);

/**
 * Wraps the app. Ignores taps that were meant for something else than what is under the finger by now. It only
 * looks at touches, so that a swipe scrolls at once, wherever it begins.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  const meant = useRef({ x: 0, y: 0, time: Number.NEGATIVE_INFINITY, changes });
  useDoubleTapGuard(useFrontPage());

  // In browsers a tap ends as a click on what is there by then.
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const app = view.current as unknown as HTMLElement;
    let before = changes;
    const check = (event: PointerEvent) => {
      // How slow a double click may be is a setting of the computer, so the browser counts.
      const isSecondClick = event.detail === 2 && event.pointerType !== 'touch';
      if (!isSecondClick) before = changes;
      const isByKeyboard = event.detail === 0;
      // The touch before such a click is not reported.
      const hasModifier = event.ctrlKey || event.altKey;
      if (isByKeyboard || hasModifier) return;
      if (meant.current.changes === changes && before === changes) return;
      event.preventDefault();
      event.stopPropagation();
    };
    app.addEventListener('click', check, true);
    return () => app.removeEventListener('click', check, true);
  }, []);

  return (
    <View
      ref={view}
      testID="app"
      style={styles.app}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX: x, pageY: y, timestamp: time } }) => {
        const first = meant.current;
        const isSecond = time - first.time < DOUBLE_TAP && Math.hypot(x - first.x, y - first.y) < REACH;
        if (isSecond && first.changes !== changes) return true;
        meant.current = { x, y, time, changes };
        return false;
      }}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
