import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CURVE } from './coverWays';
import type { SwipeDownProps } from './SwipeDown';
import { isAway, isDownward, isWithin, type PageElement } from './swipeRules';

/** In browsers the lists inside can scroll too. */
const isMovingList = (element: PageElement) =>
  element.scrollHeight > element.clientHeight &&
  /auto|scroll/.test(getComputedStyle(element as unknown as HTMLElement).overflowY);

/** Animates the element directly: React Native's animations would add a tenth to the size of the first screen. */
export function SwipeDown({ isHere, onAway, children }: SwipeDownProps) {
  const view = useRef<View>(null);
  const latest = useRef({ isHere, onAway });
  latest.current = { isHere, onAway };
  const touch = useRef({ x: 0, y: 0, down: 0, speed: 0, time: 0 }).current;

  const getElement = () => view.current as unknown as HTMLElement;
  const move = (down: number, duration = 0) => {
    touch.down = down;
    Object.assign(getElement().style, {
      transform: down ? `translateY(${down}px)` : '',
      transition: duration ? `transform ${duration}ms cubic-bezier(${CURVE})` : '',
    });
  };
  const settle = () => move(0, 200);

  return (
    <View
      ref={view}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        Object.assign(touch, { x: pageX, y: pageY, speed: 0 });
        return false;
      }}
      onMoveShouldSetResponder={(event) => {
        const { pageX, pageY } = event.nativeEvent;
        return (
          isDownward(pageX - touch.x, pageY - touch.y) &&
          !isWithin(event.target as unknown as PageElement, isMovingList)
        );
      }}
      onResponderMove={({ nativeEvent: { pageY, timestamp } }) => {
        const down = Math.max(0, pageY - touch.y);
        touch.speed = (down - touch.down) / Math.max(1, timestamp - touch.time);
        touch.time = timestamp;
        move(down);
      }}
      onResponderRelease={() => {
        if (!isAway(touch.down, touch.speed, getElement().offsetHeight)) {
          settle();
          return;
        }
        latest.current.onAway();
        // Slide back if the owner has kept it open.
        setTimeout(() => latest.current.isHere && view.current && settle(), 50);
      }}
      onResponderTerminate={settle}
      style={styles.content}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Browsers must not handle touches here, except in what scrolls by itself.
  content: { flexShrink: 1, ...({ touchAction: 'none' } as object) },
});
