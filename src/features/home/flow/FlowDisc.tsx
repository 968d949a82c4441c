import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useUserInterfaceStyle } from '../../../core/theme';
import { useAssets } from '../../../ui/assets';
import { SubImage } from '../../../ui/SubImage';
import { SubText, TextWeight } from '../../../ui/SubText';
import { FlowItem } from '../../house/model/energyFlow';
import type { Point } from './geometry';
import type { FlowValue } from './items';
import { ITEM_COLORS } from './looks';

const RING = 5;

export interface FlowDiscProps {
  value: FlowValue;
  center: Point;
  size: number;
}

/** The picture of an item; that of a battery in a ring that is as full as the battery. */
export function FlowDisc({ value, center, size }: FlowDiscProps) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const { item, charge } = value;
  const isBattery = item === 'BATTERY';
  const radius = (size - RING) / 2;
  const length = 2 * Math.PI * radius;
  const color = appColor[ITEM_COLORS[item]] as string;
  const place = { left: center.x - size / 2, top: center.y - size / 2, width: size, height: size };
  return (
    <View style={[styles.disc, place, { borderRadius: size / 2, backgroundColor: appColor.card_bg_1 }]}>
      {isBattery && (
        <Svg width={size} height={size} style={styles.ring}>
          <Circle
            cx={size / 2}
            cy={size / 2}
            r={radius}
            fill="none"
            stroke={color}
            strokeOpacity={0.2}
            strokeWidth={RING}
          />
          {charge != null && charge > 0 && (
            <Circle
              cx={size / 2}
              cy={size / 2}
              r={radius}
              fill="none"
              stroke={color}
              strokeWidth={RING}
              strokeLinecap="round"
              strokeDasharray={`${(length * Math.min(charge, 100)) / 100} ${length}`}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      )}
      <SubImage
        source={assets[FlowItem[item].icon]}
        resizeMode="contain"
        style={isBattery ? styles.smallPicture : styles.picture}
      />
      {isBattery && (
        <SubText preset="caption" tone="strong" weight={TextWeight.BOLD} style={styles.charge}>
          {charge == null ? '--' : `${Math.round(charge)}%`}
        </SubText>
      )}
    </View>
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
  charge: { fontSize: 15, lineHeight: 18 },
});
