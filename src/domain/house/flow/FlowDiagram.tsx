import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { setFontSize, setFontSizeForWords } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { FlowDisc } from '@/ui/flow/FlowDisc';
import { FlowLine } from '@/ui/flow/FlowLine';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { FlowItem } from './energyFlow';
import { FlowFigure, getFigureHeight } from './FlowFigure';
import type { FlowValue } from './items';
import { FLOWS, getColor, getLabel, getSign } from './looks';
import { getColumns, getHeight, getPlaces, type Sizes } from './places';

const MAX_WIDTH = 440;
/** Number of placeholders above and below the inverter while the items of the house are unknown. */
const AWAITED = [2, 2] as const;
const SIZES = { gap: 30, inverter: { width: 62, height: 72 } };
/** The discs contain the battery level, so they grow with the figures. */
const getDiscSize = () => Math.max(60, Math.round(setFontSize(26) * 2.17));

export interface FlowDiagramProps {
  /** Items above and below the inverter. Empty while they are unknown. */
  rows: FlowValue[][];
  /** Time of the values. The figures pulse when it changes. */
  updateTime?: number;
  /** False for outdated values: nothing moves then. */
  isLive?: boolean;
  /** False while the diagram is out of sight: it pauses. */
  isShown?: boolean;
}

/** Diagram of the energy flow: sources above the inverter, consumers below. */
export function FlowDiagram({ rows, updateTime, isLive = true, isShown = true }: FlowDiagramProps) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const screen = useWindowDimensions();
  const width = Math.min(screen.width - 2 * space.l, MAX_WIDTH);
  const sizes = useMemo((): Sizes => ({ ...SIZES, width, disc: getDiscSize() }), [width]);
  const [top = [], bottom = []] = rows;
  const [topCount, bottomCount] = rows.length ? [top.length, bottom.length] : AWAITED;
  const topPlaces = useMemo(() => getPlaces(topCount, true, sizes), [topCount, sizes]);
  const bottomPlaces = useMemo(() => getPlaces(bottomCount, false, sizes), [bottomCount, sizes]);
  const places = [...topPlaces, ...bottomPlaces];
  const placed = [...top, ...bottom].flatMap((value, index) => {
    const place = places[index];
    return place ? { ...value, ...place, color: getColor(value, appColor) } : [];
  });

  const figureWidth = width / getColumns(Math.max(top.length, bottom.length));
  const labels = [...top, ...bottom].map(getLabel).join(' ');
  const labelSize = setFontSizeForWords(14, labels, figureWidth - space.xs);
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
          isLive={isLive && !value.isOld}
        />
      ))}
    </View>
  );

  return (
    <View style={[styles.diagram, { width }]}>
      {figures(top, true)}
      <View style={[{ height: getHeight(sizes) }, !isLive && styles.resting]}>
        {placed.map(({ item, line, path, power, charge, center, color, isOld }) => {
          const sign = getSign(item);
          return (
            <View key={item} style={[StyleSheet.absoluteFill, isLive && isOld && styles.resting]}>
              <FlowLine
                path={path}
                flow={FLOWS[line]}
                color={color}
                power={power}
                isMoving={isLive && !isOld && isShown}
              />
              <FlowDisc
                picture={assets[FlowItem[item].icon]}
                color={color}
                level={item === 'BATTERY' ? (charge ?? null) : undefined}
                sign={sign && assets[sign]}
                center={center}
                size={sizes.disc}
              />
            </View>
          );
        })}
        {rows.length === 0 &&
          places.map(({ center: { x, y } }) => (
            <View
              key={`${x} ${y}`}
              style={[
                styles.awaited,
                { left: x - sizes.disc / 2, top: y - sizes.disc / 2, width: sizes.disc, height: sizes.disc },
                { backgroundColor: appColor.card_bg_1 },
              ]}
            />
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
  awaited: { position: 'absolute', borderRadius: radius.round, opacity: 0.6 },
  inverter: { position: 'absolute' },
});
