import { type RefObject, useRef } from 'react';
import type { GestureResponderEvent, View, ViewProps } from 'react-native';
import { DEFAULT_COMPONENT_SIZE } from '../model';
import type { CameraControl } from './CameraControl';
import { follow, type Grip, toPlan, zoom } from './camera';
import type { Point } from './geometry';

/** A touch that moves less than this is a tap. */
const TAP_SLOP = 8;
/** The smallest target a finger hits reliably. Around anything smaller, near misses count too. */
const FINGERTIP = 44;
const getReach = (scale: number) =>
  Math.max(3, (FINGERTIP - DEFAULT_COMPONENT_SIZE.WIDTH * scale) / 2) / scale;

export interface Touches {
  /** Places are in units of the plan, and so is `reach`. */
  onTap(point: Point, reach: number): void;
  /** True if the finger drags what is there instead of the plan. */
  onGrab?(point: Point): boolean;
  /** How far it has been dragged. */
  onDrag?(way: Point): void;
  onDrop?(): void;
}

/** One finger moves the plan or drags a group, two fingers zoom. */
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
      // When a second finger comes or goes, the middle of both jumps; the plan must not.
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
        // A glide stopped by a tap still has to be laid out for its new scale.
        control.settle();
      } else if (isHolding) latest.current.onDrop?.();
      else if (grip.apart || performance.now() - time > 60) control.settle();
      else control.throw(speed);
    },
  };
  fingers.onResponderTerminate = () => control.settle();
  /** The mouse wheel zooms in browsers. */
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
