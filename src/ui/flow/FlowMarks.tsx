import { useEffect, useMemo, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { checkIsUseNativeDriver } from '../../core/phone/appInfo';
import { Mark, markPlace } from './Mark';
import { getMarkWays, type Point, type Step } from './path';

export interface FlowMarksProps {
  /** In the direction of the energy; kept the same as long as it does not change. */
  path: Point[];
  /** How long (ms) a mark takes to the place of the next one; null lets the marks rest. */
  pace: number | null;
  color: string;
}

/** A value of each step over the shares of the way. */
const along = (progress: Animated.Value, steps: Step[], read: (step: Step) => number | string) =>
  progress.interpolate({
    inputRange: steps.map(({ share }) => share),
    outputRange: steps.map(read) as number[],
  });

/** Marks that run along a line for as long as it is shown, on the phone's drawing thread. */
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
    // A new pace takes over where the marks just are.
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
