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
import { StyleSheet, View } from 'react-native';

type Options = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  StackNavigationState<ParamListBase>,
  NativeStackNavigationOptions,
  Record<string, never>,
  NavigationProp<ParamListBase>
>;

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
        <View key={route.key} style={[StyleSheet.absoluteFill, index !== state.index && styles.hidden]}>
          {header && (
            <NavigationProvider route={route} navigation={navigation}>
              {header}
            </NavigationProvider>
          )}
          <View style={[styles.screen, shown.contentStyle]}>{descriptor.render()}</View>
        </View>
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
