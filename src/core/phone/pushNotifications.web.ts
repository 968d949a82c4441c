/** Browsers receive no push notifications. */
export const listenForPushNotifications = (): void => {};
export const openPushNotifications = (_listener: (pushEvent: string) => void): void => {};
export const onPushChannelChange = (_listener: () => void) => (): void => {};
export const openPushChannel = async (_serial: string): Promise<Record<string, string | undefined> | null> =>
  null;
export const closePushChannel = async (): Promise<void> => {};
