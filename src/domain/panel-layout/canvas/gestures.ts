import { type CellPlace, PhysicalPanelType, type SystemLayoutPanel } from '../model';
import type { Grip } from './camera';
import { findPlace, type Place, type Point } from './geometry';

/** What touches on the plan mean. */

/**
 * A `press` and a `lift` may still become a tap. A `lift` has picked something up by resting on it, and then
 * `carries` it; any other movement `looks` around.
 */
export type Gesture = 'press' | 'lift' | 'look' | 'carry';

/** A touch that moves less than this (px) is a tap. */
const TAP_SLOP = 8;

/** `first` is where the touch has begun, `now` where it has come to. */
export function continueGesture(gesture: Gesture, first: Point, now: Grip): Gesture {
  if (gesture === 'look' || gesture === 'carry') return gesture;
  if (now.apart > 0) return 'look';
  if (Math.hypot(now.x - first.x, now.y - first.y) < TAP_SLOP) return gesture;
  return gesture === 'lift' ? 'carry' : 'look';
}

const isModules = ({ panelType }: SystemLayoutPanel) => panelType === PhysicalPanelType.MODULE.key;

/** The first tap chooses a group, the next one a place in it, and another one there the group again. */
export function chooseByTap(choice: Partial<CellPlace>, { panel, cell }: Place): Place {
  const isInside = !isModules(panel) || choice.panelId === panel.panelId;
  const isAgain = isModules(panel) && choice.cellId === cell?.cellId;
  return { panel, cell: isInside && !isAgain ? cell : undefined };
}

/**
 * A module that is chosen holds its group in place: people bind one after the other, and nothing that their
 * fingers do in between may move the roof.
 */
export const isMovable = (panel: SystemLayoutPanel, chosenCellId?: number): boolean =>
  chosenCellId === undefined || !isModules(panel);

/** The chosen group, if a finger rests on it. */
export function findMovable(
  panels: readonly SystemLayoutPanel[],
  { panelId, cellId }: Partial<CellPlace>,
  point: Point,
  reach: number,
): SystemLayoutPanel | undefined {
  const panel = findPlace(panels, point, reach)?.panel;
  return panel?.panelId === panelId && panel && isMovable(panel, cellId) ? panel : undefined;
}
