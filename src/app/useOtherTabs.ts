/** Phones open the app only once. */
export const useOtherTabs = (_isStarted: boolean): boolean => false;
