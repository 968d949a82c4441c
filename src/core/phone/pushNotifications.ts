import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { buildSettings } from '@/config/buildSettings';
import { nativeEvents, nativeModule } from '../native/modules';
import { readStored, StorageUtil } from '../storage';
import { toList, toText } from '../values/json';
import { checkIsGoogleChannel } from './appInfo';

type Listener = (pushEvent: string) => void;

/** Tapped notifications that cannot be opened yet: the one that launched the app arrives before its screens. */
const waiting: string[] = [];
let open: Listener | null = null;

function receive(pushEvent: unknown): void {
  if (typeof pushEvent !== 'string') return;
  if (open) open(pushEvent);
  else waiting.push(pushEvent);
}

const OPENED_NOTIFICATIONS = 'openedNotifications';
const REMEMBERED = 50;
let opened: Promise<string[]> | undefined;

/** Opens each notification once: Android reports the tap again whenever it restores the app's window. */
async function receiveTap(response: Notifications.NotificationResponse | null): Promise<void> {
  if (!response) return;
  const { identifier, content } = response.notification.request;
  opened ??= readStored(OPENED_NOTIFICATIONS, (stored) => toList(stored).flatMap((id) => toText(id) ?? []));
  const ids = await opened;
  if (ids.includes(identifier)) return;
  ids.push(identifier);
  StorageUtil.saveDataAsync(OPENED_NOTIFICATIONS, ids.slice(-REMEMBERED));
  receive(content.data?.push_event);
}

/** Runs from the start of the app. */
export function listenForPushNotifications(): void {
  nativeEvents.addListener('Quorvel_Push', (event?: { push_event?: string }) => receive(event?.push_event));
  // Without an answer the phone keeps to itself what comes while the app is open.
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
  Notifications.addNotificationResponseReceivedListener(receiveTap);
  void receiveTap(Notifications.getLastNotificationResponse());
  // Otherwise it would open again whenever the app restarts itself.
  Notifications.clearLastNotificationResponse();
}

export function openPushNotifications(listener: Listener): void {
  open = listener;
  for (const pushEvent of waiting.splice(0)) listener(pushEvent);
}

interface JPushModule {
  setAlias(alias: { sequence: number; alias: string }): unknown;
  deleteAlias(alias: { sequence: number }): unknown;
}
const sequence = Platform.OS === 'ios' ? 2 : 1;

/** Builds for Google Play must use Google's push service, and so do builds without the maker's module. */
const findAliasModule = async () =>
  (await checkIsGoogleChannel()) ? undefined : nativeModule<JPushModule>('JPushModule');

/** Without Google's file in the build its service refuses every call. */
const hasGoogleService = Platform.OS === 'android' && Boolean(buildSettings.googleServicesFile);

/** This phone's token for Google's push service. */
let fcmToken: string | undefined;

/** Calls `listener` when the push service changes the token. Notifications to the old one are lost. */
export function onPushChannelChange(listener: () => void): () => void {
  const subscription = Notifications.addPushTokenListener(({ data }) => {
    // This event also fires when the app itself requests the token.
    if (fcmToken === undefined || data === fcmToken) return;
    fcmToken = data;
    listener();
  });
  return () => subscription.remove();
}

/**
 * Makes the phone reachable under its own serial. Returns how the service can reach it, or null if push
 * notifications are impossible.
 */
export async function openPushChannel(serial: string): Promise<Record<string, string | undefined> | null> {
  const module = await findAliasModule();
  if (module) {
    await module.setAlias({ sequence, alias: serial });
    const appKey = buildSettings.pushRegistrationKey;
    return Platform.OS === 'ios' ? { iosRegId: serial, appKey } : { androidRegId: serial, appKey };
  }
  if (!hasGoogleService) return null;
  fcmToken ??= (await Notifications.getDevicePushTokenAsync()).data as string;
  return { fcmToken, projectId: 'quorvel-smart' };
}

/** Stops notifications for the former account. Fails if that is not certain. */
export async function closePushChannel(): Promise<void> {
  const module = await findAliasModule();
  fcmToken = undefined;
  if (module) await module.deleteAlias({ sequence });
  else if (hasGoogleService) await Notifications.unregisterForNotificationsAsync();
  // Removes old notifications as well.
  await Notifications.dismissAllNotificationsAsync();
  await Notifications.setBadgeCountAsync(0);
}
