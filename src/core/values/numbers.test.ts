import {
  normalizeNumberSeparator,
  normalizeNumberSeparator2Comma,
  normalizePositiveNumber,
  parseStringToFloat,
} from './numbers';
import { getPercentOfValues, normalizeNegativeNumber, normalizePositiveInteger } from './numbers.unused';

test.each([
  [
    [1, 1, 1],
    [33, 33, 34],
  ],
  [
    [1, 2, 0],
    [33, 67, 0],
  ],
  [
    [1, 1, 1, 0, 1],
    [25, 25, 25, 0, 25],
  ],
  [
    [0, 5],
    [0, 100],
  ],
  [
    [null, 0],
    [0, 0],
  ],
  // Rounding them one by one would leave -1 for the last.
  [
    [...Array(201).fill(1), 0.001],
    [...Array(101).fill(0), ...Array(100).fill(1), 0],
  ],
])('%j in percent', (values, percents) => {
  expect(getPercentOfValues(values)).toEqual(percents);
});

test.each([
  ['+12', '12'],
  ['.', '0.'],
  ['.5', '0.5'],
  ['-,5', '0,5'],
  ['1,2.3', '1,23'],
  ['1.2,3', '1.23'],
  ['1a2b', '12b'],
  ['1.2.3', '1.23'],
  ['1234567890', '123456789'],
  ['1.234', '1.23'],
  ['1,234', '1,23'],
  ['00.5', '00.5'],
  ['-5', '5'],
  ['07', '7'],
])('positive number %s becomes %s', (typed, cleaned) => {
  expect(normalizePositiveNumber(typed)).toBe(cleaned);
});

test.each([
  ['--12', '-12'],
  ['-1-2', '-12'],
  ['1-', '1'],
  ['-0.555', '-0.55'],
  ['-1234567890123', '-123456789012'],
  ['+-5', '-5'],
])('signed number %s becomes %s', (typed, cleaned) => {
  expect(normalizeNegativeNumber(typed)).toBe(cleaned);
});

test('integers, separators and numbers in texts', () => {
  expect([normalizePositiveInteger('007'), normalizePositiveInteger('12.5')]).toEqual(['07', '125']);
  expect([normalizeNumberSeparator('12,'), normalizeNumberSeparator(null)]).toEqual(['12.0', null]);
  expect(['12.5', '12.', 0, ''].map((value) => normalizeNumberSeparator2Comma(value))).toEqual([
    '12,5',
    '12,0',
    '0',
    '',
  ]);
  expect(['12.5kW', '1,5', ' 3', '1e3', 'kW', null].map((text) => parseStringToFloat(text, -1))).toEqual([
    12.5, 1, 3, 1000, -1, -1,
  ]);
});
