import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DialogHelper } from '@/core/dialogs';
import { i18nt } from '@/core/i18n';
import * as navigation from '@/core/navigation/navigation';
import { DialogSetView } from './DialogSetView';

jest.useFakeTimers();
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const isShown = () => screen.queryByRole('heading') !== null;
const close = () => screen.queryByRole('button', { name: i18nt('close') });

beforeEach(() => {
  render(<DialogSetView />);
});

test.each([
  ['its own time', 3, 3],
  ['a minute', undefined, 60],
])('a setting that is never answered can be closed after %s', (_case, totalSecond, seconds) => {
  act(() => DialogHelper.showSetLoading({ totalSecond }));
  wait((seconds - 1) * 1000);
  expect(close()).toBeNull();
  wait(1100);
  fireEvent.press(close()!);
  expect(isShown()).toBe(false);
});

test('a setting does not block other pages', () => {
  const page = jest.spyOn(navigation, 'getFrontPage').mockReturnValue('unit');
  act(() => DialogHelper.showSetLoading());
  expect(isShown()).toBe(true);
  page.mockReturnValue('alarms');
  screen.rerender(<DialogSetView />);
  expect(isShown()).toBe(false);
  page.mockRestore();
});

test('the answer replaces the countdown, and its button continues', () => {
  const nextCallback = jest.fn();
  act(() => DialogHelper.showSetLoading({ totalSecond: 30 }));
  expect(screen.getByText(`${i18nt('set_ing')} (30 s)`)).toBeTruthy();
  act(() => DialogHelper.showSetFailed({ tips: 'The device refused.', nextCallback }));
  expect(screen.queryByText(/30 s/)).toBeNull();
  expect(screen.getByText('The device refused.')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: i18nt('i_know') }));
  expect(nextCallback).toHaveBeenCalledTimes(1);
  expect(isShown()).toBe(false);
});
