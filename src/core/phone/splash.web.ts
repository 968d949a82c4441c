/** A browser shows nothing of its own before the first page. */
export const keepSplash = (): void => {};
export const hideSplash = (): void => {};
