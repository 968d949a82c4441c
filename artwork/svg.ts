/** The few elements of all pictures. Lengths are in design units, y points down. */

/** A drawing with its size. Its upper left corner is at 0, 0. */
export type Shape = { w: number; h: number; svg: string };

export const rect = (x: number, y: number, w: number, h: number, fill: string, r = 0) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`;

export const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const area = (d: string, fill: string) => `<path d="${d}" fill="${fill}" fill-rule="evenodd"/>`;

/** An open line with round ends and corners. */
export const line = (d: string, stroke: string, width = 2) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A circle, or its part from one angle to another (degrees, clockwise from the top). */
export function arc(x: number, y: number, r: number, stroke: string, width = 2, from = 0, to = 360) {
  if (to - from >= 360) {
    return `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
  }
  const [x1, y1] = onCircle(x, y, r, from);
  const [x2, y2] = onCircle(x, y, r, to);
  return line(`M${x1} ${y1}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${x2} ${y2}`, stroke, width);
}

export function onCircle(x: number, y: number, r: number, degrees: number): [number, number] {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return [x + r * Math.cos(angle), y + r * Math.sin(angle)];
}

export const fade = (opacity: number, ...content: string[]) =>
  opacity <= 0 ? '' : `<g opacity="${Math.min(opacity, 1)}">${content.join('')}</g>`;

export const move = (x: number, y: number, ...content: string[]) =>
  `<g transform="translate(${x} ${y})">${content.join('')}</g>`;

export const turn = (degrees: number, x: number, y: number, ...content: string[]) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${content.join('')}</g>`;

/** Places a shape with its centre at x, y. */
export const centre = (shape: Shape, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x - (shape.w * scale) / 2} ${y - (shape.h * scale) / 2}) scale(${scale})">${shape.svg}</g>`;

/** Places a shape on the ground: centred at x, with its lower edge at y. */
export const stand = (shape: Shape, x: number, y: number, scale = 1) =>
  centre(shape, x, y - (shape.h * scale) / 2, scale);

/** Shows only what lies inside the outline `d`. */
export function clip(d: string, ...content: string[]) {
  const id = `clip${hash(d)}`;
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${content.join('')}</g>`;
}

const hash = (text: string) => [...text].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) >>> 0, 7);
