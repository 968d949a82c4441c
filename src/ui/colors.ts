const toHex = (part: number) => Math.floor(part).toString(16).padStart(2, '0');

/**
 * A "#RRGGBB" or "#RRGGBBAA" colour with that much of its opacity (0 to 100); other notations stay as they
 * are.
 */
export function addAlphaToColor<Color extends string | null | undefined>(color: Color, percent: number) {
  if (!color?.startsWith('#')) return color;
  if (color.length === 7) return `${color}${toHex((255 * percent) / 100)}`;
  if (color.length === 9)
    return `${color.slice(0, 7)}${toHex((Number.parseInt(color.slice(7), 16) * percent) / 100)}`;
  return color;
}
