import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { AppConfig } from '../../../config/AppConfig';
import { useUserInterfaceStyle } from '../../../core/theme';
import { useAssets } from '../../../ui/pictures/assets';
import { SubImage } from '../../../ui/pictures/SubImage';
import { SubText, TextWeight } from '../../../ui/text/SubText';
import { FlowItem } from '../model/energyFlow';
import type { Point } from './geometry';
import type { FlowKey } from './items';
import { ITEM_COLORS } from './looks';

const RING = 5;

export interface FlowDiscProps {
  item: FlowKey;
  /** Of a battery, in percent. */
  charge?: number | null;
  center: Point;
  size: number;
}

/** The picture of an item; that of a battery stands in a ring that is as full as the battery. */
export const FlowDisc = memo(function FlowDisc({ item, charge, center, size }: FlowDiscProps) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const isBattery = item === 'BATTERY';
  const place = { left: center.x - size / 2, top: center.y - size / 2, width: size, height: size };
  return (
    <View style={[styles.disc, place, { borderRadius: size / 2, backgroundColor: appColor.card_bg_1 }]}>
      {isBattery && (
        <Ring size={size} part={(charge ?? 0) / 100} color={appColor[ITEM_COLORS[item]] as string} />
      )}
      <SubImage
        source={assets[FlowItem[item].icon]}
        resizeMode="contain"
        style={isBattery ? styles.smallPicture : styles.picture}
      />
      {isBattery && (
        <SubText tone="strong" weight={TextWeight.BOLD} style={styles.charge}>
          {charge == null ? AppConfig.NO_DATA_SHOW : `${Math.round(charge)}%`}
        </SubText>
      )}
    </View>
  );
});

function Ring({ size, part, color }: { size: number; part: number; color: string }) {
  const middle = size / 2;
  const radius = (size - RING) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: middle, cy: middle, r: radius, fill: 'none', stroke: color, strokeWidth: RING };
  return (
    <Svg width={size} height={size} style={styles.ring}>
      <Circle {...circle} strokeOpacity={0.2} />
      {part > 0 && (
        <Circle
          {...circle}
          strokeLinecap="round"
          strokeDasharray={`${length * Math.min(part, 1)} ${length}`}
          transform={`rotate(-90 ${middle} ${middle})`}
        />
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 10px #1F252C14',
  },
  ring: { position: 'absolute' },
  picture: { width: 38, height: 38 },
  smallPicture: { width: 18, height: 18 },
  // The ring leaves room for this size alone, whatever the user has chosen for texts.
  charge: { fontSize: 15, lineHeight: 18 },
});
