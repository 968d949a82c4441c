/** A browser window keeps its form; the landscape page draws itself turned. */
export const lockToPortrait = async (): Promise<void> => {};
export const lockToLandscape = async (): Promise<void> => {};
