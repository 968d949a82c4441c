import { findGridCt, getRealFlowDirection } from './flow';

const ct = (purpose: string | null, direction: string | null = 'FORWARD') => ({ purpose, direction });

test.each([
  [null, ct('UTILITY'), 'unknow'],
  ['grid', null, 'unknow'],
  ['grid', ct('UTILITY', null), 'unknow'],
  ['grid', ct('GENERATION'), 'unknow'],
  ['grid', ct('UTILITY'), 'grid'],
  ['grid', ct('UTILITY', 'BACKWARD'), 'purchasing'],
  ['purchasing', ct('UTILITY'), 'purchasing'],
  ['purchasing', ct('UTILITY', 'BACKWARD'), 'grid'],
  ['purchasing', ct('UTILITY', 'SIDEWAYS'), 'static'],
  ['static', ct('UTILITY'), 'static'],
] as const)('%s, measured by %j, is %s', (measured, clamp, shown) => {
  expect(getRealFlowDirection(measured, clamp)).toBe(shown);
});

test('the clamp at the grid is the first one, or with three phases the first one at that position', () => {
  const [solar, grid, load] = [ct('GENERATION'), ct('UTILITY'), ct('CONSUMPTION')];
  expect(findGridCt({ isConfiged: true, ct1: solar, ct2: grid, ct3: load }, true)).toBe(grid);
  expect(findGridCt({ isConfiged: true, ct1: solar, ct2: load }, true)).toBeNull();
  expect(findGridCt({ isConfiged: true, ct1: solar, ct2: grid }, false)).toBe(solar);
  expect(findGridCt(undefined, false)).toBeNull();
});
