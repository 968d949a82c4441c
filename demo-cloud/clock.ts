let ahead = 0;

/** Time of the simulated world in milliseconds. It continues from the time that was set. */
export const now = () => Date.now() + ahead;

/** Sets the clock of the cloud. Without a time it returns to the real one. */
export function setClock(time: number | null = null) {
  ahead = time === null ? 0 : time - Date.now();
}
