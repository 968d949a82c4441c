import { fireEvent, render, screen } from '@testing-library/react-native';
import { type Hud, hudRef } from '@/core/hud';
import { SubTextInput } from './SubTextInput';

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
