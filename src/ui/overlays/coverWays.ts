import { Easing } from 'react-native';

/** How long (ms) what covers the screen takes to come and to go; it leaves faster than it came. */
export const WAYS = {
  /** Grows a little in its place, as dialogs do. */
  grow: { in: 200, out: 130 },
  /** Comes up from the lower edge, as sheets do. */
  rise: { in: 300, out: 200 },
  /** Comes out from under the bar above it. */
  drop: { in: 200, out: 130 },
};
export type CoverWay = keyof typeof WAYS;

/** Fast at first, and soft where it comes to rest. */
export const CURVE = [0.2, 0.8, 0.2, 1] as const;
export const EASE = Easing.bezier(...CURVE);
