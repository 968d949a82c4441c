import { CameraControl } from './CameraControl';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const group = (x: number, y: number) => ({ x, y, width: 300, height: 300 });

test.each([
  ['stays while a group is visible', [group(300, 0), group(900, 0)], { x: 0, y: 0 }],
  ['moves to the nearest group', [group(900, 900), group(600, 0)], { x: -516, y: 16 }],
  ['moves to a group of which it shows only the edge', [group(390, 0)], { x: -306, y: 16 }],
  ['fills with a group that is larger', [{ ...group(600, 0), width: 600 }], { x: -584, y: 16 }],
  ['stays on a plan without groups', [], { x: 0, y: 0 }],
])('after a deletion the view %s', (_, groups, place) => {
  const control = new CameraControl(() => {});
  control.bounds = { x: 0, y: 0, width: 1200, height: 1200 };
  control.measure({ width: 400, height: 600 });
  control.move({ x: 0, y: 0, scale: 1 });
  control.revealNearest(groups);
  jest.advanceTimersByTime(1000);
  expect(control.camera).toEqual({ ...place, scale: 1 });
});
