import { type ReactNode, useRef } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';
import { EASE } from './coverWays';
import { isAway, isDownward, isWithin, type PageElement } from './swipeRules';

export interface SwipeDownProps {
  /** False once the owner closes it. */
  isHere: boolean;
  onAway(): void;
  children: ReactNode;
}

/** Lists and web pages scroll by themselves, without asking for the touch. */
const isMovingItself = ({ tagName, scrollHeight, clientHeight }: PageElement) =>
  tagName === 'RN:RNCWebView' || (tagName === 'RN:ScrollView' && scrollHeight > clientHeight);

/** Moves with a finger that swipes it down. Returns to its place unless the swipe was long or fast enough. */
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
          isDownward(dx, dy) && !isWithin(event.target as unknown as PageElement, isMovingItself),
        onPanResponderMove: (_event, { dy }) => way.setValue(Math.max(0, dy)),
        onPanResponderRelease(_event, { dy, vy }) {
          if (!isAway(dy, vy, height.current)) return settle();
          latest.current.onAway();
          // Slide back if the owner has kept it open.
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
  content: { flexShrink: 1 },
});
