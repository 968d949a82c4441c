import { EventNameType } from '../../config/EventNameType';
import { addFirebaseLogEvent } from '../../core/analytics';
import { navigateByRoot, popToAndPushActionByRoot } from '../../core/navigation/navigation';
import { openPushNotifications } from '../../core/phone/pushNotifications';
import { getWholeToken } from '../../core/tokens';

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

/** On these routes there is nothing to go back to: Android's back key closes the app. */
export const EXIT_ROUTES: string[] = ['Root', 'AreaGuidePage', 'LoginPage', 'TabbarNavigator', 'Home'];

interface PushTarget {
  targetPage?: string;
  params?: null | {
    deviceId?: string | number;
    deviceName?: string;
    deviceSn?: string;
    deviceType?: string | number;
  };
}

async function openNotice(text: string): Promise<void> {
  const { targetPage, params } = (JSON.parse(text) ?? {}) as PushTarget;
  if (!(await getWholeToken())) {
    popToAndPushActionByRoot('Root', 'LoginPage');
  } else if (targetPage === '/DeviceAlarmMonitorPage') {
    const { deviceId = '', deviceName = '', deviceSn = '', deviceType = '' } = params?.deviceId ? params : {};
    // All of them, or a monitor that is open already would go on showing its former device.
    navigateByRoot('DeviceAlarmMonitorPage', { deviceId, deviceName, deviceSn, deviceType });
  }
}

/** From now on a tapped notice opens its page, as does the one that launched the app. Unreadable ones are dropped. */
export const openNotifications = (): void =>
  openPushNotifications((text) => void openNotice(text).catch(() => {}));
