import { type RefObject, useEffect, useRef } from 'react';
import type { GestureResponderEvent, View, ViewProps } from 'react-native';
import { DEFAULT_COMPONENT_SIZE } from '../model';
import type { CameraControl } from './CameraControl';
import { follow, type Grip, toPlan, zoom } from './camera';
import { getDistance, type Point } from './geometry';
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
    area: { x: 0, y: 0, width: 0, height: 0 },
    /** Fingers that began on the plan. Those of a hand that holds the phone may rest beside it. */
    fingers: [] as string[],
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

  const getArea = () => frame.current!.getBoundingClientRect();
  const read = ({ nativeEvent }: GestureResponderEvent): Grip => {
    const fingers = nativeEvent.touches.filter(({ identifier }) => touch.fingers.includes(identifier));
    const [a, b = a] = touch.gesture === 'carry' ? fingers.slice(0, 1) : fingers;
    if (!a || !b) return touch.grip;
    return {
      x: (a.pageX + b.pageX) / 2 - touch.area.x,
      y: (a.pageY + b.pageY) / 2 - touch.area.y,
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
  const advance = (grip: Grip) => {
    const next = continueGesture(touch.gesture, touch.first, grip);
    if (touch.gesture === 'lift' && next === 'look') latest.current.onPutBack?.();
    Object.assign(touch, { grip, gesture: next });
  };
  /** Starts measuring anew, because the middle jumps when a finger comes or goes. */
  const takeHold = (event: GestureResponderEvent) => {
    const grip = read(event);
    Object.assign(touch, { first: grip, time: performance.now(), speed: { x: 0, y: 0 } });
    advance(grip);
  };

  const fingers: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant() {
      // A touch that stops the sliding plan is no tap: people did not choose what lies under it.
      const gesture = control.isSliding ? 'look' : 'press';
      control.stop();
      Object.assign(touch, { area: getArea(), fingers: [], gesture, way: { x: 0, y: 0 } });
      touch.resting = setTimeout(lift, HOLD);
    },
    onResponderStart(event) {
      for (const { identifier, pageX, pageY } of event.nativeEvent.changedTouches)
        if (getDistance(touch.area, { x: pageX, y: pageY }) === 0) touch.fingers.push(identifier);
      takeHold(event);
    },
    onResponderMove(event) {
      const from = touch.grip;
      advance(read(event));
      const { gesture, grip: to, way } = touch;
      if (gesture === 'carry') {
        const { scale } = control.camera;
        touch.way = { x: way.x + (to.x - from.x) / scale, y: way.y + (to.y - from.y) / scale };
        latest.current.onCarry?.(touch.way);
      } else if (gesture === 'look') {
        measureSpeed(from, to, performance.now());
        control.move(follow(control.camera, from, to, control.leastScale));
      }
    },
    onResponderEnd(event) {
      const { touches: left } = event.nativeEvent;
      touch.fingers = touch.fingers.filter((id) => left.some(({ identifier }) => identifier === id));
      if (touch.fingers.length > 0) takeHold(event);
    },
    onResponderRelease() {
      clearTimeout(touch.resting);
      const { gesture, grip, speed, time, way } = touch;
      if (gesture === 'look' && !grip.apart && performance.now() - time <= 60) return control.throw(speed);
      // First, because what follows may start to move the view.
      control.settle();
      if (gesture === 'carry') latest.current.onDrop?.(way);
      if (gesture === 'lift') latest.current.onPutBack?.();
      if (gesture === 'press' || gesture === 'lift') latest.current.onTap(...getPlace());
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
      const corner = getArea();
      const around = { x: clientX - corner.x, y: clientY - corner.y };
      control.move(zoom(control.camera, Math.exp(-deltaY / 400), around, control.leastScale));
      clearTimeout(touch.zooming);
      touch.zooming = setTimeout(() => control.settle(), 120);
    },
  };
  return { ...fingers, ...(process.env.EXPO_OS === 'web' && (wheel as object)) };
}
