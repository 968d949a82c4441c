/** Browser windows cannot be rotated. The landscape page rotates its content instead. */
export const lockToPortrait = async (): Promise<void> => {};
export const lockToLandscape = async (): Promise<void> => {};
