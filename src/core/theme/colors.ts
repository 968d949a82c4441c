import type { AppColor } from '.';

const toHex = (part: number) => Math.floor(part).toString(16).padStart(2, '0');
const getParts = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/**
 * Reduces the opacity of a "#RRGGBB" or "#RRGGBBAA" colour to a percentage of it. Other notations are returned
 * unchanged.
 */
export function addAlphaToColor<Color extends string | null | undefined>(color: Color, percent: number) {
  if (!color?.startsWith('#')) return color;
  if (color.length === 7) return `${color}${toHex((255 * percent) / 100)}`;
  if (color.length === 9)
    return `${color.slice(0, 7)}${toHex((Number.parseInt(color.slice(7), 16) * percent) / 100)}`;
  return color;
}

/** Returns the perceived brightness of a colour, from 0 to 1. */
function getLuminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = getParts(color).map((part) =>
    part <= 10 ? part / 3294 : ((part / 255 + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Returns the contrast of two colours, from 1 (equal) to 21 (black on white). */
export function getContrast(one: string, other: string): number {
  const [dark = 0, light = 0] = [getLuminance(one), getLuminance(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** Minimum contrast of texts. */
export const READABLE = 4.5;

function standOut(color: string, ground: string): string {
  const isGroundLight = getLuminance(ground) > 0.18;
  // For example white on a light page: there must be something dark behind it.
  if (isGroundLight === getLuminance(color) > getLuminance(ground)) return color;
  const step = isGroundLight ? -4 : 4;
  let shade = color;
  // Subtract the same from all parts. Scaling them would turn red into brown.
  while (getContrast(shade, ground) < READABLE)
    shade = `#${getParts(shade)
      .map((part) => toHex(Math.min(Math.max(part + step, 0), 255)))
      .join('')}`;
  return shade;
}

const isPlain = (color: string) => /^#[\da-f]{6}$/i.test(color);
const shades = new Map<string, string>();

/** Finds the nearest shade of a colour with enough contrast for texts and icons on a ground. */
export function toReadable(color: string, ground: string): string {
  if (!isPlain(color) || !isPlain(ground)) return color;
  const key = color + ground;
  const shade = shades.get(key) ?? standOut(color, ground);
  shades.set(key, shade);
  return shade;
}

/**
 * Returns a shade of a colour for texts and icons that is legible on cards, fields and grey buttons. The
 * palette's colours are meant for areas, and many are too faint for texts.
 */
export const toInk = (color: string, { button_grey }: AppColor): string => toReadable(color, button_grey);
