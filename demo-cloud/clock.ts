let ahead = 0;

/** The time of the simulated world in milliseconds; it runs on from whatever it was set to. */
export const now = () => Date.now() + ahead;

/** Without a time it goes back to the real one. */
export function setClock(time: number | null = null) {
  ahead = time === null ? 0 : time - Date.now();
}
