import { state } from './state';

const ahead = state(() => 0);

/** The time of the simulated world in milliseconds; it runs on from whatever it was set to. */
export const now = () => Date.now() + ahead.current;

/** `null` goes back to the real time. */
export function setClock(time: number | null) {
  ahead.current = time === null ? 0 : time - Date.now();
}
