import { type ReactNode, useRef } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

const MAX_SCALE = 4;
/** Units. A touch that moves less is a tap. */
const TAP_SLOP = 8;

interface Grip {
  x: number;
  y: number;
  /** Distance between two fingers. 0 for one finger. */
  distance: number;
}

interface Place {
  scale: number;
  /** Offset of the centre. */
  x: number;
  y: number;
}

/**
 * Returns the new position of the content after a movement. The point between the fingers stays between them,
 * and the content always fills its frame. Grips are relative to the centre of the frame.
 */
export function follow(place: Place, from: Grip, to: Grip, frame: { width: number; height: number }): Place {
  const wanted = from.distance ? (place.scale * to.distance) / from.distance : place.scale;
  const scale = Math.min(Math.max(wanted, 1), MAX_SCALE);
  const move = (axis: 'x' | 'y', size: number) => {
    const next = to[axis] - ((from[axis] - place[axis]) * scale) / place.scale;
    const room = ((scale - 1) * size) / 2;
    return Math.min(Math.max(next, -room), room);
  };
  return { scale, x: move('x', frame.width), y: move('y', frame.height) };
}

function getGrip({ nativeEvent: { touches, pageX, pageY } }: GestureResponderEvent): Grip {
  const [a, b] = touches;
  if (!a || !b) return { x: pageX, y: pageY, distance: 0 };
  return {
    x: (a.pageX + b.pageX) / 2,
    y: (a.pageY + b.pageY) / 2,
    distance: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY),
  };
}

export interface ZoomViewProps {
  /** False disables zooming. */
  isEnabled?: boolean;
  /**
   * True while the content needs the fingers, so that a surrounding list must not scroll: with two fingers, or
   * with one while zoomed in.
   */
  onZoomedChange?(isZoomed: boolean): void;
  onTap?(): void;
  onLongPress?(): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Zooms its content with two fingers and moves it with one. */
export function ZoomView({
  isEnabled = true,
  onZoomedChange,
  onTap,
  onLongPress,
  style,
  children,
}: ZoomViewProps) {
  const outer = useRef<View>(null);
  const scale = useRef(new Animated.Value(1)).current;
  const offset = useRef(new Animated.ValueXY()).current;
  const handlers = useRef({ isEnabled, onZoomedChange, onTap, onLongPress });
  handlers.current = { isEnabled, onZoomedChange, onTap, onLongPress };

  const responder = useRef(
    (() => {
      let place: Place = { scale: 1, x: 0, y: 0 };
      let frame = { x: 0, y: 0, width: 0, height: 0 };
      let grip: Grip | null = null;
      let isTap = false;
      let holding: ReturnType<typeof setTimeout> | undefined;
      const move = (next: Grip) => {
        if (grip && grip.distance > 0 === next.distance > 0) {
          const fromMiddle = ({ x, y, distance }: Grip) => ({
            x: x - frame.x - frame.width / 2,
            y: y - frame.y - frame.height / 2,
            distance,
          });
          place = follow(place, fromMiddle(grip), fromMiddle(next), frame);
          scale.setValue(place.scale);
          offset.setValue(place);
          handlers.current.onZoomedChange?.(place.scale > 1);
        }
        grip = next;
      };
      const end = () => {
        clearTimeout(holding);
        handlers.current.onZoomedChange?.(place.scale > 1);
      };
      return PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length > 1 || place.scale > 1,
        // Lists can take over a swipe while the content is not zoomed in. Android's lists ask in another way.
        onPanResponderTerminationRequest: () => place.scale === 1,
        onShouldBlockNativeResponder: () => place.scale > 1,
        onPanResponderStart: ({ nativeEvent }) => {
          if (handlers.current.isEnabled && nativeEvent.touches.length > 1)
            handlers.current.onZoomedChange?.(true);
        },
        onPanResponderGrant: (event) => {
          outer.current?.measureInWindow((x, y, width, height) => {
            frame = { x, y, width, height };
          });
          grip = getGrip(event);
          isTap = true;
          holding = setTimeout(() => {
            isTap = false;
            handlers.current.onLongPress?.();
          }, 500);
        },
        onPanResponderMove: (event, { dx, dy }) => {
          if (event.nativeEvent.touches.length > 1 || Math.hypot(dx, dy) > TAP_SLOP) {
            isTap = false;
            clearTimeout(holding);
          }
          if (handlers.current.isEnabled) move(getGrip(event));
        },
        onPanResponderRelease: () => {
          end();
          if (isTap) handlers.current.onTap?.();
        },
        onPanResponderTerminate: end,
      });
    })(),
  ).current;

  return (
    <View ref={outer} {...responder.panHandlers} style={[style, styles.frame]}>
      <Animated.View style={[styles.content, { transform: [...offset.getTranslateTransform(), { scale }] }]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Leave only sideways swipes to the browser. Otherwise it would zoom the whole page.
  frame: { overflow: 'hidden', ...({ touchAction: 'pan-x' } as object) },
  content: { flex: 1 },
});
