import { scaleSize } from '../metrics';

/** The only distances between and inside the parts of a page. */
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

/** The smallest width and height of whatever a finger has to hit. */
export const TOUCH_SIZE = 44;
