import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { devicePasswordDialogRef } from '@/core/dialogs';
import { i18nt } from '@/core/i18n';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { GlobalDialog } from '@/ui/overlays/GlobalDialog';
import { DevicePasswordCheckDialogView } from './DevicePasswordCheckDialogView';

jest.useFakeTimers();

const rule = {
  checkInputValueCallback: (value: string) => /^(\w{8})?$/.test(value.trim()),
  inputCheckErrorTips: 'eight characters',
};
const EMPTY = i18nt('add_device_to_plant_10');

test.each([
  ['an empty value', '', {}, EMPTY],
  ['a value without a rule', 'abc', {}, null],
  ['an empty value that the rule allows', '', rule, null],
  ['a value that the rule refuses', 'abc', rule, 'eight characters'],
])('%s', (_case, value, options, error) => {
  const positiveClick = jest.fn();
  render(
    <>
      <FrameHost />
      <GlobalDialog handle={devicePasswordDialogRef} View={DevicePasswordCheckDialogView} />
    </>,
  );
  act(() => devicePasswordDialogRef.current?.show({ value, positiveClick, ...options }));
  fireEvent.press(screen.getByRole('button', { name: i18nt('add_device_to_plant_12') }));
  expect(positiveClick.mock.calls).toEqual(error ? [] : [[value]]);
  if (!error) return;
  expect(screen.getByText(error)).toBeTruthy();
  fireEvent.changeText(screen.getByPlaceholderText(i18nt('add_device_to_plant_9')), 'x');
  expect(screen.queryByText(error)).toBeNull();
});
