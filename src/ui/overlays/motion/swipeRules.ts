/** Units. A shorter movement is a tap, or belongs to a list inside. */
const SLOP = 12;
/** Units per millisecond. At this speed a short swipe is enough. */
const FLING = 0.5;

/** Whether a movement goes down and not sideways. */
export const isDownward = (right: number, down: number): boolean => down > SLOP && down > 2 * Math.abs(right);

/** Whether a swipe was long or fast enough to close the sheet. */
export const isAway = (down: number, speed: number, height: number): boolean =>
  down >= height / 3 || speed >= FLING;

/** Properties of an element that phones and browsers both know. */
export interface PageElement {
  parentElement: PageElement | null;
  tagName: string;
  scrollHeight: number;
  clientHeight: number;
}

/** Whether an element around the touched one wants to handle the touch. */
export function isWithin(place: PageElement | null, takesFinger: (element: PageElement) => boolean): boolean {
  let element = place;
  while (element && !takesFinger(element)) element = element.parentElement;
  return element !== null;
}
