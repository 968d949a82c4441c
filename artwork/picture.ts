import type { Colours } from './colours';

export type Picture = {
  /** Width and height on the screen. */
  size: readonly [number, number];
  /** Returns the drawing as SVG. `time` runs from 0 to 1 in animated pictures, and is 0 in still ones. */
  draw: (c: Colours, time: number) => string;
  /** Makes it move: how long one round takes. */
  seconds?: number;
  /** Set it if one style serves both. */
  only?: 'light' | 'dark';
};

/** Keyed by name, which is also the file's name. */
export type Pictures = Record<string, Picture>;
