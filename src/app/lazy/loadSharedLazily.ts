/** Does nothing on phones, which have all code in one file. */
export const loadSharedLazily = (): void => {};
