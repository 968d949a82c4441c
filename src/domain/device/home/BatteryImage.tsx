import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { checkIsUseNativeDriver } from '@/core/phone/appInfo';
import { toNumber } from '@/core/values/json';
import { SubImage } from '@/ui/pictures/SubImage';

export interface WaveViewProps {
  surfaceWidth?: number;
  surfaceHeigth?: number;
  /** Half the height of a wave. */
  amplitude?: number;
  /** Only "dc" is drawn. */
  type?: string;
}

/** Wavelength, and the time (ms) in which the surface moves that far. */
const WAVE = { length: 90, duration: 1974 };
const FILL = '#2CB715C0';

/** A moving surface: one wave wider than the view, shifted by a wavelength in a loop. */
export function WaveView({
  surfaceWidth = 300,
  surfaceHeigth = 300,
  amplitude = 8,
  type = 'dc',
}: WaveViewProps) {
  const way = useRef(new Animated.Value(0)).current;
  const isShown = type === 'dc';
  useEffect(() => {
    if (!isShown) return;
    const { length, duration } = WAVE;
    const loop = Animated.loop(
      Animated.timing(way, {
        toValue: -length,
        duration,
        easing: Easing.linear,
        useNativeDriver: checkIsUseNativeDriver(),
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [way, isShown]);
  if (!isShown) return null;

  const width = surfaceWidth + WAVE.length;
  const curve = Array.from({ length: Math.ceil(width / 3) + 1 }, (_, place) => {
    const x = 3 * place;
    return `${x},${(Math.sin((2 * Math.PI * x) / WAVE.length) + 1) * amplitude}`;
  });
  return (
    <View style={{ width: surfaceWidth, height: surfaceHeigth, overflow: 'hidden' }}>
      <Animated.View style={{ width, transform: [{ translateX: way }] }}>
        <Svg width={width} height={surfaceHeigth}>
          <Path d={`M${curve.join('L')}V${surfaceHeigth}H0Z`} fill={FILL} />
        </Svg>
      </Animated.View>
    </View>
  );
}

export interface BatteryImageProps {
  width: number;
  /** The outline of the battery. */
  source: ImageSourcePropType;
  /** Percent. */
  soc?: { value: string | null; isValid: boolean } | null;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** Returns position and height of the waves for a picture 120 high. A full battery has none. */
export function getBatteryLevel(soc: BatteryImageProps['soc']): { offset: number; amplitude: number } {
  const percent = soc?.isValid ? toNumber(soc.value) : null;
  if (percent === null) return { offset: 120, amplitude: 8 };
  const level = Math.min(percent, 100);
  return level < 90
    ? { offset: (120 * (90 - level)) / 90, amplitude: 8 }
    : { offset: 0, amplitude: ((100 - level) / 10) * 8 };
}

/** Area of the charge in a picture of 72 x 120. */
const CELL = { top: 22, bottom: 18, left: 13.5, right: 13.5, borderRadius: 8 };
const CELL_SHARE = (120 - CELL.top - CELL.bottom) / 120;

/** Draws a battery filled to its level. On the kit's page only. */
export function BatteryImage({ width, source, soc, children }: BatteryImageProps) {
  const unit = width / 72;
  const { offset, amplitude } = getBatteryLevel(soc);
  const size = { width, height: 120 * unit };
  const cell = Object.fromEntries(Object.entries(CELL).map(([side, length]) => [side, length * unit]));
  return (
    <View style={size}>
      <SubImage source={source} resizeMode="stretch" style={size} />
      <View style={[styles.inside, cell]}>
        <View style={{ transform: [{ translateY: offset * unit * CELL_SHARE }] }}>
          <WaveView surfaceWidth={width} surfaceHeigth={136 * unit} amplitude={amplitude * unit} />
        </View>
      </View>
      <View style={[StyleSheet.absoluteFill, styles.over]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  inside: { position: 'absolute', overflow: 'hidden' },
  over: { alignItems: 'center' },
});
