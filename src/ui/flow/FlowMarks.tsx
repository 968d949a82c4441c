import { useEffect, useMemo, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';
import { Mark, markPlace } from './Mark';
import { getMarkWays, type Point, type Step } from './path';

export interface FlowMarksProps {
  /** Path in the direction of the energy. Pass the same array as long as it does not change. */
  path: Point[];
  /** Milliseconds that a mark takes to reach the position of the next one. Null pauses the marks. */
  pace: number | null;
  color: string;
}

/** Interpolates one value of the steps along the path. */
const along = (progress: Animated.Value, steps: Step[], read: (step: Step) => number | string) =>
  progress.interpolate({
    inputRange: steps.map(({ share }) => share),
    outputRange: steps.map(read) as number[],
  });

/** Marks that move along a line. The animation runs on the native thread. */
export function FlowMarks({ path, pace, color }: FlowMarksProps) {
  const progress = useRef(new Animated.Value(0)).current;
  const marks = useMemo(
    () =>
      getMarkWays(path).map((steps) => ({
        transform: [
          { translateX: along(progress, steps, ({ x }) => x) },
          { translateY: along(progress, steps, ({ y }) => y) },
          { rotate: along(progress, steps, ({ angle }) => `${angle}deg`) },
        ],
      })),
    [path, progress],
  );

  useEffect(() => {
    const run = (duration: number) =>
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: checkIsUseNativeDriver(),
      });
    let isHere = true;
    // Continue from the current position at the new pace.
    progress.stopAnimation((share) => {
      if (!isHere || !pace) return;
      run(pace * (1 - share)).start(({ finished }) => {
        if (!finished || !isHere) return;
        progress.setValue(0);
        Animated.loop(run(pace)).start();
      });
    });
    return () => {
      isHere = false;
    };
  }, [progress, pace]);
  useEffect(() => () => progress.stopAnimation(), [progress]);

  return marks.map((style, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a mark is its place on the line
    <Animated.View key={index} style={[markPlace, style]}>
      <Mark color={color} />
    </Animated.View>
  ));
}
