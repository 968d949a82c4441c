// For speed: accessing globals is slow inside tests.
const { floor, imul, max, min } = Math;

/** Between 0 and 1, always the same for the same seed and number. */
export function chance(seed: number, n: number): number {
  let h = imul(seed + 0x9e3779b9, 0x85ebca6b) ^ imul(n + 0x7f4a7c15, 0xc2b2ae35);
  h = imul(h ^ (h >>> 15), 0x2c1b3c6d);
  h = imul(h ^ (h >>> 12), 0x297a2d39);
  return ((h ^ (h >>> 15)) >>> 0) / 2 ** 32;
}

/** Like `chance`, but changes smoothly from one whole number to the next. */
export function drift(seed: number, x: number): number {
  const n = floor(x);
  const part = x - n;
  const from = chance(seed, n);
  return from + (chance(seed, n + 1) - from) * part * part * (3 - 2 * part);
}

export const clamp = (value: number, low: number, high: number) => min(high, max(low, value));

/** 0 up to `low`, 1 from `high` on, and a straight line between them. */
export const ramp = (value: number, low: number, high: number) => clamp((value - low) / (high - low), 0, 1);
