import { render, screen } from '@testing-library/react-native';
import { DecimalPointType, PeriodType } from '@/config/enums';
import { setGlobalDecimalPointType } from '@/core/settings';
import { moveDate } from '../dates/DateBar';
import { SubText } from './SubText';
import { ValueText } from './ValueText';

const textOf = (element: React.ReactElement) => {
  render(element);
  const read = (node: unknown): string =>
    typeof node === 'string'
      ? node
      : ((node as { children: unknown[] | null }).children ?? []).map(read).join('');
  return read(screen.toJSON()).replace('\u00a0', ' ');
};

test.each([
  [0, '0'],
  ['', '--'],
  [null, '--'],
  [undefined, '--'],
])('%j with a placeholder shows "%s"', (children, text) => {
  expect(textOf(<SubText shouldShowPlaceholder>{children}</SubText>)).toBe(text);
});

test.each([
  [{ value: { value: '1234.56', unit: 'kWh' } }, '1234,56 kWh'],
  [{ value: { value: 0, unit: 'kW' } }, '0 kW'],
  [{ value: { value: -3, unit: 'kW' }, valueParser: Math.abs }, '3 kW'],
  [{ value: { value: '--', unit: 'kW' }, valueParser: Math.abs }, '-- kW'],
  [{ value: { value: 5, unit: 'kW', isValid: false }, defaultUnit: '%' }, '-- %'],
  [{ value: null, defaultUnit: '%', showUnit: false }, '--'],
])('%j reads "%s"', (props, text) => {
  setGlobalDecimalPointType(DecimalPointType.COMMA);
  expect(textOf(<ValueText {...props} />)).toBe(text);
});

test.each([
  [PeriodType.Week, { year: 2024, month: 12, day: 30 }, 1, { year: 2025, month: 1, day: 6 }],
  [PeriodType.Day, { year: 2024, month: 3, day: 1 }, -1, { year: 2024, month: 2, day: 29 }],
  [PeriodType.Month, { year: 2024, month: 1, day: 31 }, -1, { year: 2023, month: 12, day: null }],
  [PeriodType.Month, { year: 2023, month: 12 }, 1, { year: 2024, month: 1, day: null }],
  [PeriodType.Year, { year: 2024 }, -1, { year: 2023, month: null, day: null }],
  [PeriodType.Day, { year: 2024 }, 1, null],
] as const)('$key: from %j by %i', (period, date, direction, result) => {
  expect(moveDate(date, period, direction)).toEqual(result);
});
