/** Less (units) is a tap, or belongs to a list inside. */
const SLOP = 12;
/** From this speed (units in a ms) on a short push is enough. */
const FLING = 0.5;

/** Whether a finger that has gone so far pushes down, and not aside. */
export const isDownward = (right: number, down: number): boolean => down > SLOP && down > 2 * Math.abs(right);

/** Whether what was pushed so far down was meant to go. */
export const isAway = (down: number, speed: number, height: number): boolean =>
  down >= height / 3 || speed >= FLING;

/** What phones and browsers both tell about a place on the page. */
export interface PageElement {
  parentElement: PageElement | null;
  tagName: string;
  scrollHeight: number;
  clientHeight: number;
}

/** Whether the finger belongs to something around the place where it came down. */
export function isWithin(place: PageElement | null, takesFinger: (element: PageElement) => boolean): boolean {
  let element = place;
  while (element && !takesFinger(element)) element = element.parentElement;
  return element !== null;
}
