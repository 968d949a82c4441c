import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { setFontSizeForWords } from '../../../core/metrics';
import { useAssets } from '../../../ui/assets';
import { space } from '../../../ui/layout';
import { SubImage } from '../../../ui/SubImage';
import { FlowDisc } from './FlowDisc';
import { FlowFigure, getFigureHeight } from './FlowFigure';
import { FlowLine } from './FlowLine';
import { getColumns, getHeight, getPace, getPlaces, type Sizes } from './geometry';
import type { FlowValue } from './items';
import { getLabel } from './looks';

const MAX_WIDTH = 440;
const SIZES: Omit<Sizes, 'width'> = { disc: 60, gap: 34, inverter: { width: 62, height: 72 } };

export interface FlowDiagramProps {
  /** What stands above the inverter, and what below. */
  rows: FlowValue[][];
  /** When the values were measured: they pulse when new ones come. */
  updateTime?: number;
  /** Off for values that may have changed since: nothing moves. */
  isLive?: boolean;
}

/** Where the power comes from and where it goes. */
export function FlowDiagram({ rows, updateTime, isLive = true }: FlowDiagramProps) {
  const assets = useAssets();
  const screen = useWindowDimensions();
  const width = Math.min(screen.width - 2 * space.l, MAX_WIDTH);
  const sizes = useMemo(() => ({ ...SIZES, width }), [width]);
  const [top = [], bottom = []] = rows;
  const topPlaces = useMemo(() => getPlaces(top.length, true, sizes), [top.length, sizes]);
  const bottomPlaces = useMemo(() => getPlaces(bottom.length, false, sizes), [bottom.length, sizes]);
  const places = [...topPlaces, ...bottomPlaces];
  const placed = [...top, ...bottom].flatMap((value, index) => {
    const place = places[index];
    return place ? { ...value, ...place } : [];
  });

  const figureWidth = width / getColumns(Math.max(top.length, bottom.length));
  const labels = [...top, ...bottom].map(getLabel).join(' ');
  const labelSize = setFontSizeForWords(14, labels, figureWidth);
  const figures = (values: FlowValue[], isAbove: boolean) => (
    <View
      style={[
        styles.figures,
        { minHeight: getFigureHeight(figureWidth) },
        isAbove && styles.above,
        values.length === 1 && styles.only,
      ]}
    >
      {values.map((value) => (
        <FlowFigure
          key={value.item}
          value={value}
          isAbove={isAbove}
          width={width / getColumns(values.length)}
          figureWidth={figureWidth}
          labelSize={labelSize}
          updateTime={updateTime}
        />
      ))}
    </View>
  );

  return (
    <View style={[styles.diagram, { width }, !isLive && styles.resting]}>
      {figures(top, true)}
      <View style={{ height: getHeight(sizes) }}>
        {placed.map(({ item, line, path, power }) => (
          <FlowLine
            key={item}
            item={item}
            state={line}
            pace={isLive ? getPace(power ?? 0) : null}
            line={path}
            sizes={sizes}
          />
        ))}
        {placed.map(({ item, charge, center }) => (
          <FlowDisc key={item} item={item} charge={charge} center={center} size={sizes.disc} />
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
      {figures(bottom, false)}
    </View>
  );
}

const styles = StyleSheet.create({
  diagram: { alignSelf: 'center', gap: space.xs },
  resting: { opacity: 0.55 },
  figures: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  above: { alignItems: 'flex-end' },
  only: { justifyContent: 'center' },
  inverter: { position: 'absolute' },
});
