import { type RefObject, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { type CoverWay, CURVE, WAYS } from './coverWays';
import { passDim } from './passDim';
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
    for (const animation of animations.current) {
      animation.updatePlaybackRate(visible ? 1 : -duration / out);
      animation.play();
    }
    passDim(visible, () => animations.current[0]?.finish(), visible ? duration : out);
    // On a page that stands still, browsers may never report the end of an animation that runs backwards. What has
    // left would then lie over the page for ever.
    const timer = setTimeout(() => moved.current(visible), (visible ? duration : out) + 50);
    return () => clearTimeout(timer);
  }, [visible, way]);

  return { Moving: View, dim: { ref: dim }, content: { ref: content } };
}
