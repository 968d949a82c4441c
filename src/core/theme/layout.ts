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

/** A row of a list that people press. */
export const listRow = {
  minHeight: TOUCH_SIZE + space.s,
  paddingHorizontal: space.l,
  paddingVertical: space.s,
  flexDirection: 'row',
  alignItems: 'center',
  gap: space.m,
} as const;
