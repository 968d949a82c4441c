import { type RefObject, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverMotion } from './useCoverMotion';

const move = (view: RefObject<View | null>, frames: Keyframe[]): Animation[] => {
  const element = view.current as unknown as HTMLElement | null;
  return element?.animate ? [element.animate(frames, { duration: 200, fill: 'both' })] : [];
};

/** The browser moves the cover by itself, also while scripts are busy. */
export function useCoverMotion(
  visible: boolean,
  height: number,
  onMoved: (visible: boolean) => void,
): CoverMotion {
  const dim = useRef<View>(null);
  const slide = useRef<View>(null);
  const animations = useRef<Animation[]>([]);
  const moved = useRef(onMoved);
  moved.current = onMoved;

  useLayoutEffect(() => {
    const below = `translateY(${height}px)`;
    if (!animations.current.length) {
      animations.current = [
        ...move(dim, [{ opacity: 0 }, { opacity: 1, offset: 0.5 }, { opacity: 1 }]),
        ...move(slide, [{ transform: below }, { transform: below, offset: 0.3 }, { transform: 'none' }]),
      ];
    }
    let isHere = true;
    for (const animation of animations.current) {
      animation.updatePlaybackRate(visible ? 1 : -1);
      animation.play();
    }
    Promise.all(animations.current.map(({ finished }) => finished)).then(
      () => isHere && moved.current(visible),
      // Cut short by the next movement, or gone with its views.
      () => {},
    );
    return () => {
      isHere = false;
    };
  }, [visible, height]);

  return { Moving: View, dim: { ref: dim }, slide: { ref: slide } };
}
