import { type ReactNode, useRef } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, Platform, StyleSheet } from 'react-native';
import { checkIsUseNativeDriver } from '../../core/phone/appInfo';
import { EASE } from './coverWays';

/** Less (units) is a tap, or belongs to a list inside. */
const SLOP = 12;
/** From this speed (units in a ms) on a short push is enough. */
const FLING = 0.5;

/** Phones ask their lists first; browsers let both move. */
function isListMoving({ target }: GestureResponderEvent): boolean {
  let element = Platform.OS === 'web' ? (target as unknown as HTMLElement | null) : null;
  while (element && (element.scrollHeight <= element.clientHeight || !isScrolling(element)))
    element = element.parentElement;
  return element !== null;
}
const isScrolling = (element: HTMLElement) => /auto|scroll/.test(getComputedStyle(element).overflowY);

interface SwipeDownProps {
  /** Off as soon as the owner lets it go. */
  isHere: boolean;
  onAway(): void;
  children: ReactNode;
}

/** Follows a finger that pushes it down, and comes back unless it was meant to go. */
export function SwipeDown({ isHere, onAway, children }: SwipeDownProps) {
  const way = useRef(new Animated.Value(0)).current;
  const height = useRef(0);
  const latest = useRef({ isHere, onAway });
  latest.current = { isHere, onAway };

  const responder = useRef(
    (() => {
      const settle = () => {
        const useNativeDriver = checkIsUseNativeDriver();
        Animated.timing(way, { toValue: 0, duration: 200, easing: EASE, useNativeDriver }).start();
      };
      return PanResponder.create({
        onMoveShouldSetPanResponder: (event, { dx, dy }) =>
          dy > SLOP && dy > 2 * Math.abs(dx) && !isListMoving(event),
        onPanResponderMove: (_event, { dy }) => way.setValue(Math.max(0, dy)),
        onPanResponderRelease(_event, { dy, vy }) {
          if (dy < height.current / 3 && vy < FLING) return settle();
          latest.current.onAway();
          // Where the owner keeps it after all.
          setTimeout(() => latest.current.isHere && settle(), 50);
        },
        onPanResponderTerminate: settle,
      });
    })(),
  ).current;

  return (
    <Animated.View
      {...responder.panHandlers}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      style={[styles.content, { transform: [{ translateY: way }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Browsers leave the finger to what does not scroll by itself.
  content: { flexShrink: 1, ...({ touchAction: 'none' } as object) },
});
