import { fireEvent, render, screen } from '@testing-library/react-native';
import { type Hud, hudRef } from '@/core/hud';
import { SubTextInput, type SubTextInputProps } from './SubTextInput';

test('keeps no part of a text that is too long, and says why', () => {
  const showToast = jest.fn();
  hudRef.current = { showToast } as unknown as Hud;
  const change = jest.fn();
  const { rerender } = render(<SubTextInput value="" maxLength={5} onChangeText={change} />);
  fireEvent.changeText(screen.getByDisplayValue(''), 'a@b.com');
  expect(change).not.toHaveBeenCalled();
  expect(showToast.mock.lastCall?.[0]).toContain('5');

  // Stored before the limit was set.
  rerender(<SubTextInput value="a@b.com" maxLength={5} onChangeText={change} />);
  fireEvent.changeText(screen.getByDisplayValue('a@b.com'), 'a@b.co');
  expect(change).toHaveBeenCalledWith('a@b.co');
});

test('reads full-width characters where only plain ones make sense, and changes none while people write', () => {
  const change = jest.fn();
  const type = (typed: string, props: Partial<SubTextInputProps>) => {
    const { unmount } = render(<SubTextInput value="" onChangeText={change} {...props} />);
    fireEvent.changeText(screen.getByDisplayValue(''), typed);
    const [isKept, text] = [screen.queryByDisplayValue(typed) !== null, change.mock.lastCall?.[0]];
    if (isKept) fireEvent(screen.getByDisplayValue(typed), 'blur');
    screen.getByDisplayValue('');
    unmount();
    return [text, isKept];
  };
  expect(type('１０。５', { inputMode: 'decimal' })).toEqual(['10.5', true]);
  expect(type('０，４２', { keyboardType: 'decimal-pad' })).toEqual(['0,42', true]);
  expect(type('Ａnna＠example．org', { inputMode: 'email' })).toEqual(['Anna@example.org', true]);
  // The page may refuse them.
  expect(type('10.5x', { inputMode: 'decimal' })).toEqual(['10.5x', false]);
  expect(type('Ｓunny７７。', { secureTextEntry: true })).toEqual(['Ｓunny７７。', false]);
});

test('clears texts of several lines on iPhones, too, which have no button for that', () => {
  const change = jest.fn();
  const { rerender } = render(<SubTextInput value="dark" onChangeText={change} />);
  expect(screen.queryByLabelText('Delete')).toBeNull();
  rerender(<SubTextInput multiline value="dark" onChangeText={change} />);
  fireEvent.press(screen.getByLabelText('Delete'));
  expect(change).toHaveBeenCalledWith('');
});
