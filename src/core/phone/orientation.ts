import * as ScreenOrientation from 'expo-screen-orientation';

const { OrientationLock } = ScreenOrientation;

/** Ignores failures: some phones cannot lock their orientation. */
const lock = (orientation: ScreenOrientation.OrientationLock) =>
  ScreenOrientation.lockAsync(orientation).catch(() => {});

export const lockToPortrait = (): Promise<void> => lock(OrientationLock.PORTRAIT_UP);
export const lockToLandscape = (): Promise<void> => lock(OrientationLock.LANDSCAPE_RIGHT);
