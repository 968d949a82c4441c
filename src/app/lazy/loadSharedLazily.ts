/** Phones have all code in one file. */
export const loadSharedLazily = (): void => {};
