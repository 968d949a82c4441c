import { type CellPlace, PhysicalPanelType, type SystemLayoutPanel } from '../model';
import type { Grip } from './camera';
import { findPlace, type Place, type Point } from './geometry';

/** Interprets touches on the plan. */

/**
 * A `press` or `lift` can still become a tap. A `lift` has picked something up and becomes `carry` when the
 * finger moves. Any other movement is a `look`.
 */
export type Gesture = 'press' | 'lift' | 'look' | 'carry';

/** Pixels. A touch that moves less is a tap. */
const TAP_SLOP = 8;

/** `first` is the start of the touch, `now` its current position. */
export function continueGesture(gesture: Gesture, first: Point, now: Grip): Gesture {
  if (gesture === 'look' || gesture === 'carry') return gesture;
  if (now.apart > 0) return 'look';
  if (Math.hypot(now.x - first.x, now.y - first.y) < TAP_SLOP) return gesture;
  return gesture === 'lift' ? 'carry' : 'look';
}

const isModules = ({ panelType }: SystemLayoutPanel) => panelType === PhysicalPanelType.MODULE.key;

/** The first tap selects a group, the next one a place in it. Tapping that place again selects the group. */
export function chooseByTap(choice: Partial<CellPlace>, { panel, cell }: Place): Place {
  const isInside = !isModules(panel) || choice.panelId === panel.panelId;
  const isAgain = isModules(panel) && choice.cellId === cell?.cellId;
  return { panel, cell: isInside && !isAgain ? cell : undefined };
}

/**
 * A group stays in place while one of its modules is selected. People then assign one device after another, and
 * must not move the roof by accident.
 */
export const isMovable = (panel: SystemLayoutPanel, chosenCellId?: number): boolean =>
  chosenCellId === undefined || !isModules(panel);

/** Returns the selected group if the finger rests on it. */
export function findMovable(
  panels: readonly SystemLayoutPanel[],
  { panelId, cellId }: Partial<CellPlace>,
  point: Point,
  reach: number,
): SystemLayoutPanel | undefined {
  const panel = findPlace(panels, point, reach)?.panel;
  return panel?.panelId === panelId && panel && isMovable(panel, cellId) ? panel : undefined;
}
