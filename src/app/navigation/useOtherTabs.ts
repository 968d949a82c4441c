/** Does nothing on phones, where the app is open only once. */
export const useOtherTabs = (): void => {};
