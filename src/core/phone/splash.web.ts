/** Browsers have no start picture. */
export const keepSplash = (): void => {};
export const hideSplash = (): void => {};
