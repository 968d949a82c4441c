import { follow } from './ZoomView';

const frame = { width: 400, height: 800 };
const grip = (x: number, y: number, distance = 0) => ({ x, y, distance });

test.each([
  ['grows around the fingers', { scale: 1, x: 0, y: 0 }, grip(100, 0, 50), grip(100, 0, 100), [2, -100, 0]],
  ['follows one finger', { scale: 2, x: 0, y: 0 }, grip(0, 0), grip(50, -60), [2, 50, -60]],
  ['stops at the edge of its frame', { scale: 2, x: 0, y: 0 }, grip(0, 0), grip(900, -900), [2, 200, -400]],
  ['fills its frame when it shrinks', { scale: 2, x: 200, y: 0 }, grip(0, 0, 100), grip(0, 0, 10), [1, 0, 0]],
])('an enlarged picture %s', (_, place, from, to, [scale, x, y]) => {
  const next = follow(place, from, to, frame);
  expect([next.scale, next.x + 0, next.y + 0]).toEqual([scale, x, y]);
});
