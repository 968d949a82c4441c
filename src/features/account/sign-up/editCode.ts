/** Holds the place of a deleted character, so that the others stay in their boxes. */
const GAP = ' ';

/** Box that the next character goes into: the chosen one, the first empty one, or the one after the last. */
export const findBox = (code: string, chosen: number | null): number =>
  chosen !== null && chosen < code.length ? chosen : `${code}${GAP}`.indexOf(GAP);

export const isComplete = (code: string, size: number): boolean =>
  code.length === size && !code.includes(GAP);

interface Edit {
  code: string;
  /** Box to go on with. Null for the next empty one. */
  next: number | null;
  /** True if a whole code was entered at once. */
  isWhole?: boolean;
}

/** Compares two texts, of which the second one has come from the first by typing, deleting or pasting. */
function findChange(former: string, text: string) {
  const shorter = Math.min(former.length, text.length);
  let start = 0;
  while (start < shorter && former[start] === text[start]) start += 1;
  let end = 0;
  while (end < shorter - start && former.at(-1 - end) === text.at(-1 - end)) end += 1;
  return { removed: former.length - start - end, added: text.slice(start, text.length - end) };
}

/**
 * Does in `box` what people have done to the text of all boxes. Where the invisible cursor stood does not matter:
 * browsers move it with each tap. Pasted codes often contain spaces. A whole one replaces all boxes.
 */
export function editCode(code: string, box: number, text: string, size: number): Edit {
  const { removed, added } = findChange(code, text);
  const isAnew = removed > 1 || (removed === 1 && added !== '');
  const entered = (isAnew ? text : added).replace(/\s/g, '');

  if (entered.length >= size) return { code: entered.slice(0, size), next: null, isWhole: true };
  if (isAnew) return { code: entered, next: null };
  if (entered) {
    const next = box + entered.length;
    return { code: (code.slice(0, box) + entered + code.slice(next)).slice(0, size), next };
  }
  if (!removed) return { code, next: box };
  if (box >= code.length) return { code: code.slice(0, -1), next: null };
  return {
    code: (code.slice(0, box) + GAP + code.slice(box + 1)).trimEnd(),
    next: code[box] === GAP ? Math.max(0, box - 1) : box,
  };
}
