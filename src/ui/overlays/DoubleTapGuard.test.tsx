import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { DoubleTapGuard } from './DoubleTapGuard';
import { HudView } from './HudView';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('the second half of a double tap does nothing to a question that opens, follows or closes', () => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <DoubleTapGuard>
        <HudView />
      </DoubleTapGuard>
    </SafeAreaProvider>,
  );
  const isIgnored = (pageX: number, timestamp: number) =>
    Boolean(
      fireEvent(screen.getByTestId('app'), 'startShouldSetResponderCapture', {
        nativeEvent: { pageX, pageY: 500, timestamp },
      }),
    );
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: i18nt('i_know') }));

  expect([isIgnored(100, 1000), isIgnored(100, 1100)]).toEqual([false, false]);
  act(() => void HudUtil.tell({ message: 'second' }));
  act(() => void HudUtil.tell({ message: 'first' }));
  expect([isIgnored(140, 1440), isIgnored(100, 1460)]).toEqual([true, false]);
  confirm();
  expect(screen.getByText('second')).toBeTruthy();
  expect([isIgnored(100, 1800), isIgnored(200, 1800)]).toEqual([true, false]);
  confirm();
  expect([isIgnored(200, 2140), isIgnored(200, 2160)]).toEqual([true, false]);
});
