import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useId, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { createShared } from '@/core/shared';
import { useIsScreenShown } from '../leaving/useIsScreenShown';

const shared = createShared<{ id: string; content: ReactNode; isShown: boolean }[]>([]);

/** Renders what pages show over the whole screen. Mounted once, above the screens and below the HUD. */
export function FrameHost() {
  return shared.useValue().map(({ id, content, isShown }) => (
    <View key={id} style={[StyleSheet.absoluteFill, styles.frame, !isShown && styles.hidden]}>
      {content}
    </View>
  ));
}

/**
 * Renders its content in the frame host, hidden while another screen is in front. The content has access to its
 * screen's navigation and route, but to no other context of the page.
 */
export function Frame({ children }: { children: ReactNode }) {
  const id = useId();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const isShown = useIsScreenShown();

  useLayoutEffect(() => {
    const content = (
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={route}>{children}</NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    );
    const next = { id, content, isShown };
    const frames = shared.get();
    const isNew = frames.every((frame) => frame.id !== id);
    shared.set(isNew ? [...frames, next] : frames.map((frame) => (frame.id === id ? next : frame)));
  }, [id, navigation, route, isShown, children]);
  useLayoutEffect(() => () => shared.set(shared.get().filter((frame) => frame.id !== id)), [id]);
  return null;
}

const styles = StyleSheet.create({
  frame: { pointerEvents: 'box-none' },
  hidden: { display: 'none' },
});
