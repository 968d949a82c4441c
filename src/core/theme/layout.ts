import { scaleSize } from '../metrics';

/** Spacing between and inside the parts of a page. Use no other values. */
export const space = {
  xs: scaleSize(4),
  s: scaleSize(8),
  m: scaleSize(12),
  l: scaleSize(16),
  xl: scaleSize(24),
};

export const radius = {
  /** Tags, pictures and lists inside a card. */
  control: scaleSize(8),
  /** Cards, dialogs, fields and choices. */
  card: scaleSize(12),
  /** Buttons and dots. */
  round: 999,
};

/** Minimum width and height of touch targets. */
export const TOUCH_SIZE = 44;
