import { type ReactNode, useRef } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

const MAX_SCALE = 4;
/** A finger that moved less than this (units) meant a tap. */
const TAP_SLOP = 8;

interface Grip {
  x: number;
  y: number;
  /** Between two fingers; 0 for one. */
  distance: number;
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
  /** Off: the content stays as large as it is. */
  isEnabled?: boolean;
  /** Whether the content is larger than its place, so that a list around it must not scroll. */
  onZoomedChange?(isZoomed: boolean): void;
  onTap?(): void;
  onLongPress?(): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Leaves only the sideways swipe to the browser, which would enlarge the whole page. */
const touch = { touchAction: 'pan-x' } as object;

/** Two fingers enlarge the content, one moves it while it is enlarged. */
export function ZoomView({
  isEnabled = true,
  onZoomedChange,
  onTap,
  onLongPress,
  style,
  children,
}: ZoomViewProps) {
  const place = useRef({ scale: 1, x: 0, y: 0 }).current;
  const scale = useRef(new Animated.Value(1)).current;
  const offset = useRef(new Animated.ValueXY()).current;
  const handlers = useRef({ isEnabled, onZoomedChange, onTap, onLongPress });
  handlers.current = { isEnabled, onZoomedChange, onTap, onLongPress };

  const responder = useRef(
    (() => {
      let grip: Grip | null = null;
      let isTap = false;
      let holding: ReturnType<typeof setTimeout> | undefined;
      const move = (next: Grip) => {
        if (grip && grip.distance > 0 === next.distance > 0) {
          if (next.distance)
            place.scale = Math.min(Math.max((place.scale * next.distance) / grip.distance, 1), MAX_SCALE);
          place.x += next.x - grip.x;
          place.y += next.y - grip.y;
          if (place.scale === 1) Object.assign(place, { x: 0, y: 0 });
          scale.setValue(place.scale);
          offset.setValue(place);
          handlers.current.onZoomedChange?.(place.scale > 1);
        }
        grip = next;
      };
      return PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length > 1 || place.scale > 1,
        // A list may take a swipe over while the content has its own size.
        onPanResponderTerminationRequest: () => place.scale === 1,
        onPanResponderGrant: (event) => {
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
          clearTimeout(holding);
          if (isTap) handlers.current.onTap?.();
        },
        onPanResponderTerminate: () => clearTimeout(holding),
      });
    })(),
  ).current;

  return (
    <Animated.View
      {...responder.panHandlers}
      style={[style, touch, { transform: [...offset.getTranslateTransform(), { scale }] }]}
    >
      {children}
    </Animated.View>
  );
}
