import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  NavigationProvider,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsCovered } from '@/ui/page/Covered';

type Options = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  StackNavigationState<ParamListBase>,
  NativeStackNavigationOptions,
  Record<string, never>,
  NavigationProp<ParamListBase>
>;

/**
 * Gives the focus back to where people have left the screen. Browsers forget it with what they hide, and the keyboard
 * would begin anew.
 */
function Screen({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const left = useRef<HTMLElement>(null);
  const isFree = !useIsCovered() && isShown;
  useEffect(() => {
    if (!isFree || document.activeElement !== document.body) return;
    // A field would open the keyboard of a phone.
    if (!left.current?.matches('input, textarea')) left.current?.focus({ preventScroll: true });
  }, [isFree]);
  return (
    <View
      onFocus={({ target }) => {
        left.current = target as unknown as HTMLElement;
      }}
      style={[StyleSheet.absoluteFill, !isShown && styles.hidden]}
    >
      {children}
    </View>
  );
}

/** Draws the top screen over the earlier ones, which keep their state. */
function Screens(options: Options) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, options);
  return render(
    state.routes.map((route, index) => {
      const descriptor = descriptors[route.key];
      if (!descriptor) return null;
      const { navigation, options: shown } = descriptor;
      const header =
        shown.headerShown === false ? null : shown.header?.({ options: shown, route, navigation } as never);
      return (
        <Screen key={route.key} isShown={index === state.index}>
          {header && (
            <NavigationProvider route={route} navigation={navigation}>
              {header}
            </NavigationProvider>
          )}
          <View style={[styles.screen, shown.contentStyle]}>{descriptor.render()}</View>
        </Screen>
      );
    }),
  );
}

export const Stack = createNavigatorFactory(Screens)() as unknown as ReturnType<
  typeof createNativeStackNavigator
>;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  hidden: { display: 'none' },
});
