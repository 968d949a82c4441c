import { maskString } from './texts';

test.each([
  ['13800000000', '138****0000'],
  ['abcdef@example.com', 'a****f@example.com'],
  ['abcde', '****e'],
  ['ab', '**'],
  ['@home', '****e'],
  ['', ''],
])('%s is shown as %s', (text, masked) => {
  expect(maskString(text)).toBe(masked);
});
