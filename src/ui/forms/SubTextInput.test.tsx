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

test('reads full-width characters where only plain ones make sense, and keeps them elsewhere', () => {
  const change = jest.fn();
  const type = (typed: string, props: Partial<SubTextInputProps>) => {
    const { unmount } = render(<SubTextInput value="" onChangeText={change} {...props} />);
    fireEvent.changeText(screen.getByDisplayValue(''), typed);
    unmount();
    return change.mock.lastCall?.[0];
  };
  expect(type('１０。５', { inputMode: 'decimal' })).toBe('10.5');
  expect(type('０，４２', { keyboardType: 'decimal-pad' })).toBe('0,42');
  expect(type('Ａnna＠example．org', { inputMode: 'email' })).toBe('Anna@example.org');
  expect(type('Ｓunny７７。', { secureTextEntry: true })).toBe('Ｓunny７７。');
});
