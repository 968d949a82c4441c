interface Dim {
  /** Ends its animation at once. */
  finish(): void;
  until: number;
}
const moving: { in?: Dim; out?: Dim } = {};

/**
 * Passes the dimmed screen on when one cover opens while another leaves, such as a dialog after a wait. Two dims
 * that cross would make the screen flash.
 */
export function passDim(isComing: boolean, finish: () => void, duration: number): void {
  const now = Date.now();
  moving[isComing ? 'in' : 'out'] = { finish, until: now + duration };
  const { in: next, out: last } = moving;
  if (!next || !last || Math.min(next.until, last.until) <= now) return;
  for (const dim of [next, last]) dim.finish();
  moving.in = moving.out = undefined;
}
