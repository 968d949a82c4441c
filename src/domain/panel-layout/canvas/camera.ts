import type { Box, Point } from './geometry';

/** Position of the plan's origin in the frame, and pixels per unit. */
export interface Camera extends Point {
  scale: number;
}
export interface Frame {
  width: number;
  height: number;
}
/** Position of one finger, or the middle between two and their distance. */
export interface Grip extends Point {
  apart: number;
}

const MAX_SCALE = 4;
const MARGIN = 16;

export const toPlan = ({ x, y, scale }: Camera, point: Point): Point => ({
  x: (point.x - x) / scale,
  y: (point.y - y) / scale,
});

/** Shows the whole plan as large as the frame allows. */
export function showAll(bounds: Box, frame: Frame): Camera {
  const scale = Math.min(
    (frame.width - 2 * MARGIN) / bounds.width,
    (frame.height - 2 * MARGIN) / bounds.height,
    1.5,
  );
  return {
    scale,
    x: frame.width / 2 - (bounds.x + bounds.width / 2) * scale,
    y: frame.height / 2 - (bounds.y + bounds.height / 2) * scale,
  };
}

/**
 * Shows the plan large enough to tap single modules, starting at the top left. `first` is the first thing on
 * the plan there, since the corner itself may be empty. Small plans are centred.
 */
export function showForFingers(bounds: Box, frame: Frame, first: Point): Camera {
  const scale = 0.96;
  const place = (at: number, from: number, length: number, room: number) => {
    if (length * scale <= room - 2 * MARGIN) return room / 2 - (from + length / 2) * scale;
    const [start, end] = [MARGIN - from * scale, room - MARGIN - (from + length) * scale];
    return Math.min(Math.max(room / 4 - at * scale, end), start);
  };
  return {
    scale,
    x: place(first.x, bounds.x, bounds.width, frame.width),
    y: place(first.y, bounds.y, bounds.height, frame.height),
  };
}

/** Keeps a part of the plan in the middle of the frame, so that people cannot lose it. */
export function keepInSight(camera: Camera, bounds: Box, frame: Frame): Camera {
  const hold = (at: number, from: number, length: number, room: number) =>
    Math.min(Math.max(at, room / 2 - (from + length) * camera.scale), room / 2 - from * camera.scale);
  return {
    scale: camera.scale,
    x: hold(camera.x, bounds.x, bounds.width, frame.width),
    y: hold(camera.y, bounds.y, bounds.height, frame.height),
  };
}

export function zoom(camera: Camera, by: number, around: Point, least: number): Camera {
  const scale = Math.min(Math.max(camera.scale * by, least), MAX_SCALE);
  const change = scale / camera.scale;
  return {
    scale,
    x: around.x - (around.x - camera.x) * change,
    y: around.y - (around.y - camera.y) * change,
  };
}

/** Moves the view so that the same point of the plan stays under the fingers. */
export function follow(camera: Camera, from: Grip, to: Grip, least: number): Camera {
  const moved = { ...camera, x: camera.x + to.x - from.x, y: camera.y + to.y - from.y };
  return from.apart > 0 && to.apart > 0 ? zoom(moved, to.apart / from.apart, to, least) : moved;
}

/** Returns a view between two others. The zoom looks even to the eye. */
export function between(from: Camera, to: Camera, share: number): Camera {
  const scale = from.scale * (to.scale / from.scale) ** share;
  const part = from.scale === to.scale ? share : (scale - from.scale) / (to.scale - from.scale);
  return { scale, x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
}
