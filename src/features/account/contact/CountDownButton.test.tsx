import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { CountDownButton, type CountDownHandle } from './CountDownButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('counts by the clock, even while its page is closed, and ignores taps meanwhile', () => {
  const send = jest.fn();
  const ref = createRef<CountDownHandle>();
  const button = <CountDownButton ref={ref} id="test" isPressEnable pressAction={send} />;
  const page = render(button);
  fireEvent.press(screen.getByText('Send Code'));
  expect(send).toHaveBeenCalledTimes(1);
  act(() => ref.current?.startCountDown());
  pass(20);
  fireEvent.press(screen.getByText('40 S Resend'));
  expect(send).toHaveBeenCalledTimes(1);

  page.unmount();
  jest.setSystemTime(Date.now() + 10_000);
  const other = render(button);
  expect(screen.getByText('30 S Resend')).toBeTruthy();
  pass(30);
  fireEvent.press(screen.getByText('Resend Verification Code'));
  expect(send).toHaveBeenCalledTimes(2);

  other.unmount();
  render(button);
  expect(screen.getByText('Send Code')).toBeTruthy();
});
