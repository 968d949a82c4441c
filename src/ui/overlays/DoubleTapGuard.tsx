import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFrontPage } from '@/core/navigation/useFrontPage';
import { createShared } from '@/core/shared';

/** Milliseconds in which a tap may be the second half of a double tap. People who go back twice are hardly slower. */
const DOUBLE_TAP = 350;
/** A walking person's two taps may be this far apart. */
const REACH = 64;

const changes = createShared(0);
const noteChange = () => changes.set(changes.get() + 1);

/** For what opens above a page: a double tap that opens, replaces or closes it does nothing more. */
export const useDoubleTapGuard = (shown: unknown): void =>
  useLayoutEffect(() => {
    if (!shown) return;
    noteChange();
    return noteChange;
  }, [shown]);

/**
 * Wraps the app. When something else comes under the finger, the place of the last tap ignores a second one for a
 * moment. All other places react at once.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const touched = useRef<{ left: number; top: number }>(null);
  const [held, setHeld] = useState(touched.current);
  const change = changes.useValue();
  const page = useFrontPage();
  // biome-ignore lint/correctness/useExhaustiveDependencies: both say that something else has come
  useLayoutEffect(() => {
    setHeld(touched.current);
    const timer = setTimeout(() => setHeld(null), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [change, page]);
  return (
    <View
      testID="app"
      style={styles.app}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        touched.current = { left: pageX - REACH, top: pageY - REACH };
        return false;
      }}
    >
      {children}
      {held && <View testID="double-tap" style={[styles.held, held]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  held: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
