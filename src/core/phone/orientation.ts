import * as ScreenOrientation from 'expo-screen-orientation';

const { OrientationLock } = ScreenOrientation;

/** A phone that cannot turn its screen keeps the way it is held. */
const lock = (orientation: ScreenOrientation.OrientationLock) =>
  ScreenOrientation.lockAsync(orientation).catch(() => {});

export const lockToPortrait = (): Promise<void> => lock(OrientationLock.PORTRAIT_UP);
export const lockToLandscape = (): Promise<void> => lock(OrientationLock.LANDSCAPE_RIGHT);
