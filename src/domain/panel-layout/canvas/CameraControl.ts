import { TOUCH_SIZE } from '@/core/theme/layout';
import { between, type Camera, type Frame, keepInSight, showAll, toPlan } from './camera';
import { type Box, getDistance, overlaps, type Point, widen } from './geometry';

/** Position of the view, and the scale for which the content is laid out. */
export interface Shot {
  camera: Camera;
  laid: number;
}

/** Fits the plan into its frame. */
type View = (bounds: Box, frame: Frame) => Camera;

const GLIDE = 260;
/** In pixels per millisecond. Below this a thrown plan stops. */
const LEAST_SPEED = 0.05;
const FRICTION = 0.004;

/** Moves the view over the plan: by touch, to the whole plan, or on after a throw. */
export class CameraControl {
  bounds: Box = { x: 0, y: 0, width: 1, height: 1 };
  start: View = showAll;
  /** Height of the frame's lower part that a card covers. */
  covered = 0;
  /** Called when the view stops, and during long moves so that labels can follow. */
  onView: (camera: Camera, frame: Frame) => void = () => {};

  private shot: Shot | null = null;
  private frame: Frame | null = null;
  private seen: Camera | null = null;
  /** View to apply again when the frame changes its size. Null once people have moved the plan. */
  private view: View | null = null;
  private animation = 0;
  /** True after a throw, until the plan stops. */
  isSliding = false;

  constructor(private readonly show: (shot: Shot) => void) {}

  get camera(): Camera {
    return this.shot?.camera ?? { x: 0, y: 0, scale: 1 };
  }

  /** Returns the point of the plan in the middle of the frame. */
  get center(): Point {
    const { width = 0, height = 0 } = this.frame ?? {};
    return toPlan(this.camera, { x: width / 2, y: height / 2 });
  }

  get leastScale(): number {
    return this.frame ? Math.min(showAll(this.bounds, this.frame).scale, 1) * 0.7 : 0.1;
  }

  private set(wanted: Camera, isResting: boolean): void {
    const { frame, seen } = this;
    if (!frame) return;
    const camera = keepInSight(wanted, this.bounds, frame);
    this.shot = { camera, laid: isResting ? camera.scale : (this.shot?.laid ?? camera.scale) };
    this.show(this.shot);
    const way = seen ? Math.hypot(camera.x - seen.x, camera.y - seen.y) : 0;
    const isNewSight = way > Math.min(frame.width, frame.height) / 4 && camera.scale === seen?.scale;
    if (!isResting && !isNewSight) return;
    this.seen = camera;
    this.onView(camera, frame);
  }

  move(camera: Camera): void {
    this.view = null;
    this.set(camera, false);
  }

  /** Lays out the content for the new scale, one frame later because this one has been busy moving it. */
  settle(): void {
    this.stop();
    this.animation = requestAnimationFrame(() => this.rest());
  }

  private rest(): void {
    this.isSliding = false;
    this.set(this.camera, true);
  }

  stop(): void {
    this.isSliding = false;
    cancelAnimationFrame(this.animation);
  }

  /** `step` returns the view after some milliseconds, and null at the end. */
  private animate(step: (elapsed: number) => Camera | null): void {
    this.stop();
    const begin = performance.now();
    const advance = () => {
      const camera = step(performance.now() - begin);
      if (!camera) return this.rest();
      this.set(camera, false);
      this.animation = requestAnimationFrame(advance);
    };
    this.animation = requestAnimationFrame(advance);
  }

  private glide(to: Camera): void {
    const from = this.camera;
    this.animate((elapsed) => {
      if (elapsed < GLIDE) return between(from, to, 1 - (1 - elapsed / GLIDE) ** 3);
      this.set(to, false);
      return null;
    });
  }

  /** Returns to the starting view at once. */
  reset(): void {
    this.view = this.start;
    if (!this.frame) return;
    this.stop();
    this.set(this.start(this.bounds, this.frame), true);
  }

  /** Zooms out to the whole plan. */
  showWhole(): void {
    if (!this.frame) return;
    this.view = showAll;
    this.glide(showAll(this.bounds, this.frame));
  }

  /** Moves just far enough to make a part of the plan visible. */
  reveal(part: Box): void {
    const { frame, camera } = this;
    if (!frame) return;
    const MARGIN = 16;
    // What is larger than the frame fills it.
    const inside = (at: number, length: number, room: number) => {
      const ends = [MARGIN, room - length - MARGIN];
      return Math.min(Math.max(at, Math.min(...ends)), Math.max(...ends)) - at;
    };
    const { scale } = camera;
    const dx = inside(part.x * scale + camera.x, part.width * scale, frame.width);
    const dy = inside(part.y * scale + camera.y, part.height * scale, frame.height - this.covered);
    if (!dx && !dy) return;
    this.view = null;
    this.glide({ scale, x: camera.x + dx, y: camera.y + dy });
  }

  /** Reveals the nearest of several parts, unless one is visible already, and not only its edge. */
  revealNearest(parts: readonly Box[]): void {
    const { frame, camera, center } = this;
    if (!frame) return;
    const [width, height] = [frame.width / camera.scale, frame.height / camera.scale];
    const sight = widen({ ...toPlan(camera, { x: 0, y: 0 }), width, height }, -TOUCH_SIZE / camera.scale);
    if (parts.some((part) => overlaps(part, sight))) return;
    const [nearest] = [...parts].sort((a, b) => getDistance(a, center) - getDistance(b, center));
    if (nearest) this.reveal(nearest);
  }

  /** Lets a thrown plan slide until it stops or reaches its edge. `speed` is in pixels per millisecond. */
  throw(speed: Point): void {
    const { camera: from, bounds, frame } = this;
    const initial = Math.hypot(speed.x, speed.y);
    if (!frame || initial < LEAST_SPEED * 4) {
      this.settle();
      return;
    }
    this.animate((elapsed) => {
      const left = Math.exp(-FRICTION * elapsed);
      const way = (1 - left) / FRICTION;
      const to = keepInSight(
        { ...from, x: from.x + speed.x * way, y: from.y + speed.y * way },
        bounds,
        frame,
      );
      const isAtEdge = elapsed > 0 && to.x === this.camera.x && to.y === this.camera.y;
      return isAtEdge || initial * left < LEAST_SPEED ? null : to;
    });
    this.isSliding = true;
  }

  /** Keeps the middle of the view when the frame changes its size. */
  measure({ width, height }: Frame): void {
    // Browsers report no size while another screen covers this one.
    if (!width || !height) return;
    const before = this.frame;
    this.frame = { width, height };
    const { camera } = this;
    if (!before) this.reset();
    else if (this.view) {
      this.stop();
      this.set(this.view(this.bounds, this.frame), true);
    } else {
      const [x, y] = [camera.x + (width - before.width) / 2, camera.y + (height - before.height) / 2];
      this.set({ ...camera, x, y }, true);
    }
  }
}
