import { act, render, screen } from '@testing-library/react-native';
import { type GestureResponderHandlers, View } from 'react-native';
import { useChartTouch } from './charts/drawing/useChartTouch';
import { Slider } from './controls/Slider';
import { ZoomView } from './gallery/ZoomView';
import { SwipeDown } from './overlays/motion/SwipeDown';

// Decides which view gets a finger on phones: the one under it, or the one around that. Browsers have their own
// rules.

type Handler = (event: unknown) => unknown;

/** Touches the drawn view with one or two fingers, in the way that phones report it. */
function createHand(target?: object) {
  const view = screen.root.props as Record<keyof GestureResponderHandlers, Handler>;
  let before: number[][] = [];
  let time = 0;
  return (handler: keyof GestureResponderHandlers, ...fingers: [x: number, y: number][]) => {
    time += 16;
    const touchBank = fingers.map(([x, y], index) => ({
      touchActive: true,
      currentPageX: x,
      currentPageY: y,
      currentTimeStamp: time,
      previousPageX: before[index]?.[0] ?? x,
      previousPageY: before[index]?.[1] ?? y,
    }));
    before = fingers;
    const touches = fingers.map(([pageX, pageY]) => ({ pageX, pageY }));
    const touchHistory = {
      touchBank,
      numberActiveTouches: fingers.length,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    };
    let answer: unknown;
    act(() => {
      answer = view[handler]({ target, touchHistory, nativeEvent: { ...touches[0], touches } });
    });
    return answer;
  };
}

const sheet = { tagName: 'RN:View', scrollHeight: 900, clientHeight: 600, parentElement: null };
const list = { tagName: 'RN:ScrollView', scrollHeight: 900, clientHeight: 200, parentElement: sheet };

test.each([
  ['follows a finger on its head', sheet, true],
  ['stays while a finger scrolls its list', { ...sheet, parentElement: list }, false],
  ['follows a finger on a list that has room for all its rows', { ...list, scrollHeight: 200 }, true],
  ['stays while a finger moves a web page', { ...sheet, tagName: 'RN:RNCWebView' }, false],
])('a sheet %s', (_place, target, isFollowing) => {
  render(
    <SwipeDown isHere onAway={() => {}}>
      {null}
    </SwipeDown>,
  );
  const touch = createHand(target);
  touch('onStartShouldSetResponderCapture', [200, 300]);
  touch('onMoveShouldSetResponderCapture', [202, 340]);
  expect(touch('onMoveShouldSetResponder', [202, 340])).toBe(isFollowing);
});

test('a list of pictures can take a swipe, but no finger that zooms or moves a picture', () => {
  const onZoomedChange = jest.fn();
  render(<ZoomView onZoomedChange={onZoomedChange}>{null}</ZoomView>);
  const touch = createHand();
  // True prevents Android's lists from taking over.
  expect(touch('onResponderGrant', [100, 100])).toBe(false);
  touch('onResponderStart', [100, 100]);
  expect(onZoomedChange).not.toHaveBeenCalledWith(true);

  touch('onResponderStart', [100, 100], [200, 100]);
  expect(onZoomedChange).toHaveBeenLastCalledWith(true);
  touch('onResponderMove', [100, 100], [200, 100]);
  touch('onResponderMove', [50, 100], [250, 100]);
  touch('onResponderRelease');
  expect(onZoomedChange).toHaveBeenLastCalledWith(true);
  expect(touch('onResponderGrant', [100, 100])).toBe(true);
});

test('a slider follows a finger that has left it', () => {
  const onChange = jest.fn();
  render(<Slider label="" value={0} max={100} onChange={onChange} />);
  const send = (handler: string, nativeEvent: object) =>
    act(() => screen.root.props[handler]({ nativeEvent }));
  send('onLayout', { layout: { width: 224 } });
  send('onStartShouldSetResponderCapture', { pageX: 40, pageY: 20, locationX: 12 });
  // Android now measures from the view under the finger.
  send('onResponderMove', { pageX: 140, pageY: 90, locationX: 3 });
  expect(onChange).toHaveBeenLastCalledWith(50);
});

function Chart() {
  const { outer } = useChartTouch({ onPoint() {}, onDrag: () => true, onPinch() {} });
  return <View {...outer} />;
}

test.each([
  ['slider', <Slider key="slider" label="" value={1} max={4} onChange={() => {}} />],
  ['chart', <Chart key="chart" />],
])('the page stays where it is until the finger leaves a %s', (_name, view) => {
  render(view);
  const page = { ...list, setNativeProps: jest.fn() };
  const touch = createHand({ ...sheet, parentElement: page });
  touch('onResponderGrant', [100, 100]);
  expect(page.setNativeProps).toHaveBeenLastCalledWith({ scrollEnabled: false });
  touch('onResponderMove', [150, 140]);
  expect(page.setNativeProps).toHaveBeenCalledTimes(1);
  touch('onResponderRelease');
  expect(page.setNativeProps).toHaveBeenLastCalledWith({ scrollEnabled: true });
});
