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

/**
 * Reads what people have done to the text of all boxes, while the cursor stood behind the character of `box`.
 * Pasted codes often contain spaces. A whole one replaces all boxes.
 */
export function editCode(code: string, box: number, text: string, size: number): Edit {
  const before = code.slice(0, box);
  const after = code.slice(box + 1);
  const former = code[box] ?? '';
  const isHere =
    text.length >= before.length + after.length && text.startsWith(before) && text.endsWith(after);
  const here = isHere ? text.slice(before.length, text.length - after.length) : text;
  const added = (isHere && here.startsWith(former) ? here.slice(former.length) : here).replace(/\s/g, '');

  if (added.length >= size) return { code: added.slice(0, size), next: null, isWhole: true };
  if (!isHere) return { code: added, next: null };
  if (added) {
    const rest = code.slice(box + added.length);
    return { code: (before + added + rest).slice(0, size), next: box + added.length };
  }
  const isDeleted = here === '' && former !== '';
  if (!isDeleted) return { code, next: box };
  return { code: (before + GAP + after).trimEnd(), next: former === GAP ? Math.max(0, box - 1) : box };
}
