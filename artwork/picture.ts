import type { Colours } from './colours';

export type Picture = {
  /** Width and height on the screen. */
  size: readonly [number, number];
  /** Answers the drawing as SVG. `time` runs from 0 to 1 in a moving picture and is 0 in a still one. */
  draw: (c: Colours, time: number) => string;
  /** Makes it move: how long one round takes. */
  seconds?: number;
  /** Drawn in one style, which then serves both. */
  only?: 'light' | 'dark';
};

/** Keyed by name, which is also the file's name. */
export type Pictures = Record<string, Picture>;
