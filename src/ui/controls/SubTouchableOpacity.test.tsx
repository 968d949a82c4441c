import { fireEvent, render, screen } from '@testing-library/react-native';
import { SubTouchableOpacity } from './SubTouchableOpacity';

jest.useFakeTimers();

test.each([
  { interval: undefined, taps: [0, 500, 501, 900, 1002], accepted: 3 },
  { interval: 200, taps: [0, 150, 250], accepted: 2 },
  { interval: 0, taps: [0, 1, 2], accepted: 3 },
])(
  'with an interval of $interval ms, taps at $taps count $accepted times',
  ({ interval, taps, accepted }) => {
    const onPress = jest.fn();
    render(<SubTouchableOpacity interval={interval} onPress={onPress} />);
    const start = Date.now();
    for (const at of taps) {
      jest.setSystemTime(start + at);
      // The owner re-renders after each tap. The guard must still remember the last tap.
      screen.rerender(<SubTouchableOpacity interval={interval} onPress={() => onPress()} />);
      fireEvent.press(screen.getByRole('button'));
    }
    expect(onPress).toHaveBeenCalledTimes(accepted);
  },
);
