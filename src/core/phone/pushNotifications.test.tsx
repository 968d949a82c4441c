import type { NotificationResponse } from 'expo-notifications';

const mockPhone = {
  stored: new Map<string, unknown>(),
  launch: null as NotificationResponse | null,
  tap: (_response: NotificationResponse | null) => {},
};
jest.mock('../storage', () => ({
  readStored: async (key: string, read: (value: unknown) => unknown) => read(mockPhone.stored.get(key)),
  StorageUtil: { saveDataAsync: async (key: string, value: unknown) => mockPhone.stored.set(key, value) },
}));
jest.mock('expo-notifications', () => ({
  setNotificationHandler() {},
  addNotificationResponseReceivedListener: (listener: typeof mockPhone.tap) => (mockPhone.tap = listener),
  getLastNotificationResponse: () => mockPhone.launch,
  clearLastNotificationResponse() {},
}));

const notice = (identifier: string) =>
  ({ notification: { request: { identifier, content: { data: { push_event: identifier } } } } }) as never;
const settle = () => new Promise((done) => setTimeout(done));

/** Starts the app in a new process. Returns what it opens. */
async function start(launch: NotificationResponse | null): Promise<string[]> {
  const opened: string[] = [];
  mockPhone.launch = launch;
  jest.isolateModules(() => {
    const { listenForPushNotifications, openPushNotifications } = require('./pushNotifications');
    listenForPushNotifications();
    openPushNotifications((event: string) => opened.push(event));
  });
  await settle();
  return opened;
}

test('each tapped notification opens once, even if Android starts the app with the same one again', async () => {
  const opened = await start(notice('first'));
  mockPhone.tap(notice('second'));
  await settle();
  expect(opened).toEqual(['first', 'second']);
  expect(await start(notice('first'))).toEqual([]);
  expect(await start(notice('third'))).toEqual(['third']);
});
