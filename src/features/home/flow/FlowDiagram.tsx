import { memo, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useUserInterfaceStyle } from '../../../core/theme';
import { useAssets } from '../../../ui/assets';
import { space } from '../../../ui/layout';
import { SubImage } from '../../../ui/SubImage';
import { FlowLineType } from '../../house/model/energyFlow';
import { FlowDisc } from './FlowDisc';
import { FlowFigure } from './FlowFigure';
import { FlowMarks } from './FlowMarks';
import { getColumns, getHeight, getPace, getPlaces, type Place, type Point, type Sizes } from './geometry';
import type { FlowValue } from './items';
import { ITEM_COLORS } from './looks';

const MAX_WIDTH = 440;
const SIZES: Omit<Sizes, 'width'> = { disc: 60, gap: 34, inverter: { width: 62, height: 72 } };

export interface FlowDiagramProps {
  /** What stands above the inverter, and what below. */
  rows: FlowValue[][];
  /** When the values were measured: they pulse when new ones come. */
  updateTime?: number;
}

/** Where the power comes from and where it goes. */
export function FlowDiagram({ rows, updateTime }: FlowDiagramProps) {
  const assets = useAssets();
  const screen = useWindowDimensions();
  const width = Math.min(screen.width - 2 * space.l, MAX_WIDTH);
  const [topCount, bottomCount] = [rows[0]?.length ?? 0, rows[1]?.length ?? 0];
  const sizes = useMemo(() => ({ ...SIZES, width }), [width]);
  const places = useMemo(
    () => [getPlaces(topCount, true, sizes), getPlaces(bottomCount, false, sizes)],
    [topCount, bottomCount, sizes],
  );
  const placed = rows.flatMap((values, row) =>
    values.map((value, index) => ({ value, place: places[row]?.[index] as Place })),
  );
  const figureWidth = width / getColumns(Math.max(topCount, bottomCount));
  const figures = (row: number) => {
    const values = rows[row] ?? [];
    const columnWidth = width / getColumns(values.length);
    return (
      <View style={[styles.figures, row === 0 && styles.above, values.length === 1 && styles.only]}>
        {values.map((value) => (
          <FlowFigure
            key={value.item}
            value={value}
            isAbove={row === 0}
            width={columnWidth}
            figureWidth={figureWidth}
            updateTime={updateTime}
          />
        ))}
      </View>
    );
  };

  return (
    <View style={[styles.diagram, { width }]}>
      {figures(0)}
      <View style={{ height: getHeight(sizes) }}>
        {placed.map(({ value, place }) => (
          <FlowLine key={value.item} value={value} line={place.line} sizes={sizes} />
        ))}
        {placed.map(({ value, place }) => (
          <FlowDisc key={value.item} value={value} center={place.center} size={sizes.disc} />
        ))}
        <SubImage
          source={assets.flowInverterImg}
          resizeMode="contain"
          style={[
            sizes.inverter,
            styles.inverter,
            { left: (width - sizes.inverter.width) / 2, top: sizes.disc + sizes.gap },
          ]}
        />
      </View>
      {figures(1)}
    </View>
  );
}

const toPath = (line: Point[]) => `M${line.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`;

interface FlowLineProps {
  value: FlowValue;
  line: Point[];
  sizes: Sizes;
}
const FlowLine = memo(function FlowLine({ value, line, sizes }: FlowLineProps) {
  const { appColor } = useUserInterfaceStyle();
  const { item, line: state, power } = value;
  const isFlowing = state === FlowLineType.TO_INVERTER || state === FlowLineType.FROM_INVERTER;
  const color = appColor[ITEM_COLORS[item]] as string;
  const way = useMemo(
    () => (state === FlowLineType.FROM_INVERTER ? [...line].reverse() : line),
    [line, state],
  );
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={sizes.width} height={getHeight(sizes)}>
        <Path
          d={toPath(line)}
          fill="none"
          stroke={isFlowing ? color : appColor.line_flowchart}
          strokeOpacity={isFlowing ? 0.45 : 1}
          strokeWidth={3}
          strokeLinecap="round"
          strokeDasharray={state === FlowLineType.NO_DATA ? '0.1 14' : '0.1 6'}
        />
      </Svg>
      {isFlowing && <FlowMarks line={way} pace={getPace(power ?? 0)} color={color} />}
    </View>
  );
});

const styles = StyleSheet.create({
  diagram: { alignSelf: 'center', gap: space.xs },
  figures: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  above: { alignItems: 'flex-end' },
  only: { justifyContent: 'center' },
  inverter: { position: 'absolute' },
});
