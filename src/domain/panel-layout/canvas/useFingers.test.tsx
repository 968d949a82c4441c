import { renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent, GestureResponderHandlers, View } from 'react-native';
import { CameraControl } from './CameraControl';
import { useFingers } from './useFingers';

type Finger = [name: string, x: number, y: number];

/** The plan lies below a header that is 100 pixels high. */
const frame = { current: { getBoundingClientRect: () => ({ x: 0, y: 100, width: 400, height: 600 }) } };

function createHand() {
  const control = new CameraControl(() => {});
  control.bounds = { x: 0, y: 0, width: 368, height: 568 };
  control.measure({ width: 400, height: 600 });
  const touches = {
    onTap: jest.fn(),
    onLift: jest.fn(() => true),
    onCarry: jest.fn(),
    onDrop: jest.fn(),
    onPutBack: jest.fn(),
  };
  const { result } = renderHook(() => useFingers(frame as unknown as { current: View }, control, touches));
  let before: Finger[] = [];
  /** Tells the plan which fingers are on the screen now. */
  const touch = (...fingers: Finger[]) => {
    const toTouches = (of: Finger[]) =>
      of.map(([identifier, pageX, pageY]) => ({ identifier, pageX, pageY }));
    const without = (of: Finger[], others: Finger[]) =>
      of.filter(([name]) => !others.some(([other]) => other === name));
    const [came, left] = [without(fingers, before), without(before, fingers)];
    const tell = (handler: keyof GestureResponderHandlers, changed: Finger[]) => {
      const nativeEvent = { touches: toTouches(fingers), changedTouches: toTouches(changed) };
      (result.current[handler] as (event: GestureResponderEvent) => void)({ nativeEvent } as never);
    };
    const isOnPlan = (of: Finger[]) => of.some(([name]) => name !== 'thumb');
    if (isOnPlan(came) && !isOnPlan(before)) tell('onResponderGrant', came);
    if (came.length > 0) tell('onResponderStart', came);
    else if (left.length === 0) tell('onResponderMove', fingers);
    else {
      tell('onResponderEnd', left);
      if (!isOnPlan(fingers)) tell('onResponderRelease', left);
    }
    before = fingers;
  };
  return { control, touches, touch };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a thumb that rests beside the plan neither zooms it nor prevents taps', () => {
  const { control, touches, touch } = createHand();
  const { x, y } = control.camera;
  const thumb: Finger = ['thumb', 20, 40];
  touch(thumb, ['a', 200, 300]);
  touch(thumb, ['a', 170, 300]);
  touch(thumb, ['a', 150, 300]);
  expect(control.camera).toEqual({ x: x - 50, y, scale: 1 });
  touch(thumb);
  jest.advanceTimersByTime(2000);
  touch(thumb, ['a', 200, 300]);
  touch(thumb);
  expect(touches.onTap).toHaveBeenCalledTimes(1);
});

test('a carried group follows only the finger that has picked it up, and the view can follow the group', () => {
  const { control, touches, touch } = createHand();
  touches.onDrop.mockImplementation(() => control.reveal({ x: 300, y: 0, width: 200, height: 100 }));
  touch(['a', 200, 300]);
  jest.advanceTimersByTime(600);
  touch(['a', 250, 300]);
  touch(['a', 250, 300], ['b', 100, 600]);
  touch(['a', 260, 300], ['b', 300, 200]);
  touch(['b', 300, 200]);
  touch();
  expect(touches.onDrop).toHaveBeenCalledWith({ x: 60, y: 0 });
  jest.advanceTimersByTime(1000);
  expect(control.camera.x).toBe(-116);
});

test('a second finger puts back what the first has picked up, and zooms', () => {
  const { control, touches, touch } = createHand();
  touch(['a', 200, 300]);
  jest.advanceTimersByTime(600);
  touch(['a', 200, 300], ['b', 300, 300]);
  expect(touches.onPutBack).toHaveBeenCalledTimes(1);
  touch(['a', 150, 300], ['b', 350, 300]);
  expect(control.camera.scale).toBe(2);
  touch(['b', 350, 300]);
  touch();
  expect(touches.onTap).not.toHaveBeenCalled();
});

test.each([
  ['that stops the sliding plan selects nothing', 20, 0],
  ['after a throw to the edge of the plan is a tap', 100, 1],
])('a touch %s', (_, step, taps) => {
  const { touches, touch } = createHand();
  for (const x of [0, 1, 2, 3]) {
    touch(['a', 350 - x * step, 300]);
    jest.advanceTimersByTime(16);
  }
  touch();
  jest.advanceTimersByTime(50);
  touch(['a', 200, 300]);
  touch();
  expect(touches.onTap).toHaveBeenCalledTimes(taps);
});
