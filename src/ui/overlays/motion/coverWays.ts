import { Easing } from 'react-native';

/** Milliseconds for opening and closing. Closing is faster. */
export const WAYS = {
  /** For dialogs: grows slightly in place. */
  grow: { in: 200, out: 130 },
  /** For sheets: slides up from the bottom. */
  rise: { in: 300, out: 200 },
  /** For menus: slides out from under the bar above. */
  drop: { in: 200, out: 130 },
};
export type CoverWay = keyof typeof WAYS;

/** Fast start, soft end. */
export const CURVE = [0.2, 0.8, 0.2, 1] as const;
export const EASE = Easing.bezier(...CURVE);
