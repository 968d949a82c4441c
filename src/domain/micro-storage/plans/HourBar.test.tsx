/*
 * Checks the hour totals and 12-hour labels of plan periods as plain functions, then the tap
 * behaviour of the rendered bar.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { loadMoreIcons } from '@/ui/icons/icons';
import { HourBar } from './HourBar';
import { calculateListHour, combineItemForHourBar } from './planLooks';

beforeAll(loadMoreIcons);

test.each([
  [{ startTime: '22:00', endTime: '24:00' }, 2, '10PM - 12AM'],
  [{ startTime: '00:00', endTime: '12:00' }, 12, '12AM - 12PM'],
  [{ startTime: '01:30', endTime: '03:45' }, 2.25, '1:30AM - 3:45AM'],
])('%j takes %s hours and reads %s', (period, hours, value) => {
  // The second period has no end, so it must add nothing: 01:30 to 03:45 stays 2.25 hours.
  expect(calculateListHour([period, { startTime: '08:00', endTime: '' }])).toBe(hours);
  expect(combineItemForHourBar([period, { startTime: '', endTime: '' }], 'CHARGING', false)).toMatchObject([
    { value },
  ]);
});

test('a tap on a part shows its times and power, and the next tap hides them', () => {
  render(<HourBar disChargeList={[{ startTime: '06:00', endTime: '08:00', power: '800' }]} />);
  // The row that holds the callout is aria-hidden, so the query finds the text only if hidden
  // elements are included.
  const isTold = () => screen.queryByText('06:00 - 08:00  800 W', { includeHiddenElements: true }) !== null;
  const part = screen.getByRole('button', { name: /06:00 - 08:00/ });
  fireEvent.press(part);
  expect(isTold()).toBe(true);
  fireEvent.press(part);
  expect(isTold()).toBe(false);
});
