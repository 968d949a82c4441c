import { between, type Camera, type Frame, keepInSight, showAll, toPlan } from './camera';
import type { Box, Point } from './geometry';

/** What the plane shows: the view, and the scale for which its content is laid out. */
export interface Shot {
  camera: Camera;
  laid: number;
}

/** Fits the plan into its frame. */
type View = (bounds: Box, frame: Frame) => Camera;

const GLIDE = 260;
/** Speeds in pixels a millisecond: below the least one a thrown plane stands still. */
const LEAST_SPEED = 0.05;
const FRICTION = 0.004;

/** Moves the view over the plan: with the fingers, out to the whole of it, or on after a throw. */
export class CameraControl {
  bounds: Box = { x: 0, y: 0, width: 1, height: 1 };
  start: View = showAll;
  /** How much of the frame lies under a card at its lower edge. */
  covered = 0;
  /** Told when the view rests, and on the way whenever much else has come into sight. */
  onView: (camera: Camera, frame: Frame) => void = () => {};

  private shot: Shot | null = null;
  private frame: Frame | null = null;
  private seen: Camera | null = null;
  /** As long as nobody moves it, the plan keeps this view in a frame of another size. */
  private view: View | null = null;
  private animation = 0;

  constructor(private readonly show: (shot: Shot) => void) {}

  get camera(): Camera {
    return this.shot?.camera ?? { x: 0, y: 0, scale: 1 };
  }

  /** The point of the plan in the middle of the frame. */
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

  /** Content is laid out for the scale that the fingers have left: in the next frame, since they just did their part. */
  settle(): void {
    this.stop();
    this.animation = requestAnimationFrame(() => this.rest());
  }

  private rest(): void {
    this.set(this.camera, true);
  }

  stop(): void {
    cancelAnimationFrame(this.animation);
  }

  /** `step` gives the view after some milliseconds; the last one comes with null. */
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

  /** The starting view, at once. */
  reset(): void {
    this.view = this.start;
    if (!this.frame) return;
    this.stop();
    this.set(this.start(this.bounds, this.frame), true);
  }

  /** All of the plan, in a glide that shows the way. */
  showWhole(): void {
    if (!this.frame) return;
    this.view = showAll;
    const from = this.camera;
    const to = showAll(this.bounds, this.frame);
    this.animate((elapsed) => {
      if (elapsed < GLIDE) return between(from, to, 1 - (1 - elapsed / GLIDE) ** 3);
      this.set(to, false);
      return null;
    });
  }

  /** Brings a part of the plan into the free part of the frame, and moves no further than that takes. */
  reveal(part: Box): void {
    const { frame, camera } = this;
    if (!frame) return;
    const MARGIN = 16;
    const inside = (at: number, length: number, room: number) => {
      const least = Math.min(MARGIN, (room - length) / 2);
      return Math.min(Math.max(at, least), room - length - least) - at;
    };
    const { scale } = camera;
    const dx = inside(part.x * scale + camera.x, part.width * scale, frame.width);
    const dy = inside(part.y * scale + camera.y, part.height * scale, frame.height - this.covered);
    if (!dx && !dy) return;
    this.view = null;
    const to = { scale, x: camera.x + dx, y: camera.y + dy };
    this.animate((elapsed) => (elapsed < GLIDE ? between(camera, to, elapsed / GLIDE) : null));
  }

  /** A plane that was let go in motion runs out; `speed` is in pixels a millisecond. */
  throw(speed: Point): void {
    const from = this.camera;
    const initial = Math.hypot(speed.x, speed.y);
    if (initial < LEAST_SPEED * 4) {
      this.settle();
      return;
    }
    this.animate((elapsed) => {
      const left = Math.exp(-FRICTION * elapsed);
      const way = (1 - left) / FRICTION;
      return initial * left < LEAST_SPEED
        ? null
        : { ...from, x: from.x + speed.x * way, y: from.y + speed.y * way };
    });
  }

  /** What was in the middle stays there when the frame grows or shrinks. */
  measure({ width, height }: Frame): void {
    // Browsers say so of a screen that lies below another one.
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
