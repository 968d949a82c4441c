/** A browser receives no push notices. */
export const listenForPushNotices = (): void => {};
export const onPushNotice = (_listener: (pushEvent: string) => void) => () => {};
export const openPushRoad = async (_serial: string): Promise<Record<string, string | undefined> | null> =>
  null;
export const closePushRoad = async (): Promise<void> => {};
