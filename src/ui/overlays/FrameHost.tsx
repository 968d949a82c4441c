import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useCallback, useContext, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

let frames: { id: string; content: ReactNode }[] = [];
const listeners = new Set<() => void>();

function update(next: typeof frames) {
  frames = next;
  for (const listener of listeners) listener();
}
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Draws what pages lay over the whole screen. Mounted once, above the screens and below the HUD. */
export function FrameHost() {
  return useSyncExternalStore(subscribe, () => frames).map(({ id, content }) => (
    <View key={id} style={[StyleSheet.absoluteFill, styles.frame]}>
      {content}
    </View>
  ));
}

/** Whether the screen around this view is the one that people see. */
function useIsScreenShown() {
  const navigation = useContext(NavigationContext);
  const watch = useCallback(
    (listener: () => void) => {
      const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true);
}

/**
 * Draws its content in the frame host while its screen is shown. The content still knows its screen and
 * route; other contexts of the page do not reach it.
 */
export function Frame({ children }: { children: ReactNode }) {
  const id = useId();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const isShown = useIsScreenShown();

  useLayoutEffect(() => {
    const content = isShown && (
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={route}>{children}</NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    );
    const isNew = frames.every((frame) => frame.id !== id);
    update(
      isNew
        ? [...frames, { id, content }]
        : frames.map((frame) => (frame.id === id ? { id, content } : frame)),
    );
  }, [id, navigation, route, isShown, children]);
  useLayoutEffect(() => () => update(frames.filter((frame) => frame.id !== id)), [id]);
  return null;
}

const styles = StyleSheet.create({ frame: { pointerEvents: 'box-none' } });
