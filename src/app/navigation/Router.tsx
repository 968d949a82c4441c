import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense, useMemo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { type Route, type RouteName, routes } from '@/config/routes';
import { i18nt } from '@/core/i18n';
import {
  currentRouteNameRef,
  getActiveRouteName,
  getRootStateByRoot,
  navigationRef,
  previousRouteNameRef,
} from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { mayOpen } from '@/domain/house/current/rights';
import { useAppSelector } from '@/store/hooks';
import { DoubleTapGuard } from '@/ui/overlays/DoubleTapGuard';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { HudView } from '@/ui/overlays/HudView';
import { HeaderFrame } from '@/ui/page/CommonHeaderView';
import { Covered } from '@/ui/page/Covered';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { PageView } from '@/ui/page/PageView';
import { NoCardView } from '@/ui/states/NoCardView';
import { PageLoading } from '@/ui/states/PageLoading';
import { GlobalDialogs } from '../GlobalDialogs';
import { EarlyBack } from '../lazy/lazyScreen';
import { Pages } from './Pages';
import { getFirstStack, keepStack, openNotifications, sendTabEvent } from './routerHooks';
import { Stack } from './Stack';
import { useBackKey } from './useBackKey';

/**
 * Distance from the left edge within which a swipe goes back on iPhones. By default it starts anywhere and takes the
 * finger from charts, sliders and roof plans. The finger has already moved a little when this is checked.
 */
const BACK_EDGE = 32;

function getOptions(route: Route): NativeStackNavigationOptions {
  if (route.set === 'H') return { headerShown: false, gestureEnabled: false };
  if (route.set === 'B') return { headerShown: false };
  const isMoving = Platform.OS === 'ios';
  return {
    headerShown: !route.isHeaderHidden,
    // The platforms' own headers cut long titles off.
    header: ({ options }) => (
      <HeaderFrame
        title={options.title}
        titleStyle={options.headerTitleStyle}
        left={options.headerLeft?.({})}
        right={options.headerRight?.({})}
        bgColor={StyleSheet.flatten(options.headerStyle)?.backgroundColor as string}
      />
    ),
    title: route.fixedTitle ?? i18nt(route.title ?? ''),
    headerLeft: () => <NavigationBack />,
    gestureEnabled: isMoving && route.canSwipeBack !== false,
    animation: isMoving ? 'default' : 'none',
  };
}

function trackRoute(state: NavigationState | undefined) {
  keepStack(state);
  previousRouteNameRef.current = currentRouteNameRef.current;
  currentRouteNameRef.current = getActiveRouteName(state) ?? '';
  sendTabEvent(currentRouteNameRef.current);
}

const ScreenLoading = () => (
  <>
    <EarlyBack />
    <PageLoading />
  </>
);

/**
 * Replaces screens that the user may not open. Controls already hide them, but links and notifications do not.
 * While the rights are unknown the screen opens.
 */
function ByRight({ name, children }: { name: RouteName; children: ReactElement }) {
  const isForbidden = useAppSelector(({ house }) => house.permission && !mayOpen(name, house.permission));
  if (!isForbidden) return children;
  return (
    <PageView isScrolling={false} header={<EarlyBack />}>
      <NoCardView tips={i18nt('request_status_403')} />
    </PageView>
  );
}

/** The navigation stack, with the dialogs that any part of the app may open above it. */
export function Router({ firstPage }: { firstPage: RouteName }) {
  const { appColor } = useUserInterfaceStyle();
  useBackKey();

  const screens = useMemo(
    () =>
      routes.map((route) => {
        const Page = Pages[route.name];
        const options = getOptions(route);
        return (
          <Stack.Screen
            key={route.name}
            name={route.name}
            component={Page}
            options={({ route: opened }) => {
              const title =
                route.titleParam && (opened.params as Record<string, string> | undefined)?.[route.titleParam];
              return title ? { ...options, title } : options;
            }}
          />
        );
      }),
    [],
  );

  return (
    <DoubleTapGuard>
      <Covered>
        <NavigationContainer
          ref={navigationRef}
          linking={{ enabled: false, prefixes: [] }}
          initialState={getFirstStack(firstPage)}
          onReady={() => {
            trackRoute(getRootStateByRoot() as NavigationState);
            openNotifications();
          }}
          onStateChange={trackRoute}
          documentTitle={{ formatter: () => i18nt('app_name') }}
        >
          <Stack.Navigator
            screenOptions={{
              contentStyle: { backgroundColor: appColor.background_default },
              gestureResponseDistance: { end: BACK_EDGE },
            }}
            screenLayout={({ children, route }) => (
              <Suspense fallback={<ScreenLoading />}>
                <ByRight name={route.name as RouteName}>{children}</ByRight>
              </Suspense>
            )}
          >
            {screens}
          </Stack.Navigator>
        </NavigationContainer>
      </Covered>
      <FrameHost />
      <GlobalDialogs />
      <HudView />
    </DoubleTapGuard>
  );
}
