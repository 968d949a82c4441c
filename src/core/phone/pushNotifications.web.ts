/** Browsers receive no push notifications. */
export const listenForPushNotifications = (): void => {};
export const openPushNotifications = (_listener: (pushEvent: string) => void): void => {};
export const onPushRoadChange = (_listener: () => void) => (): void => {};
export const openPushRoad = async (_serial: string): Promise<Record<string, string | undefined> | null> =>
  null;
export const closePushRoad = async (): Promise<void> => {};
