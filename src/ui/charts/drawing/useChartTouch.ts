import { useEffect, useRef } from 'react';
import type { GestureResponderEvent, View, ViewProps } from 'react-native';
import { usePageHold } from '@/ui/controls/usePageHold';
import { HOLD, type TouchHandlers } from './touch';

const SLOP = 6;

/** Returns the position of one finger, or the middle of two and their distance. */
function readTouches({ nativeEvent: { touches, pageX, pageY } }: GestureResponderEvent) {
  const [first, second] = touches;
  if (!first || !second) return { x: pageX, y: pageY, apart: 0 };
  const apart = Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
  return { x: (first.pageX + second.pageX) / 2, y: pageY, apart };
}

/**
 * Tells pointing from scrolling: a tap points at once, a sideways movement stays with the chart, and a vertical
 * one scrolls the page. This takes two views: the inner one can lose the touch, the outer one keeps it.
 */
export function useChartTouch({ onPoint, onDrag, onPinch }: TouchHandlers) {
  const page = usePageHold();
  const last = useRef({ x: 0, y: 0, apart: 0 });
  const origin = useRef(0);

  const hold = useRef<ReturnType<typeof setTimeout>>(undefined);
  const letGo = () => clearTimeout(hold.current);
  useEffect(() => () => clearTimeout(hold.current), []);

  const begin = (event: GestureResponderEvent) => {
    last.current = readTouches(event);
  };
  const move = (event: GestureResponderEvent) => {
    const now = readTouches(event);
    const { x, apart } = last.current;
    last.current = now;
    if (now.apart && apart) onPinch(now.apart / apart, now.x - origin.current, now.x - x);
    else if (!now.apart && !apart && !onDrag(now.x - x)) onPoint(now.x - origin.current);
  };

  const outer: ViewProps = {
    onMoveShouldSetResponderCapture: (event) => {
      const { x, y, apart } = readTouches(event);
      return apart > 0 || Math.abs(x - last.current.x) > Math.max(SLOP, Math.abs(y - last.current.y));
    },
    onResponderGrant(event) {
      page.hold(event);
      begin(event);
      // Prevents the surrounding scroll view from taking over the touch.
      return true;
    },
    onResponderMove: move,
    onResponderRelease: page.letGo,
    onResponderTerminate: page.letGo,
    onResponderTerminationRequest: () => false,
  };
  const inner: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderGrant: (event) => {
      begin(event);
      const { pageX, locationX } = event.nativeEvent;
      origin.current = pageX - locationX;
      hold.current = setTimeout(() => onPoint(locationX), HOLD);
    },
    onResponderTerminate: letGo,
    onResponderRelease: (event) => {
      letGo();
      onPoint(event.nativeEvent.pageX - origin.current);
    },
  };
  return { ref: useRef<View>(null), outer, inner };
}
