import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { VercodeInputView } from './VercodeInputView';

const complete = jest.fn();
beforeEach(() => complete.mockClear());
function Code() {
  const [value, setValue] = useState('');
  return <VercodeInputView value={value} onChangeText={setValue} onComplete={complete} />;
}

test('accepts codes in any form, and reports each one once', () => {
  render(<Code />);
  const field = screen.getByLabelText('Verification Code');
  const steps: [text: string, shown: string, completed: string[]][] = [
    ['12', '12', []],
    // Typed, with one character too many.
    ['123456', '123456', ['123456']],
    ['1234567', '123456', []],
    // Pasted after the old one, with spaces; then the same again; then replaced by the phone.
    ['123456 654 321', '654321', ['654321']],
    ['654321654321', '654321', ['654321']],
    ['111222', '111222', ['111222']],
    ['11122', '11122', []],
  ];
  for (const [text, shown, completed] of steps) {
    complete.mockClear();
    fireEvent.changeText(field, text);
    expect([text, field.props.value, complete.mock.calls.flat()]).toEqual([text, shown, completed]);
  }
});

test('a refused code can be overwritten, and a single digit corrected', () => {
  let value = '123465';
  const view = () => (
    <VercodeInputView value={value} onChangeText={(text) => (value = text)} onComplete={complete} isRefused />
  );
  render(view());
  for (const [text, shown] of [
    ['1234651', '1'],
    ['12', '12'],
    ['123465', '123465'],
    ['12346', '12346'],
  ]) {
    fireEvent.changeText(screen.getByLabelText('Verification Code'), text);
    expect(value).toBe(shown);
    screen.rerender(view());
  }
});

test('a complete code can be confirmed again if its request has failed', () => {
  render(<Code />);
  const field = screen.getByLabelText('Verification Code');
  fireEvent.changeText(field, '12345');
  fireEvent(field, 'submitEditing');
  fireEvent.changeText(field, '123456');
  fireEvent(field, 'submitEditing');
  expect(complete.mock.calls.flat()).toEqual(['123456', '123456']);
});
