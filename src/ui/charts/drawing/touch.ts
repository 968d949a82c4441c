export interface TouchHandlers {
  /** A finger, or the mouse, points at this place of the view. */
  onPoint(x: number): void;
  /** One finger moved: true when that moved the chart, else the finger points. */
  onDrag(distance: number): boolean;
  /** Two fingers moved: how much further apart they are, about which place, and how far that place went. */
  onPinch(by: number, x: number, distance: number): void;
}

/** A finger that rests so long (ms) is there to point; before that it may be about to scroll. */
export const HOLD = 120;
