import { createPicker, DatePickerType, type MaxDate, type PickerStart } from './datePickerRules';

const NOW = new Date(2025, 5, 20, 15, 30);
const { YEAR_MONTH_DAY, YEAR_MONTH, YEAR, TIME, TIME_HOUR, HALF_TIME, HALF_TIME_HOUR } = DatePickerType;

const open = (type: DatePickerType, start: PickerStart = {}, max?: MaxDate, order = 'yyyyMMdd' as const) => {
  const picker = createPicker(type, max, order, NOW);
  return { ...picker, value: picker.start(start) };
};
const columnOf = (picker: ReturnType<typeof open>, field: string, value = picker.value) =>
  picker
    .getColumns(value)
    .find((column) => column.field === field)!
    .options.map(({ text }) => text);

test.each<[string, DatePickerType, PickerStart, MaxDate, object]>([
  [
    'a day that its month lacks',
    YEAR_MONTH_DAY,
    { year: 2024, month: 4, day: 31 },
    null,
    { year: 2024, month: 4, day: 30 },
  ],
  [
    'the 30th of February in a leap year',
    YEAR_MONTH_DAY,
    { year: 2024, month: 2, day: 30 },
    null,
    { year: 2024, month: 2, day: 29 },
  ],
  ['a year before all others', YEAR, { year: 1960 }, null, { year: 1970, month: 1, day: 1 }],
  [
    'a day after the latest',
    YEAR_MONTH_DAY,
    { year: 2026, month: 1, day: 1 },
    { year: 2025, month: 6, day: 12 },
    { year: 2025, month: 1, day: 1 },
  ],
  [
    'a month after the latest, whose day is missing',
    YEAR_MONTH,
    { year: 2025, month: 9 },
    { year: 2025, month: 6 },
    { year: 2025, month: 6, day: 1 },
  ],
  [
    'a latest day without its fields',
    YEAR_MONTH_DAY,
    { year: 2030, month: 1, day: 1 },
    {},
    { year: 2030, month: 1, day: 1 },
  ],
  ['an afternoon hour in the 24-hour form', TIME, { hour: 15, minute: 5 }, null, { hour: 15, minute: 5 }],
  ['no time at all: now, also in the afternoon', HALF_TIME, {}, null, { hour: 15, minute: 30 }],
  [
    'an hour of the 12-hour form',
    HALF_TIME,
    { hour: 1, minute: 0, isAm: false },
    null,
    { hour: 13, minute: 0 },
  ],
  ['noon', HALF_TIME_HOUR, { hour: 12, minute: 40, isAm: false }, null, { hour: 12, minute: 0 }],
  ['midnight', HALF_TIME, { hour: 0, minute: 0, isAm: true }, null, { hour: 0, minute: 0 }],
  ['whole hours', TIME_HOUR, { hour: 7, minute: 40 }, null, { hour: 7, minute: 0 }],
])('starts from %s', (_case, type, start, max, result) => {
  const { getResult, value } = open(type, start, max);
  expect(getResult(value)).toEqual(result);
});

test('turning one wheel adjusts the others', () => {
  const picker = open(YEAR_MONTH_DAY, { year: 2024, month: 12, day: 31 }, { year: 2025, month: 6, day: 12 });
  const latest = picker.turn(picker.value, 'year', 2025);
  expect(picker.getResult(latest)).toEqual({ year: 2025, month: 6, day: 12 });
  expect(columnOf(picker, 'month', latest)).toHaveLength(6);
  const may = picker.turn(latest, 'month', 5);
  expect(columnOf(picker, 'day', may)).toHaveLength(31);
});

test("the columns are in the user's order", () => {
  const fields = (order: 'ddMMyyyy' | 'MMddyyyy', type: DatePickerType) => {
    const picker = createPicker(type, null, order, NOW);
    return picker.getColumns(picker.start({})).map(({ field }) => field);
  };
  expect(fields('ddMMyyyy', YEAR_MONTH_DAY)).toEqual(['day', 'month', 'year']);
  expect(fields('MMddyyyy', YEAR_MONTH)).toEqual(['month', 'year']);
});

test('morning and afternoon have their own hours', () => {
  const picker = open(HALF_TIME, { hour: 1, minute: 0, isAm: true });
  expect(columnOf(picker, 'hour').slice(0, 2)).toEqual(['00', '01']);
  const afternoon = picker.turn(picker.value, 'half', 12);
  expect(columnOf(picker, 'hour', afternoon).slice(0, 2)).toEqual(['12', '01']);
  expect(picker.getResult(afternoon)).toEqual({ hour: 13, minute: 0 });
});
