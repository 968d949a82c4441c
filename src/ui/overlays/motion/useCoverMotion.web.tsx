import { type RefObject, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { type CoverWay, CURVE, WAYS } from './coverWays';
import type { CoverMotion } from './useCoverMotion';

const FRAMES: Record<CoverWay, Keyframe> = {
  grow: { opacity: 0, transform: 'scale(0.92)' },
  rise: { transform: 'translateY(100%)' },
  drop: { opacity: 0, transform: 'translateY(-16px)' },
};

const move = (view: RefObject<View | null>, from: Keyframe, duration: number): Animation[] => {
  const element = view.current as unknown as HTMLElement | null;
  const easing = `cubic-bezier(${CURVE})`;
  return element?.animate
    ? [element.animate([from, { opacity: 1, transform: 'none' }], { duration, easing, fill: 'both' })]
    : [];
};

/** Browser version: the animation runs even while scripts are busy. */
export function useCoverMotion(
  way: CoverWay,
  visible: boolean,
  onMoved: (visible: boolean) => void,
): CoverMotion {
  const dim = useRef<View>(null);
  const content = useRef<View>(null);
  const animations = useRef<Animation[]>([]);
  const moved = useRef(onMoved);
  moved.current = onMoved;

  useLayoutEffect(() => {
    const { in: duration, out } = WAYS[way];
    if (!animations.current.length) {
      animations.current = [...move(dim, { opacity: 0 }, duration), ...move(content, FRAMES[way], duration)];
    }
    let isHere = true;
    for (const animation of animations.current) {
      animation.updatePlaybackRate(visible ? 1 : -duration / out);
      animation.play();
    }
    Promise.all(animations.current.map(({ finished }) => finished)).then(
      () => isHere && moved.current(visible),
      // Interrupted by the next animation, or unmounted.
      () => {},
    );
    return () => {
      isHere = false;
    };
  }, [visible, way]);

  return { Moving: View, dim: { ref: dim }, content: { ref: content } };
}
