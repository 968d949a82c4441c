let ahead = 0;

/** The time of the simulated world in milliseconds; it runs on from whatever it was set to. */
export const now = () => Date.now() + ahead;

/** Sets the clock of the cloud. Without a time it returns to the real one. */
export function setClock(time: number | null = null) {
  ahead = time === null ? 0 : time - Date.now();
}
