import { findFault } from './nmiChecks';

test.each([
  ['', 'nmi_4'],
  ['.', 'nmi_20'],
  ['5,', undefined],
  ['0.5', undefined],
])('a capacity of "%s"', (capacity, fault) => {
  const productionDate = { year: 2026, month: 6, day: 22 };
  expect(findFault({ nmi: '', capacity, productionDate })?.text).toBe(fault);
});
