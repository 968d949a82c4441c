import * as Notifications from 'expo-notifications';
import { nativeEvents } from './native/modules';

type Listener = (pushEvent: string) => void;

/**
 * Notices wait until somebody can open them: the one that launched the app arrives long before the
 * session is restored.
 */
const waiting: string[] = [];
let open: Listener | null = null;

function receive(pushEvent: unknown): void {
  if (typeof pushEvent !== 'string') return;
  if (open) open(pushEvent);
  else waiting.push(pushEvent);
}

const toPushEvent = (response: Notifications.NotificationResponse | null) =>
  response?.notification.request.content.data?.push_event;

/** Runs from the start of the app. */
export function listenForPushNotices(): void {
  nativeEvents.addListener('Quorvel_Push', (event?: { push_event?: string }) => receive(event?.push_event));
  Notifications.addNotificationResponseReceivedListener((response) => receive(toPushEvent(response)));
  receive(toPushEvent(Notifications.getLastNotificationResponse()));
}

export function onPushNotice(listener: Listener): () => void {
  open = listener;
  for (const pushEvent of waiting.splice(0)) listener(pushEvent);
  return () => {
    open = null;
  };
}
