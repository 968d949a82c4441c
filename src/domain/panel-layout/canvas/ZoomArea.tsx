import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStillPage } from '@/ui/controls/useStillPage';
import { CameraControl, type Shot } from './CameraControl';
import type { Box } from './geometry';
import { type Touches, useFingers } from './useFingers';

interface PlaneProps extends Touches, Pick<CameraControl, 'bounds' | 'covered' | 'start' | 'onView'> {
  ref?: Ref<CameraControl>;
  /** A new value returns to the starting view. */
  resetKey: unknown;
  color: string;
  /** Positioned in percent of `bounds`. */
  children: ReactNode;
}

/** Prevents scrolling in browsers: after a scroll they ignore the next tap. */
const ALWAYS = { current: true };

/**
 * While fingers move the plan only its transform changes. When they stop, its real size is set, which makes
 * texts sharp; everything on it is placed in percent, so no module re-renders.
 */
export function ZoomArea({
  ref,
  bounds,
  covered,
  start,
  onView,
  resetKey,
  color,
  children,
  ...touches
}: PlaneProps) {
  const frame = useStillPage(ALWAYS);
  const [shot, setShot] = useState<Shot | null>(null);
  const [control] = useState(() => new CameraControl(setShot));
  Object.assign(control, { bounds, covered, start, onView });
  useImperativeHandle(ref, () => control, [control]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key alone says when
  useEffect(() => control.reset(), [resetKey]);
  useEffect(() => () => control.stop(), [control]);

  return (
    <View
      ref={frame}
      onLayout={({ nativeEvent }) => control.measure(nativeEvent.layout)}
      style={[styles.frame, { backgroundColor: color }]}
      {...useFingers(frame, control, touches)}
    >
      {shot && <View style={[styles.plane, getPlace(bounds, shot)]}>{children}</View>}
    </View>
  );
}

const getPlace = ({ x, y, width, height }: Box, { camera, laid }: Shot) => ({
  width: width * laid,
  height: height * laid,
  transform: [
    { translateX: camera.x + x * camera.scale },
    { translateY: camera.y + y * camera.scale },
    { scale: camera.scale / laid },
  ],
});

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as object,
  // The browser paints the plane once and then only moves it.
  plane: {
    position: 'absolute',
    left: 0,
    top: 0,
    transformOrigin: 'top left',
    willChange: 'transform',
  } as object,
});
