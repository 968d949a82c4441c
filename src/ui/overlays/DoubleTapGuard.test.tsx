import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { DoubleTapGuard } from './DoubleTapGuard';
import { HudView } from './HudView';

jest.useFakeTimers();
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('each question that opens, follows or closes holds the place of the last tap for a moment', () => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <DoubleTapGuard>
        <HudView />
      </DoubleTapGuard>
    </SafeAreaProvider>,
  );
  const touch = (pageX: number) =>
    fireEvent(screen.getByTestId('app'), 'startShouldSetResponderCapture', {
      nativeEvent: { pageX, pageY: 500 },
    });
  const expectHeld = (pageX: number) => {
    expect(screen.getByTestId('double-tap')).toHaveStyle({ left: pageX - 64, top: 436 });
    wait(350);
    expect(screen.queryByTestId('double-tap')).toBeNull();
  };
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: i18nt('i_know') }));

  touch(100);
  expect(screen.queryByTestId('double-tap')).toBeNull();
  act(() => void HudUtil.tell({ message: 'second' }));
  act(() => void HudUtil.tell({ message: 'first' }));
  expectHeld(100);
  touch(200);
  confirm();
  expect(screen.getByText('second')).toBeTruthy();
  expectHeld(200);
  touch(300);
  confirm();
  expectHeld(300);
});
