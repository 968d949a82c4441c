import { type RefObject, useEffect, useRef } from 'react';
import type { GestureResponderEvent, View, ViewProps } from 'react-native';
import { DEFAULT_COMPONENT_SIZE } from '../model';
import type { CameraControl } from './CameraControl';
import { follow, type Grip, toPlan, zoom } from './camera';
import type { Point } from './geometry';
import { continueGesture, type Gesture } from './gestures';

/** Milliseconds after which a resting finger picks up what is under it. */
const HOLD = 500;
/** The smallest target a finger hits reliably. Around anything smaller, near misses count too. */
const FINGERTIP = 44;
const getReach = (scale: number) =>
  Math.max(3, (FINGERTIP - DEFAULT_COMPONENT_SIZE.WIDTH * scale) / 2) / scale;

export interface Touches {
  /** `point` and `reach` are in units of the plan. */
  onTap(point: Point, reach: number): void;
  /**
   * Called when a finger rests on a point. Return true to pick up what is there; the finger then carries it
   * instead of moving the plan.
   */
  onLift?(point: Point, reach: number): boolean;
  /** `way` is the distance carried so far. */
  onCarry?(way: Point): void;
  onDrop?(way: Point): void;
  /** Called if nothing was carried, or if the phone interrupted the touch. */
  onPutBack?(): void;
}

/** Handles touches: one finger moves the plan or carries something, two fingers zoom. */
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
    gesture: 'press' as Gesture,
    way: { x: 0, y: 0 },
    resting: undefined as ReturnType<typeof setTimeout> | undefined,
    zooming: undefined as ReturnType<typeof setTimeout> | undefined,
  }).current;
  useEffect(() => () => clearTimeout(touch.resting), [touch]);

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

  const getPlace = () => [toPlan(control.camera, touch.grip), getReach(control.camera.scale)] as const;
  const lift = () => {
    if (touch.gesture === 'press' && latest.current.onLift?.(...getPlace())) touch.gesture = 'lift';
  };

  const fingers: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant(event) {
      control.stop();
      touch.corner = getCorner();
      const grip = read(event);
      const gesture = continueGesture('press', grip, grip);
      const still = { speed: { x: 0, y: 0 }, way: { x: 0, y: 0 } };
      Object.assign(touch, { grip, first: grip, gesture, time: performance.now(), ...still });
      touch.resting = setTimeout(lift, HOLD);
    },
    onResponderMove(event) {
      const from = touch.grip;
      const to = read(event);
      touch.grip = to;
      touch.gesture = continueGesture(touch.gesture, touch.first, to);
      const isMoving = touch.gesture === 'look' || touch.gesture === 'carry';
      // The middle jumps when a second finger comes or goes. Do not move the plan then.
      if (!isMoving || from.apart > 0 !== to.apart > 0) return;
      if (touch.gesture === 'carry') {
        const { scale } = control.camera;
        touch.way = { x: touch.way.x + (to.x - from.x) / scale, y: touch.way.y + (to.y - from.y) / scale };
        latest.current.onCarry?.(touch.way);
        return;
      }
      measureSpeed(from, to, performance.now());
      control.move(follow(control.camera, from, to, control.leastScale));
    },
    onResponderRelease() {
      clearTimeout(touch.resting);
      const { gesture, grip, speed, time, way } = touch;
      if (gesture === 'look' && !grip.apart && performance.now() - time <= 60) return control.throw(speed);
      if (gesture === 'carry') latest.current.onDrop?.(way);
      if (gesture === 'lift') latest.current.onPutBack?.();
      if (gesture === 'press' || gesture === 'lift') latest.current.onTap(...getPlace());
      // Also needed if this touch has stopped a sliding plan.
      control.settle();
    },
    onResponderTerminate() {
      clearTimeout(touch.resting);
      latest.current.onPutBack?.();
      control.settle();
    },
  };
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
