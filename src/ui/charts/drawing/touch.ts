export interface TouchHandlers {
  /** Called when a finger or the mouse points at `x` in the view. */
  onPoint(x: number): void;
  /** Called when one finger moves. Return true if that moved the chart. Otherwise the finger points. */
  onDrag(distance: number): boolean;
  /** Called when two fingers move: the change of their distance, the point between them, and how far it moved. */
  onPinch(by: number, x: number, distance: number): void;
}

/** Milliseconds after which a resting finger starts to point. Before that it may be about to scroll. */
export const HOLD = 120;
