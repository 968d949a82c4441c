import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDecimalPoint } from '@/core/values/units';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import type { ValueAxis, XAxis } from '../records';
import { type PlacedTick, type Span, toHeight, toPixel, writeLabel } from './geometry';

interface AxisLabelsProps {
  axis?: ValueAxis | null;
  side: 'left' | 'right';
  /** Width of the space beside the plot. */
  room: number;
  top: number;
  height: number;
  fontSize: number;
}

const GAP = 6;

/** Numbers beside the grid lines. Skips some if large type would make them touch. */
export const AxisLabels = memo(function AxisLabels({
  axis,
  side,
  room,
  top,
  height,
  fontSize,
}: AxisLabelsProps) {
  if (!axis?.drawLabels) return null;
  const lineHeight = fontSize * 1.4;
  const zero = axis.intervalList.indexOf(0);
  const step = Math.ceil(lineHeight / (height / (axis.intervalList.length - 1)));
  const text = { fontSize, lineHeight, textAlign: side === 'left' ? 'right' : 'left' } as const;
  return (
    <View style={[styles.values, { [side]: 0, width: room - GAP }]} pointerEvents="none" aria-hidden>
      <SubText
        preset="caption"
        tone="normal"
        numberOfLines={1}
        style={[styles.unit, text, { [side]: 0, textAlign: side }]}
      >
        {axis.unit}
      </SubText>
      {axis.intervalList.map((value, index) =>
        (index - zero) % step === 0 ? (
          <SubText
            key={value}
            preset="caption"
            tone="normal"
            numberOfLines={1}
            style={[styles.value, text, { top: top + toHeight(axis, height, value) - lineHeight / 2 }]}
          >
            {showDecimalPoint(writeLabel(axis, value))}
          </SubText>
        ) : null,
      )}
    </View>
  );
});

interface TimeLabelsProps {
  ticks: PlacedTick[];
  top: number;
  fontSize: number;
}

const LABEL_WIDTH = 80;

export const TimeLabels = memo(function TimeLabels({ ticks, top, fontSize }: TimeLabelsProps) {
  return ticks.map(({ x, text, at }) => (
    <SubText
      key={x}
      preset="caption"
      tone="normal"
      numberOfLines={1}
      aria-hidden
      style={[
        styles.time,
        { fontSize, lineHeight: fontSize * 1.4, top: top + GAP, left: at - LABEL_WIDTH / 2 },
      ]}
    >
      {text}
    </SubText>
  ));
});

const WEATHER_SIZE = 15;
export const WEATHER_HEIGHT = WEATHER_SIZE + 6;

const WEATHER_PICTURES = {
  Cloudy: 'weatherCloudyImg',
  Sunny: 'weatherSunnyImg',
  Foggy: 'weatherFoggyImg',
  Snowy: 'weatherSnowImg',
  Thunder: 'weatherThunderImg',
  Drizzling: 'weatherDrizzleImg',
  'Heavy rain': 'weatherRainstormImg',
  Unknown: 'weatherUnknowImg',
} as const;

interface WeatherMarksProps {
  marks?: XAxis['datas'];
  span: Span;
  width: number;
  top: number;
}

export const WeatherMarks = memo(function WeatherMarks({ marks = [], span, width, top }: WeatherMarksProps) {
  const assets = useAssets();
  let free = 0;
  return marks.map(({ x, y, name }) => {
    const left = toPixel(span, width, x) - WEATHER_SIZE / 2;
    if (left < free || left + WEATHER_SIZE > width) return null;
    free = left + WEATHER_SIZE + 2;
    const picture = WEATHER_PICTURES[y as keyof typeof WEATHER_PICTURES] ?? WEATHER_PICTURES.Unknown;
    return <SubImage key={x} source={assets[picture]} alt={name} style={[styles.weather, { left, top }]} />;
  });
});

const styles = StyleSheet.create({
  values: { position: 'absolute', top: 0, bottom: 0 },
  unit: { position: 'absolute', top: 0, minWidth: 80 },
  value: { position: 'absolute', left: 0, right: 0 },
  time: { position: 'absolute', width: LABEL_WIDTH, textAlign: 'center' },
  weather: { position: 'absolute', width: WEATHER_SIZE, height: WEATHER_SIZE },
});
