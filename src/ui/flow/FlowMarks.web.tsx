import { useLayoutEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import type { FlowMarksProps } from './FlowMarks';
import { Mark, markPlace } from './Mark';
import { getMarkWays } from './path';

/** Pace of the original animations. Changes only set their playback rate. */
const USUAL_PACE = 1000;

/** Browser version: scripts only run when the pace changes. */
export function FlowMarks({ path, pace, color }: FlowMarksProps) {
  const views = useRef<(View | null)[]>([]);
  const animations = useRef<Animation[]>([]);
  const ways = useMemo(() => getMarkWays(path), [path]);

  useLayoutEffect(() => {
    animations.current = ways.flatMap((steps, index) => {
      const element = views.current[index] as unknown as HTMLElement | null;
      const frames = steps.map(({ share, x, y, angle }) => ({
        offset: share,
        transform: `translate(${x}px, ${y}px) rotate(${angle}deg)`,
      }));
      return element?.animate?.(frames, { duration: USUAL_PACE, iterations: Number.POSITIVE_INFINITY }) ?? [];
    });
    return () => {
      for (const animation of animations.current) animation.cancel();
    };
  }, [ways]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new animations start at their usual pace
  useLayoutEffect(() => {
    for (const animation of animations.current) {
      if (pace) animation.updatePlaybackRate(USUAL_PACE / pace);
      if (pace) animation.play();
      else animation.pause();
    }
  }, [ways, pace]);

  return ways.map((_, index) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: a mark is its place on the line
      key={index}
      ref={(view) => {
        views.current[index] = view;
      }}
      style={markPlace}
    >
      <Mark color={color} />
    </View>
  ));
}
