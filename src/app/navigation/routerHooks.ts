import type { NavigationState } from '@react-navigation/native';
import { EventNameType } from '@/config/EventNameType';
import type { RouteName } from '@/config/routes';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot, popToAndPushActionByRoot, whenNavigationReady } from '@/core/navigation/navigation';
import { openPushNotifications } from '@/core/phone/pushNotifications';
import { getWholeToken } from '@/core/tokens';
import { toId, toRecord, toText } from '@/core/values/json';

const TAB_EVENTS: Record<string, (typeof EventNameType)[keyof typeof EventNameType]> = {
  Home: EventNameType.HOUSE_HOME_TEXT,
  Device: EventNameType.DEVICE_EQUIP_TEXT,
  Report: EventNameType.STATISTICS_STATIS_TEXT,
  Menu: EventNameType.MINE_MENU_TEXT,
};
export function sendTabEvent(routeName: string): void {
  const event = TAB_EVENTS[routeName];
  if (event) addFirebaseLogEvent(event);
}

let lastStack: NavigationState | undefined;
export const keepStack = (state: NavigationState | undefined): void => {
  lastStack = state;
};
/**
 * Android may close the app's window and open a new one while the script keeps running. The new window restores
 * the stack, unless a session has begun or ended meanwhile.
 */
export function getFirstStack(firstPage: RouteName) {
  if (!lastStack?.routes.some(({ name }) => name === firstPage))
    return { routes: [{ name: 'Root' }, { name: firstPage }] };
  // The last link to a tab is still in its parameters, and would win over the tab that people have chosen since.
  const routes = lastStack.routes.map((route) =>
    route.name === 'TabbarNavigator' ? { ...route, params: undefined } : route,
  );
  return { ...lastStack, routes };
}

/** Android's back key closes the app on these routes. */
export const EXIT_ROUTES: string[] = ['Root', 'AreaGuidePage', 'LoginPage', 'TabbarNavigator', 'Home'];

async function openNotice(text: string): Promise<void> {
  const { targetPage, params } = toRecord(JSON.parse(text));
  if (!(await getWholeToken())) {
    popToAndPushActionByRoot('Root', 'LoginPage');
  } else if (targetPage === '/DeviceAlarmMonitorPage') {
    const device = toRecord(params);
    const deviceId = toId(device['deviceId']) ?? '';
    const read = (name: string) => (deviceId && toText(device[name])) || '';
    // Pass every field: an open alarm page keeps its old value for each one left out.
    navigateByRoot('DeviceAlarmMonitorPage', {
      deviceId,
      deviceName: read('deviceName'),
      deviceSn: read('deviceSn'),
      deviceType: read('deviceType'),
    });
  }
}

/** Opens the page of each tapped notification, including the one that launched the app. Ignores unreadable ones. */
export const openNotifications = (): void =>
  openPushNotifications((text) => whenNavigationReady(() => void openNotice(text).catch(() => {})));
