import { type RefObject, useRef } from 'react';
import type { GestureResponderEvent, View, ViewProps } from 'react-native';
import { DEFAULT_COMPONENT_SIZE } from '../model';
import type { CameraControl } from './CameraControl';
import { follow, type Grip, toPlan, zoom } from './camera';
import type { Point } from './geometry';

/** A finger that moved less than this meant a tap. */
const TAP_SLOP = 8;
/** What a finger hits well. Beside anything smaller it may come down and still mean it. */
const FINGERTIP = 44;
const getReach = (scale: number) =>
  Math.max(3, (FINGERTIP - DEFAULT_COMPONENT_SIZE.WIDTH * scale) / 2) / scale;

export interface Touches {
  /** Places are in units of the plan, and so is `reach`. */
  onTap(point: Point, reach: number): void;
  /** True: the finger drags what is there, not the plan. */
  onGrab?(point: Point): boolean;
  /** How far it has been dragged. */
  onDrag?(way: Point): void;
  onDrop?(): void;
}

/** One finger moves the plan or what it has grabbed, two make it larger or smaller. */
export function useFingers(
  frame: RefObject<View | null>,
  control: CameraControl,
  touches: Touches,
): ViewProps {
  const latest = useRef(touches);
  latest.current = touches;
  const touch = useRef({
    corner: { x: 0, y: 0 },
    grip: { x: 0, y: 0, apart: 0 },
    first: { x: 0, y: 0 },
    time: 0,
    speed: { x: 0, y: 0 },
    isTap: true,
    isHolding: false,
    zooming: undefined as ReturnType<typeof setTimeout> | undefined,
  }).current;

  const getCorner = () => frame.current?.getBoundingClientRect() ?? { x: 0, y: 0 };
  const read = ({ nativeEvent: { touches: fingers, pageX, pageY } }: GestureResponderEvent): Grip => {
    const [a = { pageX, pageY }, b = a] = fingers;
    return {
      x: (a.pageX + b.pageX) / 2 - touch.corner.x,
      y: (a.pageY + b.pageY) / 2 - touch.corner.y,
      apart: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY),
    };
  };
  const measureSpeed = (from: Grip, to: Grip, time: number) => {
    const passed = Math.max(time - touch.time, 1);
    touch.time = time;
    const now = { x: (to.x - from.x) / passed, y: (to.y - from.y) / passed };
    touch.speed = { x: (touch.speed.x + now.x) / 2, y: (touch.speed.y + now.y) / 2 };
  };

  const fingers: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant(event) {
      control.stop();
      touch.corner = getCorner();
      const grip = read(event);
      const isHolding = latest.current.onGrab?.(toPlan(control.camera, grip)) ?? false;
      Object.assign(touch, { grip, first: grip, isTap: true, isHolding, speed: { x: 0, y: 0 } });
      touch.time = performance.now();
    },
    onResponderMove(event) {
      const from = touch.grip;
      const to = read(event);
      touch.grip = to;
      if (to.apart || Math.hypot(to.x - touch.first.x, to.y - touch.first.y) >= TAP_SLOP) touch.isTap = false;
      // A second finger that comes or goes moves the middle of both, not the plan.
      if (touch.isTap || from.apart > 0 !== to.apart > 0) return;
      const { scale } = control.camera;
      if (touch.isHolding && !to.apart) {
        return latest.current.onDrag?.({
          x: (to.x - touch.first.x) / scale,
          y: (to.y - touch.first.y) / scale,
        });
      }
      measureSpeed(from, to, performance.now());
      control.move(follow(control.camera, from, to, control.leastScale));
    },
    onResponderRelease() {
      const { grip, isTap, isHolding, speed, time } = touch;
      if (isTap) {
        latest.current.onTap(toPlan(control.camera, grip), getReach(control.camera.scale));
        // A plan that was caught in motion has to be laid out where it stopped.
        control.settle();
      } else if (isHolding) latest.current.onDrop?.();
      else if (grip.apart || performance.now() - time > 60) control.settle();
      else control.throw(speed);
    },
  };
  fingers.onResponderTerminate = () => control.settle();
  /** In a browser with a mouse its wheel does what two fingers do. */
  const wheel = {
    onWheel({ deltaY, clientX, clientY }: WheelEvent) {
      const corner = getCorner();
      const around = { x: clientX - corner.x, y: clientY - corner.y };
      control.move(zoom(control.camera, Math.exp(-deltaY / 400), around, control.leastScale));
      clearTimeout(touch.zooming);
      touch.zooming = setTimeout(() => control.settle(), 120);
    },
  };
  return { ...fingers, ...(process.env.EXPO_OS === 'web' && (wheel as object)) };
}
