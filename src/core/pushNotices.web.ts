/** A browser receives no push notices. */
export const listenForPushNotices = (): void => {};
export const onPushNotice = (_listener: (pushEvent: string) => void) => () => {};
