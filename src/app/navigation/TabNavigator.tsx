import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, Suspense, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TABLET_WIDTH } from '@/core/metrics';
import { checkIsTablet } from '@/core/phone/appInfo';
import { PageLoading } from '@/ui/states/PageLoading';
import type { Screen } from '../lazy/lazyScreen';
import { TabBar } from './TabBar';

type State = TabNavigationState<ParamListBase>;
type Options = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  State,
  object,
  Record<string, never>,
  NavigationProp<ParamListBase>
>;

/** Shows one tab at a time. A tab is mounted when it is first opened, and keeps its state. */
function Tabs(options: Options & TabRouterOptions) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, options);
  const shown = useRef(new Set<string>()).current;
  const focused = state.routes[state.index]?.key ?? '';
  shown.add(focused);
  // A tablet may show the app in a narrow window, and a phone may be folded.
  const isBeside = useWindowDimensions().width >= TABLET_WIDTH && checkIsTablet();
  return render(
    <View style={isBeside ? styles.beside : styles.above}>
      <View style={styles.screens}>
        {state.routes.map(
          ({ key }) =>
            shown.has(key) && (
              <View key={key} style={[StyleSheet.absoluteFill, key !== focused && styles.hidden]}>
                <Suspense fallback={<PageLoading />}>{descriptors[key]?.render()}</Suspense>
              </View>
            ),
        )}
      </View>
      <TabBar isBeside={isBeside} selectedIndex={state.index} onPress={(name) => navigation.navigate(name)} />
    </View>,
  );
}

export const Tab = createNavigatorFactory(Tabs)() as {
  Navigator: typeof Tabs;
  Screen: ComponentType<{ name: string; component: Screen }>;
};

const styles = StyleSheet.create({
  above: { flex: 1 },
  beside: { flex: 1, flexDirection: 'row-reverse' },
  screens: { flex: 1 },
  hidden: { display: 'none' },
});
